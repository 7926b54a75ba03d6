/*
 * Sells the first top-ups and hands out their gifts day by day. The saved game holds the time of
 * each purchase by purchase id and the ids of claimed gifts; statuses are worked out from these
 * and the tables on demand. A completed purchase, a claim and a new day raise
 * OnRewardStatusChanged through TellStatus.
 */
#include "Scripts/Game/UI/PurchaseGiftUI/PurchaseGiftModel.h"

#include "Engine/Run/Clock.h"
#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "Protocol/Collections.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/Rewards.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"
#include "Scripts/Game/Util/DateTimeUtil.h"
#include "Scripts/Game/Util/RowOf.h"

#include <gameNetworkData.pb.h>
#include <recharge.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(PurchaseGiftModel)

static auto& BuyTimes() { return *PlayerModel::GameData().mutable_firstgiftbuytime(); }

void PurchaseGiftModel::Initialize() {
    DailyModel::Initialize();
    PurchaseMgr::Event_PurchaseCompleted.AddFor(recharge::PurchaseGift, [](const PurchaseTableData& row) {
        // An insert leaves an existing entry alone, so a repeated completion does not restart the
        // days.
        BuyTimes().insert({row.id, TimerMgr::TimestampSecond()});  // the days count from the first purchase on
        TellStatus(row.id);
    });
}

void PurchaseGiftModel::InitializeGameData() {
    DailyModel::InitializeGameData();
    // The loop variable is a reference, so the adjusted time goes back into the saved game.
    for (auto& [purchaseId, time] : BuyTimes()) time = NotFarAhead(time);
}

// Midnight may have opened a gift, so offers with something Available are announced, including
// those left unclaimed from earlier days.
void PurchaseGiftModel::OnNewDay() {
    for (const auto* offer : GetAllPurchaseTypes())
        if (std::ranges::count(GetPurchaseOfRewardStatus(offer->id), RewardStatus::Available)) TellStatus(offer->id);
}

void PurchaseGiftModel::TellStatus(int purchaseId) {
    OnRewardStatusChanged.Raise(purchaseId, GetPurchaseOfRewardStatus(purchaseId));
}

// ---- what is for sale ----

std::vector<const PurchaseTableData*> PurchaseGiftModel::GetAllPurchaseTypes() {
    std::vector<const PurchaseTableData*> offers;
    for (const auto* gift : TableDataMgr::GetAll<PurchaseGiftTableData>()) {
        const auto* offer = TableDataMgr::GetSingle<PurchaseTableData>(gift->purchaseId);
        // Several gifts can name the same purchase, and gifts without a matching offer are
        // skipped: purchase ids 7, 7, 9 give the offers 7 and 9.
        if (offer && !std::ranges::count(offers, offer)) offers.push_back(offer);
    }
    return offers;
}

// An entry in the purchase times is the whole record of having bought an offer.
bool PurchaseGiftModel::GetCanPurchase(int purchaseId) { return !BuyTimes().contains(purchaseId); }

bool PurchaseGiftModel::CanPurchaseAny() {
    return std::ranges::any_of(GetAllPurchaseTypes(), [](const auto* offer) { return GetCanPurchase(offer->id); });
}

void PurchaseGiftModel::Purchase(int purchaseId) {
    if (GetCanPurchase(purchaseId)) PurchaseMgr::Purchase(recharge::PurchaseGift, purchaseId);
}

// ---- its gifts ----

std::vector<const PurchaseGiftTableData*> PurchaseGiftModel::GetRewardData(int purchaseId) {
    std::vector<const PurchaseGiftTableData*> gifts;
    for (const auto* gift : TableDataMgr::GetAll<PurchaseGiftTableData>())
        if (gift->purchaseId == purchaseId) gifts.push_back(gift);
    return gifts;
}

// Days are those of the device: a gift opens at the player's midnight, whatever the hour of the purchase.
int PurchaseGiftModel::GetDaysLeft(const PurchaseGiftTableData& gift) {
    // With receiveDay 2 and a purchase on Monday at 23:50, one day is left on Tuesday at 00:10 and
    // none on Wednesday; after that the result goes negative. The offer must have been bought, as
    // its time is looked up with at(). The clock's milliseconds become seconds to match the stored
    // time.
    return gift.receiveDay -
           DateTimeUtil::CountMidnightsBetween(BuyTimes().at(gift.purchaseId), Engine::Clock::UtcMilliseconds() / 1000);
}

RewardStatus PurchaseGiftModel::GetRewardStatus(int purchaseGiftId) {
    if (Protocol::Contains(PlayerModel::GameData().claimedfirstgift(), purchaseGiftId)) return RewardStatus::Claimed;
    const auto* gift = TableDataMgr::GetSingle<PurchaseGiftTableData>(purchaseGiftId);
    // Has to precede GetDaysLeft, which needs a purchase time. An unknown gift id also counts as
    // UnPurchased.
    if (!gift || GetCanPurchase(gift->purchaseId)) return RewardStatus::UnPurchased;
    return GetDaysLeft(*gift) > 0 ? RewardStatus::Locked : RewardStatus::Available;
}

std::vector<RewardStatus> PurchaseGiftModel::GetPurchaseOfRewardStatus(int purchaseId) {
    std::vector<RewardStatus> statuses;
    // Keeps the order of GetRewardData, so entry i of one list belongs to entry i of the other.
    for (const auto* gift : GetRewardData(purchaseId)) statuses.push_back(GetRewardStatus(gift->id));
    return statuses;
}

void PurchaseGiftModel::ClaimReward(int purchaseGiftId) {
    // Stops a second claim, as well as one for a gift that is locked or not bought.
    if (GetRewardStatus(purchaseGiftId) != RewardStatus::Available) return;
    const auto& gift = RowOf<PurchaseGiftTableData>(purchaseGiftId);
    // Marked before the reward is granted and the status is told, so listeners of TellStatus
    // already see the gift as Claimed.
    PlayerModel::GameData().add_claimedfirstgift(purchaseGiftId);
    Rewards::Grant(gift.reward);
    TellStatus(gift.purchaseId);
}

}
