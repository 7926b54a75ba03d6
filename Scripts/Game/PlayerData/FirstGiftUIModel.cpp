/*
 * Sells the first gift once and decides when to offer it. A lost battle raises the day's count and
 * may set isOfferDue, which TakeOffer hands out and clears. A purchase goes through PurchaseMgr,
 * whose completion event leads to GrantGift, where the rewards are paid out and announced.
 */
#include "Scripts/Game/PlayerData/FirstGiftUIModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "Scripts/Game/PlayerData/ChapterModel.h"
#include "Scripts/Game/PlayerData/PayMallModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/Rewards.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"

#include <gameNetworkData.pb.h>
#include <recharge.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(FirstGiftUIModel)

void FirstGiftUIModel::Initialize() {
    DailyModel::Initialize();
    PurchaseMgr::Event_PurchaseCompleted.AddFor(recharge::FirstGift, &FirstGiftUIModel::GrantGift);
    ChapterModel::OnFail.Add(&FirstGiftUIModel::OnFail);
}

void FirstGiftUIModel::InitializeGameData() {
    DailyModel::InitializeGameData();
    isOfferDue = false;  // another player's defeat
}

// ---- the offer ----

static gameNetworkData::ActivityGiftPushCounter& Counter() {
    return *PlayerModel::GameData().mutable_activitygiftpushcounter();
}

void FirstGiftUIModel::ResetDay() { Counter().set_todayfailtime(0); }

void FirstGiftUIModel::OnFail() {
    constexpr int offersADay = 3;
    Counter().set_todayfailtime(Counter().todayfailtime() + 1);
    // The count already includes this defeat: the first three of a day set the flag, the fourth
    // doesn't.
    if (Counter().todayfailtime() <= offersADay) isOfferDue = true;
}

bool FirstGiftUIModel::TakeOffer() { return std::exchange(isOfferDue, false); }

// ---- the gift ----

bool FirstGiftUIModel::IsFirstGiftPurchased() { return PlayerModel::GameData().isfirstgiftpurchased(); }

const PurchaseTableData& FirstGiftUIModel::PurchaseTableData() {
    // at throws when the table has no row of this type.
    return *PayMallModel::GetTypeOfPurchaseTableData(recharge::FirstGift).at(0);
}

std::vector<Article> FirstGiftUIModel::Awards() {
    std::vector<Article> awards = PurchaseTableData().reward;
    awards.push_back(seat);
    return awards;
}

void FirstGiftUIModel::BuyFirstGift() {
    if (!IsFirstGiftPurchased()) PurchaseMgr::Purchase(recharge::FirstGift, PurchaseTableData().id);
}

void FirstGiftUIModel::GrantGift(const OrbFramework::PurchaseTableData& row) {
    // Set before the events below, so that their listeners already find the gift purchased.
    PlayerModel::GameData().set_isfirstgiftpurchased(true);
    PlayerModel::AddRewards(row.reward);
    // Shows the seat as well, which AddRewards above wasn't given.
    Rewards::Event_Granted.Raise(Awards());
    OnFirstGiftPurchased.Raise();
}

}
