/*
 * Declares the popup that shows two VIP levels side by side: the static Show opens it, and OnShow
 * fills the widgets reached through view.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace Game {

class VipUpgradeView;

// Announces a new VIP level and what it brings.
class VipUpgradeUICtrl : public OrbFramework::UIBase {
public:
    static void Show(int oldLevel, int newLevel);

    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs& args) override;

private:
    void SetVipShow(int level);

    Engine::Ref<VipUpgradeView> view;
    BOOST_DESCRIBE_CLASS(VipUpgradeUICtrl, (OrbFramework::UIBase), (), (), (view))
};

}
