#include "Scripts/Game/PlayerData/Rewards.h"

#include "Scripts/Game/PlayerData/PlayerModel.h"

namespace Game {

void Rewards::Grant(const Articles& articles) {
    PlayerModel::AddRewards(articles);
    Event_Granted.Raise(articles);
}

}
