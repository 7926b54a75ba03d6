/*
 * Runs the mall window with its two pages, diamond packs and VIP privileges. The static methods
 * open it with a page number, which OnShow passes to ShowPage. ShowPage only sets toggles; the
 * change event of payToggle then makes OnToggleValueChange swap the contents.
 */
#include "Scripts/Game/UI/PayMallUI/PayMallUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Toggle.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/PlayerData/PayMallModel.h"
#include "Scripts/Game/UI/PayMallUI/PayMallItem.h"
#include "Scripts/Game/UI/PayMallUI/PayMallView.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

#include <recharge.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(PayMallView)
REGISTER_COMPONENT(PayMallUICtrl)

constexpr int payPage = 1, privilegePage = 2;

void PayMallUICtrl::ShowDiamonds() {
    // The cast gives null when another screen, or none, is current, and the mall is then opened.
    // If the mall is already in front, just its page changes. The void cast is there because both
    // branches of the conditional need the same type.
    auto* mall = dynamic_cast<PayMallUICtrl*>(UIMgr::CurrentUI());
    mall ? mall->ShowPage(payPage) : void(UIMgr::ShowUI<PayMallUICtrl>({payPage}));
}

void PayMallUICtrl::ShowVipLevels() { UIMgr::ShowUI<PayMallUICtrl>({privilegePage}); }

void PayMallUICtrl::OnCreate() {
    view->closeBtn->Event_Clicked.Add(this, &UIBase::HideThisUI);
    view->payToggle->Event_Changed.Add(this, &PayMallUICtrl::OnToggleValueChange);
    view->diamondScrollView->Initialize(false);
    view->diamondScrollView->Event_OnRefreshScrollViewItem.Add(this, [](Engine::SceneObject& item, int index) {
        // Fetches the same list that RefreshDiamonds counted, so the index stays within its range.
        const auto offers = PayMallModel::GetTypeOfPurchaseTableData(recharge::Diamond);
        item.Get<PayMallItem>()->SetPayMallItem(index, *offers.at(static_cast<size_t>(index)));
    });
    PayMallModel::OnPurchasedDiamondChanged.Add(this, &PayMallUICtrl::RefreshDiamonds);
}

void PayMallUICtrl::OnShow(const UIArgs& args) {
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear).SetMaskEnable(false);
    RefreshDiamonds();
    // Without arguments the toggles stay as they are.
    if (!args.IsEmpty()) ShowPage(args.Get<int>(0));
}

void PayMallUICtrl::RefreshDiamonds() {
    view->diamondScrollView->Refresh(
        static_cast<int>(PayMallModel::GetTypeOfPurchaseTableData(recharge::Diamond).size()));
}

void PayMallUICtrl::ShowPage(int page) {
    if (page == payPage) view->payToggle->SetOn(true);
    if (page == privilegePage) view->privilegeToggle->SetOn(true);
}

// Hears payToggle alone, so the privilege page appears when payToggle goes off, not directly when
// privilegeToggle goes on.
void PayMallUICtrl::OnToggleValueChange(bool isPayPage) {
    view->diamondScrollView->Owner().SetActive(isPayPage);
    view->hintText->SetActive(isPayPage);
    view->vipPrivilege->SetActive(!isPayPage);
}

}
