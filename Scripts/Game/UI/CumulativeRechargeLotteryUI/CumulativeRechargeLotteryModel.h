#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"

#include <cstdint>
#include <vector>

namespace Game {

// A wheel of the game server: what was topped up during the event earns turns. The server draws and grants the prizes;
// without a connection there is no turn.
class CumulativeRechargeLotteryModel : public OrbFramework::IModel {
public:
    void Initialize() override;
    void InitializeGameData() override;

    static inline int CumulativeRechargeCount = 0;
    static inline int RemainCount = 0;            // turns left
    static inline std::vector<int> BeenDrawnIds;  // rows of the table of prizes
    static inline int64_t EndTime = 0;            // a Unix time in seconds; 0: it doesn't run
    static inline int NeedLevel = 0;              // of the player, for the home screen to show the way
    static void RequestStates();
    static inline Engine::Event<> OnStatesReceived, OnNotOpen;

    // One turn, once the last one was answered.
    static void RequestBuy();
    static inline Engine::Event<int> OnBuySuccess;  // the prize, which the player has by now
    static const std::vector<OrbFramework::Article>& PrizeOf(int id);
};

}
