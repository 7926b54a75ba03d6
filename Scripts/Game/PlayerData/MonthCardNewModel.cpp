/*
 * Keeps the end of the card and the times of two daily gifts in the saved game data, and works out
 * every state by comparing them with the clock. A completed purchase arrives through PurchaseMgr's
 * event at GrantCard, which lengthens the card before it grants the row's reward. A gift is due
 * while its last time lies before the start of today, so a new day resets nothing and only raises
 * the events.
 */
#include "Scripts/Game/PlayerData/MonthCardNewModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "Scripts/Game/PlayerData/PayMallModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/Rewards.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"
#include "Scripts/Game/Util/ConstValue.h"
#include "Scripts/Game/Util/DateTimeUtil.h"

#include <algorithm>
#include <gameNetworkData.pb.h>
#include <recharge.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(MonthCardNewModel)

static gameNetworkData::MonthCardData& Card() { return *PlayerModel::GameData().mutable_monthcard(); }

void MonthCardNewModel::Initialize() {
    DailyModel::Initialize();
    PurchaseMgr::Event_PurchaseCompleted.AddFor(recharge::MonthCard, &MonthCardNewModel::GrantCard);
}

void MonthCardNewModel::InitializeGameData() {
    DailyModel::InitializeGameData();
    // A time in the future counts as taken until that day has passed, so the saved times go
    // through NotFarAhead before anything compares them.
    Card().set_lasttookfreegifttime(NotFarAhead(Card().lasttookfreegifttime()));
    Card().set_lasttookgifttime(NotFarAhead(Card().lasttookgifttime()));
}

void MonthCardNewModel::OnNewDay() {
    OnFreeGiftStatusChanged.Raise(CanTakeFreeGift());
    if (InStatus()) OnGiftStatusChanged.Raise(CanTakeGift());
}

// ---- the card ----

int64_t MonthCardNewModel::ExpirationTime() { return Card().expirationtime(); }

bool MonthCardNewModel::InStatus() { return TimerMgr::TimestampSecond() < ExpirationTime(); }

int MonthCardNewModel::GetRemainingDays() {
    return std::max(0, DateTimeUtil::CountMidnightsBetween(TimerMgr::TimestampSecond(), ExpirationTime()));
}

const PurchaseTableData& MonthCardNewModel::PurchaseTableData() {
    return *PayMallModel::GetTypeOfPurchaseTableData(recharge::MonthCard).at(0);
}

void MonthCardNewModel::BuyMonthCard() { PurchaseMgr::Purchase(recharge::MonthCard, PurchaseTableData().id); }

void MonthCardNewModel::GrantCard(const OrbFramework::PurchaseTableData& row) {
    IncreaseMonthlyCardTime(ConstValue(2101));
    Rewards::Grant(row.reward);
}

void MonthCardNewModel::IncreaseMonthlyCardTime(int days) {
    constexpr int64_t day = 24 * 60 * 60;
    // Read before the end moves: a card that is merely lengthened does not announce its gift
    // again.
    const bool wasActive = InStatus();
    // With 3 days left, 30 more make 33; a card that ran out last week gets 30 days from now.
    Card().set_expirationtime(std::max<int64_t>(ExpirationTime(), TimerMgr::TimestampSecond()) + days * day);
    OnExpirationTimeChanged.Raise(ExpirationTime());
    if (!wasActive && CanTakeGift()) OnGiftStatusChanged.Raise(true);
}

// ---- the gifts ----

Article MonthCardNewModel::CardGift() { return {gameNetworkData::Banknote, ConstValue(2102)}; }

bool MonthCardNewModel::CanTakeFreeGift() {
    return Card().lasttookfreegifttime() < TimerMgr::StartOfDayTimestampSecond();
}

bool MonthCardNewModel::CanTakeGift() {
    return InStatus() && Card().lasttookgifttime() < TimerMgr::StartOfDayTimestampSecond();
}

void MonthCardNewModel::TakeBothGift() {
    std::vector<Article> gifts;
    if (CanTakeGift()) {
        gifts.push_back(CardGift());
        // Set before the grant, so that whoever hears of the reward finds the gift taken already.
        Card().set_lasttookgifttime(TimerMgr::TimestampSecond());
    }
    if (CanTakeFreeGift()) {
        gifts.push_back({ConstValue(2104), ConstValue(2105)});
        Card().set_lasttookfreegifttime(TimerMgr::TimestampSecond());
    }
    if (gifts.empty()) return;
    Rewards::Grant(gifts);
    // Both are told even if just one was taken, since neither is due any more.
    OnGiftStatusChanged.Raise(false);
    OnFreeGiftStatusChanged.Raise(false);
}

}
