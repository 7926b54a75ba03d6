#include "Scripts/Game/UI/CumulativeRechargeLotteryUI/CumulativeRechargeLotteryModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/NetMgr/GameNetMgr.h"
#include "Scripts/Game/Util/ServerReply.h"

#include <cmd.pb.h>
#include <gameNetwork.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(CumulativeRechargeLotteryModel)

// The home screen shows the way to the wheel by the reply.
void CumulativeRechargeLotteryModel::InitializeGameData() {
    CumulativeRechargeCount = RemainCount = 0;
    BeenDrawnIds.clear();
    EndTime = 0;
    RequestStates();
}

void CumulativeRechargeLotteryModel::RequestStates() {
    GameNetMgr::Send(cmd::CumulativeRechargeLotteryStates, nullptr,
                     OnReply<gameNetwork::CumulativeRechargeLotteryStatesResponse>([](const auto& reply) {
                         CumulativeRechargeCount = reply.cumulativerechargecount();
                         RemainCount = reply.remainlotterycount();
                         BeenDrawnIds.assign(reply.beendrawnids().begin(), reply.beendrawnids().end());
                         EndTime = reply.activityendtime();
                         OnStatesReceived.Raise();
                     }));
}

void CumulativeRechargeLotteryModel::RequestBuy() {
    GameNetMgr::Send(cmd::CumulativeRechargeLotteryBuy, nullptr,
                     OnReply<gameNetwork::CumulativeRechargeLotteryBuyResponse>([](const auto& reply) {
                         BeenDrawnIds.push_back(reply.id());
                         RemainCount--;
                         OnBuySuccess.Raise(reply.id());
                     }));
}

}
