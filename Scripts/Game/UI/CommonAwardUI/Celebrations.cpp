#include "Scripts/Game/UI/CommonAwardUI/Celebrations.h"

#include "Engine/Animation/Tween.h"
#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/CommonComponent/AnimMgr/AnimMgr.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/PayMallModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/Rewards.h"
#include "Scripts/Game/UI/CommonAwardUI/CommonAwardUICtrl.h"
#include "Scripts/Game/UI/HeroUI/GetHeroUICtrl.h"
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

// In the order in which they are seen.
enum Kind { Rewarded, HeroJoined, LevelReached, VipLevelReached };
constexpr std::string_view views[] = {"CommonAwardUI", "GetHeroUI", "UpGradeLevelUI", "VipUpgradeUI"};

Celebrations::Articles rewards;                      // wait for their window
std::multimap<Kind, std::function<void()>> waiting;  // all others, with what opens them
Celebrations::Articles taken;                        // will fly to where they are counted
Engine::Tween opening;
bool isHeld = false;

bool IsOneOpen() {
    return std::ranges::any_of(views, [](std::string_view view) { return UIMgr::IsOpen(view); });
}

void OpenNext() {
    if (isHeld || IsOneOpen() || UIMgr::IsOpen("BattleResultUI")) return;
    if (!rewards.empty()) {
        CommonAwardUICtrl::Show(std::exchange(rewards, {}));
    } else if (!waiting.empty()) {
        waiting.extract(waiting.begin()).mapped()();
    }
}

// Not at once: what comes together is sorted first.
void OpenSoon(float delay = 0) {
    if (!opening.IsPlaying()) opening = Engine::Delay(delay).SetUnscaled().OnComplete(&OpenNext);
}

void Wait(Kind kind, std::function<void()> open) {
    waiting.emplace(kind, std::move(open));
    OpenSoon();
}

// More of them join those that are still shown.
void ShowRewards(const Celebrations::Articles& granted) {
    auto* shown = UIMgr::GetUI<CommonAwardUICtrl>();
    if (shown && !isHeld) return shown->Add(granted);
    rewards.insert(rewards.end(), granted.begin(), granted.end());
    OpenSoon();
}

void FlyTaken() {
    for (const Article& reward : ArticleUtil::MergeArticles(std::exchange(taken, {})))
        AnimMgr::AddRewardDataAnimation(reward, ComUtil::startPos, TipFlyType::UIToUI);
}

void OnUIHide(UIBase&) {
    constexpr float breath = .12f;
    Celebrations::AreOver() ? FlyTaken() : OpenSoon(breath);
}

// The next player has nothing to do with them.
void ForgetAtLogin(GameState, GameState entered) {
    if (entered != GameState::Login) return;
    opening.Kill();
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
    GameMgr::OnGameStateEnter.Add(&ForgetAtLogin);
}

void Celebrations::Hold() { isHeld = true; }

void Celebrations::GoOn() {
    isHeld = false;
    OpenSoon();
}

void Celebrations::Fly(int itemId, int64_t count) {
    taken.push_back({itemId, count});
    if (AreOver()) FlyTaken();
}

bool Celebrations::AreOver() { return rewards.empty() && waiting.empty() && !IsOneOpen(); }

}
