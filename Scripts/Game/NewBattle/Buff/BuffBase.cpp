/*
 * Carries a buff from its table row through one use after another. The constructor parses the row
 * once. Initialize then resets the state of the last use and takes the caster and target, which
 * OnBuffStart needs; OnUpdate counts the time down and asks Parent to end the buff. OnRecycle
 * takes back what the start added.
 */
#include "Scripts/Game/NewBattle/Buff/BuffBase.h"

#include "OrbFramework/Util/ParseText.h"
#include "OrbFramework/Util/Text.h"
#include "Scripts/Game/NewBattle/Buff/BuffMgr.h"
#include "Scripts/Game/NewBattle/System/BattleSystemBase.h"
#include "Scripts/Game/NewBattle/System/Unit/CombatUnitBase.h"

using namespace OrbFramework;

namespace Game {

// ---- the row ----

static std::vector<std::string> SplitParameters(std::string_view text) {
    std::vector<std::string> pieces;
    while (!text.empty()) {
        // Brackets and commas cut alike, and empty pieces are dropped: "[2,5],[0.3]" gives "2",
        // "5" and "0.3".
        size_t end = std::min(text.find_first_of("[,]"), text.size());
        if (end > 0) pieces.emplace_back(text.substr(0, end));
        text.remove_prefix(std::min(end + 1, text.size()));
    }
    return pieces;
}

template <class Number>
static Number NumberOf(std::string_view text) {
    if (auto number = ParseNumber<Number>(Trim(text))) return *number;
    throw std::logic_error(Format("\"{0}\" is no number", text));
}

// Counts objects, not uses: a buff that is used again keeps its number.
static int nextOnlyId = 0;

BuffBase::BuffBase(const BuffArguments& arguments)
    : PoolItem(arguments), ID(DATA().id), PARSED_DATAS(SplitParameters(DATA().effectParam)), onlyId(nextOnlyId++) {
    SetBuffCondition();
    // Added here and not in Initialize, because the object is used repeatedly and a second
    // listener would count each trigger twice.
    Event_OnTrigger.Add([this](auto&) { triggerdTimes++; });
}

template <class Number>
std::vector<Number> BuffBase::ParseNumbers() const {
    std::vector<Number> numbers;
    for (const std::string& piece : PARSED_DATAS) numbers.push_back(NumberOf<Number>(piece));
    return numbers;
}
// The template's body is in this file, so other files can link only to the two types named here.
template std::vector<int> BuffBase::ParseNumbers() const;
template std::vector<float> BuffBase::ParseNumbers() const;

std::vector<std::pair<int, float>> BuffBase::ParsePairs() const {
    std::vector<float> numbers = ParseNumbers<float>();
    std::vector<std::pair<int, float>> pairs;
    // "1,0.5,2,0.8" gives (1, 0.5) and (2, 0.8). With an odd count `at` throws for the missing
    // partner.
    for (size_t i = 0; i < numbers.size(); i += 2)
        pairs.emplace_back(Engine::Saturate<int>(numbers[i]), numbers.at(i + 1));
    return pairs;
}

// "[2,5],[],[0.3]" holds the numbers of three conditions.
static std::vector<std::vector<float>> ParseConditionParams(std::string_view text) {
    std::vector<std::vector<float>> groups;
    if (text.empty()) return groups;
    while (text.starts_with('[')) text.remove_prefix(1);
    while (text.ends_with(']')) text.remove_suffix(1);
    // The example above arrives here as "2,5],[],[0.3". The passes take "2,5", nothing, and "0.3",
    // each time skipping the three characters between two groups. The empty group is kept, so that
    // the groups stay in step with the conditions.
    for (size_t end = 0; end != text.npos; text.remove_prefix(end == text.npos ? 0 : end + 3)) {
        end = text.find("],[");
        std::string_view group = text.substr(0, end);
        auto& numbers = groups.emplace_back();
        if (group.empty()) continue;
        for (std::string_view piece : Split(group, ',')) numbers.push_back(NumberOf<float>(piece));
    }
    return groups;
}

void BuffBase::SetBuffCondition() {
    auto groups = ParseConditionParams(DATA().triggerConditionParams);
    // A condition without numbers still needs its empty group, as `at` throws when there are fewer
    // groups than conditions.
    for (size_t i = 0; i < DATA().triggerConditions.size(); i++)
        AddCondition(static_cast<ConditionType>(DATA().triggerConditions[i]), groups.at(i));
}

std::string BuffBase::ToString() const { return Format("onlyid{0} buffType{1}", onlyId, DATA().scriptId); }

// ---- one use ----

BuffBase* BuffBase::Initialize(const BuffArguments& arguments) {
    // Resets only the BuffUse part; what the constructor set in BuffBase itself, such as
    // PARSED_DATAS and onlyId, stays.
    static_cast<BuffUse&>(*this) = {};
    Caster = arguments.caster;
    Parent = arguments.target;
    CASTER_ATTRIBUTE.SetSameValue(*arguments.attribute);
    sourceSkillId = arguments.sourceSkillId;
    TriggerBullet = arguments.triggerBullet;
    return this;
}

void BuffBase::OnBuffStart() {
    Layer = 1;
    vfx.Play(DATA().effectName);
    AdjustVFXPos();
    Parent->animSuffix += DATA().animationLastName;
    // A negative duration sets no time, and without one OnUpdate never ends the buff.
    if (DATA().durationTime >= 0) RemainTime = DATA().durationTime;
    for (auto& [type, condition] : Conditions) condition->Reset();
    // When there are no conditions, or only filters, no event would set the buff off, so it
    // triggers at once.
    if (!WaitsForEvent()) OnTrigger();
}

bool BuffBase::WaitsForEvent() const {
    return std::ranges::any_of(Conditions, [](auto& condition) { return !condition.second->IsFilter(); });
}

bool BuffBase::TriggerLimitation() const {
    // A maximum below 1 means no limit; with 3 the limit is reached after the third trigger.
    return DATA().triggerMaxCount >= 1 && triggerdTimes >= DATA().triggerMaxCount;
}

void BuffBase::OnUpdate(float deltaTime) {
    if (!RemainTime) return;
    *RemainTime -= deltaTime;
    // The step that uses up the time is not added to Duration.
    if (*RemainTime <= 0) return Parent->EndBuff(*this);
    Duration += deltaTime;
}

void BuffBase::OnRefresh(const BuffBase* otherBuff) {
    enum OverlayType { AddsLayer = 2, EndsAtMostLayers = 3 };
    if (otherBuff) CASTER_ATTRIBUTE.SetSameValue(otherBuff->CASTER_ATTRIBUTE);
    for (auto& [type, condition] : Conditions) condition->OnRefresh();
    if (DATA().overlayType == AddsLayer) Layer = std::min(Layer + 1, DATA().maxLayers);
    // With maxLayers 3, a buff that started at layer 1 ends here on its second refresh and its
    // time isn't renewed, while AddsLayer would stay at 3 and go on.
    if (DATA().overlayType == EndsAtMostLayers && ++Layer >= DATA().maxLayers) return Parent->EndBuff(*this);
    if (RemainTime) RemainTime = DATA().durationTime;
}

void BuffBase::OnBuffEnd() {
    // Comes before the event, so listeners hear of the end after the effect has been undone.
    Undo();
    Event_OnBuffEnd.Raise(*this);
}

void BuffBase::OnBuffRemove() {
    Undo();
    Event_OnBuffRemove.Raise(*this);
}

void BuffBase::OnRecycle() {
    for (auto& [type, condition] : Conditions) condition->SetSwitch(false);
    // A buff that never started has added no suffix, and going on could erase an equal one that
    // belongs to another buff.
    if (!HasStarted()) return;
    vfx.StopLoop();
    size_t suffix = Parent->animSuffix.find(DATA().animationLastName);
    // Erases a single occurrence, so when two buffs added the same suffix, the other's remains.
    if (suffix != std::string::npos) Parent->animSuffix.erase(suffix, DATA().animationLastName.size());
    Layer = 0;
}

BuffBase* BuffBase::CastBuff(int buffId, CombatUnitBase& target) const {
    // The new buff gets this one's caster, attributes and skill, as if it came from the same cast.
    return battleSystem->BuffMgr->CastBuffToTarget(buffId, Caster, target, CASTER_ATTRIBUTE, sourceSkillId);
}

void BuffBase::AdjustVFXPos() const { vfx.Follow(*Parent, DATA().bindBoneName, DATA().effectFlip); }

}
