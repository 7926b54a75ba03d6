/*
 * Shows a sprite loaded by atlas and icon name, and leaves the sorting to a
 * SetSpriteAndSkeletalLayer that SetLayer adds when needed.
 */
#include "OrbFramework/Module/UIComponent/SpriteLabel.h"

#include "Engine/Drawing/SpriteRenderer.h"
#include "Engine/Scene/Register.h"
#include "OrbFramework/Module/UIComponent/SetSpriteAndSkeletalLayer.h"

#include <map>

using namespace Engine;

namespace OrbFramework {

REGISTER_COMPONENT(SpriteLabel)

void SpriteLabel::Init(std::string_view icon, std::string_view atlas) {
    sprite->SetSprite(Assets::Load<Sprite>(std::string(atlas) + "/" + std::string(icon)));
}

void SpriteLabel::SetPos(float x, float y, float z) { GetTransform().SetLocalPosition({x, y, z}); }

void SpriteLabel::SetLayer(int listCount, std::string_view layer, int index) {
    // The gaps leave room for a list's indices counted from 0: 9 icons take 29 to 37, below the 39
    // where a list of 16 starts.
    static const std::map<int, int> baseOrders{{1, 9}, {4, 19}, {9, 29}, {16, 39}};
    auto found = baseOrders.find(listCount);
    if (found != baseOrders.end())
        Owner().GetOrAdd<SetSpriteAndSkeletalLayer>()->SetLayerData(layer, index + found->second);
}

}
