#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"
#include "OrbFramework/Util/GameLink.h"

#include <cstdint>
#include <optional>
#include <vector>

namespace OrbFramework {
struct DrawFundTableData;
}

namespace Game {

// The hero pack: gifts for numbers of recruits, a free one and one for buyers of the pack each. The game server counts
// and keeps it; without a connection there is none.
class HeroPackModel : public OrbFramework::IModel {
public:
    enum Status { Locked, CanGet, Received };
    enum Column { Free, Paid };
    struct DrawFundData {
        int id = 0;
        const OrbFramework::DrawFundTableData* tableData = nullptr;
        std::vector<int> status;  // by column
        Status StatusOf(Column column) const;
    };
    static constexpr int PURCHASEID = 1001, ACTIVITYID = 7;

    void Initialize() override;
    void InitializeGameData() override;

    static inline std::vector<DrawFundData> drawFundDataList;
    static inline Engine::Event<> Event_DrawFundDataChanged;
    static inline bool isBuyPack = false;
    static inline int recruitCount = 0;
    static inline int64_t endTime = 0;  // in milliseconds
    // Set by the activities: when the one of this id ends, while it is open. They ask for the state when they change.
    static inline OrbFramework::Link<std::optional<int64_t>(int activityId)> GetActivityEndTime;

    // Asks for the state. The callback hears of a pack before the event; who gives one wants it for the player, who is
    // told when there is none.
    static void GetDrawFundData(std::function<void()> onReceived = {});
    // Takes all gifts that are due.
    static void GetDrawFundDataReward();
    // The last entry whose free gift was taken, or the first.
    static int GetMinCanGetRewardItem();
    static bool JudgeRedDot();

private:
    static void SetDrawFundDataStatus(int id, const std::vector<int>& status);
};

}
