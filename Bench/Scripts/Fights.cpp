// Fights the battles that it reads, a line of JSON each, and writes how they ended. See
// Content/Tables/generate/fights.py.
#include "Bench/Scripts/BenchGame.h"
#include "Engine/Core/Json.h"
#include "Engine/Drawing/Camera.h"
#include "Engine/Run/Clock.h"
#include "Engine/Run/Frame.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Support/BattleStage.h"

#include <fmt/format.h>
#include <gameNetworkData.pb.h>
#include <iostream>

using namespace Game;

// The keys of `attributes` are attribute numbers written as text, as JSON has no other keys; Seat
// converts them.
struct Fighter {
    int id = 0, level = 0;
    std::map<std::string, float> attributes;
};
// A new field has to be listed here as well, or code that goes by the description doesn't see it.
BOOST_DESCRIBE_STRUCT(Fighter, (), (id, level, attributes))

struct Fight {
    GameModel mode = GameModel::Chapter;
    int level = 0;      // the chapter or the floor
    int wallLevel = 1;  // the player's
    uint64_t seed = 1;
    // The first gets seat 1, the next seat 2, and so on.
    std::vector<Fighter> heroes;  // by seat
};
BOOST_DESCRIBE_STRUCT(Fight, (), (mode, level, wallLevel, seed, heroes))

static void Seat(const std::vector<Fighter>& heroes) {
    HeroModel::HeroTeamDatas.Clear();
    int seat = 1;
    for (const Fighter& fighter : heroes) {
        auto hero = std::make_shared<gameNetworkData::HeroData>(HeroModel::CreateHero(fighter.id));
        hero->set_battle(seat++);
        hero->set_lv(fighter.level);
        // Overrides single attributes of the hero just created; those not named keep their values.
        // std::stoi throws if a key doesn't begin with a number.
        for (const auto& [id, value] : fighter.attributes) (*hero->mutable_attribute())[std::stoi(id)] = value;
        HeroModel::HeroTeamDatas[fighter.id] = std::move(hero);
    }
}

// Of the guards: those who lie down still count as monsters for a while.
static bool AnyoneStands(const CombatUnitMgr& units) {
    return std::ranges::any_of(units.GetAllMonsters(),
                               [&](const MapMonster* guard) { return units.IsUnitOptional(guard->OnlyId); });
}

// Plays one fight from start to end in simulated time and prints one line of JSON. The clock and
// the frame advance by the same step, so the result doesn't depend on how fast the machine is.
static void Play(Engine::SteppedClock& clock, const Fight& fight) {
    constexpr float longest = 1200;  // seconds
    Seat(fight.heroes);
    PlayerModel::SetPlayerAttribute(gameNetworkData::Experience, PlayerModel::GetExperienceForLevel(fight.wallLevel));
    BattleStage::Start(fight.mode, fight.level, fight.seed);
    // `wall` is the share of health left, from 1 down. It changes only through the event below, so
    // in a tower it stays 1.
    float wall = 1, seconds = 0, empty = 0, longestEmpty = 0;
    bool isTower = fight.mode == GameModel::Tower;
    if (!isTower)
        BattleStage::Units().TheCastle->Event_OnHealthChange.Add([&](float hp, float most) { wall = hp / most; });
    int fallen = 0;
    auto counting = BattleStage::Units().Event_OnMonsterDead.Add([&](MapMonster&) { fallen++; });
    BattleSystemBase& battle = GameModelMgr::SystemOf(fight.mode);
    for (; battle.GameSwitch() && seconds < longest; seconds += BattleStage::frame) {
        clock.Step(BattleStage::frame);
        Engine::Frame::Run(BattleStage::frame);
        // Time without a standing monster adds up until one appears and then starts again from 0;
        // `longestEmpty` keeps the longest stretch. Gaps of 2 and then 5 seconds give 5.
        empty = AnyoneStands(*battle.CombatUnitMgr) ? 0 : empty + BattleStage::frame;
        longestEmpty = std::max(longestEmpty, empty);
    }
    // In the tower the fight is lost while guards still stand; elsewhere it is lost when the wall
    // has nothing left.
    bool isBeaten = isTower ? AnyoneStands(*battle.CombatUnitMgr) : wall <= 0;
    // A fight that is still going on after 1200 seconds counts as not won.
    bool hasWon = !battle.GameSwitch() && !isBeaten;
    // The handler refers to the local `fallen`, so it has to go before this method returns.
    BattleStage::Units().Event_OnMonsterDead.Remove(counting);
    // Still running if the time limit ended the loop; it must be over before the next fight
    // starts.
    if (BattleStage::IsRunning()) GameModelMgr::EndGame(fight.mode);
    OrbFramework::UIMgr::HideAllUI();
    // Health may end below zero, so the share is cut off at 0. Doubled braces print as single
    // ones.
    fmt::print("{{\"won\": {}, \"seconds\": {:.0f}, \"wall\": {:.2f}, \"fallen\": {}, \"empty\": {:.1f}}}\n", hasWon,
               seconds, std::max(0.f, wall), fallen, longestEmpty);
    // Into a pipe, output is held back until a buffer is full; flushing lets the reader have each
    // result at once.
    std::fflush(stdout);
}

// One game serves all the fights, so it is set up once and Play has to leave it ready for the
// next.
int main() {
    Engine::SteppedClock& clock = StartBenchGame();
    OrbFramework::L10Mgr::Initialize();
    OrbFramework::UIMgr::Initialize(Engine::Scene::Create("camera")->Add<Engine::Camera>());
    BattleStage stage;
    for (std::string line; std::getline(std::cin, line);) {
        // New for each line, so a field left out takes its default and not the previous fight's
        // value.
        Fight fight;
        Engine::ReadContext context("the fight");
        if (auto text = Engine::ParseJson(line, "the fight")) ReadValue(*text, fight, context);
        Play(clock, fight);
    }
}
