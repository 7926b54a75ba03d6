/*
 * Subtracts local day numbers, so 23:59 to 00:01 counts as 1 despite the two minutes.
 */
#include "Scripts/Game/Util/DateTimeUtil.h"

#include "OrbFramework/Module/TimerMgr/TimeUtil.h"

namespace Game {

int DateTimeUtil::CountMidnightsBetween(int64_t start, int64_t end) {
    using OrbFramework::TimeUtil;
    return static_cast<int>(TimeUtil::LocalDay(end) - TimeUtil::LocalDay(start));
}

}
