/*
 * Wraps a picture in a sprite of its own and draws it over the whole rectangle; an empty picture
 * removes the sprite, so nothing is drawn.
 */
#include "Engine/Widgets/Toolbox/RawImage.h"

#include "Engine/Drawing/Painter.h"
#include "Engine/Scene/Register.h"

namespace Engine {

REGISTER_COMPONENT(RawImage)

void RawImage::SetPicture(Picture value) {
    sprite = value.IsEmpty() ? nullptr : std::make_unique<Sprite>(std::move(value));
    Redraw::Request();
}

void RawImage::Draw(Painter& painter) {
    if (sprite) painter.DrawSprite(*sprite, GetTransform().GetRect(), color);
}

}
