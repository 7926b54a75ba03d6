/*
 * Moves a bullet toward its target's current place, by at most one frame's step.
 */
#include "Scripts/Game/NewBattle/Bullet/Bullet_Tracking.h"

#include "Engine/Run/Time.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/System/BattleSystemBase.h"
#include "Scripts/Game/NewBattle/System/CombatUnitMgr.h"

using namespace Engine;

namespace Game {

REGISTER_POOLED(NewBulletBase, Bullet_Tracking)

void Bullet_Tracking::MoveMethod() {
    // The shooter becomes the target for good; if it is gone too, the bullet waits for its
    // lifetime to end.
    if (!Target) Target = battleSystem->CombatUnitMgr->TryGetCombatUnit(Caster);
    if (!Target) return;
    Vector3 place = Obj->transform.Position(), way = Target->Pos() - place;
    float step = DATA().speed * Time::Delta(), length = way.Length();
    // Also true at distance zero, so the division below is never by zero.
    const bool isThere = step >= length;
    Obj->transform.SetPosition(isThere ? Target->Pos() : place + way * (step / length));
    if (isThere && !battleSystem->CombatUnitMgr->IsUnitOptional(Target->OnlyId)) OnDead();
}

}
