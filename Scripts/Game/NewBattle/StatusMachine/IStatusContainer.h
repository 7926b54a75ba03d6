#pragma once

#include "Scripts/Game/NewBattle/StatusMachine/StatusType.h"

#include <map>

namespace Game {

class IStatus;

// The unit's side of the state machine.
class IStatusContainer {
public:
    virtual ~IStatusContainer() = default;

    std::map<StatusType, IStatus*> StatusDic;  // lent by StatusMachineMgr
    StatusType CurrentStatus{}, LastStatus{};
    bool IsDeadOrDying() const {
        return CurrentStatus == StatusType::Dead || CurrentStatus == StatusType::DeadAnimation;
    }

    void Init2IdleStatus();
    // A state that it doesn't have, and the one it is in, are reported and ignored.
    void SwitchStatus(StatusType newStatus);
    virtual void OnSwitchStatus() = 0;
    virtual void ClearStatus() = 0;
};

}
