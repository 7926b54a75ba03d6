#include "Scripts/Game/Util/DateTimeUtil.h"

#include "OrbFramework/Module/TimerMgr/TimerMgr.h"

namespace Game {

int DateTimeUtil::CountMidnightsBetween(int64_t start, int64_t end) {
    constexpr int64_t day = 24 * 60 * 60;
    const int64_t offset = OrbFramework::TimerMgr::CurrentTimeZone().offsetSeconds;
    return static_cast<int>((end + offset) / day - (start + offset) / day);
}

}
