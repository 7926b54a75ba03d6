#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"

#include <vector>

namespace Game {

// Shows the player's great moments, one after the other and each of them whole: rewards, a new hero, a new level, a new
// VIP level. Whatever raises their events, they come in this order, after a battle's result and the way home. All that
// they have brought flies to where it is counted when the last one is closed.
class Celebrations : public OrbFramework::IModel {
public:
    using Articles = std::vector<OrbFramework::Article>;

    void Initialize() override;

    // For screens that keep a secret first: what the player gets meanwhile is seen when it is out.
    static void Hold();
    static void GoOn();

    // Behind GameLink::FlyReward: nothing flies across a celebration, nor before the player is home.
    static void Fly(int itemId, int64_t count);
    // What the player has won in a battle, and seen there.
    static void BringHome(const Articles& spoils);
    // Nothing of them is to be seen any more; what is counted on a covered screen flies when that is back.
    static bool AreOver();

    // Home lies open and stands, and none of them waits.
    static bool IsHomeFree();
    // It is free, and all that was won has landed: the time for what comes by itself, such as offers.
    static inline Engine::Event<> Event_HomeAtRest;
};

}
