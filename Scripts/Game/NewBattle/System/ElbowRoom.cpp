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

// Who is on one height with the other, or behind a large one. In front of that, a title would lie on its face.
static bool IsBeside(const CombatUnitBase& other, const CombatUnitBase& unit) {
    const float above = unit.BonePos({}).y - other.BonePos({}).y;
    if (!other.IsLarge()) return std::abs(above) < depth;
    return above < largeHeight && above > (unit.HasTitle() ? -largeHeight : -depth);
}

// To the right of that one, or to the left. Who came later stands to the right on the very same spot.
static float WayFrom(const CombatUnitBase& other, const CombatUnitBase& unit) {
    float way = unit.BonePos({}).x - other.BonePos({}).x;
    return way != 0 ? way : unit.OnlyId > other.OnlyId ? 1e-3f : -1e-3f;
}

// Large ones stay, and the others make way.
static float StepOf(const CombatUnitBase& unit, const std::vector<CombatUnitBase*>& units) {
    if (unit.IsLarge()) return 0;
    float push = 0;
    bool isClose = false;
    for (const CombatUnitBase* other : units) {
        if (other == &unit || !IsBeside(*other, unit)) continue;
        const float needed = other->IsLarge() ? (shoulders + largeShoulders) / 2 : shoulders;
        const float way = WayFrom(*other, unit), missing = needed - std::abs(way);
        if (missing > 0) push += std::copysign(other->IsLarge() ? missing : missing / 2, way);
        isClose = isClose || std::abs(way) < comfort * needed;
    }
    return push != 0 || isClose ? push : -unit.aside.x;
}

void GiveElbowRoom(std::vector<CombatUnitBase*> units) {
    std::erase_if(units, [](const CombatUnitBase* unit) { return dynamic_cast<const Castle*>(unit); });
    const float share = std::min(pace * Engine::Time::Delta(), 1.f);
    std::vector<float> steps;
    for (const CombatUnitBase* unit : units) steps.push_back(StepOf(*unit, units));
    for (size_t i = 0; i < units.size(); i++) {
        Engine::Vector2& aside = units[i]->aside;
        aside.x = std::clamp(aside.x + share * steps[i], -farthest, farthest);
        if (units[i]->IsLarge()) aside.y = std::max(0.f, BehindSeats() - units[i]->Pos().y);
    }
}

}
