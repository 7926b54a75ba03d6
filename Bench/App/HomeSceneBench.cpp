#include "App/Program.h"
#include "Engine/Core/Log.h"
#include "Engine/Drawing/Renderer.h"
#include "Engine/Run/Clock.h"
#include "Engine/Run/Frame.h"
#include "Engine/Run/Random.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Toggle.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"

#include <benchmark/benchmark.h>
#include <chrono>
#include <sys/wait.h>
#include <unistd.h>

using namespace Engine;
using namespace Game;

static constexpr int frames = 1800;  // half a minute, in which the board plays by itself

static void EnterHome() {
    for (int frame = 0; GameMgr::CurrentState() != GameState::MergeScene; frame++) {
        if (frame == 5) Scene::Find("announcementButton")->Get<Button>()->Click();
        Frame::Run(.1f);
    }
    for (int frame = 0; frame < 100; frame++) Frame::Run(1 / 60.f);
    Scene::Find("autoMergeToggle")->Get<Toggle>()->SetOn(true);
}

// Seconds of one frame of the running program, with or without a picture of it.
static double MeasureFrame(bool draws) {
    Log::toConsole = false;
    Random::Seed(1);
    Clock::Install(std::make_unique<SteppedClock>(1767240000000));
    auto folder = std::filesystem::temp_directory_path() / "LanternWatchHomeBench";
    std::filesystem::remove_all(folder);
    Program program(folder, [] { return DeviceInfo{}; });
    Renderer renderer(750, 1624);
    EnterHome();
    std::chrono::duration<double> spent{};
    for (int frame = 0; frame < frames; frame++) {
        auto start = std::chrono::steady_clock::now();
        Frame::Run(1 / 60.f);
        if (draws) renderer.Draw();
        spent += std::chrono::steady_clock::now() - start;
    }
    return spent.count() / frames;
}

// The program runs in a process of its own: there is only one game in each.
static void HomeFrame(benchmark::State& state) {
    for (auto _ : state) {
        int ends[2];
        if (pipe(ends) != 0) return state.SkipWithError("no pipe");
        double seconds = 0;
        if (fork() == 0) {
            seconds = MeasureFrame(state.range(0));
            _exit(write(ends[1], &seconds, sizeof seconds) == sizeof seconds ? EXIT_SUCCESS : EXIT_FAILURE);
        }
        close(ends[1]);
        if (read(ends[0], &seconds, sizeof seconds) != sizeof seconds) state.SkipWithError("the game ended early");
        close(ends[0]);
        wait(nullptr);
        state.SetIterationTime(seconds);
    }
}
BENCHMARK(HomeFrame)->ArgName("drawn")->Arg(0)->Arg(1)->Iterations(1)->UseManualTime()->Unit(benchmark::kMicrosecond);
