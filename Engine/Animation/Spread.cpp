/*
 * Draws a random number between two curves and reads such a pair of curves from JSON.
 */
#include "Engine/Animation/Spread.h"

#include "Engine/Run/Random.h"

namespace Engine {

float Spread::Pick(float share) const {
    float from = low(share), to = high(share);
    return from == to ? to : Random::Range(from, to);
}

void Spread::Scale(float factor) {
    low.Scale(factor);
    high.Scale(factor);
}

void ReadValue(const json::value& value, Spread& out, ReadContext& context) {
    if (value.is_object()) {
        const json::value *low = value.as_object().if_contains("low"), *high = value.as_object().if_contains("high");
        if (!high) return context.Problem("expects a curve \"high\"");
        ReadValue(*high, out.high, context);
        // Without "low" both curves are the same, so Pick returns the curve's own value and draws
        // no random number. A plain 5 further down has the same effect, with both ends at 5.
        ReadValue(low ? *low : *high, out.low, context);
        return;
    }
    Vector2 ends;
    if (value.is_array())
        ReadValue(value, ends, context);
    else
        Detail::ReadNumber(value, ends.x, context), ends.y = ends.x;
    out.low = {{0, ends.x}};
    out.high = {{0, ends.y}};
}

}
