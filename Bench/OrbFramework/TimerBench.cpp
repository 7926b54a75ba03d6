#include "OrbFramework/Module/TimerMgr/TimerMgr.h"

#include <benchmark/benchmark.h>

using namespace OrbFramework;

// A frame with 100,000 running timers of which none is due: less than a millisecond.
static void FrameWithRunningTimers(benchmark::State& state) {
    TimerMgr::ResetSeverTimestamp(1767240000000);
    for (int i = 0; i < 100'000; i++) TimerMgr::StartTimerWithTimeInterval(3600 + static_cast<float>(i));
    TimerMgr manager;
    for (auto _ : state) manager.OnStep();
    TimerMgr::Close();
}
BENCHMARK(FrameWithRunningTimers)->Unit(benchmark::kMicrosecond);

static void StartAndClose(benchmark::State& state) {
    for (auto _ : state) TimerMgr::Close(TimerMgr::StartTimerWithTimeInterval(10));
}
BENCHMARK(StartAndClose);
