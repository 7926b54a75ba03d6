#pragma once

#include "Engine/Drawing/Visual.h"

#include <vector>

namespace Engine {

// The fading ribbon behind an object that flies through the world. Switched off, it forgets its way.
class TrailRenderer : public Visual {
public:
    // Forgets its way: call it after the object jumped.
    void Clear();
    void Draw(Painter& painter) override;

private:
    struct Place {
        Vector2 position;  // in the world
        float age;
    };
    void OnAnimate() override;
    void OnDisabled() override { Clear(); }

    float seconds = .3f;  // how long a place of the way stays visible
    float width = 20;     // pixels at the object; it tapers to a point
    BOOST_DESCRIBE_CLASS(TrailRenderer, (Visual), (), (), (seconds, width))

    std::vector<Place> way;  // the newest last
};

}
