#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace Game {

class VipUpgradeView;

// Announces a new VIP level and what it brings. Celebrations opens it with the old level and the new one.
class VipUpgradeUICtrl : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs& args) override;

private:
    void SetVipShow(int level);

    Engine::Ref<VipUpgradeView> view;
    BOOST_DESCRIBE_CLASS(VipUpgradeUICtrl, (OrbFramework::UIBase), (), (), (view))
};

}
