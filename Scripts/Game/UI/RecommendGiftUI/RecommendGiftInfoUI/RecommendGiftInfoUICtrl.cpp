/*
 * Presents waiting gifts one at a time, using the list ShowedGifts of the model as a stack. The
 * last entry is on show; closing removes it and brings up the one before, until the list is empty
 * and the screen goes away.
 */
#include "Scripts/Game/UI/RecommendGiftUI/RecommendGiftInfoUI/RecommendGiftInfoUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/UI/RecommendGiftUI/RecommendGiftInfoUI/RecommendGiftInfoUI.h"
#include "Scripts/Game/UI/RecommendGiftUI/RecommendGiftInfoUI/RecommendGiftInfoView.h"
#include "Scripts/Game/UI/RecommendGiftUI/RecommendedGiftModel.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(RecommendGiftInfoView)
REGISTER_COMPONENT(RecommendGiftInfoUICtrl)

static auto& Waiting() { return RecommendedGiftModel::ShowedGifts; }

void RecommendGiftInfoUICtrl::Show(const RecommendedGiftRef& gift) { UIMgr::ShowUI<RecommendGiftInfoUICtrl>({gift}); }

void RecommendGiftInfoUICtrl::OnCreate() {
    // This is the override below, so a tap beside the panel moves on to the next gift and does not
    // end the screen while others wait.
    view->maskBtn->Event_Clicked.Add(this, &RecommendGiftInfoUICtrl::HideThisUI);
    for (const auto& panel : view->recommendGiftInfoUIList)
        panel->OnClose.Add(this, &RecommendGiftInfoUICtrl::HideThisUI);
}

void RecommendGiftInfoUICtrl::OnShow(const UIArgs& args) {
    // Present looks only at the waiting list, so a given gift goes through the model first.
    if (!args.IsEmpty()) RecommendedGiftModel::ShowGift(args.Get<RecommendedGiftRef>(0));
    Present();
}

void RecommendGiftInfoUICtrl::Present() {
    while (!Waiting().empty() && Waiting().back()->LeftBuyCount() < 1) Waiting().pop_back();
    // Calls the manager directly: HideThisUI would come back to Present and never end.
    if (Waiting().empty()) return UIMgr::HideUI(*this);
    // A copy, so it stays valid should the list change while the panels are set up.
    const RecommendedGiftRef gift = Waiting().back();
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear);
    for (const auto& panel : view->recommendGiftInfoUIList) {
        panel->Owner().SetActive(false);  // so that its button rests before each gift
        // Panels of other kinds stay hidden.
        if (panel->GiftTypeId() != gift->TypeTableData.id) continue;
        panel->Owner().SetActive(true);
        panel->SetInfo(gift);
    }
}

void RecommendGiftInfoUICtrl::HideThisUI() {
    // Removing from an empty list would be undefined. With A, B and C waiting, closing C brings up
    // B, or A if B is sold out.
    if (!Waiting().empty()) Waiting().pop_back();
    Present();
}

}
