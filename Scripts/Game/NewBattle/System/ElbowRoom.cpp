#include "Scripts/Game/NewBattle/System/ElbowRoom.h"

#include "Engine/Run/Time.h"
#include "Scripts/Game/NewBattle/System/CombatUnitMgr.h"
#include "Scripts/Game/NewBattle/System/Unit/Castle.h"

#include <algorithm>

namespace Game {

constexpr float shoulders = .95f, depth = .8f;           // what a figure needs for itself
constexpr float largeShoulders = 3, largeHeight = 2.5f;  // large ones also hide who is behind them
constexpr float farthest = 2;                            // aside
constexpr float pace = 5;                                // share of the way that is made in a second
constexpr float comfort = 1.3f;                          // share of the needed room from which on it goes back

// Large ones are seen no lower than here. At the gate they would hide the heroes on their seats, and these their face.
static float BehindSeats() { return CombatUnitMgr::HERO_SPAWN_POS[3].y + 1; }

namespace {

// A unit as it is seen in this frame. Each is held against all others, so it is asked only once.
struct Figure {
    CombatUnitBase* unit;
    Engine::Vector2 place;
    bool isLarge, hasTitle;
};

}

// Who is on one height with the other, or behind a large one. In front of that, a title would lie on its face.
static bool IsBeside(const Figure& other, const Figure& figure) {
    const float above = figure.place.y - other.place.y;
    if (!other.isLarge) return std::abs(above) < depth;
    return above < largeHeight && above > (figure.hasTitle ? -largeHeight : -depth);
}

// To the right of that one, or to the left. Who came later stands to the right on the very same spot.
static float WayFrom(const Figure& other, const Figure& figure) {
    float way = figure.place.x - other.place.x;
    return way != 0 ? way : figure.unit->OnlyId > other.unit->OnlyId ? 1e-3f : -1e-3f;
}

// Large ones stay, and the others make way.
static float StepOf(const Figure& figure, const std::vector<Figure>& figures) {
    if (figure.isLarge) return 0;
    float push = 0;
    bool isClose = false;
    for (const Figure& other : figures) {
        if (&other == &figure || !IsBeside(other, figure)) continue;
        const float needed = other.isLarge ? (shoulders + largeShoulders) / 2 : shoulders;
        const float way = WayFrom(other, figure), missing = needed - std::abs(way);
        if (missing > 0) push += std::copysign(other.isLarge ? missing : missing / 2, way);
        isClose = isClose || std::abs(way) < comfort * needed;
    }
    return push != 0 || isClose ? push : -figure.unit->aside.x;
}

void GiveElbowRoom(const std::vector<CombatUnitBase*>& units) {
    std::vector<Figure> figures;
    for (CombatUnitBase* unit : units)
        if (!dynamic_cast<const Castle*>(unit))
            figures.push_back({unit, unit->BonePos({}), unit->IsLarge(), unit->HasTitle()});
    const float share = std::min(pace * Engine::Time::Delta(), 1.f);
    for (const Figure& figure : figures) {
        Engine::Vector2& aside = figure.unit->aside;
        aside.x = std::clamp(aside.x + share * StepOf(figure, figures), -farthest, farthest);
        if (figure.isLarge) aside.y = std::max(0.f, BehindSeats() - figure.unit->Pos().y);
    }
}

}
