#pragma once

#include "Engine/Animation/Curve.h"

namespace Engine {

// A number that each particle draws for itself: always the same, or anywhere between two; and either may change over
// the time of the particle system. Content writes 5, [2, 5], {"high": [[0, 5], ...]} or {"low": ..., "high": ...}.
class Spread {
public:
    Spread() = default;
    Spread(float value) : low{{0, value}}, high(low) {}

    // At a share of the system's time, from 0 to 1.
    float Pick(float share) const;
    // The most it can give; a curve that stays below 0 gives 0.
    float Largest() const { return high.Keys().size() == 1 ? high.LastKey().value : high.Highest(); }
    void Scale(float factor);

private:
    friend void ReadValue(const json::value& value, Spread& out, ReadContext& context);
    Curve low{{0, 0}}, high{{0, 0}};
};

void ReadValue(const json::value& value, Spread& out, ReadContext& context);

}
