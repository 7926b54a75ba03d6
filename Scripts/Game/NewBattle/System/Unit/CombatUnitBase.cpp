/*
 * Carries a unit through one life: Init sets its numbers, skills and status, hits and heals go
 * through SetHP, and OnRecycle gives back what was borrowed. A skill waits in preparedskills until
 * StartReleasingSkill takes it out, and death or a change of status ends the one being released.
 * BattleSystem is there only from Init to OnRecycle, so whatever needs a manager has to run in
 * between.
 */
#include "Scripts/Game/NewBattle/System/Unit/CombatUnitBase.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Contacts/Body.h"
#include "Engine/Contacts/Collider.h"
#include "Engine/Run/Random.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/CommonComponent/PoolMgr/PoolMgr.h"
#include "Scripts/Game/NewBattle/Bullet/NewBulletBase.h"
#include "Scripts/Game/NewBattle/Skill/NewSkillBase.h"
#include "Scripts/Game/NewBattle/Skill/SkillMgr.h"
#include "Scripts/Game/NewBattle/StatusMachine/StatusMachineMgr.h"
#include "Scripts/Game/NewBattle/StepToward.h"
#include "Scripts/Game/NewBattle/System/BattleSystemBase.h"
#include "Scripts/Game/NewBattle/System/CombatUnitMgr.h"
#include "Scripts/Game/NewBattle/System/Unit/HpBar.h"
#include "Scripts/Game/NewBattle/Turned.h"

#include <stdexcept>

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(CombatUnitBase)

// ---- life ----

void CombatUnitBase::Init(int onlyId, int lv, int tableId, Attributes attrs, BattleSystemBase& battleSystem) {
    // Resets the UnitState part alone and must come first, or it would wipe what the lines below
    // set.
    static_cast<UnitState&>(*this) = {};
    ResetFigure();
    BattleSystem = &battleSystem;
    OnlyId = onlyId;
    LV = lv;
    TableId = tableId;
    for (const auto& [type, value] : attrs) Attribute.ResetAttrValue(static_cast<EAttrType>(type), value);
    // Life starts full. MaxHP reads the attributes, so they have to be set by now.
    SetHP(MaxHP());
    battleSystem.SkillMgr->InitializeSkill(*this);
    battleSystem.StatusMgr->InitStatus(*this);
    Init2IdleStatus();
}

void CombatUnitBase::OnDead(CombatUnitBase*) {
    Event_BeforeDead.Raise();
    // Listeners of the first event run before the skill is ended, those of the second after it.
    if (ReleasingSkill) ReleasingSkill->EndSkill(true);
    Event_OnDead.Raise();
}

void CombatUnitBase::OnRecycle() {
    ClearStatus();
    // Has to come before the target is cleared: a taunted unit would hold on to the one it has.
    taunt.clear();
    SetAttackTarget({});
    skeleton->ClearTracks();
    for (auto& [id, skill] : skills) BattleSystem->SkillMgr->RemoveSkill(*skill);
    skills.clear();
    preparedskills = {};
    Buffs.clear();  // BuffMgr takes them back
    Event_OnAddBuff = nullptr;
    ReleasingSkill = nullptr;
    // Last, because recycling the status, clearing a hero's target and removing skills all go
    // through it.
    BattleSystem = nullptr;
}

void CombatUnitBase::OnSwitchStatus() {
    if (ReleasingSkill) ReleasingSkill->EndSkill(false);
}

void CombatUnitBase::ClearStatus() { BattleSystem->StatusMgr->RecycleStatus(*this); }

// ---- numbers ----

void CombatUnitBase::SetHP(float value) {
    hp = value;
    UpdateHpBar();
}

void CombatUnitBase::UpdateHpBar() {
    if (!hpBar) return;
    hpBar->SetHpValue(hp / MaxHP());
    // With 100 at most, the bar is hidden at 100, shown at 99 and hidden again at 0. The small
    // margin keeps a rounding error from showing a full bar.
    hpBar->Owner().SetActive(hp > 0 && (IsBarAlwaysShown() || std::abs(MaxHP() - hp) > .01f));
}

void CombatUnitBase::SetAttackTarget(std::optional<int> value) {
    // A taunted unit without a target may still get its first one; after that it can neither
    // change nor lose it.
    if (!attackTarget || taunt.empty()) attackTarget = value;
}

float CombatUnitBase::ApplyDamage(Hit& hit, CombatUnitBase* assailant) {
    Event_BeforeCalTakeDamage.Raise(hit, assailant);
    // Defence is subtracted, but a hit takes at least 1: 10 against 4 gives 6, against 15 it gives
    // 1. The result is written back into the hit for the listeners below. Life isn't held at zero,
    // so 3 less 6 leaves -3.
    hit.damage = std::max(hit.damage - Attribute.GetAttrValue(EAttrResultType::Defence), 1.f);
    SetHP(hp - hit.damage);
    PoolMgr::ShowDemage(Owner(), hit.damage, hit.isCrit ? "FFF77D" : "ff3838", hit.isCrit, WhereHit(assailant));
    ChangeMaterial();
    Event_AfterTakeDamage.Raise(hit, assailant);
    return hit.damage;
}

std::optional<float> CombatUnitBase::ApplyHeal(float treatmentAmount) {
    if (treatmentAmount <= 0 || !BattleSystem->CombatUnitMgr->IsUnitOptional(OnlyId)) return {};
    // The least of 1 applies before the ratio: .4 with a ratio of .5 becomes 1.5.
    float amount = std::max(treatmentAmount, 1.f) * (Attribute.GetAttrValue(EAttrResultType::HealAddictionRatio) + 1);
    // No more than is missing: at 95 of 100 a heal of 20 gives 5. At full life the result is 0,
    // not empty, and no number pops up.
    float healed = std::min(amount, MaxHP() - hp);
    SetHP(hp + healed);
    if (healed >= 1) PoolMgr::ShowDemage(Owner(), healed, "b3f092", false, aside);
    return healed;
}

// ---- skills ----

void CombatUnitBase::LearnSkill(NewSkillBase& skill) {
    if (!skills.emplace(skill.ID, &skill).second)
        throw std::logic_error(OrbFramework::Format("unit {0} knows skill {1} already", TableId, skill.ID));
    Event_AfterLearnSkill.Raise(skill);
}

void CombatUnitBase::ForgetSkill(NewSkillBase& skill) {
    skills.erase(skill.ID);
    skill.forgot = true;
}

void CombatUnitBase::AddAvailableSkill(NewSkillBase& skill) { preparedskills.Add(skill.Priority, &skill); }

bool CombatUnitBase::StartReleasingSkill(NewSkillBase& skill) {
    // It leaves the queue before the checks, so a refused skill is no longer prepared either.
    preparedskills.Remove(&skill);
    if (!lockSkillRelease.empty() || !skill.TARGET_GETTER(skill)) {
        skill.OnNoTarget();
        return false;
    }
    skill.StartSkill();
    ReleasingSkill = &skill;
    return true;
}

// ---- movement ----

void CombatUnitBase::SetPos(Vector2 value) { body->MoveTo(value); }

void CombatUnitBase::UpdatePos(Vector3 value) { GetTransform().SetPosition(value); }

bool CombatUnitBase::TryMove2PosBySpeed(Vector3 target, std::optional<float> step) {
    if (!lockMove.empty()) return false;
    // The list is emptied before the loop, so whatever a dying bullet does to it can't disturb the
    // iteration.
    for (NewBulletBase* bullet : std::exchange(deadOnMove, {})) bullet->OnDead();

    Vector2 pos = Pos(), way = Vector2(target) - pos;
    UpdateDirection(way);
    way = Turned(way, Random::Range(-5.f, 5.f));  // nobody walks like a ruler
    float speed = Attribute.GetAttrValue(EAttrResultType::MoveSpeed);
    const Vector2 goal = pos + way, next = StepToward(pos, goal, step.value_or(speed * Time::Delta()));
    SetPos(next);
    // Compares the computed place, since Pos still gives the old one. The goal is the turned one,
    // so arriving may leave the unit slightly beside the target.
    return (goal - next).Length() <= 1e-5f;
}

void CombatUnitBase::PlayStance() {
    if (IsDeadOrDying()) return;
    // A unit that may not move stands, even if its status would have it walk.
    bool isStanding = !lockMove.empty() || CurrentStatus == StatusType::Idle || CurrentStatus == StatusType::Attack;
    PlayAnimation(isStanding ? AnimationName_Idle() : AnimationName_Move, true);
}

void CombatUnitBase::UpdateDirection(Vector3 way, bool force) {
    bool isResting = CurrentStatus == StatusType::Idle || IsDeadOrDying();
    // A way straight up or down changes neither facing nor Direction unless forced. Otherwise {3,
    // 4} gives facing -1 and Direction {.6, .8}.
    if (!force && (way.x == 0 || isResting)) return;
    facing = way.x > 0 ? -1 : 1;
    Direction = Vector2(way).Normalized();
}

}
