/*
 * Decides which columns of the level pass are open and which gifts can be taken, and hands the
 * gifts out. Purchases and claims are kept in the player's game data, not in the model. Buying
 * takes two steps: Purchase asks PurchaseMgr, and its completion event leads to OpenColumn, which
 * records the column. Purchases, claims and level changes raise OnRewardStatusChanged so that
 * listeners can read the status again. Initialize must run first, or completed purchases and new
 * levels go unnoticed.
 */
#include "Scripts/Game/UI/LevelPassUI/LevelPassModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/Rewards.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"

#include <gameNetworkData.pb.h>
#include <recharge.pb.h>
#include <stdexcept>

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(LevelPassModel)

static void OnLevelChanged(int, int) {
    // A new level can unlock gifts on each of the tracks, so all three are announced.
    for (auto track : {LevelPassType::HeroPass, LevelPassType::DiamondPass, LevelPassType::EquipPass})
        LevelPassModel::OnRewardStatusChanged.Raise(track);
}

void LevelPassModel::Initialize() {
    PurchaseMgr::Event_PurchaseCompleted.AddFor(recharge::LevelPass,
                                                [](const PurchaseTableData& row) { OpenColumn(row.id); });
    PlayerModel::OnLevelChanged.Add(&OnLevelChanged);
}

// ---- its columns ----

// Two for each track, in the tracks' order.
constexpr int firstPurchaseId = 701, lastPurchaseId = 706;

// Each track has two ids in a row, the first column before the second: HeroPass has 701 and 702,
// DiamondPass 703 and 704, EquipPass 705 and 706.
int LevelPassModel::GetPurchaseId(LevelPassType track, LevelPassPurchaseType column) {
    const int id =
        firstPurchaseId + 2 * (static_cast<int>(track) - 1) + (column == LevelPassPurchaseType::First ? 0 : 1);
    // Catches values outside the enum: with the first column, track 0 would give 699 and track 4
    // would give 707.
    if (id < firstPurchaseId || id > lastPurchaseId)
        throw std::out_of_range(Format("no level pass {0}", static_cast<int>(track)));
    return id;
}

std::pair<LevelPassType, LevelPassPurchaseType> LevelPassModel::GetTypeAndPurchaseType(int purchaseId) {
    if (purchaseId < firstPurchaseId || purchaseId > lastPurchaseId)
        throw std::out_of_range(Format("purchase {0} opens no level pass", purchaseId));
    // Reverses GetPurchaseId: 704 is place 3, so 3 / 2 + 1 = 2 is DiamondPass, and the odd place
    // means the second column.
    const int place = purchaseId - firstPurchaseId;
    return {static_cast<LevelPassType>(place / 2 + 1),
            place % 2 == 0 ? LevelPassPurchaseType::First : LevelPassPurchaseType::Second};
}

void LevelPassModel::Purchase(LevelPassType track, LevelPassPurchaseType column) {
    // The free column counts as purchased, so neither it nor a column already open gets as far as
    // a purchase.
    if (!IsTypePurchased(track, column)) PurchaseMgr::Purchase(recharge::LevelPass, GetPurchaseId(track, column));
}

void LevelPassModel::OpenColumn(int purchaseId) {
    const auto [track, column] = GetTypeAndPurchaseType(purchaseId);
    // A purchase reported twice must not leave a second record.
    if (IsTypePurchased(track, column)) return;
    auto& opened = *PlayerModel::GameData().add_purchasedlevelpass();
    opened.set_type(static_cast<int>(track));
    opened.set_purchasetype(static_cast<int>(column));
    // Raised after the record is complete, so that listeners already find the column open.
    OnRewardStatusChanged.Raise(track);
}

bool LevelPassModel::IsTypePurchased(LevelPassType track, LevelPassPurchaseType column) {
    // The free column needs no record; the paid ones need an entry that matches both track and
    // column.
    return column == LevelPassPurchaseType::Free ||
           std::ranges::any_of(PlayerModel::GameData().purchasedlevelpass(), [&](const auto& opened) {
               return opened.type() == static_cast<int>(track) && opened.purchasetype() == static_cast<int>(column);
           });
}

// ---- its gifts ----

std::vector<const LevelFundTableData*> LevelPassModel::GetTypeOfTableData(LevelPassType track) {
    std::vector<const LevelFundTableData*> rows;
    for (const auto* row : TableDataMgr::GetAll<LevelFundTableData>())
        if (row->type == static_cast<int>(track)) rows.push_back(row);
    return rows;
}

RewardStatus LevelPassModel::GetRewardStatus(int id, LevelPassPurchaseType column) {
    const auto* row = TableDataMgr::GetSingle<LevelFundTableData>(id);
    // An unknown id gives a null row. Both conditions, column open and level reached, are then
    // false without the row being read.
    return PassRewards::Status(PlayerModel::GameData().claimedlevelpass(), id, column,
                               row && IsTypePurchased(static_cast<LevelPassType>(row->type), column),
                               row && PlayerModel::Level() >= row->needLevel);
}

// The statuses come in the order of GetTypeOfTableData, so the same position in both lists means
// the same row.
std::vector<RewardStatus> LevelPassModel::GetTypeOfRewardStatus(LevelPassType track, LevelPassPurchaseType column) {
    std::vector<RewardStatus> statuses;
    for (const auto* row : GetTypeOfTableData(track)) statuses.push_back(GetRewardStatus(row->id, column));
    return statuses;
}

void LevelPassModel::Claim(LevelPassType track) {
    // The claim list is handed over as mutable, together with the function that tells the status
    // of each gift.
    const std::vector<Article> gifts =
        PassRewards::Take(GetTypeOfTableData(track), *PlayerModel::GameData().mutable_claimedlevelpass(),
                          &LevelPassModel::GetRewardStatus);
    // With nothing to take, there is neither a grant nor an event.
    if (gifts.empty()) return;
    Rewards::Grant(gifts);
    OnRewardStatusChanged.Raise(track);
}

}
