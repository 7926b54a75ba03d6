#pragma once

#include "Engine/Run/Fiber.h"

#include <functional>

namespace OrbFramework {

// Runs fibers that belong to no view: they go on across scenes.
class FiberUtil {
public:
    // The first step runs inside the call; the callback right after the last one. Gives a number for DoStopFiber.
    static uint64_t DoFiber(Engine::Fiber routine, std::function<void()> callback = {});
    // A stopped fiber never calls back.
    static void DoStopFiber(uint64_t id);
    static void DoStopAllFiber();
};

}
