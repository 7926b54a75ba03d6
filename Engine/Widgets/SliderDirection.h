#pragma once

#include "Engine/Scene/Transform.h"

#include <boost/describe/enum.hpp>

namespace Engine {

// Where a slider, bar or list starts and ends.
enum class SliderDirection { LeftToRight, RightToLeft, BottomToTop, TopToBottom };
BOOST_DESCRIBE_ENUM(SliderDirection, LeftToRight, RightToLeft, BottomToTop, TopToBottom)

inline bool IsVertical(SliderDirection direction) { return direction >= SliderDirection::BottomToTop; }
inline bool IsReversed(SliderDirection direction) {
    return direction == SliderDirection::RightToLeft || direction == SliderDirection::TopToBottom;
}

// How far a screen point lies along the object's rectangle, from 0 at the start to 1 at the end, or beyond.
float ShareAt(const SceneObject& object, SliderDirection direction, Vector2 screenPoint);
// Anchors the object to this part of its parent.
void AnchorBetween(Transform& transform, SliderDirection direction, float from, float to);

}
