#include "App/Lives.h"
#include "App/Play/PlaySession.h"
#include "App/Play/ScriptPlayer.h"
#include "Engine/Core/Log.h"
#include "Engine/Device/App.h"
#include "Engine/Run/Clock.h"
#include "Play/Stranger/Stranger.h"

#include <cstdio>
#include <cstdlib>
#include <fmt/format.h>

using namespace Game;

static int Play(ScriptPlayer& hand, int minutes, uint64_t seed) {
    Engine::Log::toConsole = false;
    Diary diary(fmt::format("stranger-{}.play", seed));
    Stranger stranger(hand, diary);
    try {
        stranger.PlayUntil(Engine::Clock::UtcMilliseconds() + minutes * 60'000);
    } catch (const GameEnded&) {
        diary.NoteProblem("the game has ended");
        diary.Conclude();
        return Engine::App::RequestedEnding() == Engine::App::Ending::Restart ? restartStatus : EXIT_FAILURE;
    }
    diary.Conclude();
    return EXIT_SUCCESS;
}

// stranger MINUTES SEED
int main(int count, char** values) {
    int minutes = count > 1 ? std::atoi(values[1]) : 3;
    Options options;
    options.seed = count > 2 ? std::atoi(values[2]) : 1;
    fmt::print("{}\n", Diary::head);
    return PlaySession(options, [&](ScriptPlayer& hand) { return Play(hand, minutes, *options.seed); });
}
