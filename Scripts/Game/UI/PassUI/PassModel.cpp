/*
 * Adds up the stamina that the player spends and opens gifts by that sum, in a free column and two
 * bought ones. Drops in the stamina attribute feed the sum, and completed purchases add columns to
 * the player's data. Status and claims are both worked out from that data through PassRewards, so
 * the screen and Claim follow the same rule. Two events report changes, one for columns and one
 * for gifts.
 */
#include "Scripts/Game/UI/PassUI/PassModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "Protocol/Collections.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/Rewards.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"

#include <gameNetworkData.pb.h>
#include <recharge.pb.h>
#include <stdexcept>

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(PassModel)

void PassModel::Initialize() {
    PurchaseMgr::Event_PurchaseCompleted.AddFor(recharge::Pass,
                                                [](const PurchaseTableData& row) { OpenColumn(row.id); });
    PlayerModel::AddTypeOfPlayerAttributeChangedListener(gameNetworkData::FatigueValue, &PassModel::OnStaminaChanged);
}

int64_t PassModel::ExpendedVitality() { return PlayerModel::GameData().expendedvitality(); }

void PassModel::OnStaminaChanged(int64_t oldValue, int64_t newValue) {
    // Only a drop counts as spending: from 100 to 80 adds 20 to the sum, while a refill from 80 to
    // 100 takes nothing off.
    if (newValue > oldValue) return;
    PlayerModel::GameData().set_expendedvitality(ExpendedVitality() + oldValue - newValue);
    OnPassRewardStatusChanged.Raise();
}

// ---- its columns ----

constexpr int firstPurchaseId = 401;

// The ids follow the order of the columns: First gives 401 + 1 - 1 = 401 and Second 402. Rows in
// the table and values of the enum have to keep in step.
int PassModel::GetPurchaseId(PassPurchaseType column) {
    if (column == PassPurchaseType::Free) throw std::invalid_argument("Invalid pass purchase type for purchaseId");
    return firstPurchaseId + static_cast<int>(column) - static_cast<int>(PassPurchaseType::First);
}

PassPurchaseType PassModel::GetPassPurchaseType(int purchaseId) {
    // Free is left out because GetPurchaseId throws for it.
    for (PassPurchaseType column : {PassPurchaseType::First, PassPurchaseType::Second})
        if (GetPurchaseId(column) == purchaseId) return column;
    throw std::invalid_argument("Invalid purchaseId for pass purchase type");
}

void PassModel::Purchase(PassPurchaseType column) {
    if (!IsTypePurchased(column)) PurchaseMgr::Purchase(recharge::Pass, GetPurchaseId(column));
}

void PassModel::OpenColumn(int purchaseId) {
    const PassPurchaseType column = GetPassPurchaseType(purchaseId);
    // A purchase reported twice adds no second entry and raises no events.
    if (IsTypePurchased(column)) return;
    PlayerModel::GameData().add_purchasedpasstype(static_cast<int>(column));
    OnPassPurchaseStatusChanged.Raise();
    // Gifts of the column change as well, from UnPurchased to Available or Locked.
    OnPassRewardStatusChanged.Raise();
}

bool PassModel::IsTypePurchased(PassPurchaseType column) {
    return column == PassPurchaseType::Free ||
           Protocol::Contains(PlayerModel::GameData().purchasedpasstype(), static_cast<int>(column));
}

// ---- its gifts ----

RewardStatus PassModel::GetRewardStatus(int passId, PassPurchaseType column) {
    // An id without a row counts as not reached, instead of failing.
    const auto* row = TableDataMgr::GetSingle<GrowthFundTableData>(passId);
    return PassRewards::Status(PlayerModel::GameData().claimedpassrewards(), passId, column, IsTypePurchased(column),
                               row && ExpendedVitality() >= row->consumeVitality);
}

void PassModel::Claim() {
    // Take writes the claims into the player's data before anything is granted. It stops in each
    // column at the first gift that isn't available, so the rows must come in rising
    // consumeVitality.
    const std::vector<Article> gifts =
        PassRewards::Take(TableDataMgr::GetAll<GrowthFundTableData>(),
                          *PlayerModel::GameData().mutable_claimedpassrewards(), &PassModel::GetRewardStatus);
    if (gifts.empty()) return;
    Rewards::Grant(gifts);
    OnPassRewardStatusChanged.Raise();
}

}
