/*
 * Gives the common unit what a hero needs: a seat, an arrival, speech, a short growth and a record
 * of whom it attacks. Healing effects and the turn to speak go through MiscellaneousMgr, attackers
 * through CombatUnitMgr. Both are reached by way of BattleSystem, so OnUpdate does nothing once
 * the hero is recycled.
 */
#include "Scripts/Game/NewBattle/System/Unit/HeroCombat.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Contacts/Body.h"
#include "Engine/Contacts/Collider.h"
#include "Engine/Run/Random.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/BattleRows.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "Scripts/CommonComponent/PoolMgr/OpenField.h"
#include "Scripts/CommonComponent/PoolMgr/PoolMgr.h"
#include "Scripts/Game/NewBattle/Skill/NewSkillBase.h"
#include "Scripts/Game/NewBattle/System/BattleSystemBase.h"
#include "Scripts/Game/NewBattle/System/CombatUnitMgr.h"
#include "Scripts/Game/NewBattle/System/MiscellaneousMgr.h"
#include "Scripts/Game/NewBattle/System/Unit/HpBar.h"
#include "Scripts/Game/NewBattle/System/Unit/UnitPools.h"
#include "Scripts/Game/Util/RowOf.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(HeroCombat)

std::string HeroCombat::BlueprintOf(int heroId) {
    return heroId == 0 ? "HeroCombat" : OrbFramework::Format("HeroCombat_{0}", heroId);
}

// ---- life ----

void HeroCombat::Init(int onlyId, int lv, int tableId, Attributes attrs, BattleSystemBase& battleSystem,
                      std::optional<Vector2> spawnPos) {
    // Stored first, so that the seat is known while the other Init sets up skills and status.
    SpawnPos = spawnPos;
    Init(onlyId, lv, tableId, attrs, battleSystem);
}

void HeroCombat::Init(int onlyId, int lv, int tableId, Attributes attrs, BattleSystemBase& battleSystem) {
    HeroTableData = &RowOf<OrbFramework::HeroTableData>(tableId);
    liveliness = {};
    shadow->SetActive(true);
    CombatUnitBase::Init(onlyId, lv, tableId, attrs, battleSystem);
    // Has to follow the base Init, which sets up the skills that KnowsSkillOfClass searches.
    hpBar->Initialize(lv, KnowsSkillOfClass(1), KnowsSkillOfClass(2), 1, true);
}

bool HeroCombat::KnowsSkillOfClass(int skillClassify) const {
    return std::ranges::any_of(skills,
                               [=](auto& skill) { return skill.second->DATA().skillClassify == skillClassify; });
}

constexpr float speechLength = 2;  // seconds

void HeroCombat::OnDead(CombatUnitBase* killer) {
    MiscellaneousMgr& effects = *BattleSystem->MiscellaneousMgr;
    effects.RemoveHealEff(*this);
    talkText->Owner().SetActive(false);
    // Last words appear only if the hero gets the word; its own bubble is hidden either way.
    if (effects.TakeTheWord(speechLength)) PoolMgr::ShowDeadText(Owner(), speechLength);
    CombatUnitBase::OnDead(killer);
}

void HeroCombat::HideShadow() { shadow->SetActive(false); }

void HeroCombat::OnRecycle() {
    transSkeleton->Owner().SetActive(false);
    talkText->Owner().SetActive(false);
    SpawnPos.reset();
    CombatUnitBase::OnRecycle();
}

void HeroCombat::Arrive() {
    SetAlpha(0);
    hpBar->Owner().SetActive(false);
    transSkeleton->Owner().SetActive(true);
    auto& beam = transSkeleton->Play(0, "back", false);
    // The hero appears at an event inside the animation, not at its end. The event's name is
    // ignored, so any will do, but without one the hero would stay invisible.
    beam.Event_Occurred.Add(this, [this](const std::string&) {
        SetAlpha(1);
        hpBar->Owner().SetActive(true);
    });
    beam.Event_Completed.Add(this, [this] { transSkeleton->Owner().SetActive(false); });
}

void HeroCombat::ReturnToPool() { PoolMgr_HeroCombat::RecycleOne(*this); }

// ---- numbers ----

float HeroCombat::AttackRange() const { return HeroTableData->attackDistance; }

// The manager knows at all times whom the hero really attacks.
void HeroCombat::SetAttackTarget(std::optional<int> value) {
    CombatUnitMgr& units = *BattleSystem->CombatUnitMgr;
    units.ChangeMonsterAttackers(AttackTarget(), OnlyId, false);
    CombatUnitBase::SetAttackTarget(value);
    // Asks for the target again instead of using value, as a taunt may have kept the old one. A
    // taunted hero on 7 that is told to take 9 is removed from 7 and added to 7 again.
    units.ChangeMonsterAttackers(AttackTarget(), OnlyId, true);
}

std::optional<float> HeroCombat::ApplyHeal(float treatmentAmount) {
    auto healed = CombatUnitBase::ApplyHeal(treatmentAmount);
    // An empty optional compares as less than any number, so neither a refused heal nor one of 0
    // shows the effect.
    if (healed > 0.f) BattleSystem->MiscellaneousMgr->AddHealEff(*this);
    return healed;
}

// ---- liveliness ----

constexpr float GROWTH = .5f, GROWTH_SECONDS = .5f;

void HeroCombat::SkillChangeScale() {
    // OnUpdate takes the growth back once. A second one in the meantime would leave the hero too
    // large.
    if (liveliness.grownSeconds > 0) return;
    liveliness.grownSeconds = GROWTH_SECONDS;
    UpdateScaleCoefficient(GROWTH);
}

void HeroCombat::OnUpdate() {
    if (!BattleSystem) return;  // it has left
    TalkNowAndThen();
    if (liveliness.grownSeconds <= 0) return;
    liveliness.grownSeconds -= Time::Delta();
    if (liveliness.grownSeconds <= 0) UpdateScaleCoefficient(-GROWTH);
}

// Silence and words in turn. It waits while others speak.
void HeroCombat::TalkNowAndThen() {
    constexpr int firstText = 148200001, behindLastText = 148200021, textsOfSect = 10000;
    // These are references into liveliness, bound in the order of its fields, so reordering the
    // struct would mix them up.
    auto& [isTalk, talkTimes, cdTimes, grownSeconds] = liveliness;
    talkTimes += Time::Delta();
    if (talkTimes < cdTimes) return;
    // In a new life cdTimes is 0, which leads to a silence first. So nobody speaks in the first
    // frame.
    const bool isItsTurn = !isTalk && cdTimes > 0;
    // Nothing is reset here, so a hero that doesn't get the word asks again the next frame.
    if (isItsTurn && (IsDeadOrDying() || !BattleSystem->MiscellaneousMgr->TakeTheWord(speechLength))) return;

    isTalk = isItsTurn;
    talkTimes = 0;
    cdTimes = isTalk ? speechLength : static_cast<float>(Random::Range(30, 80));
    talkText->Owner().SetActive(isTalk);
    if (!isTalk) return;
    OpenField::speech = bubble;
    // Each sect has its own block of texts: sect 2 adds 20000, so its lines start at 148220001.
    int line = Random::Range(firstText, behindLastText) + HeroTableData->sect * textsOfSect;
    talkText->SetText(OrbFramework::L10Mgr::GetText(line));
}

}
