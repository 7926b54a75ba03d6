/*
 * Draws a pass and hands its button clicks to the derived screen. Refresh asks the derived class
 * for the steps and stores them, and the scroll view's callback then fills its cells from that
 * stored list by index. OnShow refreshes before it scrolls, because ShowNextStep searches the same
 * list.
 */
#include "Scripts/Game/UI/PassUI/PassScreen.h"

#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIComponent/ImageExpand.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/Game/UI/PassUI/PassRewardItem.h"
#include "Scripts/Game/UI/PassUI/PassView.h"
#include "Scripts/Game/Util/RowOf.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

using namespace OrbFramework;

namespace Game {

void PassScreen::OnCreate() {
    view->backBtn->Event_Clicked.Add(this, &UIBase::HideThisUI);
    view->quickGetBtn->Event_Clicked.Add(this, &PassScreen::Claim);
    view->priceBtn1->Event_Clicked.Add(this, [this] { Purchase(Column::First); });
    view->priceBtn2->Event_Clicked.Add(this, [this] { Purchase(Column::Second); });
    view->rewardScrollView->Initialize(false);
    view->rewardScrollView->Event_OnRefreshScrollViewItem.Add(this, [this](Engine::SceneObject& item, int index) {
        item.Get<PassRewardItem>()->SetPassRewardItemShow(steps.at(static_cast<size_t>(index)));
    });
}

void PassScreen::OnShow(const UIArgs&) {
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear).SetMaskEnable(false);
    Refresh();
    ShowNextStep();
}

void PassScreen::ShowNextStep() {
    // The first status decides whether a step is still to be reached, while an Available one in
    // any column stops the search. A step with its first gift Claimed and the paid ones
    // UnPurchased is passed over.
    const auto next = std::ranges::find_if(steps, [](const PassStep& step) {
        return step.statuses.front() == RewardStatus::Locked ||
               std::ranges::count(step.statuses, RewardStatus::Available) > 0;
    });
    // With ten steps and nothing left to take or reach, next is the end and the list moves to
    // index 9.
    const auto shown = next == steps.end() ? next - 1 : next;
    view->rewardScrollView->MoveToTargetPosition(static_cast<int>(shown - steps.begin()), true);
}

void PassScreen::Refresh() {
    ShowProgress();
    // Must come before the scroll view's Refresh, whose callback reads steps by index; the count
    // passed on has to match this list.
    steps = Steps();
    view->rewardScrollView->Refresh(static_cast<int>(steps.size()));
    const bool canClaim = std::ranges::any_of(
        steps, [](const PassStep& step) { return std::ranges::count(step.statuses, RewardStatus::Available) > 0; });
    view->quickGetDot->SetActive(canClaim);
    ImageExpand::SetGrayMode(*view->quickGetBtn, !canClaim);
    // One row for each paid column, so that both are drawn by the same loop. The price goes into
    // two labels; once the column is bought, its price image and buy button are hidden.
    const struct {
        Column column;
        Engine::Ref<Engine::Label> price, buttonPrice;
        Engine::Ref<Engine::SceneObject> priceImage;
        Engine::Ref<Engine::Button> button;
    } paidColumns[] = {
        {Column::First, view->priceText1, view->priceBtnText1, view->priceImage1, view->priceBtn1},
        {Column::Second, view->priceText2, view->priceBtnText2, view->priceImage2, view->priceBtn2},
    };
    for (const auto& [column, price, buttonPrice, priceImage, button] : paidColumns) {
        const auto& offer = RowOf<PurchaseTableData>(PurchaseId(column));
        TextExpansion::SetText(price, offer.priceText);
        TextExpansion::SetText(buttonPrice, offer.priceText);
        priceImage->SetActive(!IsPurchased(column));
        button->Owner().SetActive(!IsPurchased(column));
    }
}

}
