#include "Scripts/Game/UI/MergeSceneUI/HeroStandPanel.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Animation/Tween.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/PlayerData/EquipChestModel.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/UI/HeroUI/HeroStand.h"
#include "Scripts/Game/UI/MergeSceneUI/BattleInMain/BattleInMainMgr.h"
#include "Scripts/Game/UI/MergeSceneUI/BattleInMain/HeroInMain.h"
#include "Scripts/Game/UI/MergeSceneUI/HeroAttrInfoItem.h"

namespace Game {

using OrbFramework::UIMgr;

REGISTER_COMPONENT(HeroStandPanel)

void HeroStandPanel::OnCreated() {
    recruitPopBtn->Event_Clicked.Add(this, &HeroStandPanel::OnRecruitPopBtnClick);
    attributeInfo->Event_Clicked.Add(this, &HeroStandPanel::OnAttributeInfoBtnClick);
    hideAttributeInfo->Event_Clicked.Add(this, &HeroStandPanel::OnHideAttributeInfo);
    giftBoxBtn->Event_Clicked.Add(this, &HeroStandPanel::OnGiftBtnClick);
    HeroModel::Event_HeroRest.Add(this, &HeroStandPanel::Event_RestHeroHandler);
    HeroModel::Event_HeroLaunch.Add(this, &HeroStandPanel::Event_LaunchHeroHandler);
    HeroModel::Event_HeroLaunchCountChange.Add(this, &HeroStandPanel::Event_HeroLaunchCountChanged);
    attributeInfoPanel->SetActive(false);
}

void HeroStandPanel::Show() {
    giftBoxBtn->Owner().SetActive(GameMgr::CurrentState() == GameState::MergeScene);
    UpdateStandHero();
}

void HeroStandPanel::UpdateStandHero() {
    mainBattle->heros.clear();
    for (size_t i = 0; i < heroStandItem.size() && static_cast<int>(i) < HeroModel::CurrentMaxSeatCount; i++) {
        HeroStand& stand = *heroStandItem[i];
        stand.SetHeroStandDataForMain(HeroModel::GetHeroDataBySeat(stand.seat), curBattleType);
        if (stand.IsBattle()) JoinMainBattle(stand);
    }
    Event_HeroLaunchCountChanged();
}

void HeroStandPanel::JoinMainBattle(const HeroStand& stand) {
    mainBattle->heros[stand.seat] = stand.heroSkeletonAnimation->Owner().Get<HeroInMain>();
}

void HeroStandPanel::Event_HeroLaunchCountChanged() {
    for (size_t i = 0; i < heroStandItem.size(); i++)
        heroStandItem[i]->SetInteractable(static_cast<int>(i) < HeroModel::CurrentMaxSeatCount);
}

HeroStand& HeroStandPanel::GetHeroStandItem(int seatId) {
    auto found = std::find_if(heroStandItem.begin(), heroStandItem.end(),
                              [seatId](const auto& stand) { return stand->seat == seatId; });
    return found == heroStandItem.end() ? *heroStandItem.front() : **found;
}

void HeroStandPanel::Event_LaunchHeroHandler(int seatId) {
    HeroStand& stand = GetHeroStandItem(seatId);
    const auto* hero = HeroModel::GetHeroDataBySeat(seatId);
    stand.SetHeroStandData(hero, curBattleType);  // so that the figure drops in anew
    stand.SetHeroStandDataForMain(hero, curBattleType);
    mainBattle->RemoveHero(seatId);
    JoinMainBattle(stand);
}

void HeroStandPanel::Event_RestHeroHandler(int seatId) {
    mainBattle->RemoveHero(seatId);
    GetHeroStandItem(seatId).SetHeroStandDataForMain(nullptr, curBattleType);
}

// ---- what the worn equipment gives ----

void HeroStandPanel::OnAttributeInfoBtnClick() {
    size_t row = 0;
    for (const auto& [attribute, value] : EquipChestModel::GetEquipAttrs())
        if (row < heroAttrInfoItem.size()) heroAttrInfoItem[row++]->SetItemData(attribute, value);
    for (size_t i = 0; i < heroAttrInfoItem.size(); i++) heroAttrInfoItem[i]->Owner().SetActive(i < row);
    attributeArrowImg->transform.SetPosition(showPos->transform.Position());
    attributeBg->SetActive(true);
    attributeBg->transform.SetLocalScale({1, 0, 1});
    ScaleYTo(*attributeBg, 1, .2f);
    attributeInfoPanel->SetActive(true);
}

void HeroStandPanel::OnHideAttributeInfo() { attributeInfoPanel->SetActive(false); }

void HeroStandPanel::OnRecruitPopBtnClick() { UIMgr::ShowUI("HeroRecruitmentUI"); }

void HeroStandPanel::OnGiftBtnClick() { UIMgr::ShowUI("OfflineRewardUI"); }

// ---- teleports ----

void HeroStandPanel::RefreshHeroTransAnim(const std::string& animName) {
    AnimName = animName;
    std::vector<HeroStand*> seated;
    for (size_t i = 0; i < heroStandItem.size() && static_cast<int>(i) < HeroModel::CurrentMaxSeatCount; i++)
        if (heroStandItem[i]->IsBattle()) seated.push_back(heroStandItem[i].Get());
    auto count = static_cast<int>(seated.size());
    float step = count <= HERO_MAX_ANIM_COUNT ? ANIM_TIME : MAX_ANIM_TIME / static_cast<float>(count);
    for (int i = 0; i < count; i++) animList.push_back({seated[static_cast<size_t>(i)], static_cast<float>(i) * step});
}

void HeroStandPanel::OnStep() {
    if (!BattleInMainMgr::StopUpdate && (time += Engine::Time::Delta()) >= RefreshSpeed) {
        time = 0;
        mainBattle->StartCreateMonsters();
    }
    StepTeleports();
}

void HeroStandPanel::StepTeleports() {
    for (Teleport& teleport : animList) teleport.delay -= Engine::Time::Delta();
    auto due = std::stable_partition(animList.begin(), animList.end(),
                                     [](const Teleport& teleport) { return teleport.delay > 0; });
    std::vector<Teleport> playing(due, animList.end());
    animList.erase(due, animList.end());
    for (const Teleport& teleport : playing) Play(*teleport.stand);
}

void HeroStandPanel::Play(HeroStand& stand) {
    stand.heroSkeletonAnimation->Owner().SetActive(true);
    stand.DeliverAnimation->Owner().SetActive(true);
    OrbFramework::SoundMgr::Instance().Play(OrbFramework::SDEnum::sfx_ui_teleport);
    auto& playing = stand.DeliverAnimation->Play(0, AnimName, false);
    // Read when they happen: the heroes may have been called back meanwhile.
    playing.Event_Completed.Add(&stand, [this, &stand] {
        stand.DeliverAnimation->Owner().SetActive(false);
        if (AnimName == "go") stand.heroSkeletonAnimation->Owner().SetActive(false);
    });
    playing.Event_Occurred.Add(&stand, [this, &stand](const std::string& event) {
        if (event == "event1" && AnimName == "back") stand.heroSkeletonAnimation->Owner().SetActive(true);
    });
}

}
