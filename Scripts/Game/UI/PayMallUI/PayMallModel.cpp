/*
 * Adds an amount to the account's stored recharge total, then tells listeners, who already find
 * the new total.
 */
#include "Scripts/Game/UI/PayMallUI/PayMallModel.h"

#include "Scripts/Game/PlayerData/PlayerModel.h"

#include <gameNetworkData.pb.h>

namespace Game {

void PayMallModel::ModifyRecharge(int amount) {
    int before = PlayerModel::AccountData().recharge();
    PlayerModel::AccountData().set_recharge(before + amount);
    OnRechargeChanged.Raise(before, before + amount);
}

}
