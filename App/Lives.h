#pragma once

#include <functional>

namespace Game {

// The exit status with which a life asks for the next one.
constexpr int restartStatus = 75;

// Runs the game in a process of its own, and anew each time it ends with restartStatus: so a restart really starts
// from nothing, and whoever waits for the game keeps waiting. Gives the last exit status; a crash is a failure too.
int RunLives(const std::function<int()>& life);

}
