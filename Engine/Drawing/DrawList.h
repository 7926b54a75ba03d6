#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

#include <vector>

namespace Engine {

class Camera;
class Visual;

// Everything visible, back to front: sorted by sorting layer, then order, then place in the tree. What lies below a
// canvas shares its sorting, unless it has a sorting layer of its own. Whoever looks for what lies on top (touches do)
// reads it from the end.
class DrawList {
public:
    struct Item {
        int layer, order, place;
        Visual* visual;
        const Camera* camera;
        float alpha;  // of the canvas groups above
        Rect clip;    // in screen pixels from the lower left
        bool isClipped;
        bool isInCanvas;
    };

    // As the scene is at this moment; valid until the scene changes.
    static const std::vector<Item>& Collect();
};

}
