/*
 * Compares a rule's pattern with the tiles around as sets of bits, and shows or hides its pictures
 * accordingly. ApplyRule settles whether the rule fits; ApplyBrightOrDark then chooses between the
 * twins of a rule that does.
 */
#include "Scripts/Game/Adventure/Toolbox/Map/TilingRule.h"

#include "Engine/Run/Random.h"
#include "Engine/Scene/SceneObject.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"

using namespace Engine;

namespace Game {

int TilingRule::Places(Neighbor kind) const {
    // Turns the pattern's order into that of the neighbourhood's bits: the upper left place is bit
    // 7 and the middle one bit 0. A pattern that asks only for the upper middle place gives 1 <<
    // 3, which is 8.
    constexpr int bits[] = {7, 3, 6, 4, 0, 2, 8, 1, 5};
    int places = 0;
    for (size_t i = 0; i < std::min(std::size(bits), m_Neighbors.size()); i++)
        if (m_Neighbors[i] == kind) places |= 1 << bits[i];
    return places;
}

void TilingRule::ApplyRule(const TileNeighbourhood& around) const {
    bool isSame = m_NeighbourTileType == NeighbourTileType::SameTile;
    int exist = isSame ? around.existSame : around.existAll, missing = isSame ? around.missingSame : around.missingAll;
    // Each side is a test for a subset: if 8 is required, an exist of 10 passes and one of 2
    // fails. Places marked DontCare are in neither set and can't fail.
    bool matches = !(ExistValue() & ~exist) && !(NoExistValue() & ~missing);
    m_SpriteRenderer->SetEnabled(matches);
    if (m_openBD) m_SpriteRenderer_Dark->SetEnabled(matches);
    if (m_toFalse) Show(matches, matches);
}

void TilingRule::Show(bool bright, bool dark) const {
    auto show = [this](SpriteRenderer& sprite, bool isOn) {
        if (m_toFalse)
            sprite.Owner().SetActive(isOn);
        else
            sprite.SetEnabled(isOn);
    };
    show(*m_SpriteRenderer, bright);
    if (m_openBD) show(*m_SpriteRenderer_Dark, dark);
}

// Now and then another tuft of grass grows.
void TilingRule::ApplyBrightOrDark(bool brightOrDark, const TilingRule& mainRule) const {
    // Relies on ApplyRule having run just before: it turns this sprite on again where the last
    // refresh had turned it off in favour of the dark twin.
    if (!m_SpriteRenderer->IsEnabled()) return;
    constexpr std::string_view atlas = "MergeSceneTerrain";
    if (Random::Range(0.f, 1.f) >= .9f) {
        m_SpriteRenderer->SetSprite(SpriteAtlasMgr::LoadSprite("grass_1_b_1", atlas));
        m_SpriteRenderer_Dark->SetSprite(SpriteAtlasMgr::LoadSprite("grass_1_d_1", atlas));
    }
    // A rule with the same flag as the main rule takes brightOrDark as it is, and one with the
    // other flag takes the opposite: flags true and false with brightOrDark true give dark.
    bool isBright = (m_brightOrDarkRelative == mainRule.m_brightOrDarkRelative) == brightOrDark;
    Show(isBright, !isBright);
}

}
