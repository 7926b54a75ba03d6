#pragma once

#include "Engine/Widgets/Image.h"

namespace OrbFramework {

// A picture with rounded corners.
class RoundedImage : public Engine::Image {
public:
    void Draw(Engine::Painter& painter) override;

private:
    float Radius = 20;    // at most half the shorter side
    int TriangleNum = 6;  // for each corner, 1 to 20
    BOOST_DESCRIBE_CLASS(RoundedImage, (Engine::Image), (), (), (Radius, TriangleNum))
};

}
