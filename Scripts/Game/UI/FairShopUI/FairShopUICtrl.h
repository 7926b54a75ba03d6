/*
 * Declares the market screen, which keeps no goods of its own: Refresh reads them from the model,
 * and the button handlers are static as they need no widget.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace Game {

class FairShopView;

// The market with its stalls.
class FairShopUICtrl : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;

private:
    void Refresh();
    static void OnHelpBtnClick();
    static void OnRefreshBtnClick();
    static void ConfirmRefreshCallBack();

    Engine::Ref<FairShopView> view;
    BOOST_DESCRIBE_CLASS(FairShopUICtrl, (OrbFramework::UIBase), (), (), (view))
};

}
