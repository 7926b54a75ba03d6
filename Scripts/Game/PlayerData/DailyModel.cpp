#include "Scripts/Game/PlayerData/DailyModel.h"

#include "Engine/Core/Log.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/Util/SavedTime.h"

#include <gameNetworkData.pb.h>

using OrbFramework::TimerMgr;

namespace Game {

void DailyModel::Initialize() { OrbFramework::CrossDayMgr::Register(this); }

void DailyModel::InitializeGameData() {
    if (PlayerModel::GameData().lastsavetime() < TimerMgr::StartOfDayTimestampSecond()) ResetDay();
}

// Screens outlive a login: they may still show another day or another player.
void DailyModel::InitializeDependentData() {
    Engine::Guarded("new day", [this] { OnNewDay(); });
}

void DailyModel::OnCrossDay() {
    // A save from later than now: the clock was set back, and this day has begun before.
    if (!PlayerModel::IsLoggedIn() || PlayerModel::GameData().lastsavetime() > TimerMgr::TimestampSecond()) return;
    Engine::Guarded("new day", [this] {
        ResetDay();
        OnNewDay();
    });
}

int64_t DailyModel::NotFarAhead(int64_t savedTime) {
    const bool isFarAhead = UnlessFarAhead(savedTime, TimerMgr::EndOfDayTimestampSecond()) != savedTime;
    return isFarAhead ? TimerMgr::TimestampSecond() : savedTime;
}

}
