/*
 * Keeps a list of the enabled box colliders and answers point and ray queries by going through it.
 * Entry does the geometry for one box; Contains and At treat a point as a way of no length, and
 * Along picks the smallest entry.
 */
#include "Engine/Contacts/BoxCollider.h"

#include "Engine/Scene/Register.h"

#include <algorithm>

namespace Engine {

REGISTER_COMPONENT(BoxCollider)

static std::vector<BoxCollider*>& ActiveColliders() {
    static auto& colliders = *new std::vector<BoxCollider*>;
    return colliders;
}

void BoxCollider::OnEnabled() {
    Collider::OnEnabled();
    ActiveColliders().push_back(this);
}

void BoxCollider::OnDisabled() {
    Collider::OnDisabled();
    // The list holds bare pointers, so a collider must leave it before it is destroyed.
    std::erase(ActiveColliders(), this);
}

Outline BoxCollider::Shape() const {
    Vector2 half = size / 2;
    return {{offset - half, offset + Vector2{half.x, -half.y}, offset + half, offset + Vector2{-half.x, half.y}}};
}

static bool IsIn(const BoxCollider& collider, uint32_t layerMask) {
    // Masking keeps the shift within the 32 bits, as a longer one is undefined; layer 33 thus
    // tests bit 1.
    return layerMask >> (collider.Owner().Layer() & 31) & 1;
}

bool BoxCollider::Contains(Vector2 worldPoint) const { return Entry(worldPoint, worldPoint) <= 1; }

BoxCollider* BoxCollider::At(Vector2 worldPoint, uint32_t layerMask) { return Along(worldPoint, {}, 0, layerMask); }

BoxCollider* BoxCollider::Along(Vector2 start, Vector2 direction, float length, uint32_t layerMask) {
    Vector2 end = start + direction.Normalized() * length;
    BoxCollider* nearest = nullptr;
    float nearestEntry = 1;
    for (BoxCollider* collider : ActiveColliders()) {
        if (!IsIn(*collider, layerMask)) continue;
        float entry = collider->Entry(start, end);
        // A miss is 2 and never passes the initial 1, while a box touched just at the end still
        // does. On a tie the one listed first stays.
        if (entry > nearestEntry || (nearest && entry == nearestEntry)) continue;
        nearest = collider;
        nearestEntry = entry;
    }
    return nearest;
}

// In the box's own space, where its edges are level: the way is inside between its last entry and its first exit.
float BoxCollider::Entry(Vector2 start, Vector2 end) const {
    constexpr float never = 2;
    Vector2 from = GetTransform().ToLocal(start) - offset, way = GetTransform().ToLocal(end) - offset - from;
    float entry = 0, exit = 1;
    // For a 2 by 2 box around the origin and a way from (-3, 0) to (1, 0), x gives a = .5 and b =
    // 1, y has no step and lies inside, so the entry is .5. A start inside the box keeps entry at
    // 0.
    for (auto [place, step, half] : {std::tuple{from.x, way.x, size.x / 2}, std::tuple{from.y, way.y, size.y / 2}}) {
        // No movement along this axis: dividing would fail, so the place alone decides. The edge
        // counts as inside.
        if (step == 0) {
            if (std::abs(place) > half) return never;
            continue;
        }
        float a = (-half - place) / step, b = (half - place) / step;
        entry = std::max(entry, std::min(a, b));
        exit = std::min(exit, std::max(a, b));
    }
    return entry <= exit ? entry : never;
}

}
