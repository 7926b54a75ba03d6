/*
 * Runs coroutines step by step. Each started fiber has a record with a stack of frames, of which
 * only the last is resumed: awaiting another fiber pushes that one, and its end pops it. Awaiting
 * a Wait leaves the condition in the record through `current`, which Step sets around its resumes,
 * so both await_suspend functions need a Step around them. Run asks the conditions of its phase
 * and then drops what has ended.
 */
#include "Engine/Run/Fiber.h"

#include "Engine/Core/Log.h"
#include "Engine/Run/Time.h"

#include <algorithm>
#include <memory>
#include <vector>

namespace Engine {

struct Fibers::Running {
    uint64_t id;
    Ref<Component> owner;
    std::vector<Fiber::Handle> stack;  // the last one runs, each other waits for the one above
    Wait wait;
    bool isStopped = false;

    ~Running() {
        if (!stack.empty()) stack.front().destroy();  // the others belong to the one that awaits them
    }
};

void Wait::await_suspend(std::coroutine_handle<>) { Fibers::current->wait = std::move(*this); }

void Fiber::await_suspend(std::coroutine_handle<>) {
    Fibers::current->wait = {};
    Fibers::current->stack.push_back(handle);
}

void Fiber::await_resume() const {
    if (handle.promise().error) std::rethrow_exception(handle.promise().error);
}

Wait Seconds(float scaled) {
    // The end is fixed at the call, in scaled time: .2 asked for at 10 is over in the first frame
    // at or past 10.2, and it comes no nearer while the scale is 0.
    return Until([end = Time::Now() + scaled] { return Time::Now() >= end; });
}

std::vector<std::shared_ptr<Fibers::Running>>& Fibers::All() {
    static auto& all = *new std::vector<std::shared_ptr<Running>>;
    return all;
}

uint64_t Fibers::Start(Component& owner, Fiber fiber) {
    static uint64_t lastId = 0;
    auto running = std::make_shared<Running>();
    running->id = ++lastId;
    running->owner = &owner;
    running->stack.push_back(std::exchange(fiber.handle, nullptr));
    All().push_back(running);
    Step(*running);
    return running->id;
}

// Runs until the fiber waits for something or ends. A finished inner fiber hands back to the one that awaits it, which
// still owns its frame.
void Fibers::Step(Running& running) {
    // A fiber may start another inside its own step, so the outer record is put back afterwards.
    Running* outer = std::exchange(current, &running);
    while (!running.isStopped && !running.stack.empty()) {
        size_t depth = running.stack.size();
        Fiber::Handle top = running.stack.back();
        top.resume();
        if (running.stack.size() > depth) continue;  // it awaits another fiber
        // Neither done nor deeper: it awaits a Wait, and a later Run goes on with it.
        if (!top.done()) break;
        running.stack.pop_back();
        if (!running.stack.empty()) continue;
        if (top.promise().error) Guarded("fiber", [&] { std::rethrow_exception(top.promise().error); });
        // The stack is already empty, so ~Running won't destroy this frame again.
        top.destroy();
    }
    current = outer;
}

void Fibers::Run(FiberPhase phase) {
    // Goes over a copy, since a step may start fibers and so grow the list.
    for (const auto& running : std::vector(All())) {
        if (running->isStopped || running->stack.empty()) continue;
        if (!running->owner || !running->owner->IsActive()) {
            running->isStopped = true;
            continue;
        }
        if (running->wait.phase != phase) continue;
        bool isOver = true;
        // When the condition fails, isOver is still true, but Step does nothing for a stopped
        // fiber.
        if (running->wait.isOver && !Guarded("fiber", [&] { isOver = running->wait.isOver(); }))
            running->isStopped = true;
        if (isOver) Step(*running);
    }
    std::erase_if(All(), [](const auto& running) { return running->isStopped || running->stack.empty(); });
}

// Only marks the record, so a fiber may stop itself while it runs; its frame goes once Run drops
// the record.
void Fibers::Stop(uint64_t id) {
    for (const auto& running : All())
        if (running->id == id) running->isStopped = true;
}

void Fibers::StopAll(const Component& owner) {
    for (const auto& running : All())
        if (running->owner == &owner) running->isStopped = true;
}

bool Fibers::IsRunning(uint64_t id) {
    return std::any_of(All().begin(), All().end(), [id](const auto& running) {
        return running->id == id && !running->isStopped && !running->stack.empty();
    });
}

}
