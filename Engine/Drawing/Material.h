#pragma once

#include "Engine/Assets/Assets.h"
#include "Engine/Drawing/Picture.h"

#include <boost/describe.hpp>

namespace Engine {

// Changes the colours of what is drawn with it. Read from Content/Materials/<name>.json.
class Material : public Asset {
public:
    float saturation = 1;  // 0: grey
    float brightness = 1;
    float hueShift = 0;  // degrees
    void Apply(Picture& picture) const;
    BOOST_DESCRIBE_CLASS(Material, (), (saturation, brightness, hueShift), (), ())
};

}
