/*
 * Keeps the player's state on the wheel and exchanges it with the server. The model asks by itself
 * whenever the activities have arrived, and then a refusal only raises OnNotOpen; RequestStates
 * also passes the refusal to TellRefusal. A reply fills the shared fields before OnStatesReceived
 * tells the screens to read them. After a turn RequestBuy updates the fields itself, without
 * asking for the states again.
 */
#include "Scripts/Game/UI/CumulativeRechargeLotteryUI/CumulativeRechargeLotteryModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/NetMgr/GameNetMgr.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "Scripts/Game/PlayerData/ActivityNewModel.h"
#include "Scripts/Game/PlayerData/Rewards.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"
#include "Scripts/Game/Util/ServerReply.h"

#include <algorithm>
#include <cmd.pb.h>
#include <gameNetwork.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(CumulativeRechargeLotteryModel)

using Model = CumulativeRechargeLotteryModel;

static void TakeStates(const gameNetwork::CumulativeRechargeLotteryStatesResponse& reply) {
    // 2^40 seconds are more than 34,000 years. A time outside the range is moved to its nearer
    // end, so -5 becomes 0, which stands for a wheel that doesn't run.
    constexpr int64_t endOfTime = int64_t{1} << 40;
    Model::CumulativeRechargeCount = std::max(reply.cumulativerechargecount(), 0);
    Model::RemainCount = std::max(reply.remainlotterycount(), 0);
    // The list is replaced, not extended, so ids that RequestBuy has added don't appear twice.
    Model::BeenDrawnIds.assign(reply.beendrawnids().begin(), reply.beendrawnids().end());
    Model::EndTime = std::clamp<int64_t>(reply.activityendtime(), 0, endOfTime);
    Model::OnStatesReceived.Raise();
}

static void Ask(void (*onRefused)(int) = nullptr) {
    GameNetMgr::Send(
        cmd::CumulativeRechargeLotteryStates, nullptr,
        OnReply<gameNetwork::CumulativeRechargeLotteryStatesResponse>(&TakeStates, [onRefused](int status) {
            Model::EndTime = 0;
            Model::OnNotOpen.Raise();
            if (onRefused) onRefused(status);
        }));
}

// The server's list of activities doesn't name the wheel: only its own answer tells whether it runs.
void CumulativeRechargeLotteryModel::Initialize() {
    ActivityNewModel::Event_RequestActivityOpenInfoSucceed.Add([] { Ask(); });
}

void CumulativeRechargeLotteryModel::InitializeGameData() {
    CumulativeRechargeCount = RemainCount = 0;
    BeenDrawnIds.clear();
    EndTime = 0;
}

void CumulativeRechargeLotteryModel::RequestStates() { Ask(&TellRefusal); }

// An id without a row gives an empty list, so check before taking the first prize. That list is
// static because the caller gets a reference, which must outlive the call.
const std::vector<Article>& CumulativeRechargeLotteryModel::PrizeOf(int id) {
    static const std::vector<Article> nothing;
    const auto* row = TableDataMgr::GetSingle<AccumulateSpinningRewardsTableData>(id);
    return row ? row->reward : nothing;
}

void CumulativeRechargeLotteryModel::RequestBuy() {
    if (!CanAskServer()) return;
    GameNetMgr::Send(cmd::CumulativeRechargeLotteryBuy, nullptr,
                     OnReply<gameNetwork::CumulativeRechargeLotteryBuyResponse>(
                         [](const auto& reply) {
                             // The fields change and the prize is granted before the event is
                             // raised, because its listeners read BeenDrawnIds and RemainCount to
                             // redraw.
                             BeenDrawnIds.push_back(reply.id());
                             RemainCount--;
                             Rewards::Grant(PrizeOf(reply.id()));
                             PurchaseMgr::SaveRecords();
                             OnBuySuccess.Raise(reply.id());
                         },
                         &TellRefusal),
                     {}, {}, false);
}

}
