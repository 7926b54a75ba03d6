#pragma once

#include "Engine/Drawing/Canvas.h"
#include "Engine/Scene/SceneObject.h"

namespace Engine {

// Figures and effects are made in pixels: one is a unit below a canvas, in the world a hundred of them are.
inline float UnitsPerPixel(const SceneObject& object) { return object.GetInParents<Canvas>() ? 1 : .01f; }

}
