/*
 * Dresses an item box: Init turns the rarity into two frame colours and loads the icon.
 */
#include "Scripts/CommonComponent/Toolbox/QualityBox.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"

using Engine::Color;

namespace Game {

REGISTER_COMPONENT(QualityBox)

static Color Rgb(float red, float green, float blue) { return {red / 255, green / 255, blue / 255}; }

void QualityBox::Init(int rarity, std::string_view spriteName, std::string_view atlasName) {
    auto [outer, inner] = GetRarity2Color(rarity);
    image->SetColor(outer);
    image2->SetColor(inner);
    iconImage->SetSprite(SpriteAtlasMgr::LoadSprite(spriteName, atlasName));
}

// Init relies on the order, outer colour first. Rarity 1 and any value outside 2 to 5 get the grey
// pair, so no number fails.
std::pair<Color, Color> QualityBox::GetRarity2Color(int rarity) {
    switch (rarity) {
    // Rgb scales from 255 to 1: 105 becomes about 0.41.
    case 2: return {Rgb(105, 191, 55), Rgb(35, 80, 8)};
    case 3: return {Rgb(59, 136, 241), Rgb(4, 58, 113)};
    case 4: return {Rgb(163, 71, 162), Rgb(55, 24, 67)};
    case 5: return {Rgb(236, 138, 32), Rgb(84, 27, 5)};
    default: return {Rgb(232, 232, 232), Rgb(101, 100, 100)};
    }
}

}
