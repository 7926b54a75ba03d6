#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"

#include <vector>

namespace Game {

// Gives the player what he has earned, found or bought, and tells of it, so that he gets to see it.
//     Rewards::Grant(row.reward);
class Rewards {
public:
    using Articles = std::vector<OrbFramework::Article>;

    static void Grant(const Articles& articles);

    // Raised alone for what he has got in another way, from a server or as days of a card.
    static inline Engine::Event<const Articles&> Event_Granted;
};

}
