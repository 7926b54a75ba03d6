/*
 * Turns elapsed time into an eased value. The number of the type picks a curve by its family and a
 * way to mirror it by its form, so the table and EaseType must keep the same order.
 */
#include "OrbFramework/Util/EaseUtil.h"

#include <cmath>

namespace OrbFramework {

// The covered share of each family's slow start; the other two forms mirror it.
static float (*const starts[])(float) = {
    [](float t) { return t * t; },
    [](float t) { return t * t * t; },
    [](float t) { return t * t * t * t; },
    [](float t) { return t * t * t * t * t; },
    [](float t) { return 1 - std::cos(t * 3.1415927f / 2); },
    [](float t) { return t == 0 ? 0 : std::exp2(10 * (t - 1)); },
    [](float t) { return 1 - std::sqrt(1 - t * t); },
};

float EaseUtil::EasingMethod(float currentTime, float beginValue, float changeValue, float duration,
                             EaseType easeType) {
    int type = static_cast<int>(easeType);
    if (type < 0 || type > static_cast<int>(EaseType::EaseInOutCirc)) return 0;
    // A duration of 0 or less counts as already over. Otherwise t isn't clamped, so callers keep
    // currentTime between 0 and duration.
    float t = duration > 0 ? currentTime / duration : 1;
    if (easeType == EaseType::Liner) return beginValue + changeValue * t;
    // EaseOutCubic is 5: (5 - 1) / 3 = 1 takes the cubic curve, and (5 - 1) % 3 = 1 mirrors it.
    auto start = starts[(type - 1) / 3];
    switch ((type - 1) % 3) {
    case 0: return beginValue + changeValue * start(t);
    case 1: return beginValue + changeValue * (1 - start(1 - t));
    default: return beginValue + changeValue * (t < .5f ? start(2 * t) / 2 : 1 - start(2 - 2 * t) / 2);
    }
}

}
