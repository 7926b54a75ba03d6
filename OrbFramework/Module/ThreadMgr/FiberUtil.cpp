/*
 * Starts fibers on one kept component, each wrapped so that its callback follows its last step.
 */
#include "OrbFramework/Module/ThreadMgr/FiberUtil.h"

#include "Engine/Scene/Register.h"
#include "OrbFramework/Util/KeptComponent.h"

namespace OrbFramework {

namespace {

class FiberRunner : public Engine::Component {
    BOOST_DESCRIBE_CLASS(FiberRunner, (Engine::Component), (), (), ())
};
REGISTER_COMPONENT(FiberRunner)

Engine::Fiber Perform(Engine::Fiber routine, std::function<void()> callback) {
    // A fiber that is stopped while it waits here never reaches the callback.
    co_await routine;
    if (callback) callback();
}

FiberRunner& Runner() { return KeptComponent<FiberRunner>("FiberTool"); }

}

uint64_t FiberUtil::DoFiber(Engine::Fiber routine, std::function<void()> callback) {
    return Engine::Fibers::Start(Runner(), Perform(std::move(routine), std::move(callback)));
}

void FiberUtil::DoStopFiber(uint64_t id) { Engine::Fibers::Stop(id); }

// The runner is shared, so this ends the fibers of every caller of DoFiber.
void FiberUtil::DoStopAllFiber() { Engine::Fibers::StopAll(Runner()); }

}
