/*
 * Plays the game in one session or in three a day for several days, and turns the outcome into an
 * exit status. The arguments fill a Plan, and each session runs through PlaySession, which hands a
 * ScriptPlayer to Play. There a Diary and a Stranger are made anew, so what they remember ends
 * with the session. The sessions of a plan with days are given the same data directory.
 */
#include "App/Lives.h"
#include "App/Play/PlaySession.h"
#include "App/Play/ScriptPlayer.h"
#include "Engine/Core/Log.h"
#include "Engine/Device/App.h"
#include "Engine/Device/Files.h"
#include "Engine/Run/Clock.h"
#include "Play/Stranger/Stranger.h"

#include <cstdio>
#include <cstdlib>
#include <fmt/format.h>
#include <unistd.h>

using namespace Game;

constexpr const char* help = R"(Plays the game as somebody who has never seen it, and tells what became of it.

  stranger MINUTES [SEED [DAYS]]

Plays so long; with DAYS, three times a day for so many days. Lines that begin with ! are what went wrong. All that was
done lies in stranger-SEED.play, a script that the game plays again; with DAYS that of the last session. One with an
even SEED does what the task slip says before all else.
)";

struct Plan {
    int minutes = 0;
    uint64_t seed = 1;
    int days = 0;
};

// Without a day it tells of every minute.
static int Play(ScriptPlayer& hand, const Plan& plan, std::string_view day, bool hasComeBack) {
    Engine::Log::toConsole = false;
    Diary diary(fmt::format("stranger-{}.play", plan.seed), day);
    Stranger stranger(hand, diary, {.hasComeBack = hasComeBack, .isLed = plan.seed % 2 == 0});
    try {
        stranger.PlayUntil(Engine::Clock::UtcMilliseconds() + plan.minutes * 60'000);
    } catch (const GameEnded&) {
        // A restart is no problem to note: its status goes back at once, and the diary isn't
        // concluded.
        if (Engine::App::RequestedEnding() == Engine::App::Ending::Restart) return restartStatus;
        diary.NoteProblem("the game has ended");
    }
    diary.Conclude();
    return diary.HasFailed() ? EXIT_FAILURE : EXIT_SUCCESS;
}

static int PlayForDays(const Plan& plan) {
    constexpr int64_t firstMidnight = 1767196800000, hour = 3'600'000;  // 2026-01-01 in UTC+8
    PlayStage::frameSeconds = .05;
    // The process id keeps two runs with the same seed apart.
    const auto data = std::filesystem::temp_directory_path() / fmt::format("stranger-{}-{}", plan.seed, getpid());
    int status = EXIT_SUCCESS;
    for (int day = 0; day < plan.days; day++) {
        for (int time : {8, 13, 20}) {
            Options options;
            options.data = data;
            // With seed 2, the session at 8 on the second day gets 2 * 1000 + 24 + 8 = 2032.
            options.seed = plan.seed * 1000 + day * 24 + time;
            options.now = firstMidnight + (day * 24 + time) * hour;
            // Only the last session of a day carries its number; the dash keeps the others from
            // counting as being without a day.
            const std::string row = time == 20 ? std::to_string(day + 1) : "-";
            // One failed session marks the whole run, but the later ones are still played.
            status |= PlaySession(options, [&](ScriptPlayer& hand) { return Play(hand, plan, row, day > 0); });
        }
    }
    Engine::Files::Delete(data);
    return status;
}

int main(int count, char** values) {
    Plan plan;
    if (count > 1) plan.minutes = std::atoi(values[1]);
    if (count > 2) plan.seed = std::atoi(values[2]);
    if (count > 3) plan.days = std::atoi(values[3]);
    // Text that is no number is read as 0 and ends here, too.
    if (plan.minutes <= 0) return std::printf("%s", help), EXIT_FAILURE;
    fmt::print("{}\n", Diary::head);
    if (plan.days > 0) return PlayForDays(plan);
    Options options;
    options.seed = plan.seed;
    return PlaySession(options, [&](ScriptPlayer& hand) { return Play(hand, plan, "", false); });
}
