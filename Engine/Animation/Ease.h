#pragma once

#include <functional>

namespace Engine {

// How a movement spreads over its time: maps the elapsed share to the covered share.
using EaseCurve = std::function<float(float)>;

enum class Ease { Linear, InQuad, OutQuad, InOutQuad, InCubic, OutCubic, InOutCubic, InBack, OutBack, InOutSine };

float Evaluate(Ease ease, float share);

}
