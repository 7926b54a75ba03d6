/*
 * Draws a sprite sliced to the size that was set, or to its pixels divided by pixels per unit when
 * that is zero, shifted back by its pivot.
 */
#include "Engine/Drawing/SpriteRenderer.h"

#include "Engine/Drawing/Painter.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"

namespace Engine {

REGISTER_COMPONENT(SpriteRenderer)

Vector2 SpriteRenderer::Size() const {
    if (size != Vector2{} || !sprite) return size;
    return sprite->Size() / sprite->PixelsPerUnit();
}

void SpriteRenderer::Draw(Painter& painter) {
    if (!sprite) return;
    Rect rect = Rect::At(-(Size() * GetTransform().Pivot()), Size());
    painter.DrawSliced(*sprite, rect, color, 1 / sprite->PixelsPerUnit());
}

}
