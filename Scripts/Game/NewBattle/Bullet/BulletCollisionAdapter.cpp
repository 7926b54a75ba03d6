/*
 * Passes the collider's enter, stay and exit events on to the bullet that currently uses this
 * object. The handlers are added once, at creation; Initialize and OnRecycle merely switch the
 * bullet they lead to.
 */
#include "Scripts/Game/NewBattle/Bullet/BulletCollisionAdapter.h"

#include "Engine/Contacts/Collider.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"
#include "Scripts/Game/NewBattle/Bullet/NewBulletBase.h"
#include "Scripts/Game/NewBattle/System/Unit/CombatUnitBase.h"

using Engine::Collider;

namespace Game {

REGISTER_COMPONENT(BulletCollisionAdapter)

void BulletCollisionAdapter::OnCreated() {
    auto* touch = Owner().Get<Collider>();
    touch->Event_Enter.Add([this](const Collider& other) { Tell(&NewBulletBase::OnContactEnter, other); });
    touch->Event_Stay.Add([this](const Collider& other) { Tell(&NewBulletBase::OnContactStay, other); });
    touch->Event_Exit.Add([this](const Collider& other) { Tell(&NewBulletBase::OnContactExit, other); });
}

void BulletCollisionAdapter::Tell(void (NewBulletBase::*contact)(CombatUnitBase&), const Collider& other) const {
    // Contacts between two uses find no bullet and are dropped. The unit is sought among the
    // parents, since the touched collider may sit on a child object; scenery without a unit is
    // ignored.
    auto* unit = bullet ? other.Owner().GetInParents<CombatUnitBase>() : nullptr;
    if (unit) (bullet->*contact)(*unit);
}

}
