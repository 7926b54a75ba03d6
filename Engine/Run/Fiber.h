#pragma once

#include "Engine/Core/Ref.h"
#include "Engine/Scene/Component.h"

#include <coroutine>
#include <exception>
#include <functional>
#include <utility>

namespace Engine {

// When in a frame a waiting fiber goes on.
enum class FiberPhase { Frame, EndOfFrame };

// A function that runs over several frames:
//     Fiber Blink(Ref<Image> image) {
//         for (int i = 0; i < 3; i++) {
//             image->SetEnabled(!image->IsEnabled());
//             co_await Seconds(.2f);
//         }
//     }
//     Fibers::Start(*this, Blink(image));
// Parameters are copied into it: pass values and Refs, no references. A fiber may co_await another one.
class Fiber {
public:
    struct promise_type {
        std::exception_ptr error;
        Fiber get_return_object() { return Fiber(std::coroutine_handle<promise_type>::from_promise(*this)); }
        std::suspend_always initial_suspend() noexcept { return {}; }
        std::suspend_always final_suspend() noexcept { return {}; }
        void return_void() {}
        void unhandled_exception() { error = std::current_exception(); }
    };
    using Handle = std::coroutine_handle<promise_type>;

    Fiber(Fiber&& other) noexcept : handle(std::exchange(other.handle, nullptr)) {}
    Fiber& operator=(Fiber&&) = delete;
    ~Fiber() {
        if (handle) handle.destroy();
    }

    // Awaited by another fiber: runs to its end first. Its exception goes on in the one that waits.
    bool await_ready() const { return false; }
    void await_suspend(std::coroutine_handle<>);
    void await_resume() const;

private:
    friend class Fibers;
    explicit Fiber(Handle handle) : handle(handle) {}
    Handle handle;
};

// What a fiber waits for.
struct Wait {
    FiberPhase phase = FiberPhase::Frame;
    std::function<bool()> isOver;  // asked each time; none: the next time is enough

    bool await_ready() const { return false; }
    void await_suspend(std::coroutine_handle<>);
    void await_resume() const {}
};

inline Wait NextFrame() { return {}; }
inline Wait EndOfFrame() { return {FiberPhase::EndOfFrame, {}}; }
inline Wait Until(std::function<bool()> isOver) { return {FiberPhase::Frame, std::move(isOver)}; }
Wait Seconds(float scaled);

// Runs fibers. A fiber ends, with its clean-up, when its owner is no longer active.
class Fibers {
public:
    // Runs the first step inside the call. Gives a number for Stop.
    static uint64_t Start(Component& owner, Fiber fiber);
    static void Stop(uint64_t id);
    static void StopAll(const Component& owner);
    static bool IsRunning(uint64_t id);

    static void Run(FiberPhase phase);

private:
    friend class Fiber;
    friend struct Wait;
    struct Running;
    static void Step(Running& running);
    static std::vector<std::shared_ptr<Running>>& All();
    static inline Running* current = nullptr;
};

}
