#include "Scripts/Game/PlayerData/ActivityNewModel.h"

#include "Engine/Animation/Tween.h"
#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/NetMgr/GameNetMgr.h"
#include "OrbFramework/Util/ParseText.h"
#include "Scripts/Game/PlayerData/HeroPackModel.h"
#include "Scripts/Game/Util/ServerReply.h"

#include <algorithm>
#include <cmd.pb.h>
#include <gameNetwork.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(ActivityNewModel)

std::vector<gameNetworkData::ActivityInfoData>& ActivityNewModel::activityData() {
    static std::vector<gameNetworkData::ActivityInfoData> data;
    return data;
}

std::optional<int64_t> ActivityNewModel::EndTimeOf(int id) {
    const auto& activities = activityData();
    const auto found =
        std::ranges::find(activities, std::to_string(id), &gameNetworkData::ActivityInfoData::activityid);
    return found == activities.end() ? std::nullopt : std::optional(found->time());
}

// The list has changed. However much news comes, it is asked for once in a while.
static void AskSoon() {
    static Engine::Tween asking;
    if (!asking.IsPlaying()) asking = Engine::Delay(.2f).OnComplete(&ActivityNewModel::RequestActivityOpenInfo);
}

static void TakePush(const gameNetwork::PushActivityOpenInfo& push) {
    const auto id = ParseNumber<int>(push.activityid());
    if (!id) return;
    ActivityNewModel::activityId = *id;
    ActivityNewModel::activityState = push.state();
    ActivityNewModel::activityEndTime = push.time();
    ActivityNewModel::Event_PushActivityOpenInfoSucceed.Raise(*id, push.state());
    AskSoon();
}

void ActivityNewModel::Initialize() {
    GameNetMgr::GameNetwork->RegisterServerPushMessage(cmd::PushActivityOpenInfo,
                                                       OnReply<gameNetwork::PushActivityOpenInfo>(&TakePush));
    HeroPackModel::GetActivityEndTime = &EndTimeOf;
    Event_RequestActivityOpenInfoSucceed.Add([] { HeroPackModel::GetDrawFundData(); });
}

void ActivityNewModel::InitializeGameData() {
    activityData().clear();
    RequestActivityOpenInfo();
}

void ActivityNewModel::RequestActivityOpenInfo() {
    GameNetMgr::Send(cmd::ReceiveActivityOpenInfo, nullptr,
                     OnReply<gameNetwork::ReceiveActivityOpenInfoResponese>([](const auto& reply) {
                         activityData().assign(reply.activityinfodata().begin(), reply.activityinfodata().end());
                         Event_RequestActivityOpenInfoSucceed.Raise();
                     }));
}

}
