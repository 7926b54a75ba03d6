/*
 * Holds delayed actions in a list and runs them against the board's time.
 */
#include "OrbFramework/Module/TimerMgr/Timer.h"

#include <algorithm>
#include <vector>

namespace OrbFramework {

struct DelayAction {
    double startTime;
    std::function<void()> action;
};

static std::vector<DelayAction> m_delayActoinList;

void Timer::AddDelayFunc(float time, std::function<void()> action) {
    m_delayActoinList.push_back({s_currentTime + time, std::move(action)});
}

void Timer::Update() {
    // Takes the due action that was added first, not the one with the earliest time.
    auto due = std::find_if(m_delayActoinList.begin(), m_delayActoinList.end(),
                            [](const DelayAction& entry) { return entry.startTime < s_currentTime; });
    if (due == m_delayActoinList.end()) return;
    auto action = std::move(due->action);
    // Removed before the call, since the action may add to the list and move its entries.
    m_delayActoinList.erase(due);
    action();
}

}
