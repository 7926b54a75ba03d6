#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

namespace Engine {

// What an object asks of the layout above it, in place of what its text or picture would ask for.
class LayoutElement : public Component {
public:
    Vector2 min{-1, -1}, preferred{-1, -1}, flexible{-1, -1};  // below 0: no say
    bool ignore = false;                                       // stays where it is
    BOOST_DESCRIBE_CLASS(LayoutElement, (Component), (min, preferred, flexible, ignore), (), ())
};

}
