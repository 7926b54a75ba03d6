/*
 * A collider whose shape is a list of points in the object's own space.
 */
#pragma once

#include "Engine/Contacts/Collider.h"

namespace Engine {

// Any outline that doesn't cross itself, hollows included.
class PolygonCollider : public Collider {
public:
    const std::vector<Vector2>& Points() const { return points; }
    // Goes through Change so that the cached outline is traced anew.
    void SetPoints(std::vector<Vector2> value) { Change(points, value); }

private:
    Outline Shape() const override;

    std::vector<Vector2> points;
    BOOST_DESCRIBE_CLASS(PolygonCollider, (Collider), (), (), (points))
};

}
