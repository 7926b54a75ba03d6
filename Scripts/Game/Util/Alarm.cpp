/*
 * Keeps at most one pending timer per alarm by stopping the old one before starting the next.
 */
#include "Scripts/Game/Util/Alarm.h"

#include "OrbFramework/Module/TimerMgr/TimerMgr.h"

#include <algorithm>

using OrbFramework::TimerMgr;

namespace Game {

void Alarm::Set(int64_t time, std::function<void()> ring) {
    TimerMgr::Stop(timer);
    // With the clock at 105, a time of 100 becomes 106, while 110 stays.
    timer = TimerMgr::StartTimerWithTimestamp(std::max<int64_t>(time, TimerMgr::TimestampSecond() + 1),
                                              [ring = std::move(ring)](auto&&...) { ring(); });
}

}
