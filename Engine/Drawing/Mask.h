#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {

// Shows of all below it only what lies inside its rectangle.
class Mask : public Component {
    BOOST_DESCRIBE_CLASS(Mask, (Component), (), (), ())
};

}
