#pragma once

#include "OrbFramework/Module/ModelMgr/IModel.h"

#include <gameNetworkData.pb.h>
#include <vector>

namespace Game {

// What the player brings along on an adventure, and what it yields.
class AdventureModel : public OrbFramework::IModel {
public:
    void InitializeGameData() override;

    static inline std::vector<const gameNetworkData::HeroData*> heroDatas;             // all of the player's
    static inline std::vector<gameNetworkData::CommonItem> rewardLists, adrewardList;  // nothing gives any yet
};

}
