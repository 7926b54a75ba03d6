#pragma once

#include "OrbFramework/Module/Managers.h"
#include "Support/EngineTest.h"

#include <functional>
#include <thread>

// For what waits on other threads: frames pass in real time until something has happened.
class NetworkTest : public EngineTest {
public:
    NetworkTest() { OrbFramework::CreateManagers(); }

    // Gives whether it happened within ten seconds. A frame takes this much of the game's time.
    bool WaitFor(const std::function<bool()>& hasHappened, float frame = .001f) {
        for (int i = 0; i < 10'000 && !hasHappened(); i++) {
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
            RunFrame(frame);
        }
        return hasHappened();
    }
};
