// The way from the home scene into a chapter's battle, and back.
#include "Scripts/Game/UI/MergeSceneUI/HomeSceneObjectsUICtrl.h"

#include "Engine/Animation/Tween.h"
#include "Engine/Drawing/Canvas.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/Game/Manage/SceneMgr.h"
#include "Scripts/Game/NoviceGuide/NoviceModel.h"
#include "Scripts/Game/PlayerData/ChapterModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/LevelSelectPanel/LevelSelectPanel.h"
#include "Scripts/Game/UI/MergeSceneUI/BattleInMain/BattleInMainMgr.h"
#include "Scripts/Game/UI/MergeSceneUI/BattleInMain/MonsterInMain.h"
#include "Scripts/Game/UI/MergeSceneUI/BattleSceneObjectsCtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/HeroStandPanel.h"
#include "Scripts/Game/UI/MergeSceneUI/MoveingPartBg.h"
#include "Scripts/Game/Util/RowOf.h"
#include "Scripts/ShareLibrary/NoviceGuide/NoviceGuideSystem.h"

using namespace Engine;
using namespace OrbFramework;

namespace Game {

constexpr float AnimTime = .4f;  // seconds of each slide

// After the last chapter there is nobody to fight.
static bool HasMonsters(int level) {
    // A level counts as playable as soon as one wave row names it.
    return std::ranges::any_of(TableDataMgr::GetAll<WaveTableData>(), [=](auto* wave) { return wave->level == level; });
}

constexpr float leaving = .35f;  // seconds, for what floats before the town: it is gone before the wall moves

static bool Refuse(int reason) {
    GameLink::ShowToast(reason);
    return false;
}

bool HomeSceneObjectsUICtrl::Challenge(int levelId) {
    // The touches double as the mark that a departure is under way: a second tap gets false
    // without a toast, and nothing is paid twice.
    if (!touches->IsInteractable()) return false;
    ChapterModel::ChallengeChapterId = levelId;
    if (!HasMonsters(levelId)) return Refuse(Texts::comingSoon);
    const std::optional<Article>& price = RowOf<LevelTableData>(levelId).enterConsume;
    if (price && !PlayerModel::PlayerAttributeGreaterThan(price->id, price->count))
        return Refuse(Texts::tooLittleEnergy);

    // Paid only once nothing can refuse any more. A level without a price skips both the check and
    // the payment.
    if (price) PlayerModel::ModifyPlayerAttribute(price->id, -price->count);
    NoviceModel::StopFightGuide();
    movePart->ShowTown(RowOf<LevelTableData>(levelId).chapter);  // the list has hidden that of the player's own chapter
    touches->SetInteractable(false);
    ShowHands(false);
    // Must be read before the kill in the next line, which ends the return that it asks about.
    const bool isStreetSeen = IsComingBack();
    // Otherwise the pending return would let the home battle run again and show the hands in the
    // middle of the departure.
    comingBack.Kill();
    heroStandPanel->RefreshHeroTransAnim("go");
    BattleInMainMgr::StopUpdate = true;
    PoolMgr_MonsterInMain::RecycleAll();
    // The view clears after 1 - .35 = .65 seconds and the street opens at 1 second, when the last
    // hero has left. The battle's display comes in at the same moment.
    Sequence(&Owner())
        .Call([this, isStreetSeen] {
            // During a return the street is still in view, so it is not prepared anew under the
            // player's eyes.
            if (!isStreetSeen) movePart->PrepareStreet();
        })
        .Wait(1 - leaving)
        .Call([this] { ClearView(); })
        .Wait(leaving)
        .Call([this] { OpenStreet(); })
        .Call([this] { ShowBattleSceneObjects(); });
    return true;
}

// Two cases: the delay after a return is still running, or the scene is leaving. StartBattle
// switches the scene off with the touches still locked, so being active is asked as well.
bool HomeSceneObjectsUICtrl::IsOnTheWay() const { return IsComingBack() || (IsActive() && !touches->IsInteractable()); }

// They and the guide point at what stands.
void HomeSceneObjectsUICtrl::ShowHands(bool isShown) {
    hands->SetActive(isShown);
    NoviceGuideSystem::BaseInstance().FollowScreens();
}

// ---- the home scene's parts ----

std::vector<SceneObject*> HomeSceneObjectsUICtrl::Parts(bool isOnWall) const {
    std::vector<SceneObject*> parts;
    for (int i = 0; i < Owner().ChildCount(); i++) {
        SceneObject* part = Owner().Child(i);
        // The moving part itself is left out, since it does its own sliding. The others split into
        // those that hang on the wall and those that float before it.
        if (part != &movePart->Owner() && movePart->HangsOnWall(*part) == isOnWall) parts.push_back(part);
    }
    return parts;
}

void HomeSceneObjectsUICtrl::ClearView() {
    for (SceneObject* part : Parts(false)) SlideOut(*part, NearestWayOut(*part), leaving, Ease::InBack);
    movePart->ShowStreetsTown();
}

void HomeSceneObjectsUICtrl::OpenStreet() {
    const float depth = movePart->OpenStreet(AnimTime);
    // What hangs on the wall sinks by the same depth and in the same time as the street opens.
    for (SceneObject* part : Parts(true)) SlideOut(*part, {0, -depth}, AnimTime, Ease::InOutCubic);
    constexpr float untilHeard = .1f;  // so that it falls shut as the wall lands
    Delay(untilHeard, &Owner()).OnComplete([] { SoundMgr::Instance().Play(SDEnum::sfx_ui_gate); });
}

void HomeSceneObjectsUICtrl::SlideOut(SceneObject& part, Vector2 way, float seconds, Ease ease) {
    const Vector2 place = part.transform.AnchoredPosition();
    // The first recorded place is the one to come back to. A part already in the map is not moved
    // again, and a position halfway out can't replace its home.
    if (status.emplace(&part, place).second) MoveAnchoredTo(part, place + way, seconds).SetEase(ease);
}

// Nothing crosses the screen to get out of it.
Vector2 HomeSceneObjectsUICtrl::NearestWayOut(const SceneObject& part) const {
    constexpr float margin = 40;  // for what sticks out of its rectangle
    const Vector2 edge = Owner().transform.Size() / 2, size = part.transform.Size() + Vector2{margin, margin};
    const Vector2 place = Owner().transform.ToLocal(part.transform.WorldRect().Center());
    // With a view of 1000 by 2000 and a part 100 wide centred at (300, 700), up is 300 and aside
    // 200. It goes right by 200 + 140 = 340, which puts its left edge at 590, past the border at
    // 500.
    const float up = edge.y - place.y, aside = edge.x - std::abs(place.x);
    if (up < aside) return {0, up + size.y};
    // The sign of x picks the nearer side. There is no way out downwards: low parts are far from
    // the top and leave sideways.
    return {std::copysign(aside + size.x, place.x), 0};
}

void HomeSceneObjectsUICtrl::SlideBack() {
    constexpr float untilSeen = .15f;  // the wall comes first
    // The map is emptied as it is read, so that the next departure can record the places afresh.
    for (auto& [part, place] : std::exchange(status, {})) {
        // Only the wall's parts were sent down. The others left upwards or sideways, so a part
        // below its place belongs to the wall.
        const bool isOnWall = part->transform.AnchoredPosition().y < place.y;
        MoveAnchoredTo(*part, place, AnimTime)
            .SetEase(isOnWall ? Ease::InOutCubic : Ease::OutBack)
            .SetDelay(isOnWall ? 0 : untilSeen);
    }
}

// ---- the battle's display ----

void HomeSceneObjectsUICtrl::ShowBattleSceneObjects() {
    constexpr float topPlace = -11, topStart = topPlace + 270, bottomStart = -60, bottomPlace = 200;
    battleSceneObjectsCtrl->Owner().SetActive(true);
    battleSceneObjectsCtrl->ShowBeginning();
    SceneObject &top = *battleSceneObjectsCtrl->movePartTop, &bottom = *battleSceneObjectsCtrl->movePartDown;
    top.transform.SetAnchoredPosition({0, topStart});
    bottom.transform.SetAnchoredPosition({0, bottomStart});
    // The top lands after .2 + .4 = .6 seconds and starts the battle, while the bottom needs .8
    // and is still arriving.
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
    // Measured from where the parts are now, so it also fits when they haven't reached their
    // places.
    MoveAnchoredYTo(bottom, bottom.transform.AnchoredPosition().y - way, AnimTime).SetEase(Ease::OutBack);
    MoveAnchoredYTo(top, top.transform.AnchoredPosition().y + way, AnimTime).SetEase(Ease::OutBack).OnComplete([this] {
        battleSceneObjectsCtrl->Owner().SetActive(false);
    });
}

// ---- back home ----

void HomeSceneObjectsUICtrl::PrepareReturn() {
    // The street needs preparing only when the background has really changed.
    if (movePart->ChangeBgImage()) movePart->PrepareStreet();
}

void HomeSceneObjectsUICtrl::OnReturn() {
    InitHomeObjects();
    Owner().SetActive(true);
    // Unlocked at once, not after the way home, so the player can start another challenge
    // meanwhile. Challenge then kills this return.
    touches->SetInteractable(true);
    constexpr float wayHome = .9f;  // seconds until home's own town is back, and the last hero stands before it
    // Until then the home battle stands still. A new departure kills the delay, and neither of the
    // two steps happens.
    comingBack = Delay(wayHome, &Owner()).OnComplete([this] {
        BattleInMainMgr::StopUpdate = false;
        // The hands stay hidden while the list of levels is open.
        ShowHands(!levelSelectPanel->Owner().IsActiveSelf());
    });
    movePart->CloseStreet(AnimTime);
    SlideBack();
    HideBattleSceneObjects();
    heroStandPanel->RefreshHeroTransAnim("back");
}

}
