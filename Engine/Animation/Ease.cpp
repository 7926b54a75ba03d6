/*
 * Maps the elapsed share of a movement to the covered share, by one formula for each kind of ease.
 */
#include "Engine/Animation/Ease.h"

#include <cmath>

namespace Engine {

float Evaluate(Ease ease, float t) {
    constexpr float swing = 1.70158f;  // overshoots by a tenth
    // Out curves are In curves run backwards from the end: OutQuad at .25 has a rest of .75 and
    // gives 1 - .5625 = .4375.
    float rest = 1 - t;
    switch (ease) {
    case Ease::Linear: return t;
    case Ease::InQuad: return t * t;
    case Ease::OutQuad: return 1 - rest * rest;
    case Ease::InOutQuad: return t < .5f ? 2 * t * t : 1 - 2 * rest * rest;
    case Ease::InCubic: return t * t * t;
    case Ease::OutCubic: return 1 - rest * rest * rest;
    case Ease::InOutCubic: return t < .5f ? 4 * t * t * t : 1 - 4 * rest * rest * rest;
    case Ease::InBack: return t * t * ((swing + 1) * t - swing);
    case Ease::OutBack: return 1 - rest * rest * ((swing + 1) * rest - swing);
    case Ease::InOutSine: return .5f - .5f * std::cos(t * 3.14159265f);
    }
    return t;
}

}
