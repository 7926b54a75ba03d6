#pragma once

#include <benchmark/benchmark.h>
#include <functional>

// The whole program with a new player, as the player sees it: measures the frames that follow `enter`, with a picture
// of each or without. `beforeEach` isn't measured. It runs in a process of its own: there is only one game in each.
struct DrawnGame {
    std::function<void()> enter;
    std::function<void()> beforeEach;
    int frames = 1800;

    void Measure(benchmark::State& state, bool draws) const;
    static void PassFrame(float seconds = 1 / 60.f);

private:
    double SecondsOfAFrame(bool draws) const;
};
