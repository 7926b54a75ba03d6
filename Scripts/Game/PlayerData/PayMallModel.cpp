/*
 * Finds the offers in the purchase table, grants bought diamonds, and derives the VIP level from
 * the sum that the account has paid. The level itself is not stored: VipLevel adds up the table's
 * rows anew at each call, so a change of the sum is enough to move it. ModifyRecharge compares the
 * level before and after to raise the events. The gifts rest on saved marks, one time for the
 * daily gift and a list of levels for the bought ones, and each mark is written before its reward
 * is granted.
 */
#include "Scripts/Game/PlayerData/PayMallModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "Protocol/Collections.h"
#include "Scripts/Game/PlayerData/BuySuppliesModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/Rewards.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"
#include "Scripts/Game/Util/ArticleUtil.h"
#include "Scripts/Game/Util/RowOf.h"

#include <gameNetworkData.pb.h>
#include <recharge.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(PayMallModel)

static gameNetworkData::VipGiftStatus& GiftStatus() { return *PlayerModel::GameData().mutable_vipgiftstatus(); }

void PayMallModel::Initialize() {
    DailyModel::Initialize();
    PurchaseMgr::Event_PurchaseCompleted.AddFor(recharge::Diamond, &PayMallModel::GrantDiamonds);
}

void PayMallModel::InitializeGameData() {
    DailyModel::InitializeGameData();
    GiftStatus().set_lastclaimvipfreegifttime(NotFarAhead(GiftStatus().lastclaimvipfreegifttime()));
}

// ---- what is sold ----

std::vector<const PurchaseTableData*> PayMallModel::GetTypeOfPurchaseTableData(recharge::RechargeItemType type) {
    std::vector<const PurchaseTableData*> offers;
    for (const auto* row : TableDataMgr::GetAll<PurchaseTableData>())
        if (row->type == type) offers.push_back(row);
    return offers;
}

bool PayMallModel::IsFirstPurchase(int purchaseId) {
    return !Protocol::Contains(PlayerModel::GameData().purchaseddiamond(), purchaseId);
}

void PayMallModel::GrantDiamonds(const PurchaseTableData& row) {
    std::vector<Article> rewards = row.reward;
    // Asked before the id is added below, after which the answer is no for good.
    const bool isFirst = IsFirstPurchase(row.id);
    if (isFirst) {
        PlayerModel::GameData().add_purchaseddiamond(row.id);
        rewards.insert(rewards.end(), row.extraReward.begin(), row.extraReward.end());
    }
    // Base and extra rewards go out in one grant, so listeners of the grant hear of the purchase
    // once.
    Rewards::Grant(ArticleUtil::MergeArticles(rewards));
    if (isFirst) OnPurchasedDiamondChanged.Raise();
}

// ---- the VIP level ----

int PayMallModel::VipLevel() {
    return PlayerModel::IsLoggedIn() ? CalculateVipLevel(PlayerModel::AccountData().recharge()) : 0;
}

// A row's needPurchase is what leads from its level to the next. With 10, 20 and 30 for levels 0,
// 1 and 2, a sum of 10 gives level 1, 30 gives level 2, and so does everything above, as the last
// row ends the loop. The rows must come in rising order; an empty table gives 0.
int PayMallModel::CalculateVipLevel(int64_t recharge) {
    int64_t needed = 0;
    int level = 0;
    for (const auto* row : TableDataMgr::GetAll<VipTableData>()) {
        level = row->id;
        needed += row->needPurchase;
        if (recharge < needed) break;
    }
    return level;
}

// The counterpart of CalculateVipLevel: with the same rows level 2 needs 10 + 20 = 30. A level
// beyond the last row gets the sum of all rows.
int64_t PayMallModel::GetRechargeAmountForLevel(int level) {
    int64_t needed = 0;
    for (const auto* row : TableDataMgr::GetAll<VipTableData>())
        if (row->id < level) needed += row->needPurchase;
    return needed;
}

void PayMallModel::ModifyRecharge(int amount) {
    auto& account = PlayerModel::AccountData();
    const int oldRecharge = account.recharge(), oldLevel = VipLevel();
    // Added as double, which holds the sum of two ints exactly, and then limited to the range of
    // int, so a large amount can't wrap around.
    account.set_recharge(Engine::Saturate<int>(static_cast<double>(oldRecharge) + amount));
    OnRechargeChanged.Raise(oldRecharge, account.recharge());
    const int newLevel = VipLevel();
    if (newLevel == oldLevel) return;
    OnVipLevelChanged.Raise(oldLevel, newLevel);
    OnVipGiftStatusChanged.Raise(newLevel);
}

const VipTableData& PayMallModel::Row(int vipLevel) { return RowOf<VipTableData>(vipLevel); }

std::vector<PayMallModel::VipAttribute> PayMallModel::GetVipAttribute(int vipLevel) {
    constexpr int firstKind = 5, lastAbsoluteKind = 100;
    const VipTableData& row = Row(vipLevel);
    std::vector<VipAttribute> bonuses;
    // The three columns belong together by index, and at() throws when one of the others is
    // shorter than the values. Kinds 7, 5 and 101 with values 30, 2 and 5 give "2", "30", "5%":
    // kind 5 moves to the front, the others keep their order.
    for (size_t i = 0; i < row.vipAdditionValue.size(); i++) {
        const int kind = row.vipAddition.at(i);
        const char* unit = kind > lastAbsoluteKind ? "%" : "";
        bonuses.insert(kind == firstKind ? bonuses.begin() : bonuses.end(),
                       {std::to_string(row.vipAdditionValue[i]) + unit, row.vipAdditionText.at(i)});
    }
    return bonuses;
}

// ---- its gifts ----

bool PayMallModel::HasVipFreeGift() {
    // One time serves all levels: who rises after taking today's gift gets none for the new level
    // until tomorrow.
    return VipLevel() >= 1 && GiftStatus().lastclaimvipfreegifttime() < TimerMgr::StartOfDayTimestampSecond();
}

RewardStatus PayMallModel::GetVipFreeGiftStatus(int vipLevel) {
    // Only the present level has a free gift, so lower levels are locked, too. Bought gifts of
    // lower levels stay available.
    if (VipLevel() != vipLevel) return RewardStatus::Locked;
    return HasVipFreeGift() ? RewardStatus::Available : RewardStatus::Claimed;
}

RewardStatus PayMallModel::GetVipPayGiftStatus(int vipLevel) {
    if (VipLevel() < vipLevel) return RewardStatus::Locked;
    return Protocol::Contains(GiftStatus().purchasedvippaygift(), vipLevel) ? RewardStatus::Claimed
                                                                            : RewardStatus::Available;
}

void PayMallModel::ClaimVipFreeGift() {
    if (!HasVipFreeGift()) return;
    GiftStatus().set_lastclaimvipfreegifttime(TimerMgr::TimestampSecond());
    Rewards::Grant(Row(VipLevel()).dailyGiftReward);
    OnVipGiftStatusChanged.Raise(VipLevel());
}

void PayMallModel::PurchaseVipPayGift(int vipLevel) {
    if (GetVipPayGiftStatus(vipLevel) != RewardStatus::Available) return;
    const VipTableData& row = Row(vipLevel);
    const Article price = row.vipGiftPrice.value();
    // Exactly the price is enough, as the comparison includes equality.
    if (!PlayerModel::PlayerAttributeGreaterThan(price.id, price.count)) return;
    GiftStatus().add_purchasedvippaygift(vipLevel);
    BuySuppliesModel::BuySupplies(price, row.vipGiftReward);
    OnVipGiftStatusChanged.Raise(vipLevel);
}

}
