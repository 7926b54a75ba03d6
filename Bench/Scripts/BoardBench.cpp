#include "Bench/Scripts/BenchGame.h"
#include "Engine/Run/Frame.h"
#include "OrbFramework/Module/TriggerSystem/TriggerSystem.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/PlayerData/EquipChestModel.h"
#include "Scripts/Game/Util/TriggerSystemUtil.h"
#include "Scripts/Support/BoardStage.h"

#include <benchmark/benchmark.h>
#include <fstream>
#include <unistd.h>

using namespace Engine;
using namespace Game;

static constexpr float frameSeconds = .05f;

// Frames until the next move can begin. Throws when the board stands still.
static void AwaitRest() {
    for (int frame = 0; frame < 1000; frame++) {
        Frame::Run(frameSeconds);
        if (GridMapMgr::IsMoveAble()) return;
        if (OrbFramework::UIMgr::IsOpen("EquipUI")) OrbFramework::UIMgr::HideUI("EquipUI");
    }
    throw std::runtime_error("the board has stalled");
}

// The board begins it after a second without a move.
static void AwaitReshuffle() {
    for (float passed = 0; passed < 1.2f; passed += frameSeconds) Frame::Run(frameSeconds);
    AwaitRest();
}

static double ResidentMegabytes() {
    long total = 0, resident = 0;
    std::ifstream("/proc/self/statm") >> total >> resident;
    return static_cast<double>(resident) * static_cast<double>(sysconf(_SC_PAGESIZE)) / 1e6;
}

// All that a task or a badge can count.
static OrbFramework::TriggerSystem::Binding BindAllCounters() {
    std::vector<std::shared_ptr<OrbFramework::ICounter>> counters;
    for (const auto& [name, make] : Counters::All().All()) {
        counters.push_back(make());
        counters.back()->SetParams({1});
    }
    return OrbFramework::TriggerSystem::BindCounter(0, counters, [](int, auto&, int) {});
}

// One swap after another, each with all its cascades, without and with somebody who counts. For a soak:
// --benchmark_filter=BoardSwaps --benchmark_min_time=300
static void BoardSwaps(benchmark::State& state) {
    static BoardStage stage = [] {
        StartBenchGame();
        BoardStage opened;
        opened.Open();
        return opened;
    }();
    OrbFramework::TriggerSystem::Binding binding;
    if (state.range(0) != 0) binding = BindAllCounters();
    double before = ResidentMegabytes();
    for (auto _ : state) {
        while (!GridMapMgr::Help()) AwaitReshuffle();
        auto [from, to] = GridMapMgr::HelpPosArray();
        stage.SetBoxes(100);
        EquipChestModel::SetChests(0);  // chests stay closed
        GridMapMgr::MoveBlockPair(GridMapMgr::WorldPosition2Coordinate(from), GridMapMgr::WorldPosition2Coordinate(to));
        AwaitRest();
    }
    state.SetItemsProcessed(state.iterations());
    state.counters["grownMB"] = ResidentMegabytes() - before;
}
BENCHMARK(BoardSwaps)->ArgName("counters")->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond);
