#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"

#include <map>
#include <vector>

namespace OrbFramework {
struct HandbookTableData;
}

namespace Game {

// The monsters to hunt in each chapter. The game server counts them, says which have a reward, and grants it.
class HuntListModel : public OrbFramework::IModel {
public:
    enum class HuntStatus { Lock, Unlock, GetReward };  // Unlock: the reward can be taken
    struct HandBookData {
        const OrbFramework::HandbookTableData* handbookTableData;
        HuntStatus status = HuntStatus::Lock;
    };

    void InitializeGameData() override;

    static inline std::map<int, std::vector<HandBookData>> handBookDataList;  // by chapter, in the table's order
    static inline bool isCounted = false;                                     // a server has answered
    static void GetHuntListDataFromNet();
    static inline Engine::Event<> Event_OnHuntListDataGet;

    static void GetReward(const OrbFramework::HandbookTableData& target);
    static inline Engine::Event<> Event_OnGetRewardCallBack;

    static bool HasReward(const std::vector<HandBookData>& targets);
    // In any chapter.
    static bool JudgesRedDot();
};

}
