#include "Scripts/Game/UI/CumulativeRechargeLotteryUI/CumulativeRechargeLotteryModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/NetMgr/GameNetMgr.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "Scripts/Game/PlayerData/ActivityNewModel.h"
#include "Scripts/Game/Util/ServerReply.h"

#include <algorithm>
#include <cmd.pb.h>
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

void CumulativeRechargeLotteryModel::RequestBuy() {
    GameNetMgr::Send(cmd::CumulativeRechargeLotteryBuy, nullptr,
                     OnReply<gameNetwork::CumulativeRechargeLotteryBuyResponse>(
                         [](const auto& reply) {
                             BeenDrawnIds.push_back(reply.id());
                             RemainCount--;
                             OnBuySuccess.Raise(reply.id());
                         },
                         &TellRefusal),
                     {}, {}, false);
}

}
