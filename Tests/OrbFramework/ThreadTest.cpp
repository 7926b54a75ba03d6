/*
 * Checks how work reaches the main thread: through actions queued by any thread, which run when a
 * frame runs, and through fibers that advance frame by frame. Both append to `events`, whose text
 * then shows what ran and in which order.
 */
#include "OrbFramework/Module/Managers.h"
#include "OrbFramework/Module/ThreadMgr/FiberUtil.h"
#include "OrbFramework/Module/ThreadMgr/ThreadUtil.h"
#include "Support/EngineTest.h"

#include <thread>

using namespace OrbFramework;

class ThreadTest : public EngineTest {
protected:
    ThreadTest() { CreateManagers(); }
    std::string events;
};

TEST_F(ThreadTest, ActionsOfOtherThreadsRunInOrderInTheNextFrame) {
    std::thread([&] {
        ThreadUtil::QueueActionToMainThread([&] {
            events += "1";
            // Queued while the queue is being worked off, this still runs in the same frame, but
            // after the actions already waiting.
            ThreadUtil::QueueActionToMainThread([&] { events += "3"; });
        });
        ThreadUtil::QueueActionToMainThread([&] { events += "2"; });
        ThreadUtil::QueueActionToMainThread(nullptr);
    }).join();
    // The thread has been joined, so an empty text proves that queueing alone runs nothing.
    EXPECT_EQ(events, "");
    RunFrame();
    EXPECT_EQ(events, "123");
    EXPECT_EQ(CountLogged("$子线程向主线程加入事件为空"), 1);
}

TEST_F(ThreadTest, AFailingActionKeepsTheOthersForTheNextFrame) {
    ExpectError("broken");
    ThreadUtil::QueueActionToMainThread([] { throw std::runtime_error("broken"); });
    ThreadUtil::QueueActionToMainThread([&] { events += "later"; });
    // The exception ends this frame's work, and the failed action isn't tried again.
    RunFrame();
    EXPECT_EQ(events, "");
    RunFrame();
    EXPECT_EQ(events, "later");
}

static Engine::Fiber Count(std::string* events) {
    for (int i = 0; i < 3; i++) {
        *events += ".";
        co_await Engine::NextFrame();
    }
}

TEST_F(ThreadTest, FibersCallBackAfterTheirLastStepUnlessStopped) {
    FiberUtil::DoFiber(Count(&events), [&] { events += "done"; });
    // The first step runs inside DoFiber, before any frame.
    EXPECT_EQ(events, ".");
    Run(.1);
    EXPECT_EQ(events, "...done");

    events.clear();
    FiberUtil::DoFiber(Count(&events), [&] { events += "never"; });
    FiberUtil::DoStopAllFiber();
    FiberUtil::DoFiber(Count(&events), [&] { events += "done"; });
    Run(.1);
    // One dot from the stopped fiber's first step and three from the second fiber, whose callback
    // alone runs.
    EXPECT_EQ(events, "....done");
}
