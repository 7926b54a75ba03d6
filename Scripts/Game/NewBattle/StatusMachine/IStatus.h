#pragma once

namespace Game {

class CombatUnitBase;

// What a unit does while it is in one state. StatusMachineMgr lends each unit states of its own.
class IStatus {
public:
    virtual ~IStatus() = default;
    virtual void Initialize(CombatUnitBase& unit) = 0;
    // Any of them may switch to another state; nothing may follow the switch then.
    virtual void StatusEnter() {}
    virtual void StatusUpdate() {}  // each fixed step
    virtual void StatusQuit() {}
};

}
