#include "Scripts/Game/PlayerData/AdventureModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"

namespace Game {

REGISTER_MODEL(AdventureModel)

void AdventureModel::InitializeGameData() {
    heroDatas.clear();
    for (const auto& hero : PlayerModel::GameData().heros()) heroDatas.push_back(&hero);
}

}
