#pragma once

#include "Scripts/Game/Util/TriggerSystemUtil.h"

namespace Game {

// Base of the triggers. A row that gives too few numbers gives 0 for the others.
class IntParamsTrigger : public OrbFramework::ITrigger {
public:
    void SetParams(const std::vector<int>& param) override { INTParams = param; }

protected:
    using IBeTriggered = OrbFramework::IBeTriggered;
    int Param(size_t index) const { return index < INTParams.size() ? INTParams[index] : 0; }
    // 0 stands for any.
    static bool Matches(int wanted, int id) { return wanted == 0 || wanted == id; }

private:
    std::vector<int> INTParams;
};

}
