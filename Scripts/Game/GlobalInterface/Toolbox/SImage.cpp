/*
 * Gives an image its named sprite on creation and, if asked, mirrors it about its own centre when
 * drawn.
 */
#include "Scripts/Game/GlobalInterface/Toolbox/SImage.h"

#include "Engine/Drawing/Painter.h"
#include "Engine/Scene/Register.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"

namespace Game {

REGISTER_COMPONENT(SImage)

void SImage::OnCreated() {
    if (!sprite && !atlasName.empty() && !spriteName.empty())
        SetSprite(SpriteAtlasMgr::LoadSprite(spriteName, atlasName));
}

void SImage::Draw(Engine::Painter& painter) {
    if (!flipHor && !flipVer) return Image::Draw(painter);
    Engine::Vector2 center = GetTransform().GetRect().Center();
    Engine::Matrix mirror;
    // x becomes 2 * center.x - x: with the centre at 50, 30 goes to 70 and 50 stays.
    if (flipHor) mirror.a = -1, mirror.tx = 2 * center.x;
    if (flipVer) mirror.d = -1, mirror.ty = 2 * center.y;
    auto mirrored = painter.Place(mirror);
    Image::Draw(painter);
}

}
