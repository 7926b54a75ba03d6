/*
 * Shows the hero pack: its hero with two skills, the list of gift rows, the time left and the buy
 * button. The data lives in HeroPackModel; OnShow draws all of it, and a change event redraws the
 * list and the button, then scrolls to a gift that can be claimed. The rows are filled on demand,
 * when the scroll view asks for an index of the model's list.
 */
#include "Scripts/Game/UI/HeroPackUI/HeroPackUICtrl.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/CommonComponent/Countdown.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/HeroPackModel.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"
#include "Scripts/Game/UI/HeroPackUI/HeroPackItem.h"
#include "Scripts/Game/UI/HeroPackUI/HeroPackView.h"
#include "Scripts/Game/UI/HeroUI/HeroLooks.h"
#include "Scripts/Game/UI/HeroUI/HeroSkillItem.h"
#include "Scripts/Game/UI/HeroUI/SkillDetailPanel.h"
#include "Scripts/Game/Util/ComUtil.h"
#include "Scripts/Game/Util/RowOf.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

#include <recharge.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(HeroPackView)
REGISTER_COMPONENT(HeroPackUICtrl)

void HeroPackUICtrl::OnCreate() {
    view->closeBtn->Event_Clicked.Add(this, &HeroPackUICtrl::HideThisUI);
    view->buyBtn->Event_Clicked.Add(this, &HeroPackUICtrl::OnBuyBtnClick);
    view->timeText->Event_Over.Add(this, &UIBase::HideThisUI);
    TextExpansion::SetText(view->buyBtnPrice, RowOf<PurchaseTableData>(HeroPackModel::PURCHASEID).priceText);
    // The hero is read at the click and not when the handler is added, because SetHeroInfo sets it
    // later, on each show. Without a hero the click does nothing.
    view->heroIconButton->Event_Clicked.Add(this, [this] {
        if (hero) ComUtil::SetBaseItemClickShow(hero->id, hero->quality);
    });
    // The panel itself is registered as the listener, so a click on a skill goes there without
    // passing through this screen.
    for (const auto& skill : {view->heroSkill1, view->heroSkill2})
        skill->Event_OnSkillBtnClick.Add(&*view->skillDetailPanel, &SkillDetailPanel::Show);
    view->scrollView->Initialize(false);
    // The index comes from the count given to Refresh, so RefreshList has to run after the list
    // changes size; at() throws for an index past its end.
    view->scrollView->Event_OnRefreshScrollViewItem.Add(this, [](Engine::SceneObject& item, int index) {
        item.Get<HeroPackItem>()->SetData(HeroPackModel::drawFundDataList.at(static_cast<size_t>(index)));
    });
    HeroPackModel::Event_DrawFundDataChanged.Add(this, &HeroPackUICtrl::Event_DrawFundDataChanged);
}

static std::string TimeLeft(float seconds) {
    // At zero the text is empty, so no "0" stays on the screen.
    return seconds > 0 ? L10Mgr::GetText(Texts::timeLeft, ComUtil::ConvertSencondsToCountdown_LongTime(seconds)) : "";
}

void HeroPackUICtrl::OnShow(const UIArgs&) {
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear).SetMaskEnable(false);
    SetHeroInfo();
    RefreshList();
    const int64_t end = HeroPackModel::endTime / 1000;
    view->time->SetActive(end > TimerMgr::TimestampSecond());  // else nobody has told it
    view->timeText->Run(end, &TimeLeft);
}

void HeroPackUICtrl::Event_DrawFundDataChanged() {
    // The list comes first, because the scroll target is a position among the new rows.
    RefreshList();
    view->scrollView->MoveToTargetPositionAnimated(HeroPackModel::GetMinCanGetRewardItem(), true);
}

void HeroPackUICtrl::RefreshList() {
    view->scrollView->Refresh(static_cast<int>(HeroPackModel::drawFundDataList.size()));
    // The pack is bought once: with isBuyPack set the button goes away.
    view->buyBtn->Owner().SetActive(!HeroPackModel::isBuyPack);
}

// The first entry names the hero.
void HeroPackUICtrl::SetHeroInfo() {
    const auto& entries = HeroPackModel::drawFundDataList;
    // Each step may yield null: no entries, an entry without a table row, or a row whose hero
    // isn't in the table. All of them end with the skills hidden and the figure left alone.
    const auto* row = entries.empty() ? nullptr : entries.front().tableData;
    hero = row ? HeroModel::GetHeroTableData(row->heroDisplay) : nullptr;
    for (const auto& skill : {view->heroSkill1, view->heroSkill2}) skill->Owner().SetActive(hero != nullptr);
    if (!hero) return;
    HeroLooks::ShowFigure(*hero, *view->heroSkeletonGraphic, *view->heroImg);
    // Skills are shown as they are on the highest level, not on the player's. The hero's row needs
    // at least two skill types, as at() throws otherwise.
    view->heroSkill1->SetSkill(hero->skillType.at(0), HeroModel::MaxHeroLevel);
    view->heroSkill2->SetSkill(hero->skillType.at(1), HeroModel::MaxHeroLevel);
}

// Only what a server offers is for sale.
void HeroPackUICtrl::OnBuyBtnClick() {
    if (HeroPackModel::drawFundDataList.empty()) return GameLink::ShowToast(Texts::comingSoon);
    const auto& row = RowOf<PurchaseTableData>(HeroPackModel::PURCHASEID);
    // The check decides just about the screen that is shown first; Purchase is called in either
    // case.
    if (PurchaseMgr::CanStartPurchase()) ComUtil::ShowLinkShopUI();
    PurchaseMgr::Purchase(recharge::Diamond, row.id, row.productId);
}

}
