/*
 * Names the easing curves and declares the function that evaluates them. The numbers of the
 * enumerators are part of its arithmetic, not just labels.
 */
#pragma once

#include <boost/describe/enum.hpp>

namespace OrbFramework {

// Liner, then each family as in, out and in-out.
enum class EaseType {
    // Must stay 0 with groups of three behind it, since EasingMethod subtracts 1 and divides by 3.
    Liner,
    EaseInQuad,
    EaseOutQuad,
    EaseInOutQuad,
    EaseInCubic,
    EaseOutCubic,
    EaseInOutCubic,
    EaseInQuart,
    EaseOutQuart,
    EaseInOutQuart,
    EaseInQuint,
    EaseOutQuint,
    EaseInOutQuint,
    EaseInSine,
    EaseOutSine,
    EaseInOutSine,
    EaseInExpo,
    EaseOutExpo,
    EaseInOutExpo,
    EaseInCirc,
    EaseOutCirc,
    EaseInOutCirc
};
// Repeats the enumerators by hand: one left out here is missing from EnumValues, and ParseEnum
// doesn't know its name.
BOOST_DESCRIBE_ENUM(EaseType, Liner, EaseInQuad, EaseOutQuad, EaseInOutQuad, EaseInCubic, EaseOutCubic, EaseInOutCubic,
                    EaseInQuart, EaseOutQuart, EaseInOutQuart, EaseInQuint, EaseOutQuint, EaseInOutQuint, EaseInSine,
                    EaseOutSine, EaseInOutSine, EaseInExpo, EaseOutExpo, EaseInOutExpo, EaseInCirc, EaseOutCirc,
                    EaseInOutCirc)

class EaseUtil {
public:
    // From beginValue to beginValue + changeValue; 0 for an unknown type.
    static float EasingMethod(float currentTime, float beginValue, float changeValue, float duration,
                              EaseType easeType);
};

}
