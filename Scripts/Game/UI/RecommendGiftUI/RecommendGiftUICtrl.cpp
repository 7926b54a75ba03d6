/*
 * Runs the list of offers: tabs on one side, and the gifts or top-up rewards of the selected tab
 * on the other. The selected category is the state that all lists share. Changes of gifts, reward
 * status or recharge lead to UpdateUI, which checks the selection, redraws the tabs and then the
 * one list that fits. The scroll views receive only a count and ask back for each item by index,
 * so counts and lookups must come from the same lists.
 */
#include "Scripts/Game/UI/RecommendGiftUI/RecommendGiftUICtrl.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "Scripts/Game/PlayerData/PayMallModel.h"
#include "Scripts/Game/UI/HeroUI/HeroLooks.h"
#include "Scripts/Game/UI/RecommendGiftUI/CategoryItem.h"
#include "Scripts/Game/UI/RecommendGiftUI/CumulativeRechargeGiftModel.h"
#include "Scripts/Game/UI/RecommendGiftUI/CumulativeRechargeRewardsItem.h"
#include "Scripts/Game/UI/RecommendGiftUI/RecommendGifItem.h"
#include "Scripts/Game/UI/RecommendGiftUI/RecommendGiftView.h"
#include "Scripts/Game/UI/RecommendGiftUI/RecommendedGiftModel.h"
#include "Scripts/Game/Util/ComUtil.h"
#include "Scripts/Game/Util/ConstValue.h"
#include "Scripts/Game/Util/RowOf.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

#include <algorithm>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(RecommendGiftView)
REGISTER_COMPONENT(RecommendGiftUICtrl)

void RecommendGiftUICtrl::OnCreate() {
    view->closeBtn->Event_Clicked.Add(this, &UIBase::HideThisUI);
    // There is always a first one, as Categories adds the two top-up tabs in any case.
    selected = Categories().front();
    SetUpLists();
    RecommendedGiftModel::OnGiftsChanged.Add(this, &RecommendGiftUICtrl::UpdateUI);
    CumulativeRechargeGiftModel::OnGiftStatusChanged.Add(this, &RecommendGiftUICtrl::UpdateUI);
    PayMallModel::OnRechargeChanged.Add(this, &RecommendGiftUICtrl::UpdateUI);
}

void RecommendGiftUICtrl::SetUpLists() {
    for (const auto& list :
         {view->categoryScrollView, view->giftItemScrollView, view->cumulativeRechargeRewardsScrollView})
        list->Initialize(false);
    view->categoryScrollView->Event_OnCreateScrollViewItem.Add(this, [this](Engine::SceneObject& item) {
        // Added when the item is created; in the refresh handler below, each redraw would add it
        // once more.
        item.Get<CategoryItem>()->OnClick.Add(this, &RecommendGiftUICtrl::SelectCategory);
    });
    view->categoryScrollView->Event_OnRefreshScrollViewItem.Add(this, [this](Engine::SceneObject& item, int index) {
        const GiftCategory category = Categories().at(static_cast<size_t>(index));
        // Compares both the type and isToday, as the two top-up tabs have no type to tell them
        // apart.
        item.Get<CategoryItem>()->SetCategoryItem(category, category == selected);
    });
    view->giftItemScrollView->Event_OnRefreshScrollViewItem.Add(this, [this](Engine::SceneObject& item, int index) {
        // Relies on a selected type, so this list is refreshed only when there is one.
        const auto gifts = RecommendedGiftModel::GetRecommendedGifts(selected.type->id);
        item.Get<RecommendGifItem>()->SetRecommendGiftItemInfo(gifts.at(static_cast<size_t>(index)));
    });
    view->cumulativeRechargeRewardsScrollView->Event_OnRefreshScrollViewItem.Add(
        this, [this](Engine::SceneObject& item, int index) {
            const auto rows = CumulativeRechargeGiftModel::GetRechargeTableData(selected.isToday);
            item.Get<CumulativeRechargeRewardsItem>()->SetCumulativeRechargeRewardsInfo(
                *rows.at(static_cast<size_t>(index)));
        });
}

void RecommendGiftUICtrl::OnShow(const UIArgs&) {
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear).SetMaskEnable(false);
    RecommendedGiftModel::ViewGifts();
    UpdateUI();
}

std::vector<GiftCategory> RecommendGiftUICtrl::Categories() {
    std::vector<GiftCategory> categories;
    // The kinds of gifts come first, so one of them is selected at the start if there is any.
    for (const auto* type : RecommendedGiftModel::AvailableRecommendGiftTypes()) categories.push_back({type});
    categories.push_back({.isToday = true});
    categories.push_back({.isToday = false});
    return categories;
}

void RecommendGiftUICtrl::SelectCategory(const GiftCategory& category) {
    selected = category;
    UpdateUI();
}

void RecommendGiftUICtrl::UpdateUI() {
    const auto categories = Categories();
    // A kind can drop out of the list, for example after its last gift is gone. Then the first tab
    // takes over before anything is drawn from the old selection.
    if (!std::ranges::count(categories, selected)) selected = categories.front();
    view->categoryScrollView->Refresh(static_cast<int>(categories.size()));
    UpdateScrollView();
}

void RecommendGiftUICtrl::UpdateScrollView() {
    view->giftItemScrollView->Owner().SetActive(selected.type);
    view->cumulativeRechargeRewardsScrollView->Owner().SetActive(!selected.type);
    if (selected.type) {
        const auto gifts = RecommendedGiftModel::GetRecommendedGifts(selected.type->id);
        view->giftItemScrollView->Refresh(static_cast<int>(gifts.size()), true);
        // Reads the last gift, so a kind that is listed must have at least one. Its rewards decide
        // the hero.
        return ShowHero(gifts.size(), gifts.back()->TableData.giftReward);
    }
    const int count = CountOfRechargeGifts();
    view->cumulativeRechargeRewardsScrollView->Refresh(count, true);
    const auto rows = CumulativeRechargeGiftModel::GetRechargeTableData(selected.isToday);
    // The hero comes from the last row shown, not the last of the table. The count must be at
    // least 1, or at() throws.
    ShowHero(static_cast<size_t>(count), rows.at(static_cast<size_t>(count) - 1)->reward);
}

void RecommendGiftUICtrl::ShowHero(size_t offers, const std::vector<Article>& goods) {
    constexpr size_t mostWithRoom = 2;
    const auto hero = std::ranges::find_if(goods, [](const Article& article) { return ComUtil::IsHero(article.id); });
    // The figure takes up room, so it appears for one or two offers, and only if the goods hold a
    // hero.
    const bool isShown = offers <= mostWithRoom && hero != goods.end();
    view->heroStage->SetActive(isShown);
    if (isShown) HeroLooks::ShowFigure(RowOf<HeroTableData>(hero->id), *view->heroPainting, *view->heroImg);
}

// Of the "total" list: what is reached and the next one, but never fewer than those up to a sum.
int RecommendGiftUICtrl::CountOfRechargeGifts() const {
    const auto rows = CumulativeRechargeGiftModel::GetRechargeTableData(selected.isToday);
    const int count = static_cast<int>(rows.size());
    if (selected.isToday) return count;
    // The index of the first row above the sum is also the number of rows before it, provided the
    // sums rise.
    const auto beyond = std::ranges::find_if(rows, [](const auto* row) { return row->needCount > ConstValue(2203); });
    const int fewest = beyond == rows.end() ? 0 : static_cast<int>(beyond - rows.begin());
    // MaxUnlockIndex is an index, so + 1 makes it a count and another + 1 adds the next goal. Take
    // needs of 10, 50, 100, 200 and 500 and a sum of 100, so that fewest is 3. With 10 paid, 0 + 2
    // = 2 is raised to 3; with 200 paid, 3 + 2 = 5; with 500 paid, 4 + 2 = 6 is cut to the 5 rows
    // there are.
    return std::min(std::max(CumulativeRechargeGiftModel::MaxUnlockIndex(false) + 2, fewest), count);
}

}
