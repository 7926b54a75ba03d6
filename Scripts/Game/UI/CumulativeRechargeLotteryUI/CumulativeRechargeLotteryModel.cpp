#include "Scripts/Game/UI/CumulativeRechargeLotteryUI/CumulativeRechargeLotteryModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/NetMgr/GameNetMgr.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "Scripts/Game/PlayerData/ActivityNewModel.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"
#include "Scripts/Game/Util/ComUtil.h"
#include "Scripts/Game/Util/ServerReply.h"

#include <algorithm>
#include <cmd.pb.h>
#include <error.pb.h>
#include <gameNetwork.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(CumulativeRechargeLotteryModel)

// A server that runs activities may run the wheel: nobody knows before its screen has asked.
void CumulativeRechargeLotteryModel::Initialize() {
    ActivityNewModel::Event_RequestActivityOpenInfoSucceed.Add([] {
        isOffered = true;
        EndTime = 0;
    });
}

void CumulativeRechargeLotteryModel::InitializeGameData() {
    CumulativeRechargeCount = RemainCount = 0;
    BeenDrawnIds.clear();
    EndTime = 0;
    isOffered = false;
}

void CumulativeRechargeLotteryModel::RequestStates() {
    GameNetMgr::Send(cmd::CumulativeRechargeLotteryStates, nullptr,
                     OnReply<gameNetwork::CumulativeRechargeLotteryStatesResponse>(
                         [](const auto& reply) {
                             constexpr int64_t endOfTime = int64_t{1} << 40;
                             CumulativeRechargeCount = std::max(reply.cumulativerechargecount(), 0);
                             RemainCount = std::max(reply.remainlotterycount(), 0);
                             BeenDrawnIds.assign(reply.beendrawnids().begin(), reply.beendrawnids().end());
                             EndTime = std::clamp<int64_t>(reply.activityendtime(), 0, endOfTime);
                             isOffered = EndTime > TimerMgr::TimestampSecond();
                             OnStatesReceived.Raise();
                         },
                         [](int status) {
                             isOffered = false;
                             OnNotOpen.Raise();
                             TellRefusal(status);
                         }));
}

const std::vector<Article>& CumulativeRechargeLotteryModel::PrizeOf(int id) {
    static const std::vector<Article> nothing;
    const auto* row = TableDataMgr::GetSingle<AccumulateSpinningRewardsTableData>(id);
    return row ? row->reward : nothing;
}

// The player has it before the wheel stops, and nothing gives it away until then.
static void Take(const std::vector<Article>& prize) {
    for (const Article& article : prize)
        ComUtil::IsHeroId(article.id) ? HeroModel::TakeHero(article) : PlayerModel::ModifyAttributeWithArticle(article);
    PurchaseMgr::SaveRecords();
}

void CumulativeRechargeLotteryModel::RequestBuy() {
    if (!GameNetMgr::IsConnected()) return TellRefusal(error::StatusFailed);
    GameNetMgr::Send(cmd::CumulativeRechargeLotteryBuy, nullptr,
                     OnReply<gameNetwork::CumulativeRechargeLotteryBuyResponse>(
                         [](const auto& reply) {
                             BeenDrawnIds.push_back(reply.id());
                             RemainCount--;
                             Take(PrizeOf(reply.id()));
                             OnBuySuccess.Raise(reply.id());
                         },
                         &TellRefusal),
                     {}, {}, false);
}

}
