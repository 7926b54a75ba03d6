#pragma once

#include "Engine/Core/Math.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "OrbFramework/Module/TableMgr/BattleRows.h"
#include "Scripts/Game/NewBattle/Condition/IConditionContainer.h"
#include "Scripts/Game/NewBattle/PoolItem.h"
#include "Scripts/Game/NewBattle/Skill/SpatialInfo.h"
#include "Scripts/Game/NewBattle/Skill/TargetGetters.h"
#include "Scripts/Game/NewBattle/System/Unit/AttributeCollection.h"
#include "Scripts/Game/NewBattle/UnitEffect.h"

#include <vector>

namespace Engine {
class SceneObject;
}

namespace Game {

class NewBulletBase;

struct SkillArguments : PoolArguments {
    CombatUnitBase* caster = nullptr;
};

// UnInit: removed. Waiting: ready, in its caster's list. From WindUp on it is cast.
enum class SkillProgress { UnInit, Cooling, Waiting, WindUp, Duration, WindDown };

// What changes while one unit has the skill; renewed as a whole for the next unit.
struct SkillUse {
    CombatUnitBase* Caster = nullptr;
    SkillProgress progress = SkillProgress::UnInit;
    AttributeCollection CASTER_ATTRIBUTE;  // the caster's, when the effect starts
    float FULL_ANIM_TIME = 0;              // seconds of its animation, which differ from caster to caster
    float singleCooldownSpeed = 1;
    float coolDown = 0, skillCoolDown = 0;  // seconds left, and in all
    float skillTimer = 0;                   // seconds since the cast started
    float curSkillDuration = 0;             // seconds of the cast
    float normalAttackCD = 0;               // seconds to idle behind it
    Engine::Vector2 casterDirection, skillReleaseDirection;
    std::vector<int> curReleaseTarget;  // ids, in the getter's order
    std::vector<SpatialInfo> SkillReleaseSpatialInfo;
    OrbFramework::SoundMgr::Sounds audioSources;
    std::vector<Engine::SceneObject*> warningObjs;  // lent while it winds up
    UnitEffect vfx;
    bool forgot = false;  // leaves its caster after its next cast
};

// What a unit can do: it cools down, waits for its turn, winds up, takes effect and ends. Kinds register with
// REGISTER_POOLED(NewSkillBase, Skill_...) and say what the effect is.
class NewSkillBase : public PoolItem<NewSkillBase, SkillArguments>, public IConditionContainer, public SkillUse {
public:
    explicit NewSkillBase(const SkillArguments& arguments);

    const int ID;
    const int Priority;
    const TargetGetter TARGET_GETTER;
    const OrbFramework::SkillTableData& DATA() const {
        return static_cast<const OrbFramework::SkillTableData&>(*DATA_BASE);
    }

    NewSkillBase* Initialize(const SkillArguments& arguments) override;
    BattleSystemBase* BattleSystem() const override { return battleSystem; }
    CombatUnitBase* Container() const override { return Caster; }
    virtual void OnRecycle();

    // ---- cool-down ----
    float CoolDown() const { return coolDown; }
    // At 0 it tries to become ready.
    void SetCoolDown(float value);
    float SkillCoolDown() const { return skillCoolDown; }
    void SetSkillCoolDown(float value);
    void SetCooldownSpeed(float increment) { singleCooldownSpeed += increment; }

    // ---- a cast ----
    // The getters' last step: turns to the first one. False when there is none.
    bool AddTargets(const std::vector<CombatUnitBase*>& targets);
    void StartSkill();
    void OnNoTarget();
    // Interrupted while it winds up it costs no cool-down, unless that is wanted.
    void EndSkill(bool recalCoolDown);
    void Update();
    float NormalAttackLength() const;  // seconds

    // For kinds, and for those who drive a skill without its unit.
    virtual void UpdateSkillReleaseSpatialInfo() { SkillReleaseSpatialInfo.clear(); }
    // True while the effect lasts.
    virtual bool StartEffect();
    virtual bool UpdateEffect() { return false; }
    virtual void EndEffect() {}

protected:
    // Forgets the dead; false when nobody is left.
    bool CheckIfAnyValidTarget();
    virtual void OnNoValidTarget() {}
    // Place it, give it a direction or a target, then call its Init.
    NewBulletBase& TakeBullet();
    std::optional<float> OnTriggerSuccess(const TriggerArgument& argument) override;

private:
    bool IsCast() const { return progress >= SkillProgress::WindUp; }
    void SetAnimationSpeed(float speed) const;
    float AnimationSpeed() const;
    void PlaySound(std::string_view playType);
    // On the ground, where the skill will strike.
    void ShowWarningObjs();
    void RecycleWarningObjs();
    void ChooseCastLength();
    void CoolingUpdate();
    void WindUpUpdate();
    void DurationUpdate();
    void WindDownUpdate();
    void LeaveCaster();
};

}
