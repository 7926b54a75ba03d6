#pragma once

#include "Engine/Drawing/Sprite.h"
#include "Engine/Widgets/Graphic.h"

#include <memory>

namespace Engine {

// Shows pixels that were made while running: a loaded portrait, a picture of the screen.
class RawImage : public Graphic {
public:
    void SetPicture(Picture value);
    void Draw(Painter& painter) override;

private:
    std::unique_ptr<Sprite> sprite;
    BOOST_DESCRIBE_CLASS(RawImage, (Graphic), (), (), ())
};

}
