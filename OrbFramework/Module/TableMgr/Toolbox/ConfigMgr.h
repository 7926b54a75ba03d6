/*
 * Keeps a running count and raises an event that tells whether it has reached the total.
 */
#pragma once

#include "Engine/Core/Event.h"

namespace OrbFramework {

// Counts loaded configurations and tells whether all are there.
class ConfigMgr {
public:
    static inline int mTotalCount = 67;
    static inline int mCurrLoadCount = 0;
    static inline Engine::Event<bool> Event_InitializeLoadConfigComplete;

    static void AddCount() { Count(1); }
    static void ReduceCount() { Count(-1); }

private:
    static void Count(int change) {
        mCurrLoadCount += change;
        // Raised at each change, not just at the end: 66 gives false, 67 and 68 give true.
        Event_InitializeLoadConfigComplete.Raise(mCurrLoadCount >= mTotalCount);
    }
};

}
