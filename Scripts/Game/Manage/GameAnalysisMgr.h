#pragma once

#include "Engine/Core/Event.h"

#include <string>
#include <string_view>
#include <variant>

namespace gameNetwork {
class GameAnalysisDataEvent;
}

namespace recharge {
class OrderItemInfo;
}

namespace Game {

// Reports moments of interest. The event's row in the table says which services hear of it, under what name, and
// whether it counts only once an account.
//     GameAnalysisMgr::GameAnalysisMethod(2908);
//     GameAnalysisMgr::GameAnalysisMethod(guide.finishAnalysisId, PlayerModel::Level());
class GameAnalysisMgr {
public:
    using Value = std::variant<std::monostate, int, float, std::string>;

    // At each launch.
    static void Initialize();
    // Unknown events are passed over.
    static void GameAnalysisMethod(int eventId, const Value& value = {}) { GameAnalysisMethod(eventId, "", value); }
    // Under another name than the row's.
    static void GameAnalysisMethod(int eventId, std::string_view key, const Value& value);
    // A monster or a tree has fallen: until the adventure's tutorial is done, each step of its task has an event.
    static void KillMonsterNum(bool isTree);

    // A service listens to its own event: the first one counts, the second one takes a name and a value. None is
    // connected yet.
    static inline Engine::Event<const gameNetwork::GameAnalysisDataEvent&> Event_Counted;
    static inline Engine::Event<const std::string&, const Value&> Event_Named;

private:
    static void OnLevelChangedHandler(int oldLevel, int newLevel);
    static void CountDelivery(const recharge::OrderItemInfo& order, bool isPaid);
    static void CountPayment(const recharge::OrderItemInfo& order);
};

}
