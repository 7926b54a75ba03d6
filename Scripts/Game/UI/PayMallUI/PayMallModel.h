#pragma once

#include "Engine/Core/Event.h"

namespace Game {

// The player's VIP level, which grows with what was paid.
class PayMallModel {
public:
    static int VipLevel() { return vipLevel; }
    static inline Engine::Event<int, int> OnVipLevelChanged;  // old, new

    // Adds to all that the account has paid.
    static void ModifyRecharge(int amount);
    static inline Engine::Event<int, int> OnRechargeChanged;  // old, new

private:
    static inline int vipLevel = 0;
};

}
