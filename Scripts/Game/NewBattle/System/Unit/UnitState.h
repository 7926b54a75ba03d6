#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Core/Math.h"
#include "Scripts/Game/NewBattle/System/Unit/AttributeCollection.h"
#include "Scripts/Game/NewBattle/System/Unit/Hit.h"
#include "Scripts/Game/NewBattle/System/Unit/PriorityList.h"

#include <map>
#include <optional>
#include <vector>

namespace Game {

class BattleSystemBase;
class BuffBase;
class CombatUnitBase;
class NewBulletBase;
class NewSkillBase;

// All of a unit that a battle changes. Units are used again: Init renews this as a whole, so that nothing of the last
// life is left, whoever wrote it and when. What belongs to one life stands here and nowhere else.
struct UnitState {
    ::Game::BattleSystemBase* BattleSystem = nullptr;  // none between two lives
    int OnlyId = 0;
    int LV = 0;
    int TableId = 0;
    AttributeCollection Attribute;
    float hp = 0;
    std::optional<int> attackTarget;
    Engine::Vector2 Direction;
    double deadTime = -1;

    std::map<int, NewSkillBase*> skills;         // by id; lent by SkillMgr
    PriorityList<NewSkillBase*> preparedskills;  // wait for their turn
    NewSkillBase* ReleasingSkill = nullptr;
    std::vector<NewBulletBase*> deadOnMove;  // end with the unit's first step

    // Who holds the unit back. It is free when they are empty.
    using Locks = std::vector<const BuffBase*>;
    Locks lockMove, taunt, lockSkillRelease;

    // The unit strikes; the damage may be changed. With the victim.
    Engine::Event<Hit&, CombatUnitBase*> Event_AfterCalCauseOriginDamage;
    // The unit is struck; the damage may be changed. With the assailant, if there is one.
    Engine::Event<Hit&, CombatUnitBase*> Event_BeforeCalTakeDamage;
    Engine::Event<const Hit&, CombatUnitBase*> Event_AfterTakeDamage, Event_AfterCauseDamage;
    Engine::Event<> Event_BeforeDead, Event_OnDead;
    Engine::Event<NewSkillBase&> Event_AfterLearnSkill;
};

}
