#include "OrbFramework/Util/Debug.h"
#include "Scripts/Game/Adventure/GridMapMgr.h"
#include "Scripts/Game/TriggerSystem/Counters/CounterBases.h"

namespace Game {

namespace {

// Moves that ate something, and all their cascades: the first counts one, the second two, and so on.
class MatchCounter : public NoneParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override {
        CountEach(counted, GridMapMgr::Event_EliminationCompleted);
        GridMapMgr::OnMatch.Add(&counted, [&counted](int cascade) { counted.ModifyCount(cascade); });
    }
};
REGISTER_CLASS(Counters, MatchCounter)

// Cascades from the given one of a move on.
class MatchContinuousCounter : public IntParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override {
        if (INTParams.empty()) return OrbFramework::Debug::LogE("MatchContinuousCounter has no threshold");
        GridMapMgr::OnMatch.Add(&counted, [&counted, threshold = FirstParam()](int cascade) {
            if (cascade >= threshold) counted.ModifyCount(1);
        });
    }
};
REGISTER_CLASS(Counters, MatchContinuousCounter)

// Special blocks that were fired.
class MatchSpecificCounter : public NoneParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override { CountEach(counted, GridMapMgr::activeSpecialBlock); }
};
REGISTER_CLASS(Counters, MatchSpecificCounter)

}

}
