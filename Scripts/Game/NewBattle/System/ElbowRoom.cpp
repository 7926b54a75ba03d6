#include "Scripts/Game/NewBattle/System/ElbowRoom.h"

#include "Engine/Run/Time.h"
#include "Scripts/Game/NewBattle/System/Unit/Castle.h"

#include <algorithm>

namespace Game {

constexpr float shoulders = .95f, depth = .8f;  // what a figure needs for itself
constexpr float farthest = 1.4f;                // aside
constexpr float pace = 5;                       // share of the way that is made in a second
constexpr float comfort = 1.3f;                 // room, in shoulders, from which on it goes back

static float Seen(const CombatUnitBase& unit) { return unit.Pos().x + unit.aside; }

// To the right of that one, or to the left. Who came later stands to the right on the very same spot.
static float WayFrom(const CombatUnitBase& other, const CombatUnitBase& unit) {
    float way = Seen(unit) - Seen(other);
    return way != 0 ? way : unit.OnlyId > other.OnlyId ? 1e-3f : -1e-3f;
}

void GiveElbowRoom(std::vector<CombatUnitBase*> units) {
    std::erase_if(units, [](const CombatUnitBase* unit) { return dynamic_cast<const Castle*>(unit); });
    const float share = std::min(pace * Engine::Time::Delta(), 1.f);
    std::vector<float> steps;
    for (const CombatUnitBase* unit : units) {
        float push = 0, nearest = comfort * shoulders;
        for (const CombatUnitBase* other : units) {
            if (other == unit || std::abs(unit->Pos().y - other->Pos().y) >= depth) continue;
            float way = WayFrom(*other, *unit), room = std::abs(way);
            nearest = std::min(nearest, room);
            if (room < shoulders) push += std::copysign((shoulders - room) / 2, way);
        }
        steps.push_back(push != 0 ? push : nearest < comfort * shoulders ? 0 : -unit->aside);
    }
    for (size_t i = 0; i < units.size(); i++)
        units[i]->aside = std::clamp(units[i]->aside + share * steps[i], -farthest, farthest);
}

}
