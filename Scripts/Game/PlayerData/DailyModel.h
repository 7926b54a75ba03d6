#pragma once

#include "OrbFramework/Module/ModelMgr/CrossDayMgr.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"

#include <cstdint>

namespace Game {

// Base of the models whose features begin anew each day. A derived one that overrides these callbacks calls them.
class DailyModel : public OrbFramework::IModel, public OrbFramework::ICrossDay {
public:
    void Initialize() override;
    void InitializeGameData() override;
    void InitializeDependentData() override;
    void OnCrossDay() final;

    // A time that was saved while the clock was ahead counts as now, so that nothing waits for it. Up to tomorrow it
    // stays: who sets the clock back a day and forward again gets nothing twice.
    static int64_t NotFarAhead(int64_t savedTime);

protected:
    // What is counted per day starts from 0: at midnight, and at the first start of a day.
    virtual void ResetDay() {}
    // Midnight has passed, perhaps before this login: tells the screens what can be taken again.
    virtual void OnNewDay() {}
};

}
