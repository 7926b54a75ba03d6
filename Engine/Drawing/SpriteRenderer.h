#pragma once

#include "Engine/Drawing/Sprite.h"
#include "Engine/Drawing/Visual.h"

namespace Engine {

// A sprite in the world around its object's pivot, at its natural size: 100 pixels are one unit.
class SpriteRenderer : public Visual {
public:
    Ref<Sprite> GetSprite() const { return sprite; }
    void SetSprite(Ref<Sprite> value) { Change(sprite, value); }
    // In units; zero: the sprite's own. A sprite with borders is sliced to it.
    Vector2 Size() const;
    void SetSize(Vector2 value) { Change(size, value); }
    void Draw(Painter& painter) override;

private:
    Ref<Sprite> sprite;
    Vector2 size;
    BOOST_DESCRIBE_CLASS(SpriteRenderer, (Visual), (), (), (sprite, size))
};

}
