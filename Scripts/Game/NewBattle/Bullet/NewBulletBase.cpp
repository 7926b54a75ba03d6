/*
 * Runs what all bullets share: setting up a flight, ageing, contacts, hits and death. Contacts
 * gather in preCollisions; each FixedTick picks from them whom to hit, strikes them and ends the
 * bullet once its hits are spent. Update moves it through the MoveMethod of its kind and counts
 * its age. OnDead only lists the bullet with BulletMgr, so its methods can still be called until
 * OnRecycle lets go of its object.
 */
#include "Scripts/Game/NewBattle/Bullet/NewBulletBase.h"

#include "Engine/Run/Random.h"
#include "Engine/Run/Time.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "Scripts/Game/NewBattle/Buff/BuffMgr.h"
#include "Scripts/Game/NewBattle/Bullet/BulletMgr.h"
#include "Scripts/Game/NewBattle/System/BattleSystemBase.h"
#include "Scripts/Game/NewBattle/System/CombatUnitMgr.h"
#include "Scripts/Game/NewBattle/System/Unit/Castle.h"
#include "Scripts/Game/NewBattle/System/Unit/HeroCombat.h"
#include "Scripts/Game/NewBattle/Turned.h"

using namespace Engine;
using OrbFramework::SoundMgr;

namespace Game {

// ---- one flight ----

NewBulletBase* NewBulletBase::Initialize(const BulletArguments& arguments) {
    // Must come first, since the lines below fill the same part. Members of derived classes aren't
    // touched, so each kind renews its own.
    static_cast<BulletFlight&>(*this) = {};
    Caster = arguments.caster;
    CASTER_ATTRIBUTE.SetSameValue(*arguments.attribute);
    Obj = arguments.obj;
    sourceSkillId = arguments.skillId;
    // Reads the text as a binary number, last digit lowest: "101" gives 5, which is castle and
    // mates.
    for (char digit : DATA().bulletCollisionLayer) collisionLayer = collisionLayer * 2 + (digit == '1');
    // The shooter keeps a bare pointer to this bullet; OnRecycle takes it out again by the same
    // Caster.
    if (DATA().destoryOnMove)
        if (auto* shooter = battleSystem->CombatUnitMgr->TryGetCombatUnit(Caster)) shooter->deadOnMove.push_back(this);
    // A ratio of 0.5 makes it one and a half times as large.
    float size = 1 + CASTER_ATTRIBUTE.GetAttrValue(EAttrResultType::BulletScaleRatio);
    Obj->transform.SetLocalScale({size, size, size});
    SoundMgr::Instance().PlayBulletSound(ID, "initSound");
    return this;
}

void NewBulletBase::Update() {
    MoveMethod();
    age += Time::Delta();
    // MoveMethod may have ended the flight already; OnDead then returns early.
    if (age >= DATA().lifeTime) OnDead();
    if (DATA().rotationSpeed != 0)
        Obj->transform.SetAngle(Obj->transform.Angle() + DATA().rotationSpeed * Time::Delta());
}

void NewBulletBase::OnDead() {
    // Lifetime, spent hits and MoveMethod can each end the same flight. Only the first call
    // counts, so the bullet is listed once and splits once.
    if (std::exchange(isDead, true)) return;
    battleSystem->BulletMgr->AddBullet2DeadList(*this);
    if (DATA().deadBullet != 0) Split();
}

// Into a fan around its direction; one without a direction starts anywhere.
void NewBulletBase::Split() {
    // Half the fan's width, to the negative side: 3 pieces at 30 degrees start at -30 and go on to
    // 0 and 30.
    int toFirst = DATA().separateAngle * (1 - DATA().deadBulletCount) / 2;
    Vector2 first = direction == Vector2{} ? Random::InsideUnitCircle().Normalized()
                                           : Turned(direction, static_cast<float>(toFirst));
    for (int i = 0; i < DATA().deadBulletCount; i++) {
        // Pieces inherit shooter, attributes and skill, so their hits count as those of this
        // bullet.
        NewBulletBase& piece =
            battleSystem->BulletMgr->GetBulletInstance(DATA().deadBullet, Caster, CASTER_ATTRIBUTE, sourceSkillId);
        piece.SetDirection(Turned(first, static_cast<float>(i * DATA().separateAngle)));
        piece.Obj->transform.SetPosition(Obj->transform.Position());
        piece.Obj->transform.SetUp(piece.Direction());
        // Last, because kinds such as Bullet_Spiral read their place and direction in Init.
        piece.Init();
    }
}

void NewBulletBase::OnRecycle() {
    // The shooter may have gone in the meantime, and its list with it.
    auto* shooter = DATA().destoryOnMove ? battleSystem->CombatUnitMgr->TryGetCombatUnit(Caster) : nullptr;
    if (shooter) std::erase(shooter->deadOnMove, this);
    Obj = nullptr;
}

// ---- contacts ----

void NewBulletBase::AddPreCollisions(CombatUnitBase& unit) {
    // Enter and stay can both report the same unit; twice in the list, it would be hit twice in
    // one step.
    if (MayHit(unit) && std::ranges::find(preCollisions, &unit) == preCollisions.end()) preCollisions.push_back(&unit);
}

// Who was shot by a hero that is gone counts as shot by a monster.
bool NewBulletBase::MayHit(const CombatUnitBase& unit) const {
    // The shooter and the target are tested first: their own layers admit them even where the mate
    // or enemy layer is missing. Without those layers they are judged like other units.
    if (unit.OnlyId == Caster && collisionLayer & SELF_COLLISION_LAYER) return true;
    if (&unit == Target && collisionLayer & TARGET_COLLISION_LAYER) return true;
    if (dynamic_cast<const Castle*>(&unit)) return collisionLayer & CASTLE_COLLISION_LAYER;
    bool isShotByHero = dynamic_cast<HeroCombat*>(battleSystem->CombatUnitMgr->TryGetCombatUnit(Caster));
    bool isMate = isShotByHero == (dynamic_cast<const HeroCombat*>(&unit) != nullptr);
    return collisionLayer & (isMate ? MATE_COLLISION_LAYER : ENEMY_COLLISION_LAYER);
}

void NewBulletBase::FixedTick() {
    if (DATA().attract != 0) Attract();
    std::vector<CombatUnitBase*> units = FindHits();
    if (!units.empty()) Strike(units);
    // A pause set in this step loses its first share at once: with 0.5 seconds and steps of 0.25,
    // the unit can be hit again two steps later.
    for (Pause& pause : collisionIntervalDic) pause.seconds -= Time::FixedDelta();
    std::erase_if(collisionIntervalDic, [](const Pause& pause) { return pause.seconds <= 0; });
    if (IsSpent()) OnDead();
}

void NewBulletBase::Attract() {
    attractTimer += Time::FixedDelta();
    if (attractTimer <= DATA().attractTimeGap) return;
    // Keeps the remainder, so that pulls don't drift later and later.
    attractTimer -= DATA().attractTimeGap;
    for (CombatUnitBase* unit : preCollisions) {
        Vector2 way = Obj->transform.Position() - unit->Pos();
        // Not beyond the bullet itself, or the unit would swing from side to side.
        float step = std::min(DATA().attract * Time::FixedDelta(), way.Length());
        unit->SetPos(Vector2(unit->Pos()) + way.Normalized() * step);
    }
}

// Several fixed steps can pass before a spent bullet is taken back.
std::vector<CombatUnitBase*> NewBulletBase::FindHits() {
    std::vector<CombatUnitBase*> units;
    // The spent test comes first, so a spent bullet doesn't advance the common timer.
    if (IsSpent() || !IsTimeToHit()) return units;
    for (CombatUnitBase* unit : preCollisions) {
        bool isPaused =
            std::ranges::any_of(collisionIntervalDic, [=](const Pause& pause) { return pause.unit == unit; });
        if (isPaused || !battleSystem->CombatUnitMgr->IsUnitOptional(unit->OnlyId)) continue;
        if (DATA().intervalType == EachInItsTime) collisionIntervalDic.push_back({unit, DATA().damageInterval});
        units.push_back(unit);
        hits++;
        // A penetrateCount of 0 allows one hit, 2 allows three; units further back in the list go
        // free.
        if (IsSpent()) break;
    }
    return units;
}

bool NewBulletBase::IsTimeToHit() {
    // With EachInItsTime the pauses of the single units decide. With AllTogether the timer runs
    // even when nobody is touched, and the first hit comes after a full interval.
    if (DATA().intervalType != AllTogether) return DATA().intervalType == EachInItsTime;
    intervalTimer += Time::FixedDelta();
    if (intervalTimer < DATA().damageInterval) return false;
    intervalTimer -= DATA().damageInterval;
    return true;
}

void NewBulletBase::Strike(const std::vector<CombatUnitBase*>& units) {
    SoundMgr::Instance().PlayBulletSound(ID, "hitSound");
    // Buffs go out before the damage, and also when the damage is zero, which is how a bullet can
    // do nothing but cast buffs.
    for (CombatUnitBase* unit : units)
        for (int buff : DATA().buffOnCollision)
            battleSystem->BuffMgr->CastBuffToTarget(buff, Caster, *unit, CASTER_ATTRIBUTE, sourceSkillId, this);
    float damage = CASTER_ATTRIBUTE.GetAttrValue(EAttrResultType::Attack) * DATA().damageScale;
    if (damage > 0) {
        // What a bonus card shoots comes from no skill.
        const auto* skill = OrbFramework::TableDataMgr::GetSingle<OrbFramework::SkillTableData>(sourceSkillId);
        Hit hit{.sourceSkillId = sourceSkillId, .isNormalAttack = skill && skill->isNormalAttack, .damage = damage};
        for (CombatUnitBase* unit : units)
            battleSystem->CombatUnitMgr->CauseDamage(Caster, CASTER_ATTRIBUTE, *unit, hit, true);
    }
    // After all units are dealt with, since a handler may change Target and preCollisions; units
    // is a separate list.
    Event_OnCollision.Raise();
}

}
