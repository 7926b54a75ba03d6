#pragma once

#include "Engine/Run/Clock.h"

#include <filesystem>
#include <functional>
#include <gtest/gtest.h>
#include <mutex>
#include <string>
#include <string_view>
#include <vector>

// A running engine without a window: time passes only when the test says so, chance is seeded, files go to a folder of
// the test's own. The test fails on every exception and content error in the engine's log that it did not announce.
class EngineTest : public testing::Test {
public:
    EngineTest();
    ~EngineTest() override;

    // Passes game time in frames of this length.
    void Run(double seconds, float frame = 1 / 60.f);
    void RunFrame(float seconds = 1 / 60.f) { Run(seconds, seconds); }
    // Passes frames in real time until something has happened that other threads or the disk do, a minute at most, and
    // gives whether it has. A frame takes this much of the game's time.
    bool WaitFor(const std::function<bool()>& hasHappened, float frame = .001f);
    // Announces an exception or content error that holds this text; the test fails when it doesn't come.
    void ExpectError(std::string text);
    // All lines of the engine's log so far that hold this text.
    int CountLogged(std::string_view text) const;

    Engine::SteppedClock* clock;  // starts on 2026-01-01, 12:00 in UTC+8
    std::filesystem::path folder;

private:
    void Receive(const std::string& text, const std::string& stack, bool isFault);
    mutable std::mutex lock;
    std::vector<std::string> logged;
    std::vector<std::string> announced;
    std::vector<std::string> faults;
};
