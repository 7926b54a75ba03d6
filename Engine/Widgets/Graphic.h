#pragma once

#include "Engine/Drawing/Visual.h"

namespace Engine {

// Base of the visible widgets: fills its object's rectangle, and can catch touches.
class Graphic : public Visual {
public:
    bool IsTouchTarget() const { return isTouchTarget; }
    // Whether a touch at this place, in the object's own space, is meant for it. Inside its rectangle already.
    virtual bool IsHit(Vector2) const { return true; }

protected:
    bool isTouchTarget = true;
    BOOST_DESCRIBE_CLASS(Graphic, (Visual), (), (isTouchTarget), ())
};

// Nothing to see; catches touches.
class TouchArea : public Graphic {
public:
    void Draw(Painter&) override {}
    BOOST_DESCRIBE_CLASS(TouchArea, (Graphic), (), (), ())
};

}
