#pragma once

#include "Scripts/Game/NewBattle/Buff/IBuffContainer.h"
#include "Scripts/Game/NewBattle/StatusMachine/IStatusContainer.h"
#include "Scripts/Game/NewBattle/System/Unit/UnitFigure.h"
#include "Scripts/Game/NewBattle/System/Unit/UnitState.h"

#include <span>

namespace Engine {
class Body;
class Collider;
class SceneObject;
}
namespace OrbFramework {
struct AttributeValue;
}

namespace Game {

// Whoever fights: the castle, heroes, monsters. A unit is who it is, its numbers and its events; what it does lies in
// its states, skills and buffs. Others know a unit by its OnlyId and ask CombatUnitMgr for it.
class CombatUnitBase : public UnitFigure, public IStatusContainer, public IBuffContainer, public UnitState {
public:
    using Attributes = std::span<const OrbFramework::AttributeValue>;

    // ---- life ----
    // A new one. Kinds look up their row, then call this.
    virtual void Init(int onlyId, int lv, int tableId, Attributes attrs, BattleSystemBase& battleSystem);
    virtual void OnDead(CombatUnitBase* killer);
    // Gives back what it has borrowed; the next Init does the rest.
    virtual void OnRecycle();
    virtual void ReturnToPool() = 0;

    // ---- numbers ----
    float HP() const { return hp; }
    void SetHP(float value);
    float MaxHP() const { return Attribute.GetAttrValue(EAttrResultType::MaxHp); }
    virtual float AttackRange() const { return 3; }
    virtual bool IsLarge() const { return false; }   // so that it could hide several others
    virtual bool HasTitle() const { return false; }  // above its head
    std::optional<int> AttackTarget() const { return attackTarget; }
    // A taunted unit keeps the target that it has.
    virtual void SetAttackTarget(std::optional<int> value);
    // Called by CombatUnitMgr alone. They give what was lost and won; none when it can't be healed.
    virtual float ApplyDamage(Hit& hit, CombatUnitBase* assailant);
    virtual std::optional<float> ApplyHeal(float treatmentAmount);

    // ---- skills ----
    // Throws when it knows the skill already.
    void LearnSkill(NewSkillBase& skill);
    void ForgetSkill(NewSkillBase& skill);
    void AddAvailableSkill(NewSkillBase& skill);
    bool StartReleasingSkill(NewSkillBase& skill);

    // ---- movement ----
    // With the next physics step: until then Pos gives the old place.
    void SetPos(Engine::Vector2 value);
    void UpdatePos(Engine::Vector3 value);  // at once
    // One step; true when it ends at the goal. By its own speed when no length is given.
    bool TryMove2PosBySpeed(Engine::Vector3 target, std::optional<float> step = {});
    // Dead, dying and resting units turn only when forced.
    void UpdateDirection(Engine::Vector3 way, bool force = false);
    // Stands or walks, as it does now. Who falls goes on falling.
    void PlayStance();

    void OnSwitchStatus() override;
    void ClearStatus() override;

    Engine::Ref<Engine::SceneObject> bulletRoot;
    Engine::Ref<Engine::Collider> costomCollider;
    Engine::Ref<Engine::Body> body;

protected:
    // Others show their bar only while they are hurt.
    virtual bool IsBarAlwaysShown() const { return false; }
    // Where the numbers of its damage appear, seen from its place.
    virtual Engine::Vector2 WhereHit(const CombatUnitBase*) const { return aside; }

private:
    void UpdateHpBar();
    BOOST_DESCRIBE_CLASS(CombatUnitBase, (UnitFigure), (bulletRoot, costomCollider, body), (), ())
};

}
