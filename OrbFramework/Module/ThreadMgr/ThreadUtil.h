#pragma once

#include "Engine/Scene/Component.h"
#include "OrbFramework/Util/StepOrder.h"

#include <functional>

namespace OrbFramework {

// Brings work from other threads to the main one.
class ThreadUtil : public Engine::Component {
public:
    static constexpr int stepOrder = StepOrder::mainThreadQueue;
    // Callable from any thread. Actions run in their order in the next frame, those that they queue in the same one.
    static void QueueActionToMainThread(std::function<void()> action);

    void OnStep() override;

private:
    BOOST_DESCRIBE_CLASS(ThreadUtil, (Engine::Component), (), (), ())
};

}
