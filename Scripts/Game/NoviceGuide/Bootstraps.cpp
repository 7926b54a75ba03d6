/*
 * Turns the counter type of a task into a hint on the screen. Run picks one of two tables by the
 * game state, finds the counter in it and calls the function there, which points a hand, shows a
 * drag or shows a tip. LeadsOn answers separately, without showing anything, whether the player
 * could make progress there now. The functions for home reach into the home scene and the board,
 * so they are only fit to run in the MergeScene state.
 */
#include "Scripts/Game/NoviceGuide/Bootstraps.h"

#include "Engine/Core/Log.h"
#include "Engine/Scene/SceneObject.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/TableMgr/BattleRows.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "Scripts/CommonComponent/AnimMgr/AnimMgr.h"
#include "Scripts/Game/Adventure/GridMapMgr.h"
#include "Scripts/Game/NewBattle/GameModelMgr.h"
#include "Scripts/Game/NewBattle/System/ChapterBattleSystem.h"
#include "Scripts/Game/NewBattle/System/CombatUnitMgr.h"
#include "Scripts/Game/NewBattle/System/Unit/MapMonster.h"
#include "Scripts/Game/NewBattle/TowerModel.h"
#include "Scripts/Game/NoviceGuide/NoviceModel.h"
#include "Scripts/Game/PlayerData/ChapterModel.h"
#include "Scripts/Game/PlayerData/EquipChestModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/Task/TaskModel.h"
#include "Scripts/Game/UI/AdventureSelectUI/AdventureSelectUICtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/BoxProgressItem.h"
#include "Scripts/Game/UI/MergeSceneUI/ChestCtrlPanel.h"
#include "Scripts/Game/UI/MergeSceneUI/HomeSceneObjectsUICtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/MainSceneView.h"
#include "Scripts/Game/UI/MergeSceneUI/TaskPanel.h"
#include "Scripts/Game/Util/RowOf.h"

#include <algorithm>
#include <gameNetworkData.pb.h>
#include <map>

namespace Game {

using Params = const std::vector<int>&;
using Bootstrap = void (*)(Params);
// By counter, at home also by what else gives goods; "" for all others.
using BootstrapMap = std::map<std::string_view, Bootstrap>;

static constexpr float pointTime = 1.6f, dragTime = 1.7f;  // seconds
static constexpr Engine::Vector2 up{0, 1}, down{0, -1};

// The target's place is taken once, at the call, from the middle of its rectangle in the world.
static void PointAt(const Engine::Component& target, Engine::Vector2 direction = up) {
    NoviceModel::TaskUIHandPoint(target.GetTransform().WorldRect().Center(), direction, pointTime);
}

// ---- at home ----

static void DragMatchBlock(Params) {
    // The positions are read only after Help has succeeded; without a move to suggest, no hand
    // appears.
    if (!GridMapMgr::Help()) return;
    auto [from, to] = GridMapMgr::HelpPosArray();
    NoviceModel::TaskUIHandDrag(from, to, up, dragTime);
}

// With no special block on the board, an ordinary match is shown instead.
static void PointSpecialBlock(Params param) {
    if (auto special = GridMapMgr::FindSpecialBlock())
        NoviceModel::TaskUIHandPoint(GridMapMgr::Coordinate2WorldPosition(*special), up, pointTime);
    else
        DragMatchBlock(param);
}

// Matches fill the next one.
static void PointChestButton(Params param) {
    // Without a chest to open, the hand shows a match, the way to earn one.
    if (EquipChestModel::Chests() < 1) return DragMatchBlock(param);
    PointAt(*GridMapMgr::Instance->boxProgressItem->BoxTipButton);
}
static void PointGenButton(Params) { PointAt(*Home().chestCtrlPanel->talentBtn); }
static void PointTeamButton(Params) { PointAt(*Home().homeSceneObjects->heroButton); }
static void PointRecruitButton(Params) { PointAt(*Home().homeSceneObjects->heroRecruitmentButton, down); }
static void PointFightButton(Params) { PointAt(*Home().homeSceneObjects->adventureButton); }
static void PointTaskSlip(Params) { PointAt(*Home().taskPanel); }
static void PointTowerButton(Params) { PointAt(*Home().homeSceneObjects->trainButton, down); }
static void PointMarketButton(Params) { PointAt(*Home().homeSceneObjects->fairShopButton, down); }

// The newest of the chapters won in which one of this rank comes; 0 when there is none.
static int NewestWonWith(int subtype) {
    using namespace OrbFramework;
    // Chapters start above 0, so 0 is free to mean that none was found.
    int newest = 0;
    // Only chapters below the current one count as won. If waves of chapters 2 and 5 hold this
    // rank and the current chapter is 5, the answer is 2.
    for (const auto* wave : TableDataMgr::GetAll<WaveTableData>())
        if (wave->level < ChapterModel::CurrentChapterId() && std::ranges::any_of(wave->monsterId, [=](int id) {
                return RowOf<MonsterTableData>(id).objectSubType == subtype;
            }))
            newest = std::max(newest, wave->level);
    return newest;
}

// Bosses come in few chapters, where they can be beaten again. The others are everywhere.
static void PointFightWith(Params param) {
    using OrbFramework::MonsterTableData;
    // A task without parameters gives 0 here, while the first parameter is otherwise the rank.
    const int subtype = param.empty() ? 0 : param.front();
    // The search is made for bosses, or for any rank once all chapters are won. In the other cases
    // the level stays 0, and the hand goes to the button for the current fight.
    const int level = subtype == MonsterTableData::boss || ChapterModel::HasWonAll() ? NewestWonWith(subtype) : 0;
    // Also falls back to the fight button when the search finds no chapter, as for a boss not yet
    // met in a chapter that is won.
    level > 0 ? Home().homeSceneObjects->PointAtLevel(level) : PointFightButton(param);
}

// The keys are the counter types as the tasks give them, and must match to the letter. The entry
// "" has to stay, since Run takes it with at(), which throws when the key is missing.
static const BootstrapMap MergeSceneBootstrap = {
    {"Match", &DragMatchBlock},       {"MatchSpecific", &PointSpecialBlock},
    {"OpenBox", &PointChestButton},   {"MatchContinuous", &DragMatchBlock},
    {"UpgradeGene", &PointGenButton}, {"UpgradeHero", &PointTeamButton},
    {"Lottery", &PointRecruitButton}, {"KillSubtypeOfMonster", &PointFightWith},
    {"Task", &PointTaskSlip},         {"Tower", &PointTowerButton},
    {"Market", &PointMarketButton},   {"PassLevel", &PointFightButton},
    {"", &PointFightButton}};

// ---- in a battle ----

static void FinishLevelTip(Params) {
    // Stands in for counters that can't be served in a battle, such as "Lottery": the player is
    // told so instead of being shown a hand.
    AnimMgr::ShowThirdLevelTip(OrbFramework::L10Mgr::GetText(OrbFramework::Texts::finishStageFirst));
}

// The first of this rank; 0: of any.
static void PointMonster(int subtype) {
    // Returns at the first match in the order of the list, not at the nearest monster. When none
    // matches, nothing is shown.
    for (const MapMonster* monster : GameModelMgr::Chapter().CombatUnitMgr->GetAllMonsters())
        if (subtype == 0 || monster->monsterTableData->objectSubType == subtype)
            return NoviceModel::TaskHandPoint(monster->Pos(), down, pointTime);
}

static void PointAnyMonster(Params) { PointMonster(0); }
// Without a parameter any rank will do, the same as PointAnyMonster.
static void PointSubTypeOfMonster(Params param) { PointMonster(param.empty() ? 0 : param.front()); }

// Short on purpose of the lookup: whatever isn't listed here ends in the tip.
static const BootstrapMap AdventureSceneBootstrap = {
    {"KillSubtypeOfMonster", &PointSubTypeOfMonster}, {"PassLevel", &PointAnyMonster}, {"", &FinishLevelTip}};

void Bootstraps::Run(GameState state, std::string_view counterType, Params counterParams) {
    // Leaves before a table is chosen, as everything but MergeScene would otherwise get the
    // battle's table.
    if (state != GameState::MergeScene && state != GameState::AdventureScene) return;
    const auto& bootstraps = state == GameState::MergeScene ? MergeSceneBootstrap : AdventureSceneBootstrap;
    const auto found = bootstraps.find(counterType);
    // Logged at home only, where each counter should have its own entry; in a battle a missing one
    // is normal. The fallback below still runs after the log.
    if (found == bootstraps.end() && state == GameState::MergeScene)
        Engine::Log::ContentError(counterType, "no hand shows where this is done: add it to Bootstraps.cpp");
    (found == bootstraps.end() ? bootstraps.at("") : found->second)(counterParams);
}

bool Bootstraps::LeadsOn(std::string_view counterType) {
    // A match uses up boxes, so without any the board can't be played.
    const bool canMatch = PlayerModel::GetPlayerAttribute(gameNetworkData::Box) > 0;
    if (counterType == "Tower") return TowerModel::HasCurrentFloor();
    // Chests at hand can be opened even when no match is possible.
    if (counterType == "OpenBox") return canMatch || EquipChestModel::Chests() > 0;
    // The prefix covers "Match", "MatchSpecific" and "MatchContinuous", but not "Market". Counters
    // without it lead on at any time.
    if (counterType != "Task") return canMatch || !counterType.starts_with("Match");
    // Doing tasks depends on the task now on the slip: a completed one can be collected, and for
    // another the question is asked again with its own counter. An empty slip gives false.
    const auto task = TaskModel::TaskOnSlip();
    return task && (task->IsCompleted() || LeadsOn(task->Row().counterType));
}

void Bootstraps::OpenAdventureSelectUI(BabelTowerModel::AdventureType highLightType) {
    AdventureSelectUICtrl::Show(highLightType);
}

}
