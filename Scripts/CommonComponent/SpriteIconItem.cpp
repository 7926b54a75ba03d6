/*
 * Scales the sprite by the same whole number on all three axes; 1 gives a local scale of one.
 */
#include "Scripts/CommonComponent/SpriteIconItem.h"

#include "Engine/Drawing/SpriteRenderer.h"
#include "Engine/Scene/Register.h"

namespace Game {

REGISTER_COMPONENT(SpriteIconItem)

void SpriteIconItem::Init(int scale) {
    float factor = static_cast<float>(scale);
    sprite->GetTransform().SetLocalScale({factor, factor, factor});
}

}
