/*
 * Lays a trigger box over the ground before the heroes and passes each monster's entering and
 * leaving on to the unit manager.
 */
#include "Scripts/Game/NewBattle/System/FindMonsterRange.h"

#include "Engine/Contacts/BoxCollider.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"
#include "Scripts/Game/NewBattle/System/CombatUnitMgr_Chapter.h"
#include "Scripts/Game/NewBattle/System/Unit/MapMonster.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(FindMonsterRange)

constexpr Vector2 HERO_WARNING_RANGE{20, 20};

FindMonsterRange* FindMonsterRange::Create(CombatUnitMgr_Chapter& combatUnitMgr) {
    auto* range = Scene::Create("FindMonsterRange", Scene::Create("FindMonsterRangeRoot"))->Add<FindMonsterRange>();
    // The callbacks read this pointer on contact, not when they are set up, so it must be there
    // before the first monster touches the box.
    range->combatUnitMgr = &combatUnitMgr;
    return range;
}

void FindMonsterRange::OnCreated() {
    auto* range = Owner().Add<BoxCollider>();
    range->SetTrigger(true);
    range->SetSize(HERO_WARNING_RANGE);
    // Half the height upwards puts the lower edge at the object itself: 20 high, it reaches from 0
    // to 20.
    range->SetOffset({0, HERO_WARNING_RANGE.y / 2});
    auto tell = [this](Collider& other, bool isEnter) {
        if (auto* monster = other.Owner().Get<MapMonster>()) combatUnitMgr->OnMonsterTrigger(*monster, isEnter);
    };
    range->Event_Enter.Add([tell](Collider& other) { tell(other, true); });
    range->Event_Exit.Add([tell](Collider& other) { tell(other, false); });
}

}
