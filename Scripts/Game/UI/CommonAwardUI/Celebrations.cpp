#include "Scripts/Game/UI/CommonAwardUI/Celebrations.h"

#include "Engine/Animation/Tween.h"
#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/CommonComponent/AnimMgr/AnimMgr.h"
#include "Scripts/CommonComponent/AnimMgr/RewardTargets.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/PayMallModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/Rewards.h"
#include "Scripts/Game/UI/CommonAwardUI/CommonAwardUICtrl.h"
#include "Scripts/Game/UI/HeroUI/GetHeroUICtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/BattleInMain/BattleInMainMgr.h"
#include "Scripts/Game/UI/MergeSceneUI/HomeSceneObjectsUICtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/MainSceneUICtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/MainSceneView.h"
#include "Scripts/Game/UI/UpGradeLevelUI/UpGradeLevelUICtrl.h"
#include "Scripts/Game/UI/VipUpgradeUI/VipUpgradeUICtrl.h"
#include "Scripts/Game/Util/ArticleUtil.h"
#include "Scripts/Game/Util/ComUtil.h"

#include <algorithm>
#include <functional>
#include <map>
#include <utility>

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(Celebrations)

namespace {

// In the order in which they are seen, after the rewards.
enum Kind { HeroJoined, LevelReached, VipLevelReached };
constexpr std::string_view views[] = {"CommonAwardUI", "GetHeroUI", "UpGradeLevelUI", "VipUpgradeUI"};

Celebrations::Articles rewards;                      // wait for their window
std::multimap<Kind, std::function<void()>> waiting;  // all others, with what opens them
Celebrations::Articles taken;                        // will fly to where they are counted
Engine::Tween goingOn, landing;
bool isHeld = false;

constexpr float breath = .12f;  // seconds between two of them

bool IsOneOpen() {
    return std::ranges::any_of(views, [](std::string_view view) { return UIMgr::IsOpen(view); });
}

// Clouds pass, or the home scene isn't in its place yet.
bool IsOnTheWay() {
    const auto home = MainSceneUICtrl::Instance;
    return AnimMgr::IsPlayingSceneSwitchAnimation() || (home && home->view->homeSceneObjects->IsComingBack());
}

// A chapter is fought below the home screen, from the way into it on.
bool IsHomeOnTop() { return !BattleInMainMgr::StopUpdate && UIMgr::IsMainOnTop(); }

void ShowNextSoon(float delay = 0);

bool IsCountedHere(const Article& reward) { return RewardTargets::Find(reward.id); }

// What is counted on a covered screen waits for it. What isn't counted at home either is forgotten there.
void FlyTaken() {
    constexpr float longestFlight = 2;
    const auto rest = std::stable_partition(taken.begin(), taken.end(), &IsCountedHere);
    const Celebrations::Articles flying(taken.begin(), rest);
    taken.erase(taken.begin(), IsHomeOnTop() ? taken.end() : rest);
    if (flying.empty()) return;
    for (const Article& reward : ArticleUtil::MergeArticles(flying))
        AnimMgr::AddRewardDataAnimation(reward, ComUtil::startPos, TipFlyType::UIToUI);
    landing.Kill();
    landing = Engine::Delay(longestFlight).SetUnscaled().OnComplete([] { ShowNextSoon(); });
}

// The tower's clock runs whatever covers the fight. What flies lands at home.
void ShowNext() {
    const GameState state = GameMgr::CurrentState();
    if (isHeld || IsOneOpen() || UIMgr::IsOpen("BattleResultUI") || state == GameState::ChallengeMap) return;
    if (IsOnTheWay()) return ShowNextSoon(breath);
    if (!rewards.empty()) return CommonAwardUICtrl::Show(std::exchange(rewards, {}));
    if (!waiting.empty()) return waiting.extract(waiting.begin()).mapped()();
    if (state == GameState::AdventureScene) return;
    FlyTaken();
    const bool isAtRest = state == GameState::MergeScene && Celebrations::IsHomeFree() && !landing.IsPlaying();
    if (isAtRest) Celebrations::Event_HomeAtRest.Raise();
}

// Not at once: what comes together is sorted first.
void ShowNextSoon(float delay) {
    if (!goingOn.IsPlaying()) goingOn = Engine::Delay(delay).SetUnscaled().OnComplete(&ShowNext);
}

void Wait(Kind kind, std::function<void()> open) {
    waiting.emplace(kind, std::move(open));
    ShowNextSoon();
}

// More of them join those that are still shown.
void ShowRewards(const Celebrations::Articles& granted) {
    auto* shown = UIMgr::GetUI<CommonAwardUICtrl>();
    if (shown && !isHeld) return shown->Add(granted);
    rewards.insert(rewards.end(), granted.begin(), granted.end());
    ShowNextSoon();
}

void OnUIHide(UIBase&) { ShowNextSoon(rewards.empty() && waiting.empty() ? 0 : breath); }

// The next player has nothing to do with them.
void OnStateEntered(GameState, GameState entered) {
    if (entered == GameState::MergeScene) return ShowNextSoon();
    if (entered != GameState::Login) return;
    goingOn.Kill();
    landing.Kill();
    isHeld = false;
    rewards.clear();
    waiting.clear();
    taken.clear();
}

}

void Celebrations::Initialize() {
    Rewards::Event_Granted.Add(&ShowRewards);
    HeroModel::OnGetHeroPieces.Add([](bool isNew, int heroId) {
        if (isNew) Wait(HeroJoined, [heroId] { GetHeroUICtrl::Show(heroId); });
    });
    PlayerModel::OnLevelRewarded.Add([](int oldLevel, int newLevel, const Articles& reward) {
        Wait(LevelReached, [=] { UpGradeLevelUICtrl::Show(oldLevel, newLevel, reward); });
    });
    PayMallModel::OnVipLevelChanged.Add([](int oldLevel, int newLevel) {
        if (newLevel > oldLevel) Wait(VipLevelReached, [=] { VipUpgradeUICtrl::Show(oldLevel, newLevel); });
    });
    UIMgr::Event_UIHide.Add(&OnUIHide);
    GameMgr::OnGameStateEnter.Add(&OnStateEntered);
}

void Celebrations::Hold() { isHeld = true; }

void Celebrations::GoOn() {
    isHeld = false;
    ShowNextSoon();
}

void Celebrations::Fly(int itemId, int64_t count) {
    taken.push_back({itemId, count});
    ShowNextSoon();
}

void Celebrations::BringHome(const Articles& spoils) {
    taken.insert(taken.end(), spoils.begin(), spoils.end());
    PlayerModel::AddRewards(spoils);
}

bool Celebrations::AreOver() {
    return rewards.empty() && waiting.empty() && std::ranges::none_of(taken, &IsCountedHere) && !IsOneOpen();
}

bool Celebrations::IsHomeFree() { return rewards.empty() && waiting.empty() && IsHomeOnTop() && !IsOnTheWay(); }

}
