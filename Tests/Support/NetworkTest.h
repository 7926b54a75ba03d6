#pragma once

#include "OrbFramework/Module/Managers.h"
#include "Support/EngineTest.h"

// With the framework's managers, whose network runs on other threads.
class NetworkTest : public EngineTest {
public:
    NetworkTest() { OrbFramework::CreateManagers(); }
};
