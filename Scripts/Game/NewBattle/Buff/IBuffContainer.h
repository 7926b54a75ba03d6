#pragma once

#include <functional>
#include <map>

namespace Game {

class BuffBase;

// The buffs on a unit, one for each id.
class IBuffContainer {
public:
    virtual ~IBuffContainer() = default;

    std::map<int, BuffBase*> Buffs;                        // lent by BuffMgr
    std::function<bool(const BuffBase&)> Event_OnAddBuff;  // false refuses the buff; for one life

    bool HasBuff(const BuffBase& buff) const;
    // False when it was merged into the one that is there; then it is back in its pool.
    bool AddBuff(BuffBase& buff);
    // It has run its time.
    void EndBuff(BuffBase& buff);
    // Without events it doesn't take back what it did to the unit.
    void RemoveBuff(BuffBase& buff, bool triggerEvent);
    void RemoveBuffs() { EndAll(true); }
    void ClearBuffs() { EndAll(false); }

private:
    // Reports a buff that the unit hasn't.
    bool Holds(const BuffBase& buff, const char* ifAnother) const;
    void EndAll(bool triggerEvent);
};

}
