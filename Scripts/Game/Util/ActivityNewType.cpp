/*
 * Picks one activity's reward rows out of the whole table by comparing activityId with the enum's
 * number. An activity without rows gives an empty list.
 */
#include "Scripts/Game/Util/ActivityNewType.h"

#include "OrbFramework/Module/TableMgr/ActivityRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"

using namespace OrbFramework;

namespace Game {

std::vector<const ActivityRewardTableData*> ActivityRewards(ActivityNewType activity) {
    std::vector<const ActivityRewardTableData*> rows;
    for (const auto* row : TableDataMgr::GetAll<ActivityRewardTableData>())
        if (row->activityId == static_cast<int>(activity)) rows.push_back(row);
    return rows;
}

}
