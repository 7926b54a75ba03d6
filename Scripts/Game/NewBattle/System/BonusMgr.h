#pragma once

#include "Engine/Core/Event.h"
#include "Scripts/Game/NewBattle/System/SubModuleMgr.h"

#include <cstdint>
#include <map>

namespace Game {

// Counts what fallen monsters leave, and offers a bonus card at each step of experience.
class BonusMgr : public SubModuleMgr {
public:
    using SubModuleMgr::SubModuleMgr;

    Engine::Event<int, int> Event_OnBonusProgressing;  // gathered and needed; 0 when no card is left
    std::map<int, int64_t> REWARD_DIC;                 // by item; readable until the next Start
};

}
