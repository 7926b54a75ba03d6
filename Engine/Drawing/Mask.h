#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {

// Shows of its object and all below it only what lies inside its rectangle, or inside that of another object.
class Mask : public Component {
public:
    const SceneObject& Area() const { return area ? *area : Owner(); }
    void SetArea(SceneObject& value) { area = &value; }

private:
    Maybe<SceneObject> area;
    BOOST_DESCRIBE_CLASS(Mask, (Component), (), (), (area))
};

}
