/*
 * Mirrors what the server says about one activity and its pack: the entries with their statuses,
 * the number of recruitments and whether the pack is bought. GetDrawFundData replaces all of it
 * with each reply, while a claimed reward only updates statuses and grants the gifts. A completed
 * purchase marks the pack as bought at once and then asks for the state. Screens learn of changes
 * through Event_DrawFundDataChanged.
 */
#include "Scripts/Game/PlayerData/HeroPackModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/NetMgr/GameNetMgr.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "Scripts/Game/PlayerData/Rewards.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"
#include "Scripts/Game/Util/ServerReply.h"

#include <algorithm>
#include <cmd.pb.h>
#include <error.pb.h>
#include <gameNetwork.pb.h>
#include <recharge.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(HeroPackModel)

void HeroPackModel::Initialize() {
    PurchaseMgr::Event_PurchaseCompleted.Add([](const recharge::OrderItemInfo& item) {
        // The event also reports purchases of other goods.
        if (item.value() != PURCHASEID) return;
        isBuyPack = true;  // the server may take its time: it isn't sold again
        Event_DrawFundDataChanged.Raise();
        GetDrawFundData();
    });
}

// What it was may have been another player's.
void HeroPackModel::InitializeGameData() {
    drawFundDataList.clear();
    isBuyPack = false;
    recruitCount = 0;
    endTime = 0;
}

// ---- the state ----

// Several packs share the ids of their entries.
static const DrawFundTableData* GetDrawFundTableData(int id, int type) {
    // So both id and type must match; a pair that isn't in the table gives null.
    const auto& rows = TableDataMgr::GetAll<DrawFundTableData>();
    auto found = std::ranges::find_if(rows, [&](const auto* row) { return row->id == id && row->type == type; });
    return found == rows.end() ? nullptr : *found;
}

// What the server names otherwise is locked.
HeroPackModel::Status HeroPackModel::DrawFundData::StatusOf(Column column) const {
    // The list may be shorter than the columns: with one status, column 1 is locked.
    const int named = column < std::ssize(status) ? status[column] : Locked;
    return named == CanGet || named == Received ? static_cast<Status>(named) : Locked;
}

static std::vector<int> StatusOf(const gameNetworkData::DrawFundData& entry) {
    return {entry.status().begin(), entry.status().end()};
}

// With a callback the caller also gets refusals shown; without one the request fails silently. The
// old entries stay until a reply replaces them.
void HeroPackModel::GetDrawFundData(std::function<void()> onReceived) {
    // Keeps the former end time when none is known.
    endTime = GetActivityEndTime(ACTIVITYID).value_or(endTime);
    gameNetwork::GetDrawFundData request;
    request.set_id(ACTIVITYID);
    GameNetMgr::Send(cmd::GetDrawFundData, &request,
                     OnReply<gameNetwork::GetDrawFundDataResponse>(
                         [onReceived](const auto& reply) {
                             isBuyPack = reply.isbuy();
                             recruitCount = reply.recruitcount();
                             drawFundDataList.clear();
                             // Entries without a table row are left out, so each one in the list
                             // has its row.
                             for (const auto& entry : reply.drawfunddata())
                                 if (const auto* row = GetDrawFundTableData(entry.id(), reply.drawtype()))
                                     drawFundDataList.push_back({entry.id(), row, StatusOf(entry)});
                             // Without entries a waiting caller is told that the activity isn't
                             // open, and its callback doesn't run.
                             if (onReceived)
                                 drawFundDataList.empty() ? TellRefusal(error::StatusActivityNotOpen) : onReceived();
                             // Raised with a delay, after onReceived has run.
                             TimerMgr::StartTimerWithTimeInterval(
                                 .2f, [](const std::any&) { Event_DrawFundDataChanged.Raise(); });
                         },
                         onReceived ? &TellRefusal : nullptr));
}

// ---- gifts ----

void HeroPackModel::GetDrawFundDataReward() {
    if (!CanAskServer()) return;
    gameNetwork::GetDrawFundDataReward request;
    request.set_id(ACTIVITYID);
    GameNetMgr::Send(cmd::GetDrawFundDataReward, &request,
                     OnReply<gameNetwork::GetDrawFundDataRewardResponse>(
                         [](const auto& reply) {
                             // Statuses and gifts are settled before the event, so listeners see
                             // both. Ids that aren't in the list are passed over.
                             for (const auto& entry : reply.drawfunddata())
                                 SetDrawFundDataStatus(entry.id(), StatusOf(entry));
                             Rewards::Grant(reply.reward());
                             Event_DrawFundDataChanged.Raise();
                         },
                         &TellRefusal));
}

void HeroPackModel::SetDrawFundDataStatus(int id, const std::vector<int>& status) {
    for (DrawFundData& entry : drawFundDataList)
        if (entry.id == id)
            std::copy_n(status.begin(), std::min(status.size(), entry.status.size()), entry.status.begin());
}

// Gives the index of the last entry whose free gift was received: 2 if those at 0, 1 and 2 were.
// The loop can skip index 0, since the result is 0 either way.
int HeroPackModel::GetMinCanGetRewardItem() {
    for (int i = static_cast<int>(drawFundDataList.size()) - 1; i > 0; i--)
        if (drawFundDataList[static_cast<size_t>(i)].StatusOf(Free) == Received) return i;
    return 0;
}

bool HeroPackModel::JudgeRedDot() {
    // One gift ready in any column of any entry is enough.
    return std::ranges::any_of(drawFundDataList,
                               [](const DrawFundData& entry) { return std::ranges::count(entry.status, CanGet) > 0; });
}

}
