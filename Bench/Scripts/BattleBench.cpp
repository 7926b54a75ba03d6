// A second of a large chapter battle without a picture: 9 heroes, and as many monsters as the argument says.
#include "Bench/Scripts/BenchGame.h"
#include "Bench/Scripts/Crowd.h"
#include "Engine/Run/Frame.h"
#include "Scripts/Support/BattleStage.h"

#include <benchmark/benchmark.h>

using namespace Engine;
using namespace Game;

static void FightForASecond(benchmark::State& state) {
    static SteppedClock& clock = StartBenchGame();
    static BattleStage stage;
    Crowd::SeatNineHeroes();
    BattleStage::Start(GameModel::Chapter, 1);
    auto framesPerSecond = static_cast<int>(state.range(1));
    for (auto _ : state) {
        for (int i = 0; i < framesPerSecond; i++) {
            Crowd::FillField(static_cast<int>(state.range(0)));
            clock.Step(1. / framesPerSecond);
            Frame::Run(1.f / static_cast<float>(framesPerSecond));
        }
    }
    state.counters["times real time"] =
        benchmark::Counter(static_cast<double>(state.iterations()), benchmark::Counter::kIsRate);
    GameModelMgr::EndGame(GameModel::Chapter);
    OrbFramework::UIMgr::HideAllUI();  // cards may be on offer
}
BENCHMARK(FightForASecond)
    ->ArgNames({"monsters", "frames"})
    ->Args({100, 60})
    ->Args({100, 20})
    ->Unit(benchmark::kMillisecond);
