#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace Game {

class PayMallView;

// The mall: packs of diamonds for money, and what each VIP level brings.
class PayMallUICtrl : public OrbFramework::UIBase {
public:
    // The packs, also while the mall is open.
    static void ShowDiamonds();
    static void ShowVipLevels();

    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs& args) override;

private:
    void ShowPage(int page);
    void OnToggleValueChange(bool isPayPage);
    void RefreshDiamonds();

    Engine::Ref<PayMallView> view;
    BOOST_DESCRIBE_CLASS(PayMallUICtrl, (OrbFramework::UIBase), (), (), (view))
};

}
