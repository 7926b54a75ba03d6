#include "Scripts/Game/PlayerData/BuySuppliesModel.h"

#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/Rewards.h"

namespace Game {

void BuySuppliesModel::BuySupplies(const Article& price, const std::vector<Article>& goods) {
    PlayerModel::ModifyPlayerAttribute(price.id, -price.count);
    Rewards::Grant(goods);
}

}
