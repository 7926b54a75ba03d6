/*
 * Shows one hero with its worth, skills and level bonuses, and leads on to its next level, a seat,
 * a withdrawal or the recruitment. OnShow settles heroData, curBattleType and heroTableData, and
 * the methods that draw or act read them from there. Tapping and holding the upgrade button both
 * end in OnUpgradeBtnClick, which redraws through RefreshValues. A preview is the same screen with
 * a line-up below 1, and ShowActions then hides the buttons for upgrading, seating and recruiting.
 */
#include "Scripts/Game/UI/HeroUI/HeroInfoUICtrl.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Layout.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIComponent/ButtonEvent.h"
#include "OrbFramework/Module/UIComponent/ImageExpand.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Module/UIComponent/TwSlider.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/CommonComponent/StatusDotComponent.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/NoviceGuide/NoviceGuideMgr.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"
#include "Scripts/Game/UI/HeroRecruitmentUI/HeroRecruitmentUICtrl.h"
#include "Scripts/Game/UI/HeroUI/EntryTipsItem.h"
#include "Scripts/Game/UI/HeroUI/HeroEntryItem.h"
#include "Scripts/Game/UI/HeroUI/HeroInfoView.h"
#include "Scripts/Game/UI/HeroUI/HeroLooks.h"
#include "Scripts/Game/UI/HeroUI/HeroSkillItem.h"
#include "Scripts/Game/UI/HeroUI/HeroTagItem.h"
#include "Scripts/Game/UI/HeroUI/ReplaceHeroUICtrl.h"
#include "Scripts/Game/UI/HeroUI/SkillDetailPanel.h"
#include "Scripts/Game/Util/ComUtil.h"
#include "Scripts/Game/Util/RowOf.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(HeroInfoView)
REGISTER_COMPONENT(HeroInfoUICtrl)

constexpr int previewed = -2;  // no line-up

// The hero travels as a pointer, not as a copy; OnShow exchanges it for the model's own record
// unless this is a preview.
void HeroInfoUICtrl::Show(HeroData& hero, int lineUp) { UIMgr::ShowUI<HeroInfoUICtrl>({&hero, lineUp}); }
void HeroInfoUICtrl::ShowPreview(HeroData& hero) { Show(hero, previewed); }

void HeroInfoUICtrl::OnCreate() {
    view->closeBtn->Event_Clicked.Add(this, &HeroInfoUICtrl::HideThisUI);
    view->getBtn->Event_Clicked.Add(this, &HeroInfoUICtrl::OnGetBtnClick);
    view->battleBtn->Event_Clicked.Add(this, &HeroInfoUICtrl::OnBattleBtnClick);
    view->restBtn->Event_Clicked.Add(this, &HeroInfoUICtrl::OnRestBtnClick);
    view->heroBtn->Event_Clicked.Add(this, &HeroInfoUICtrl::OnHeroBtnClick);
    view->powerBtn->Event_Clicked.Add(this, [this] { view->powerTips->Show(Texts::powerMeaning); });
    view->attackBtn->Event_Clicked.Add(this, [this] { view->attackTips->Show(Texts::attackMeaning); });
    view->bloodBtn->Event_Clicked.Add(this, [this] { view->bloodTips->Show(Texts::healthMeaning); });

    // The price shows how much the player holds, so it is redrawn when a player attribute changes.
    // The listener is added once and also hears changes while the screen is hidden or has had no
    // hero yet, hence the checks.
    PlayerModel::OnPlayerAttributeChanged.Add(this, [this](int, int64_t, int64_t) {
        if (IsActive() && heroData && !IsPreview()) ShowPrice();
    });

    view->upgradeBtn->Event_Clicked.Add(this, [this] {
        if (!view->upgradeBtn->IsLongPress()) OnUpgradeBtnClick();  // letting go is no further level
    });
    // The fiber's handle is kept so that the end of the press can stop it.
    view->upgradeBtn->OnLongPress.Add(this, [this] { upgrading = Engine::Fibers::Start(*this, UpgradeWhileHeld()); });
    view->upgradeBtn->EndLongPressEvent.Add(this, &HeroInfoUICtrl::StopUpgrading);
    view->redDot->Init(HeroModel::Event_LvUpHeroRedDot);

    for (const auto& item : view->skillItem)
        item->Event_OnSkillBtnClick.Add(&*view->skillDetailPanel, &SkillDetailPanel::Show);
    view->levelScrollView->Initialize(false);
    // Rows are filled from heroData and heroTableData, so the list may be refreshed only after
    // OnShow has set both.
    view->levelScrollView->Event_OnRefreshScrollViewItem.Add(this, [this](Engine::SceneObject& item, int index) {
        auto* entry = item.Get<HeroEntryItem>();
        entry->SetEntry(index, heroData->lv(), heroTableData->sect, IsPreview());
        // Only the row of exactly the hero's level flashes, and only while highLightUnlock is set:
        // level 10 flashes row 1, level 11 none.
        if (highLightUnlock && heroData->lv() == HeroEntryItem::step * (index + 1)) entry->ShowUnlocked();
    });
}

void HeroInfoUICtrl::OnShow(const UIArgs& args) {
    if (args.IsEmpty()) return;  // it shows its hero already
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear).SetMaskEnable(false);
    heroData = args.Get<HeroData*>(0);
    // Has to be set before the next line, because IsPreview reads it.
    curBattleType = args.Get<int>(1);
    if (!IsPreview()) heroData = &HeroModel::GetHeroDataById(heroData->templateid());  // not the seated copy
    heroTableData = HeroModel::GetHeroTableData(heroData->templateid());
    ShowHero();
    ShowActions();
    RefreshValues();
    HeroLooks::Speak(*heroTableData, audioSource);
    NoviceGuideMgr::ForwardGetNewHeroGuide();
}

// ---- what it shows ----

void HeroInfoUICtrl::ShowHero() {
    HeroLooks::ShowQuality(*heroTableData, *view->qualityImg, view->qualityText);
    HeroLooks::ShowFigure(*heroTableData, *view->heroPainting, *view->heroImg);
    TextExpansion::SetText(view->heroNameText, heroTableData->nameText);
    HeroTagItem::ShowAll(view->heroTags, *heroTableData);
    view->typeIcon->SetSprite(HeroLooks::SectIcon(heroTableData->sect));
    view->heroInfoBg->SetSprite(HeroLooks::Background(*heroTableData));
    // A skill of the hero shown before may have left this panel open.
    view->skillDetailPanel->Owner().SetActive(false);
    TextExpansion::SetText(view->heorAbout, heroTableData->describeText);
}

// At most one of three buttons shows: getBtn for a hero not owned, battleBtn for an owned one
// without a seat in this line-up, restBtn for an owned one with a seat. A preview shows none of
// them, since isOwned is false for it.
void HeroInfoUICtrl::ShowActions() {
    const bool isOwned = !IsPreview() && HeroModel::IsOwned(*heroData);
    const bool isSeated = HeroModel::SeatOf(*heroData, curBattleType) >= 1;
    view->getBtn->Owner().SetActive(!IsPreview() && !HeroModel::IsOwned(*heroData));
    view->upgradeBtn->Owner().SetActive(isOwned);
    view->cost->SetActive(isOwned);
    view->battleBtn->Owner().SetActive(isOwned && !isSeated);
    view->restBtn->Owner().SetActive(isOwned && isSeated);
    // While the replacing screen is open, withdrawing this hero serves to free a seat for another,
    // and the button is worded as a swap.
    const bool makesRoom = UIMgr::IsOpen("ReplaceHeroUI");
    TextExpansion::SetText(view->restBtnText, makesRoom ? Texts::swapHero : Texts::withdrawHero);
    view->heorAbout->Owner().SetActive(IsPreview());
    view->previewNote->SetActive(IsPreview());
    // Only line-up 0 hides the bar; ShowPreview passes -2 and keeps it.
    view->heroLevelSlider->Owner().SetActive(curBattleType != 0);
    view->DebrisNum->SetActive(!IsPreview());
}

void HeroInfoUICtrl::RefreshValues() {
    // Fractions are cut off, not rounded, before the number is shortened: 1234.9 counts as 1234.
    auto attribute = [&](EAttrType type) {
        return ComUtil::ConvertIntToString_K(std::trunc(HeroModel::GetAttributValue(*heroData, type)));
    };
    view->powerText->SetText(ComUtil::ConvertIntToString_K(heroData->battlescore()));
    view->attackText->SetText(attribute(EAttrType::Attack));
    view->bloodText->SetText(attribute(EAttrType::MaxHp));
    // Skill widgets and skill types are paired by position, so the hero's row must name at least
    // as many types as the view has widgets.
    for (size_t i = 0; i < view->skillItem.size(); i++)
        view->skillItem[i]->SetSkill(heroTableData->skillType.at(i), heroData->lv());
    // The division drops a remainder, so the list has one row for each full five levels.
    view->levelScrollView->Refresh(HeroModel::MaxHeroLevel / HeroEntryItem::step);
    ShowPrice();
    ShowLevel();
    HeroModel::JudgedRedDotForHero(*heroData);
}

void HeroInfoUICtrl::ShowLevel() {
    const auto pieces = HeroLooks::PiecesOf(*heroData);
    view->heroLevelText->SetText(std::to_string(heroData->lv()));
    view->heroDebrisText->SetText(pieces.text);
    view->ArrowsIcon->SetActive(!IsPreview() && !pieces.isMaxLevel);
    Engine::Layout::Rebuild(view->heroLevelSlider->Owner());  // the bar has what text and arrow leave
    view->heroLevelSlider->SetValue(pieces.share);
    view->costText1->SetText(pieces.text);
    // Speaks for the pieces alone; whether the player can pay the other price is not considered
    // here.
    view->upArrows->SetActive(pieces.isEnough && !pieces.isMaxLevel);
}

void HeroInfoUICtrl::ShowPrice() {
    const bool isMaxLevel = heroData->lv() >= HeroModel::MaxHeroLevel;
    view->costIcon->Owner().SetActive(!isMaxLevel);
    view->costIcon1->Owner().SetActive(!isMaxLevel);
    view->costText1->Owner().SetActive(!isMaxLevel);
    ImageExpand::SetGrayMode(*view->upgradeBtn, isMaxLevel);
    // At the highest level the price text gives way to a note, and no price is looked up.
    if (isMaxLevel) return TextExpansion::SetText(view->costText, Texts::maxLevel);
    // The row of a level holds the price of leaving it: going from 5 to 6 is priced in row 5. A
    // hero at level 0 is shown the price of row 1.
    const auto price = RowOf<HeroGrowUpTableData>(std::max(heroData->lv(), 1)).upgradeOtherCost.value_or(Article());
    view->costIcon->SetSprite(SpriteAtlasMgr::GetSuppliedIcon(price.id));
    view->costText->SetText(HeroLooks::AmountOf(PlayerModel::GetPlayerAttribute(price.id), price.count));
}

// ---- the next level ----

void HeroInfoUICtrl::OnUpgradeBtnClick() {
    // The highest level and the pieces are checked first, each with its own message. A refusal by
    // UpgradeHero after that is therefore presented as a shortage of the other resource, with the
    // cost taken from the row of the level the hero still has.
    if (heroData->lv() >= HeroModel::MaxHeroLevel) return GameLink::ShowToast(Texts::heroAtMaxLevel);
    const auto& level = RowOf<HeroGrowUpTableData>(heroData->lv());
    if (heroData->pieces() < level.upgradePiecesCost) {
        CommonHintUICtrl::ShowSources(heroData->templateid());
        return GameLink::ShowToast(Texts::tooFewPieces);
    }
    if (!HeroModel::UpgradeHero(*heroData)) return CommonHintUICtrl::ShowShortage(*level.upgradeOtherCost);
    HeroLooks::Flash(*view->levelUpVfx, 1);
    // Set only around this refresh, so that opening the screen does not flash the row of a level
    // reached long ago.
    highLightUnlock = true;
    RefreshValues();
    highLightUnlock = false;
}

// The first level comes at once and further attempts follow every half second. The loop has no
// exit of its own, not even after a refused upgrade; StopUpgrading ends it when the button is let
// go.
Engine::Fiber HeroInfoUICtrl::UpgradeWhileHeld() {
    while (true) {
        OnUpgradeBtnClick();
        co_await Engine::Seconds(.5f);
    }
}

void HeroInfoUICtrl::StopUpgrading() { Engine::Fibers::Stop(upgrading); }

// ---- seats ----

void HeroInfoUICtrl::OnBattleBtnClick() {
    if (GameMgr::CurrentState() == GameState::AdventureScene) return GameLink::ShowToast(Texts::teamFixedInBattle);
    int seat = HeroModel::CurrentSeat;
    // A seat picked beforehand is used if nobody sits there. With -1, or with a hero already in
    // it, the model is asked for a seat of this line-up instead, and 0 means that there is none.
    if (seat == -1 || HeroModel::GetHeroDataBySeat(seat)) seat = HeroModel::GetHeroSeat(curBattleType);
    if (seat == 0 && !NoviceGuideMgr::IsRunning(NoviceGuideSection::GetNewHero))
        return ReplaceHeroUICtrl::Show(*heroData, curBattleType);  // which says why
    // Reached with 0 only while the guide for a new hero runs: the player gets a message in place
    // of the replacing screen, and the guide moves on.
    if (seat == 0) {
        GameLink::ShowToast(Texts::teamFull);
        return NoviceGuideMgr::ForwardGetNewHeroGuide();
    }
    HeroLooks::Speak(*heroTableData, audioSource);
    HeroModel::LaunchHero(heroData->templateid(), seat);
    // The picked seat is used up, so the next hero starts without one.
    HeroModel::CurrentSeat = -1;
    // Hides the screen directly, because HideThisUI would cut off the voice that has just begun.
    UIMgr::HideUI(*this);
}

void HeroInfoUICtrl::OnRestBtnClick() {
    if (GameMgr::CurrentState() == GameState::AdventureScene) return GameLink::ShowToast(Texts::teamFixedInBattle);
    // The last hero of the team cannot be withdrawn, so this button does not empty the team.
    if (HeroModel::HeroTeamDatas.Size() <= 1) return GameLink::ShowToast(Texts::lastHeroStays);
    // The screen stays open if the hero was not removed.
    if (HeroModel::RemoveFormTeam(heroData->templateid())) UIMgr::HideUI(*this);
}

void HeroInfoUICtrl::OnGetBtnClick() {
    if (GameMgr::CurrentState() != GameState::MergeScene) return GameLink::ShowToast(Texts::returnToCityFirst);
    if (PlayerModel::Level() < heroRecruitmentLv)
        return GameLink::ShowToast(Texts::opensAtPlayerLevel, heroRecruitmentLv);
    // The hero list may be open as well, and both screens are closed before the recruitment opens.
    if (UIMgr::IsOpen("HeroChooseUI")) UIMgr::HideUI("HeroChooseUI");
    UIMgr::HideUI(*this);
    UIMgr::ShowUI<HeroRecruitmentUICtrl>();
}

void HeroInfoUICtrl::OnHeroBtnClick() {
    view->heroPainting->Play(0, "attack", false);
    // Queued on the same track as the attack, so the figure returns to its idle loop once the
    // attack has played.
    view->heroPainting->Queue(0, "idle", true, 0);
}

void HeroInfoUICtrl::HideThisUI() {
    SoundMgr::Instance().Stop(audioSource);
    UIMgr::HideUI(*this);
}

}
