#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"
#include "Scripts/Game/Util/RewardStatus.h"

#include <vector>

namespace OrbFramework {
struct AccumulateRechargeTableData;
}

namespace Game {

// Gifts for what the account has paid in all. They come in two lists, "today" and "total", which are measured alike.
class CumulativeRechargeGiftModel : public OrbFramework::IModel {
public:
    using Row = OrbFramework::AccumulateRechargeTableData;

    static std::vector<const Row*> GetRechargeTableData(bool isToday);
    // Locked, Available or Claimed.
    static RewardStatus GetStatus(const Row& row);
    // The last one that is reached; -1 when none is.
    static int MaxUnlockIndex(bool isToday);
    static bool HasAvailable(bool isToday);
    static void TookGift(const Row& row);
    static inline Engine::Event<> OnGiftStatusChanged;
};

}
