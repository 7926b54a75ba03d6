// A second of a large chapter battle without a picture: 9 heroes, and as many monsters as the argument says.
#include "BenchGame.h"
#include "Engine/Run/Frame.h"
#include "Engine/Run/Random.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Support/BattleStage.h"

#include <benchmark/benchmark.h>
#include <gameNetworkData.pb.h>

using namespace Engine;
using namespace Game;

static void SeatNineHeroes() {
    HeroModel::HeroTeamDatas.Clear();
    for (int seat = 1; seat <= 9; seat++) {
        auto hero = std::make_shared<gameNetworkData::HeroData>(HeroModel::CreateHero(5000 + seat));
        hero->set_battle(seat);
        (*hero->mutable_attribute())[static_cast<int>(EAttrType::MaxHp)] = 1e9f;
        HeroModel::HeroTeamDatas[hero->templateid()] = std::move(hero);
    }
}

// Those who fall are replaced.
static void FillField(int monsters) {
    static const OrbFramework::AttributeValue attributes[] = {{1, 60}, {2, 3000}, {3, 160}, {4, 1.8f}, {12, 7}};
    CombatUnitMgr& units = BattleStage::Units();
    for (auto i = static_cast<int>(units.GetAllMonsters().size()); i < monsters; i++)
        units.InstantiateMonster(1, 6001 + i % 4, attributes)
            .UpdatePos({Random::Range(-5.f, 5.f), Random::Range(12.f, 24.f)});
}

static void FightForASecond(benchmark::State& state) {
    static SteppedClock& clock = StartBenchGame();
    static BattleStage stage;
    SeatNineHeroes();
    BattleStage::Start(GameModel::Chapter, 1);
    auto framesPerSecond = static_cast<int>(state.range(1));
    for (auto _ : state) {
        for (int i = 0; i < framesPerSecond; i++) {
            FillField(static_cast<int>(state.range(0)));
            clock.Step(1. / framesPerSecond);
            Frame::Run(1.f / static_cast<float>(framesPerSecond));
        }
    }
    state.counters["times real time"] =
        benchmark::Counter(static_cast<double>(state.iterations()), benchmark::Counter::kIsRate);
    GameModelMgr::EndGame(GameModel::Chapter);
}
BENCHMARK(FightForASecond)
    ->ArgNames({"monsters", "frames"})
    ->Args({100, 60})
    ->Args({100, 20})
    ->Unit(benchmark::kMillisecond);
