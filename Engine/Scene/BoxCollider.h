#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

#include <cstdint>

namespace Engine {

// A box in the world that can be asked for by point and by ray. It turns and scales with its object.
class BoxCollider : public Component {
public:
    static constexpr uint32_t allLayers = ~0u;  // a bit per layer index

    Vector2 Offset() const { return offset; }
    void SetOffset(Vector2 value) { offset = value; }
    Vector2 Size() const { return size; }
    void SetSize(Vector2 value) { size = value; }
    bool Contains(Vector2 worldPoint) const;

    // The first one that holds this point; none when there is no such.
    static BoxCollider* At(Vector2 worldPoint, uint32_t layerMask = allLayers);
    // The nearest one that a ray of this length meets. One that holds the start counts as met there.
    static BoxCollider* Along(Vector2 start, Vector2 direction, float length, uint32_t layerMask = allLayers);

    void OnEnabled() override;
    void OnDisabled() override;

private:
    // Where the way from start to end enters the box, from 0 to 1; beyond 1 when it never does.
    float Entry(Vector2 start, Vector2 end) const;

    Vector2 offset;  // of the box's middle, in the object's own space
    Vector2 size{1, 1};
    BOOST_DESCRIBE_CLASS(BoxCollider, (Component), (), (), (offset, size))
};

}
