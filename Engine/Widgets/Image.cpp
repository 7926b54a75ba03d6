/*
 * Draws a sprite in the object's rectangle in the way that its kind asks for, or a plain area when
 * there is no sprite. ShownRect settles the rectangle first, so keeping the sprite's proportions
 * works alike for all kinds.
 */
#include "Engine/Widgets/Image.h"

#include "Engine/Drawing/Painter.h"
#include "Engine/Scene/Register.h"

namespace Engine {

REGISTER_COMPONENT(Image)

void Image::SetFillAmount(float value) {
    // The amount is only read when a Filled image is drawn.
    Change(kind, ImageKind::Filled);
    Change(fillAmount, std::clamp(value, 0.f, 1.f));
}

void Image::SetNativeSize() {
    if (sprite) GetTransform().SetSize(sprite->Size());
}

// The largest part of the rectangle that has the sprite's proportions, in its middle.
static Rect Fitted(const Rect& rect, Vector2 size) {
    // The tighter side decides: a 50 by 50 sprite in 200 by 100 gets min(4, 2) = 2 and is shown at
    // 100 by 100.
    float scale = std::min(rect.width / size.x, rect.height / size.y);
    return Rect::At(rect.Center() - size * scale / 2, size * scale);
}

Rect Image::ShownRect() const {
    Rect rect = GetTransform().GetRect();
    return preserveAspect && sprite ? Fitted(rect, sprite->Size()) : rect;
}

void Image::Draw(Painter& painter) {
    Rect rect = ShownRect();
    const Sprite* shown = sprite.Get();
    if (!shown) return painter.DrawArea(rect, color);
    switch (kind) {
    case ImageKind::Simple: return painter.DrawSprite(*shown, rect, color);
    case ImageKind::Auto:
    case ImageKind::Sliced: return painter.DrawSliced(*shown, rect, color, painter.PixelSize());
    case ImageKind::Filled:
        return painter.DrawFilled(*shown, rect, color, fillDirection, fillAmount, painter.PixelSize());
    }
}

}
