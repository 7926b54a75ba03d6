#pragma once

#include "Engine/Drawing/Sprite.h"
#include "Engine/Widgets/Graphic.h"

#include <boost/describe/enum.hpp>

namespace Engine {

// Auto: sliced when the sprite has borders, else stretched.
enum class ImageKind { Auto, Simple, Sliced, Filled };
BOOST_DESCRIBE_ENUM(ImageKind, Auto, Simple, Sliced, Filled)

// A sprite in a rectangle. Without one it is a plain area of its colour.
class Image : public Graphic {
public:
    Ref<Sprite> GetSprite() const { return sprite; }
    void SetSprite(Ref<Sprite> value) { Change(sprite, value); }
    ImageKind Kind() const { return kind; }
    float FillAmount() const { return fillAmount; }
    void SetFillAmount(float value);  // kept between 0 and 1; makes the kind Filled
    void SetPreserveAspect(bool value) { Change(preserveAspect, value); }
    // Makes the rectangle as large as the sprite.
    void SetNativeSize();
    void Draw(Painter& painter) override;

protected:
    // Its rectangle, or the part of it that an undistorted sprite takes.
    Rect ShownRect() const;

    Ref<Sprite> sprite;
    ImageKind kind = ImageKind::Auto;
    float fillAmount = 1;
    FillDirection fillDirection = FillDirection::Right;
    bool preserveAspect = false;
    BOOST_DESCRIBE_CLASS(Image, (Graphic), (), (sprite, kind, fillAmount, fillDirection, preserveAspect), ())
};

}
