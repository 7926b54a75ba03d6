#pragma once

#include "Engine/Widgets/Image.h"

#include <vector>

namespace OrbFramework {

// A picture cut out as a disc or a ring, or as a part of one. Only what can be seen of it takes touches.
class CircleImage : public Engine::Image {
public:
    float FillPercent() const { return fillPercent; }
    void SetFillPercent(float value) { Change(fillPercent, std::clamp(value, 0.f, 1.f)); }

    void Draw(Engine::Painter& painter) override;
    bool IsHit(Engine::Vector2 point) const override;

private:
    float OuterRadius() const;
    float InnerRadius() const;
    std::vector<Engine::Vector2> Rim(float radius) const;

    float fillPercent = 1;  // counterclockwise from the right
    bool fill = true;       // a disc; otherwise a ring
    float thickness = 5;    // of the ring
    int segements = 30;     // of the whole circle
    BOOST_DESCRIBE_CLASS(CircleImage, (Engine::Image), (), (), (fillPercent, fill, thickness, segements))
};

}
