// The way from the home scene into a chapter's battle, and back.
#include "Scripts/Game/UI/MergeSceneUI/HomeSceneObjectsUICtrl.h"

#include "Engine/Animation/Tween.h"
#include "Engine/Drawing/Canvas.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/Game/Manage/MapBackgroundMgr.h"
#include "Scripts/Game/Manage/SceneMgr.h"
#include "Scripts/Game/NewBattle/GameModelMgr.h"
#include "Scripts/Game/NoviceGuide/NoviceModel.h"
#include "Scripts/Game/PlayerData/ChapterModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/MergeSceneUI/BattleInMain/BattleInMainMgr.h"
#include "Scripts/Game/UI/MergeSceneUI/BattleInMain/MonsterInMain.h"
#include "Scripts/Game/UI/MergeSceneUI/BattleSceneObjectsCtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/HeroStandPanel.h"
#include "Scripts/Game/Util/RowOf.h"

using namespace Engine;
using namespace OrbFramework;

namespace Game {

constexpr float AnimTime = .4f;  // seconds of each slide

// After the last chapter there is nobody to fight.
static bool HasMonsters(int level) {
    return std::ranges::any_of(TableDataMgr::GetAll<WaveTableData>(), [=](auto* wave) { return wave->level == level; });
}

void HomeSceneObjectsUICtrl::Challenge(int levelId) {
    if (!touches->IsInteractable()) return;
    ChapterModel::ChallengeChapterId = levelId;
    if (!HasMonsters(levelId)) return GameLink::ShowToast(Texts::comingSoon);
    const std::optional<Article>& price = RowOf<LevelTableData>(levelId).enterConsume;
    if (price && !PlayerModel::PlayerAttributeGreaterThan(price->id, price->count))
        return GameLink::ShowToast("Not enough Energy");

    if (price) PlayerModel::ModifyPlayerAttribute(price->id, -price->count);
    NoviceModel::StopFightGuide();
    touches->SetInteractable(false);
    heroStandPanel->RefreshHeroTransAnim("go");
    BattleInMainMgr::StopUpdate = true;
    PoolMgr_MonsterInMain::RecycleAll();
    TimerMgr::StartTimerWithTimeInterval(1, [this](const std::any&) {
        GameModelMgr::ShowBattlefield();  // the home scene has covered it
        MapBackgroundMgr::Instance->ChangeBackgroundSprite(MapBackgroundMgr::Model_Chapter);
        PlayHideAnimBatch(Parts());
        ShowBattleSceneObjects();
    });
}

// ---- the home scene's parts ----

std::vector<SceneObject*> HomeSceneObjectsUICtrl::Parts() const {
    std::vector<SceneObject*> parts;
    for (int i = 0; i < Owner().ChildCount(); i++) parts.push_back(Owner().Child(i));
    return parts;
}

void HomeSceneObjectsUICtrl::PlayHideAnimBatch(const std::vector<SceneObject*>& parts) {
    for (SceneObject* part : parts) PlayHideSceneObjectAnim(*part);
}

void HomeSceneObjectsUICtrl::PlayShowAnimBatch(const std::vector<SceneObject*>& parts) {
    for (SceneObject* part : parts) PlayShowSceneObjectAnim(*part);
}

// The scenery rises like a curtain, with all from the upper half of the screen; the rest sinks.
void HomeSceneObjectsUICtrl::PlayHideSceneObjectAnim(SceneObject& part) {
    Vector2 place = part.transform.AnchoredPosition();
    if (!status.emplace(&part, place).second) return;
    bool isLow = part.transform.WorldRect().Center().y < Owner().transform.WorldRect().Center().y - .01f;
    float height = Owner().transform.Size().y;
    MoveAnchoredTo(part, place + Vector2{0, isLow ? -height : height}, AnimTime).SetEase(Ease::InCubic);
}

void HomeSceneObjectsUICtrl::PlayShowSceneObjectAnim(SceneObject& part) {
    if (auto slid = status.extract(&part)) MoveAnchoredTo(part, slid.mapped(), AnimTime).SetEase(Ease::OutCubic);
}

// ---- the battle's display ----

void HomeSceneObjectsUICtrl::ShowBattleSceneObjects() {
    constexpr float topPlace = -11, topStart = topPlace + 270, bottomStart = -1616, bottomPlace = 200;
    hands->SetActive(false);
    battleSceneObjectsCtrl->Owner().SetActive(true);
    battleSceneObjectsCtrl->ShowBeginning();
    SceneObject &top = *battleSceneObjectsCtrl->movePartTop, &bottom = *battleSceneObjectsCtrl->movePartDown;
    top.transform.SetAnchoredPosition({0, topStart});
    bottom.transform.SetAnchoredPosition({0, bottomStart});
    MoveAnchoredYTo(top, topPlace, AnimTime).SetEase(Ease::OutBack).SetDelay(.2f).OnComplete([this] { StartBattle(); });
    MoveAnchoredYTo(bottom, bottomPlace, AnimTime).SetEase(Ease::OutBack).SetDelay(.4f);
}

void HomeSceneObjectsUICtrl::StartBattle() {
    Owner().SetActive(false);
    SceneMgr::SwitchScene(GameState::MergeScene, GameState::AdventureScene);
    battleSceneObjectsCtrl->StartToBattle();
}

void HomeSceneObjectsUICtrl::HideBattleSceneObjects() {
    constexpr float way = 300;
    SceneObject &top = *battleSceneObjectsCtrl->movePartTop, &bottom = *battleSceneObjectsCtrl->movePartDown;
    MoveAnchoredYTo(bottom, bottom.transform.AnchoredPosition().y - way, AnimTime).SetEase(Ease::OutBack);
    MoveAnchoredYTo(top, top.transform.AnchoredPosition().y + way, AnimTime).SetEase(Ease::OutBack).OnComplete([this] {
        battleSceneObjectsCtrl->Owner().SetActive(false);
    });
}

// ---- back home ----

void HomeSceneObjectsUICtrl::OnReturn() {
    InitHomeObjects();
    Owner().SetActive(true);
    hands->SetActive(true);
    touches->SetInteractable(true);
    PlayShowAnimBatch(Parts());
    MapBackgroundMgr::Instance->ChangeBackgroundSprite(MapBackgroundMgr::Model_Chapter);  // until home covers it
    Delay(AnimTime, &Owner()).OnComplete([] {
        MapBackgroundMgr::Instance->ChangeBackgroundSprite(MapBackgroundMgr::Model_Main);
    });
    HideBattleSceneObjects();
    heroStandPanel->RefreshHeroTransAnim("back");
    BattleInMainMgr::StopUpdate = false;
}

}
