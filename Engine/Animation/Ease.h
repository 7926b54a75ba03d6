#pragma once

#include <boost/describe/enum.hpp>
#include <functional>

namespace Engine {

// How a movement spreads over its time: maps the elapsed share to the covered share.
using EaseCurve = std::function<float(float)>;

enum class Ease { Linear, InQuad, OutQuad, InOutQuad, InCubic, OutCubic, InOutCubic, InBack, OutBack, InOutSine };
BOOST_DESCRIBE_ENUM(Ease, Linear, InQuad, OutQuad, InOutQuad, InCubic, OutCubic, InOutCubic, InBack, OutBack, InOutSine)

float Evaluate(Ease ease, float share);

}
