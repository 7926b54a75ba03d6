#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"

#include <cstdint>
#include <optional>
#include <vector>

namespace gameNetworkData {
class ActivityInfoData;
}

namespace Game {

// Which activities the game server runs. Without a connection there are none.
class ActivityNewModel : public OrbFramework::IModel {
public:
    void Initialize() override;
    void InitializeGameData() override;

    // As the last reply listed them.
    static std::vector<gameNetworkData::ActivityInfoData>& activityData();
    // In milliseconds; none for one that doesn't run.
    static std::optional<int64_t> EndTimeOf(int id);
    static void RequestActivityOpenInfo();
    static inline Engine::Event<> Event_RequestActivityOpenInfoSucceed;

    // The one that the server has told of last.
    static inline int activityId = 0, activityState = 0;
    static inline int64_t activityEndTime = 0;
    static inline Engine::Event<int, int> Event_PushActivityOpenInfoSucceed;  // its id and state
};

}
