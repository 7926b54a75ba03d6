/*
 * Turns game moments into reports. Level changes and deliveries arrive through the handlers that
 * Initialize subscribes, kills through a direct call, and they all end in GameAnalysisMethod. That
 * method looks up the event's row, holds back repeats of first-time events and raises one event
 * for each service bit set in the row's type. What has been reported once is remembered in
 * PlayerProfile, so it outlasts the session.
 */
#include "Scripts/Game/Manage/GameAnalysisMgr.h"

#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Util/PlayerProfile.h"
#include "OrbFramework/Util/ToText.h"
#include "Scripts/Game/NoviceGuide/NoviceGuideMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"
#include "Scripts/Game/UI/TaskNewUI/TaskNewModel.h"

#include <algorithm>
#include <gameNetwork.pb.h>
#include <recharge.pb.h>

using namespace OrbFramework;

namespace Game {

constexpr int countingService = 1, namingService = 2;  // bits of a row's type

void GameAnalysisMgr::Initialize() {
    // Each handler is removed before it is added, so a second call leaves one subscription instead
    // of two that would report everything twice.
    PlayerModel::OnLevelChanged.Remove(&GameAnalysisMgr::OnLevelChangedHandler);
    PlayerModel::OnLevelChanged.Add(&GameAnalysisMgr::OnLevelChangedHandler);
    PurchaseMgr::Event_Delivered.Remove(&GameAnalysisMgr::CountDelivery);
    PurchaseMgr::Event_Delivered.Add(&GameAnalysisMgr::CountDelivery);
}

// Whether the account hasn't reported it before. From now on it has.
static bool NoteFirstReport(int eventId) {
    std::vector<int> reported = PlayerProfile::LoadFirstGameAnlysis();
    if (std::ranges::count(reported, eventId)) return false;
    reported.push_back(eventId);
    PlayerProfile::SaveFirstGameAnlysis(reported);
    return true;
}

void GameAnalysisMgr::GameAnalysisMethod(int eventId, std::string_view key, const Value& value) {
    const auto* row = TableDataMgr::GetSingle<GameAnlysisTableData>(eventId);
    // NoteFirstReport writes to the profile, so it is asked last, and only for a row that exists
    // and is marked firstTime.
    if (!row || (row->firstTime && !NoteFirstReport(eventId))) return;
    if (row->type & countingService) {
        gameNetwork::GameAnalysisDataEvent event;
        event.set_analysisname(key.empty() ? row->pulseData : std::string(key));
        // Only an int is taken as a count: 7 is sent as 7. Text, a float or no value at all counts
        // as 1.
        const int* count = std::get_if<int>(&value);
        event.set_count(count ? *count : 1);
        Event_Counted.Raise(event);
    }
    if (row->type & namingService) Event_Named.Raise(key.empty() ? row->facebook : std::string(key), value);
}

void GameAnalysisMgr::KillMonsterNum(bool isTree) {
    const auto& tasks = TaskNewModel::ListOf(TaskNewType::MainTask)->tasks;
    if (tasks.empty() || NoviceGuideMgr::IsFinishTheSection(NoviceGuideSection::AdventureGuide)) return;
    const auto& task = tasks.front();
    constexpr int finished = 5;
    // The progress is added to the first id of its series. With intvalue2 at 3, a monster reports
    // 20017 and a tree 20030. A claimable task takes 5 whatever its list holds, which gives 20019
    // or 20032.
    int progress = task.status() == TaskNewModel::Claimable ? finished
                   : task.list().empty()                    ? 0
                                                            : task.list(0).intvalue2();
    GameAnalysisMethod((isTree ? 20027 : 20014) + progress);
}

void GameAnalysisMgr::CountDelivery(const recharge::OrderItemInfo& order, bool isPaid) {
    constexpr uint32_t extraWorker = 701;
    // A paid delivery doesn't reach the test for the extra worker, so 10111 is reported only when
    // isPaid is false.
    if (isPaid)
        CountPayment(order);
    else if (order.identifier() == extraWorker)
        GameAnalysisMethod(10111, PlayerModel::Level());
}

// For those who count money.
void GameAnalysisMgr::CountPayment(const recharge::OrderItemInfo& order) {
    const auto* product = TableDataMgr::GetSingle<ProductIdTableData>(static_cast<int>(order.identifier()));
    if (!product) return;
    // The price travels as text. A naming service gets it under "USD", while a counting service is
    // sent a 1, not the amount.
    GameAnalysisMethod(3401, "USD", ToText(product->priceUS));
    GameAnalysisMethod(11624, static_cast<int>(order.value()));
    constexpr std::pair<int, int> eventsByYuan[] = {{12, 3302},  {30, 3303},  {68, 3304},
                                                    {128, 3305}, {328, 3306}, {648, 3307}};
    // Only an exact match reports: a price of 68 gives 3304, one of 50 gives nothing.
    for (const auto& [yuan, event] : eventsByYuan)
        if (product->priceCN == yuan) GameAnalysisMethod(event);
}

void GameAnalysisMgr::OnLevelChangedHandler(int, int newLevel) {
    // Level 5 gives 3201 and level 20 gives 3216; 25 and 30 take the next two ids. Only the new
    // level counts, so a jump from 4 to 6 reports 3202 but not 3201.
    if (newLevel >= 5 && newLevel <= 20) GameAnalysisMethod(3196 + newLevel);
    if (newLevel == 25) GameAnalysisMethod(3217);
    if (newLevel == 30) GameAnalysisMethod(3218);
}

}
