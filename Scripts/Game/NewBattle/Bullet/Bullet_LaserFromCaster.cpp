/*
 * Stretches a beam between shooter and target anew in each frame and ends it when either is lost.
 * Initialize looks up the shooter and hooks its death; MoveMethod then places, turns and scales
 * the object. Both OnDead and OnRecycle let go of the shooter, so the hook doesn't outlast the
 * flight.
 */
#include "Engine/Contacts/CapsuleCollider.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/Game/NewBattle/Bullet/NewBulletBase.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/System/BattleSystemBase.h"
#include "Scripts/Game/NewBattle/System/CombatUnitMgr.h"

using namespace Engine;

namespace Game {

// A beam from its shooter to its target, for as long as both live. Its object stands at the target and reaches back;
// the width of its capsule tells how long it is.
class Bullet_LaserFromCaster : public NewBulletBase {
public:
    using NewBulletBase::NewBulletBase;

    NewBulletBase* Initialize(const BulletArguments& arguments) override {
        NewBulletBase::Initialize(arguments);
        collider = Obj->GetInChildren<CapsuleCollider>();
        if (!collider) OrbFramework::Debug::LogE(Obj->Name() + "不存在CapsuleCollider2D");
        CasterObj = battleSystem->CombatUnitMgr->TryGetCombatUnit(Caster);
        // The token is needed to unhook; without a shooter there is no hook, and the first
        // MoveMethod ends the beam.
        if (CasterObj) shooterDies = CasterObj->Event_OnDead.Add([this] { OnDead(); });
        return this;
    }
    void OnDead() override {
        LeaveShooter();
        NewBulletBase::OnDead();
    }
    void OnRecycle() override {
        LeaveShooter();
        NewBulletBase::OnRecycle();
    }

protected:
    void MoveMethod() override {
        // Checked before anything is read from either unit.
        if (!CasterObj || !Target || !battleSystem->CombatUnitMgr->IsUnitOptional(Target->OnlyId)) return OnDead();
        Vector2 end = Target->Pos(), way = end - Vector2(CasterObj->bulletRoot->transform.Position());
        SetDirection(way);
        Transform& beam = Obj->transform;
        beam.SetPosition(end);
        beam.SetRight(way);
        // Only x is stretched: a way of 10 with a capsule 2 wide gives 5. The bullet's size from
        // Initialize stays in y and z.
        if (collider) beam.SetLocalScale({way.Length() / collider->Size().x, beam.LocalScale().y, beam.LocalScale().z});
    }

private:
    void LeaveShooter() {
        if (CasterObj) CasterObj->Event_OnDead.Remove(shooterDies);
        // Makes a second call do nothing, as OnRecycle follows OnDead.
        CasterObj = nullptr;
    }

    Ref<CapsuleCollider> collider;
    CombatUnitBase* CasterObj = nullptr;
    EventToken shooterDies;
};
REGISTER_POOLED(NewBulletBase, Bullet_LaserFromCaster)

}
