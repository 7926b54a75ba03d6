/*
 * Keeps the player's standing in one festival, all of it static and filled from the server's
 * reply. RequestForgeActivityData replaces that state and tells the screen by events, while a
 * claim or a purchase changes it locally as soon as it succeeds. The grade to claim is derived
 * from the claimed flags on each call, so there is no index to keep in step. Until a reply has
 * come the pack list is empty and BuyGift refuses.
 */
#include "Scripts/Game/UI/ForgeActivityUI/ForgeActivityModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/NetMgr/GameNetMgr.h"
#include "OrbFramework/Module/TableMgr/ActivityRows.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Util/GameLink.h"
#include "OrbFramework/Util/ParseText.h"
#include "Scripts/Game/PlayerData/ActivityNewModel.h"
#include "Scripts/Game/PlayerData/Rewards.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"
#include "Scripts/Game/Util/ActivityNewType.h"
#include "Scripts/Game/Util/ConstValue.h"
#include "Scripts/Game/Util/ServerReply.h"

#include <algorithm>
#include <cmd.pb.h>
#include <gameNetwork.pb.h>
#include <recharge.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(ForgeActivityModel)

constexpr auto activity = ActivityNewType::ForgeActivity;
constexpr int maxBuyCount = 2010;  // of each pack: a ConstValue

void ForgeActivityModel::Initialize() {
    ActivityNewModel::Event_RequestActivityOpenInfoSucceed.Add(
        [] { endTime = ActivityNewModel::EndTimeOf(static_cast<int>(activity)).value_or(0); });
    PurchaseMgr::Event_PurchaseCompleted.AddFor(recharge::RecommendGift, [](const PurchaseTableData& row) {
        const auto pack = buyCounts.find(row.id);
        if (pack == buyCounts.end()) return;
        // Counted here at once, so that listeners of Event_BuySucceed already see the lower number
        // left; the request that follows then replaces it with the server's count.
        pack->second++;
        Event_BuySucceed.Raise();
        RequestForgeActivityData();
    });
}

void ForgeActivityModel::InitializeGameData() {
    curCount = 0;
    endTime = 0;
    isClaimed.clear();
    buyCounts.clear();
}

void ForgeActivityModel::RequestForgeActivityData() {
    gameNetwork::RequestForgeActivityData request;
    request.set_id(static_cast<int>(activity));
    GameNetMgr::Send(cmd::RequestForgeActivityData, &request,
                     OnReply<gameNetwork::RequestForgeActivityDataResponese>(
                         [](const auto& reply) {
                             constexpr int claimed = 2;
                             // Emptied first, so that a pack missing from the reply stops being
                             // for sale.
                             buyCounts.clear();
                             // Capped at the limit: a pack bought 7 times with a limit of 5 is
                             // kept as 5 and has 0 left.
                             for (const auto& [pack, count] : reply.buycount())
                                 buyCounts[static_cast<int>(pack)] =
                                     Engine::Saturate<int>(std::min<int64_t>(count, ConstValue(maxBuyCount)));
                             isClaimed.clear();
                             for (int state : reply.rewardstate()) isClaimed.push_back(state == claimed);
                             curCount = reply.curbox();
                             endTime = reply.finishtime();
                             Event_RequesForgeActivityDataSucceed.Raise();
                         },
                         [](int status) {
                             endTime = 0;
                             Event_NotOpen.Raise();
                             TellRefusal(status);
                         }));
}

// ---- grades ----

size_t ForgeActivityModel::CurrentIndex() {
    // Without a false flag the search gives the size, which the next line caps: three grades, all
    // claimed, give min(3, 2) = 2, the last. An empty list gives 0. The table needs at least one
    // grade.
    const auto next = static_cast<size_t>(std::ranges::find(isClaimed, false) - isClaimed.begin());
    return std::min(next, ActivityRewards(activity).size() - 1);
}

const ActivityRewardTableData& ForgeActivityModel::CurrentGrade() { return *ActivityRewards(activity)[CurrentIndex()]; }

float ForgeActivityModel::NeededCount() {
    return ParseNumber<float>(CurrentGrade().conditionMagicAttrParam).value_or(0);
}

// The index can lie past the flags that have arrived: one true flag for three grades gives index
// 1, and the answer is no.
bool ForgeActivityModel::IsAllClaimed() { return CurrentIndex() < isClaimed.size() && isClaimed[CurrentIndex()]; }

void ForgeActivityModel::RequestGetForgeActivityReward() {
    if (!CanAskServer()) return;
    gameNetwork::RequestGetForgeActivityReward request;
    request.set_id(static_cast<int>(activity));
    request.set_rewardid(CurrentGrade().id);
    GameNetMgr::Send(cmd::RequestGetForgeActivityReward, &request,
                     OnReply<gameNetwork::RequestGetForgeActivityRewardResponese>(
                         [grade = CurrentIndex()](const auto& reply) {
                             Rewards::Grant(reply.reward());
                             // The grade was noted when the request went out, as CurrentIndex may
                             // have moved by the time of the reply. The list grows if the server
                             // sent fewer flags than there are grades.
                             if (grade >= isClaimed.size()) isClaimed.resize(grade + 1);
                             isClaimed[grade] = true;
                             Event_RequesGetActivityRewardSucceed.Raise();
                         },
                         &TellRefusal));
}

// ---- packs ----

int ForgeActivityModel::GetLeftBuyCount(int purchaseId) {
    // An unknown pack has 0 left, which is what makes BuyGift refuse it.
    const auto pack = buyCounts.find(purchaseId);
    return pack == buyCounts.end() ? 0 : std::max(0, ConstValue(maxBuyCount) - pack->second);
}

void ForgeActivityModel::BuyGift(int purchaseId) {
    if (GetLeftBuyCount(purchaseId) < 1) return GameLink::ShowToast(Texts::noPurchasesLeft);
    PurchaseMgr::Purchase(recharge::RecommendGift, purchaseId);
}

}
