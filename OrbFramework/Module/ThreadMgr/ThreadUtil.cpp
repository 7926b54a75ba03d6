/*
 * Passes actions to the main thread through a locked queue that OnStep empties.
 */
#include "OrbFramework/Module/ThreadMgr/ThreadUtil.h"

#include "Engine/Scene/Register.h"
#include "OrbFramework/Util/Debug.h"

#include <deque>
#include <mutex>

namespace OrbFramework {

REGISTER_COMPONENT(ThreadUtil)

static std::mutex lock;
static std::deque<std::function<void()>> actionList;

void ThreadUtil::QueueActionToMainThread(std::function<void()> action) {
    // An empty action would look like the end of the queue to OnStep and delay those behind it.
    if (!action) return Debug::LogE("$子线程向主线程加入事件为空");
    std::scoped_lock guard(lock);
    actionList.push_back(std::move(action));
}

static std::function<void()> TakeFirst() {
    std::scoped_lock guard(lock);
    if (actionList.empty()) return nullptr;
    // Moved out so that the action runs without the lock and may queue others itself.
    auto action = std::move(actionList.front());
    actionList.pop_front();
    return action;
}

// An exception ends this frame's work; the other actions run in the next one.
void ThreadUtil::OnStep() {
    while (auto action = TakeFirst()) action();
}

}
