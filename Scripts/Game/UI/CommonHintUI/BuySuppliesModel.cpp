/*
 * Carries out a purchase by taking the price and granting the goods. The balance isn't looked at
 * here, so callers check it first.
 */
#include "Scripts/Game/UI/CommonHintUI/BuySuppliesModel.h"

#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/CommonAwardUI/CommonAwardUICtrl.h"

namespace Game {

void BuySuppliesModel::BuySupplies(const Article& price, const std::vector<Article>& goods) {
    PlayerModel::ModifyPlayerAttribute(price.id, -price.count);
    CommonAwardUICtrl::Grant(goods);
}

}
