/*
 * Keeps, for each chapter of the handbook table, the monsters to hunt and the state of their
 * rewards. InitializeGameData fills the shared map with locked entries and asks the server; its
 * reply, and later a granted reward, go through SetStatus into that map. The events carry no data:
 * they are raised after the map has changed, and listeners read it again.
 */
#include "Scripts/Game/UI/HuntListUI/HuntListModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/NetMgr/GameNetMgr.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "Scripts/Game/Util/ServerReply.h"

#include <algorithm>
#include <cmd.pb.h>
#include <gameNetwork.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(HuntListModel)

void HuntListModel::InitializeGameData() {
    // Without this a second call would append the rows again to the chapters already there.
    handBookDataList.clear();
    isCounted = false;
    // The first row of a chapter creates its list. Entries point to the table's rows instead of
    // copying them, so the rows must outlive the map's entries.
    for (const auto* row : TableDataMgr::GetAll<HandbookTableData>()) handBookDataList[row->chapter].push_back({row});
    GetHuntListDataFromNet();
}

// What the table or the game doesn't know is left out.
static void SetStatus(int chapter, int target, int status) {
    const auto targets = HuntListModel::handBookDataList.find(chapter);
    // The range check keeps the cast below inside the enum: 1 becomes Unlock, while 3 is dropped
    // here.
    if (targets == HuntListModel::handBookDataList.end() || status < 0 || status > 2) return;
    for (auto& entry : targets->second)
        if (entry.handbookTableData->id == target) entry.status = static_cast<HuntListModel::HuntStatus>(status);
}

void HuntListModel::GetHuntListDataFromNet() {
    GameNetMgr::Send(cmd::RequestHuntListGetData, nullptr,
                     OnReply<gameNetwork::RequestHuntListGetDataResponse>([](const auto& reply) {
                         for (const auto& chapter : reply.huntlist())
                             for (const auto& target : chapter.huntlistdata())
                                 SetStatus(chapter.chapterid(), target.templateid(), target.status());
                         // Set before the event, because HunterHandBookBtn reads it in its
                         // listener to decide whether the handbook button shows.
                         isCounted = true;
                         Event_OnHuntListDataGet.Raise();
                     }));
}

void HuntListModel::GetReward(const HandbookTableData& target) {
    if (!CanAskServer()) return;
    gameNetwork::RequestHuntListGetReward request;
    request.set_chapterid(target.chapter);
    request.set_templateid(target.id);
    // The request is copied into the lambda, as it is a local that is gone when the answer comes.
    // The answer's content is not read.
    GameNetMgr::Send(cmd::RequestHuntListGetReward, &request,
                     OnReply<gameNetwork::RequestHuntListGetRewardResponse>(
                         [request](const auto&) {
                             SetStatus(request.chapterid(), request.templateid(),
                                       static_cast<int>(HuntStatus::GetReward));
                             Event_OnGetRewardCallBack.Raise();
                         },
                         &TellRefusal));
}

// Lock and GetReward don't count: one locked and one rewarded monster give false, and so does an
// empty list.
bool HuntListModel::HasReward(const std::vector<HandBookData>& targets) {
    return std::ranges::count(targets, HuntStatus::Unlock, &HandBookData::status) > 0;
}

bool HuntListModel::JudgesRedDot() {
    return std::ranges::any_of(handBookDataList, [](const auto& chapter) { return HasReward(chapter.second); });
}

}
