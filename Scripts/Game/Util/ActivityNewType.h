#pragma once

#include <vector>

namespace OrbFramework {
struct ActivityRewardTableData;
}

namespace Game {

// Activities, as tables and the server number them.
enum class ActivityNewType {
    SevenSignIn = 1,
    OnlineReward = 2,
    PassUI = 3,
    FirstTop1 = 4,
    FirstTop2 = 5,
    FirstTop3 = 6,
    DrawFund = 7,
    ForgeActivity = 8
};

// Its steps, in the table's order.
std::vector<const OrbFramework::ActivityRewardTableData*> ActivityRewards(ActivityNewType activity);

}
