#pragma once

#include "OrbFramework/Module/ModelMgr/Registry.h"

namespace OrbFramework {

class ICrossDay {
public:
    virtual ~ICrossDay() = default;
    virtual void OnCrossDay() = 0;
};

// Tells of a new day, once the clock's day boundaries are those of that day.
class CrossDayMgr {
public:
    static void Register(ICrossDay* target) { targets.Add(target, "重复注册ICrossDay接口，请检查"); }
    static void CrossDay() { targets.Tell(&ICrossDay::OnCrossDay); }

private:
    static inline Registry<ICrossDay> targets;
};

}
