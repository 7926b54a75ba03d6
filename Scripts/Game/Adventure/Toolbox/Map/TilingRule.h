#pragma once

#include "Engine/Core/Ref.h"
#include "Engine/Drawing/SpriteRenderer.h"

#include <boost/describe.hpp>
#include <vector>

namespace Game {

// What lies around a tile: a bit for each place, by its index in Point::NeighbourOffset9.
struct TileNeighbourhood {
    int existSame, missingSame;  // tiles of the same kind
    int existAll, missingAll;    // any tiles
};

// Pictures of a tile, and next to what they show. A dark twin may take turns with the bright one.
struct TilingRule {
    enum class Neighbor { DontCare = 0, This = 1, NotThis = 2 };
    BOOST_DESCRIBE_NESTED_ENUM(Neighbor, DontCare, This, NotThis)
    enum class NeighbourTileType { SameTile = 0, AllTile = 1 };
    BOOST_DESCRIBE_NESTED_ENUM(NeighbourTileType, SameTile, AllTile)

    std::vector<Neighbor> m_Neighbors = std::vector<Neighbor>(9);  // row by row from the upper left
    NeighbourTileType m_NeighbourTileType = NeighbourTileType::SameTile;
    Engine::Ref<Engine::SpriteRenderer> m_SpriteRenderer;
    Engine::Maybe<Engine::SpriteRenderer> m_SpriteRenderer_Dark;
    bool m_openBD = false;      // the dark twin is in use
    bool m_toFalse = false;     // hides whole objects, not just their sprites
    bool is_Important = false;  // the tile's main rule: the others are bright or dark relative to it
    bool m_brightOrDarkRelative = true;

    // Of the pattern: the places that must hold a tile, and those that mustn't.
    int ExistValue() const { return Places(Neighbor::This); }
    int NoExistValue() const { return Places(Neighbor::NotThis); }

    void ApplyRule(const TileNeighbourhood& around) const;
    void ApplyBrightOrDark(bool brightOrDark, const TilingRule& mainRule) const;

private:
    int Places(Neighbor kind) const;
    void Show(bool bright, bool dark) const;
};
BOOST_DESCRIBE_STRUCT(TilingRule, (),
                      (m_Neighbors, m_NeighbourTileType, m_SpriteRenderer, m_SpriteRenderer_Dark, m_openBD, m_toFalse,
                       is_Important, m_brightOrDarkRelative))

}
