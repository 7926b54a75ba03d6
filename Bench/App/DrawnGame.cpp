/*
 * Runs the whole program in a forked child and hands the average cost of a frame back to the
 * benchmark through a pipe. The child installs a stepped clock, starts the program on an empty
 * data folder, plays its way to the home scene and calls `enter`. Only then does it count
 * processor time, frame by frame. The parent does nothing but wait for that one number, so the
 * game's global state ends with the child.
 */
#include "Bench/App/DrawnGame.h"

#include "App/Program.h"
#include "Engine/Core/Log.h"
#include "Engine/Drawing/Renderer.h"
#include "Engine/Run/Clock.h"
#include "Engine/Run/Frame.h"
#include "Engine/Run/Random.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Widgets/Button.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"

#include <SDL.h>
#include <cstdlib>
#include <ctime>
#include <sys/wait.h>
#include <unistd.h>

using namespace Engine;
using namespace Game;

// Not owned: the installed clock belongs to Clock. SecondsOfAFrame must set this before the first
// PassFrame.
static SteppedClock* gameClock = nullptr;

void DrawnGame::PassFrame(float seconds) {
    gameClock->Step(seconds);
    Frame::Run(seconds);
}

static void EnterHome() {
    // Frames run until the game reports MergeScene, however many that takes; the announcement is
    // closed once, on the sixth.
    for (int frame = 0; GameMgr::CurrentState() != GameState::MergeScene; frame++) {
        if (frame == 5) Scene::Find("announcementButton")->Get<Button>()->Click();
        DrawnGame::PassFrame(.1f);
    }
    for (int frame = 0; frame < 100; frame++) DrawnGame::PassFrame();
}

double DrawnGame::SecondsOfAFrame(bool draws) const {
    Log::toConsole = false;
    Random::Seed(1);
    auto stepped = std::make_unique<SteppedClock>(1767240000000);
    gameClock = stepped.get();
    Clock::Install(std::move(stepped));
    auto folder = std::filesystem::temp_directory_path() / "LanternWatchDrawnBench";
    // What an earlier run saved would otherwise be loaded, and the player wouldn't be new.
    std::filesystem::remove_all(folder);
    Program program(folder, [] { return DeviceInfo{}; });
    // Must be set before SDL_Init, which picks the video driver; the dummy one needs no display.
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    SDL_Init(SDL_INIT_VIDEO);
    Renderer renderer(*SDL_CreateWindow("", 0, 0, 750, 1624, 0));  // it draws as the player's does
    EnterHome();
    enter();
    renderer.Draw();         // the first time, pictures are made
    std::clock_t spent = 0;  // by this process, whatever else the machine does
    for (int frame = 0; frame < frames; frame++) {
        if (beforeEach) beforeEach();
        std::clock_t start = std::clock();
        PassFrame();
        if (draws) renderer.Draw();
        // Only the step and the drawing are summed. `beforeEach` ran before `start` was taken.
        spent += std::clock() - start;
    }
    return static_cast<double>(spent) / CLOCKS_PER_SEC / frames;
}

void DrawnGame::Measure(benchmark::State& state, bool draws) const {
    for (auto _ : state) {
        int ends[2];
        if (pipe(ends) != 0) return state.SkipWithError("no pipe");
        double seconds = 0;
        // After the fork the child writes to its own copy of `seconds`, so the result has to
        // travel through the pipe.
        if (fork() == 0) {
            seconds = SecondsOfAFrame(draws);
            // _exit skips the exit handlers and buffers that the child has inherited from the
            // parent.
            _exit(write(ends[1], &seconds, sizeof seconds) == sizeof seconds ? EXIT_SUCCESS : EXIT_FAILURE);
        }
        // With the parent's writing end open, read would never see the end of the pipe if the
        // child died without writing.
        close(ends[1]);
        if (read(ends[0], &seconds, sizeof seconds) != sizeof seconds) state.SkipWithError("the game ended early");
        close(ends[0]);
        wait(nullptr);
        state.SetIterationTime(seconds);
    }
}
