#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "Scripts/Game/PlayerData/DailyModel.h"
#include "Scripts/Game/Util/RewardStatus.h"

#include <vector>

namespace Game {

// A gift for each of the first days on which the player comes. Days away cost nothing: each day that counts opens the
// next gift, and gifts wait until they are taken.
class SevenDaySignInModel : public DailyModel {
public:
    void InitializeGameData() override;

    // By day, from 0.
    static std::vector<RewardStatus> StatusList();
    static const std::vector<OrbFramework::Article>& Reward(size_t day);
    // Does nothing for a day that can't be taken.
    static void ReceiveReward(size_t day);
    static inline Engine::Event<> OnStatusChange;

protected:
    void ResetDay() override { UnlockNext(); }

private:
    static void UnlockNext();
};

}
