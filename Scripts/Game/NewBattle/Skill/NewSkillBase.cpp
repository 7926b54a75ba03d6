/*
 * Runs a unit's skill through its cycle: it cools, waits in the caster's list, winds up, takes
 * effect, winds down and cools again. Update advances the timed phases according to progress,
 * while AddTargets and StartSkill, or OnNoTarget, take it out of waiting. What belongs to one
 * owner sits in SkillUse, which Initialize renews when the pooled object is handed out again.
 * Derived kinds supply the effect through StartEffect, UpdateEffect and EndEffect.
 */
#include "Scripts/Game/NewBattle/Skill/NewSkillBase.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Run/Time.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/Game/NewBattle/BlueprintPools.h"
#include "Scripts/Game/NewBattle/Buff/BuffMgr.h"
#include "Scripts/Game/NewBattle/Bullet/BulletMgr.h"
#include "Scripts/Game/NewBattle/Skill/SkillMgr.h"
#include "Scripts/Game/NewBattle/Skill/WarningRange.h"
#include "Scripts/Game/NewBattle/System/BattleSystemBase.h"
#include "Scripts/Game/NewBattle/System/CombatUnitMgr.h"
#include "Scripts/Game/NewBattle/System/Unit/HpBar.h"
#include "Scripts/Game/Util/EquipUtil.h"

using Engine::Time;
using OrbFramework::Debug;
using OrbFramework::SoundMgr;

namespace Game {

constexpr float RETRY_COOL_DOWN = .5f;  // seconds, when there was no target
// EndSkill takes the skill with this id from its caster after one use, as if it were forgotten.
constexpr int SINGLE_USE_SKILL = 70000003;

// ---- one use ----

NewSkillBase::NewSkillBase(const SkillArguments& arguments)
    : PoolItem(arguments), ID(DATA().id), Priority(DATA().priority),
      TARGET_GETTER(TargetGetterOf(DATA().targetRule, ID)) {
    // Conditions are built once per object. That holds for later owners because SkillMgr keeps a
    // pool for each skill id, so the row stays the same.
    SetCondtions(DATA().skillConditions, DATA().skillConditionParas);
}

NewSkillBase* NewSkillBase::Initialize(const SkillArguments& arguments) {
    // Replaces only the SkillUse part; the id, the target getter and the conditions stay. It must
    // come first, as the lines below fill it again.
    static_cast<SkillUse&>(*this) = {};
    Caster = arguments.caster;
    FULL_ANIM_TIME = Caster->skeleton->Duration(DATA().skillAnimName);
    if (!Caster->HasBone(DATA().bindBoneName)) Debug::LogE("未找到技能挂点" + DATA().bindBoneName);
    for (auto& [type, condition] : Conditions) condition->Reset();
    // Set before the cool-down: a skill with a cool-down of 0 triggers at once, and
    // OnTriggerSuccess moves it to Waiting only from Cooling.
    progress = SkillProgress::Cooling;
    SetSkillCoolDown(DATA().cd);
    SetCoolDown(DATA().cd);
    return this;
}

void NewSkillBase::OnRecycle() {
    RecycleWarningObjs();
    vfx.StopLoop();
    progress = SkillProgress::UnInit;
    for (auto& [type, condition] : Conditions) condition->SetSwitch(false);
    // The caster is still needed here, so it is cleared last.
    if (Caster) Caster->preparedskills.Remove(this);
    Caster = nullptr;
}

// ---- cool-down ----

void NewSkillBase::SetSkillCoolDown(float value) {
    skillCoolDown = value;
    // A shorter cool-down also cuts what is left: with 8 seconds to go, a new total of 5 leaves 5.
    if (coolDown > value) SetCoolDown(value);
}

void NewSkillBase::SetCoolDown(float value) {
    coolDown = value;
    // The bar shows the part that is done: 4 of 10 seconds left give .6. Without a cool-down it is
    // full, which also avoids a division by 0.
    if (Caster->hpBar)
        Caster->hpBar->SetSkillValue(DATA().skillClassify, skillCoolDown > 0 ? 1 - coolDown / skillCoolDown : 1);
    // While the skill is still Cooling this comes again with each update, so a skill whose
    // conditions refuse it now gets another try in the next frame.
    if (coolDown <= 0) OnTrigger();
}

// A skill cools twice as fast as time passes, and faster with the caster's own reduction.
void NewSkillBase::CoolingUpdate() {
    float rest = 1 - Caster->Attribute.GetAttrValue(EAttrResultType::SkillCoolDown);
    // With .1 seconds passed, the default speed of 1 and a reduction of .5, it takes off .1 * 2 /
    // .5 = .4 seconds. A reduction of 1 or more ends the cool-down at once.
    SetCoolDown(rest <= 0 ? 0 : coolDown - Time::Delta() * (singleCooldownSpeed + 1) / rest);
}

// A condition may fire during a cast: then the skill is ready again, but the cast goes on.
std::optional<float> NewSkillBase::OnTriggerSuccess(const TriggerArgument&) {
    // After OnRecycle there is no caster whose list could take the skill.
    if (!Caster) return {};
    Caster->AddAvailableSkill(*this);
    if (progress == SkillProgress::Cooling) progress = SkillProgress::Waiting;
    return {};
}

// ---- a cast ----

bool NewSkillBase::AddTargets(const std::vector<CombatUnitBase*>& targets) {
    if (targets.empty()) return false;
    // Appends, so whoever chooses targets anew must clear the list first. Ids are kept instead of
    // pointers because a unit may be gone before the strike; CheckIfAnyValidTarget sorts those
    // out.
    for (const CombatUnitBase* target : targets) curReleaseTarget.push_back(target->OnlyId);
    casterDirection = Engine::Vector2(targets.front()->Pos() - Caster->Pos()).Normalized();
    skillReleaseDirection = casterDirection;
    return true;
}

void NewSkillBase::OnNoTarget() {
    curReleaseTarget.clear();
    progress = SkillProgress::Cooling;
    SetCoolDown(RETRY_COOL_DOWN);
}

void NewSkillBase::StartSkill() {
    progress = SkillProgress::WindUp;
    PlaySound("windupSound");
    Caster->PlayAnimation(DATA().windupAnimation.empty() ? DATA().skillAnimName : DATA().windupAnimation, true, true);
    Caster->UpdateDirection(casterDirection);
    SetAnimationSpeed(1);
    for (int buff : DATA().selfBuffs)
        battleSystem->BuffMgr->CastBuffToTarget(buff, Caster->OnlyId, *Caster, CASTER_ATTRIBUTE, ID);
    // The order matters from here: the places must be known before the warnings are put on them,
    // and the cast length sets the animation speed that the visual effect takes over.
    UpdateSkillReleaseSpatialInfo();
    ChooseCastLength();
    vfx.Play(DATA().effectName, AnimationSpeed());
    ShowWarningObjs();
}

// A fast normal attack hurries its animation, a slow one idles behind it.
void NewSkillBase::ChooseCastLength() {
    curSkillDuration = FULL_ANIM_TIME;
    if (!DATA().isNormalAttack) {
        if (DATA().continueTime != 0) curSkillDuration = DATA().continueTime;
        return;
    }
    // With an animation of 1 second, a length of 1.5 plays it normally and idles for .5; a length
    // of .5 plays it at double speed.
    float length = NormalAttackLength();
    if (length > FULL_ANIM_TIME) {
        normalAttackCD = length - FULL_ANIM_TIME;
    } else {
        curSkillDuration = length;
        SetAnimationSpeed(FULL_ANIM_TIME / length);
    }
}

float NewSkillBase::NormalAttackLength() const {
    constexpr float longest = 10;  // the slowest would never strike
    float speed = Caster->Attribute.GetAttrValue(EAttrResultType::AttackSpeed);
    float perSecond = EquipUtil::BlowsPerSecond(speed - EquipUtil::normalAttackSpeed);
    // 2 blows per second give .5 seconds, .05 give 10 instead of 20. Zero and negative rates end
    // at 10 too, without a division by 0.
    return perSecond * longest > 1 ? 1 / perSecond : longest;
}

void NewSkillBase::Update() {
    Event_BeforeUpdate.Raise(*this);
    // The timer stands still while the caster is dying, so the cast doesn't move on.
    if (IsCast() && !Caster->IsDeadOrDying()) skillTimer += Time::Delta();
    if (IsCast()) vfx.Follow(*Caster, DATA().bindBoneName, true);
    // One phase is handled per call: an effect that starts now has its first UpdateEffect in the
    // next. Waiting and UnInit do nothing, which keeps a removed skill quiet until it is recycled.
    if (progress == SkillProgress::Cooling)
        CoolingUpdate();
    else if (progress == SkillProgress::WindUp)
        WindUpUpdate();
    else if (progress == SkillProgress::Duration)
        DurationUpdate();
    else if (progress == SkillProgress::WindDown)
        WindDownUpdate();
}

void NewSkillBase::WindUpUpdate() {
    // A hurried animation strikes earlier: .4 seconds at double speed become .2.
    float releaseTime = DATA().skillForward / AnimationSpeed();
    if (skillTimer >= releaseTime) {
        RecycleWarningObjs();
        PlaySound("releaseSound");
        bool lasts = StartEffect();
        // Setting progress after the cast has ended would bring it back to life, so it is checked
        // first.
        if (!IsCast()) return;  // nobody was left to be hit
        progress = lasts ? SkillProgress::Duration : SkillProgress::WindDown;
    }
    // The skill's own animation ends with the release.
    if (skillTimer + FULL_ANIM_TIME >= releaseTime && !DATA().windupAnimation.empty())
        Caster->PlayAnimation(DATA().skillAnimName, false);
}

void NewSkillBase::DurationUpdate() {
    if (UpdateEffect()) return;
    progress = SkillProgress::WindDown;
    EndEffect();
}

void NewSkillBase::WindDownUpdate() {
    if (skillTimer < curSkillDuration) return;
    // Between the two limits the caster idles: with a cast of 1 second and .5 behind it, from 1 to
    // 1.5.
    if (skillTimer >= curSkillDuration + normalAttackCD) return EndSkill(true);
    SetAnimationSpeed(1);
    Caster->PlayAnimation(Caster->AnimationName_Idle(), true);
}

void NewSkillBase::EndSkill(bool recalCoolDown) {
    Event_BeforeEnd.Raise(*this);
    if (!Caster) return Debug::LogE(OrbFramework::Format("技能{0}错误 释放者为空", ID));
    RecycleWarningObjs();
    // Must be read before progress goes back to Cooling. A cast that is broken off during its
    // wind-up isn't spent and gets a cool-down of 0.
    bool isSpent = recalCoolDown || progress == SkillProgress::Duration || progress == SkillProgress::WindDown;
    SetCoolDown(isSpent ? skillCoolDown : 0);
    if (coolDown == 0) vfx.Stop();
    vfx.StopLoop();

    progress = SkillProgress::Cooling;
    skillTimer = normalAttackCD = 0;
    curReleaseTarget.clear();
    for (auto& [type, condition] : Conditions) condition->Reset();
    SoundMgr::Instance().StopLoopSound(std::exchange(audioSources, {}));

    Caster->ReleasingSkill = nullptr;
    SetAnimationSpeed(1);
    Caster->PlayStance();
    // Comes last, because the lines above still work on the caster.
    if (forgot || ID == SINGLE_USE_SKILL) LeaveCaster();
}

void NewSkillBase::LeaveCaster() {
    auto known = Caster->skills.find(ID);
    // The caster may hold another object under the same id by now, which must stay.
    if (known != Caster->skills.end() && known->second == this) Caster->skills.erase(known);
    Caster->preparedskills.Remove(this);
    battleSystem->SkillMgr->RemoveSkill(*this);
}

// ---- for kinds ----

bool NewSkillBase::StartEffect() {
    // Freezes the attributes for this cast, so that bullets shot later still use the values of
    // this moment. Kinds that override this call it first.
    CASTER_ATTRIBUTE.SetSameValue(Caster->Attribute);
    return false;
}

bool NewSkillBase::CheckIfAnyValidTarget() {
    // Ids that are no longer valid drop out, and the rest keep their order.
    std::erase_if(curReleaseTarget, [this](int id) { return !battleSystem->CombatUnitMgr->IsUnitOptional(id); });
    if (!curReleaseTarget.empty()) return true;
    OnNoValidTarget();
    return false;
}

NewBulletBase& NewSkillBase::TakeBullet() {
    return battleSystem->BulletMgr->GetBulletInstance(DATA().bulletId, Caster->OnlyId, CASTER_ATTRIBUTE, ID);
}

// ---- show ----

void NewSkillBase::PlaySound(std::string_view playType) {
    // Players are kept so that EndSkill can stop their loops.
    if (auto* player = SoundMgr::Instance().PlaySkillSound(ID, playType)) audioSources.push_back(player);
}

static BlueprintPools warningObjPools("WarningRangeBlueprint_{0}");  // for the skills of all battles

void NewSkillBase::ShowWarningObjs() {
    if (DATA().warningBlueprintId == 0) return;
    for (const SpatialInfo& place : SkillReleaseSpatialInfo) {
        Engine::SceneObject& warning = warningObjPools.Take(DATA().warningBlueprintId);
        warning.transform.SetPosition(place.Position);
        warning.transform.SetRight(place.Direction);
        warning.Get<WarningRange>()->Grow(DATA().skillForward);
        warningObjs.push_back(&warning);
    }
}

void NewSkillBase::RecycleWarningObjs() {
    // The list is emptied as it is read, so release, end and recycling can each call this without
    // returning a warning twice.
    for (Engine::SceneObject* warning : std::exchange(warningObjs, {}))
        warningObjPools.Return(DATA().warningBlueprintId, *warning);
}

void NewSkillBase::SetAnimationSpeed(float speed) const { Caster->skeleton->SetTimeScale(speed); }

float NewSkillBase::AnimationSpeed() const { return Caster->skeleton->TimeScale(); }

}
