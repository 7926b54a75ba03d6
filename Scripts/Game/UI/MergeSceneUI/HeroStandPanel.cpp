/*
 * Seats the line-up's heroes in the home scene and keeps the small battle there, mainBattle,
 * supplied with the same figures. Show and UpdateStandHero rebuild all open seats, while the
 * launch and rest events change a single one. RefreshHeroTransAnim plays the teleports: each
 * seated hero starts a little after the one before, and the empty seats and the info button shrink
 * away or spring back along with them. AnimName is shared by all running teleports and is read
 * late, so a new call also redirects those still playing.
 */
#include "Scripts/Game/UI/MergeSceneUI/HeroStandPanel.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Animation/Tween.h"
#include "Engine/Drawing/Canvas.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/CommonComponent/ShowEach.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/PlayerData/EquipChestModel.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/UI/HeroRecruitmentUI/HeroRecruitmentUICtrl.h"
#include "Scripts/Game/UI/HeroUI/HeroStand.h"
#include "Scripts/Game/UI/MergeSceneUI/BattleInMain/BattleInMainMgr.h"
#include "Scripts/Game/UI/MergeSceneUI/BattleInMain/HeroInMain.h"
#include "Scripts/Game/UI/MergeSceneUI/HeroAttrInfoItem.h"
#include "Scripts/Game/UI/OfflineRewardUI/OfflineRewardUICtrl.h"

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
    for (const auto& stand : heroStandItem) stand->Settle();
}

void HeroStandPanel::UpdateStandHero() {
    // Emptied first, since the loop only adds. Otherwise a hero whose seat is now empty would go
    // on fighting.
    mainBattle->heros.clear();
    for (const auto& stand : OpenStands()) {
        stand->SetHeroStandDataForMain(HeroModel::GetHeroDataBySeat(stand->seat), curBattleType);
        // IsBattle is asked only after the seat has its new data, as the answer depends on who
        // sits there.
        if (stand->IsBattle()) JoinMainBattle(*stand);
    }
    Event_HeroLaunchCountChanged();
}

std::span<const Engine::Ref<HeroStand>> HeroStandPanel::OpenStands() const {
    // A negative count is raised to 0 before the cast, which would turn it into a huge number. The
    // next line limits it to the seats there are: with 5 stands, a count of 8 gives 5.
    const auto count = static_cast<size_t>(std::max(HeroModel::CurrentMaxSeatCount, 0));
    return std::span(heroStandItem).first(std::min(heroStandItem.size(), count));
}

void HeroStandPanel::JoinMainBattle(const HeroStand& stand) {
    mainBattle->heros[stand.seat] = stand.heroSkeletonAnimation->Owner().Get<HeroInMain>();
}

void HeroStandPanel::Event_HeroLaunchCountChanged() {
    // All are switched off and then the open ones on, so seats beyond the current count end up
    // off.
    for (const auto& stand : heroStandItem) stand->SetInteractable(false);
    for (const auto& stand : OpenStands()) stand->SetInteractable(true);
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
    // The seat's former figure leaves the battle before the new one takes its entry.
    mainBattle->RemoveHero(seatId);
    JoinMainBattle(stand);
}

void HeroStandPanel::Event_RestHeroHandler(int seatId) {
    mainBattle->RemoveHero(seatId);
    GetHeroStandItem(seatId).SetHeroStandDataForMain(nullptr, curBattleType);
}

// ---- what the worn equipment gives ----

void HeroStandPanel::OnAttributeInfoBtnClick() {
    ShowEach(heroAttrInfoItem, EquipChestModel::GetEquipAttrs(),
             [](HeroAttrInfoItem& row, const auto& attribute) { row.SetItemData(attribute.first, attribute.second); });
    attributeArrowImg->transform.SetPosition(showPos->transform.Position());
    attributeBg->SetActive(true);
    // Starts flat and unfolds to full height within .2 seconds.
    attributeBg->transform.SetLocalScale({1, 0, 1});
    ScaleYTo(*attributeBg, 1, .2f);
    attributeInfoPanel->SetActive(true);
    // Made transparent and not inactive, so the panel's objects keep running. OnHideAttributeInfo
    // must restore the alpha.
    taskPanel->SetAlpha(0);
}

void HeroStandPanel::OnHideAttributeInfo() {
    attributeInfoPanel->SetActive(false);
    taskPanel->SetAlpha(1);
}

void HeroStandPanel::OnRecruitPopBtnClick() { UIMgr::ShowUI<HeroRecruitmentUICtrl>(); }

void HeroStandPanel::OnGiftBtnClick() { UIMgr::ShowUI<OfflineRewardUICtrl>(); }

// ---- teleports ----

// Within a second the last one has left.
void HeroStandPanel::RefreshHeroTransAnim(const std::string& animName) {
    constexpr float ANIM_TIME = .2f, MAX_ANIM_TIME = .45f;  // seconds between two heroes, and for many in all
    AnimName = animName;
    // Gathered before the first start, because the gap between two heroes depends on how many
    // there are.
    std::vector<Engine::Ref<HeroStand>> seated;
    for (const auto& stand : OpenStands())
        if (stand->IsBattle()) seated.push_back(stand);
    float delay = 0;
    for (const auto& stand : seated) {
        Engine::Delay(delay, &Owner()).OnComplete([this, stand] { Play(*stand); });
        // Two heroes start .2 seconds apart, as .45 / 2 is more than that. With five the gap is
        // .09, and the last one starts at .36.
        delay += std::min(ANIM_TIME, MAX_ANIM_TIME / static_cast<float>(seated.size()));
    }
    // Any name other than "go" brings the furniture back.
    if (animName == "go")
        HideFurniture();
    else
        ShowFurniture();
}

// Whatever goes is drawn together to a line. Its height still tells how large it is.
static Engine::Tween Squeeze(Engine::SceneObject& object, float seconds) { return ScaleXTo(object, 0, seconds); }
// Squeeze changes only the x scale, so y still holds the full size: an object with y at .8 springs
// back to .8 in x.
static Engine::Tween SpringBack(Engine::SceneObject& object) {
    return ScaleXTo(object, object.transform.LocalScale().y, .2f).SetEase(Engine::Ease::OutBack);
}

void HeroStandPanel::Play(HeroStand& stand) {
    Engine::SceneObject& figure = stand.heroSkeletonAnimation->Owner();
    // The figure was switched off at the end of a "go", so it has to be active again before it can
    // come back.
    figure.SetActive(true);
    stand.DeliverAnimation->Owner().SetActive(true);
    OrbFramework::SoundMgr::Instance().Play(OrbFramework::SDEnum::sfx_ui_teleport);
    auto& playing = stand.DeliverAnimation->Play(0, AnimName, false);
    // Read when they happen: the heroes may have been called back meanwhile.
    playing.Event_Completed.Add(&stand, [this, &stand, &figure] {
        stand.DeliverAnimation->Owner().SetActive(false);
        // After leaving, the seat itself is drawn together too. HideFurniture had passed it over
        // because it was taken.
        if (AnimName != "go") return;
        figure.SetActive(false);
        Squeeze(stand.Owner(), .1f);
    });
    // The figure changes at the moment the animation marks with event1, and not at its beginning
    // or end.
    playing.Event_Occurred.Add(&stand, [this, &figure](const std::string& event) {
        if (event != "event1") return;
        if (AnimName == "go")
            Squeeze(figure, .12f);
        else
            SpringBack(figure);
    });
}

std::vector<Engine::SceneObject*> HeroStandPanel::Furniture() const {
    // Includes the closed seats too, which vanish and return like the open ones.
    std::vector<Engine::SceneObject*> objects{&attributeInfo->Owner()};
    for (const auto& stand : heroStandItem) objects.push_back(&stand->Owner());
    return objects;
}

// A seat with a hero stays until he has left.
void HeroStandPanel::HideFurniture() {
    // The first piece goes after half a second and each further one .02 later. Taken seats are
    // skipped before the addition and leave no gap.
    float delay = .5f;
    for (Engine::SceneObject* object : Furniture()) {
        if (const auto* stand = object->Get<HeroStand>(); stand && stand->IsBattle()) continue;
        Squeeze(*object, .2f).SetEase(Engine::Ease::InBack).SetDelay(delay);
        delay += .02f;
    }
}

void HeroStandPanel::ShowFurniture() {
    // Pieces that were never squeezed may be included, since they merely spring to the width they
    // have. This also restores the seats that Play squeezed after their heroes had left.
    for (Engine::SceneObject* object : Furniture()) SpringBack(*object);
}

}
