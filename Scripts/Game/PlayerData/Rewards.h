#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"

#include <vector>

namespace gameNetworkData {
class GetRewardsSucceedData;
}

namespace Game {

// Gives the player what he has earned, found or bought, and tells of it, so that he gets to see it.
//     Rewards::Grant(row.reward);
class Rewards {
public:
    using Articles = std::vector<OrbFramework::Article>;

    static void Grant(const Articles& articles);
    // What the game server has granted: it does so once, and so this is saved at once.
    static void Grant(const gameNetworkData::GetRewardsSucceedData& granted);

    // Raised alone for what he has got in another way, as days of a card.
    static inline Engine::Event<const Articles&> Event_Granted;
};

}
