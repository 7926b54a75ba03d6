/*
 * Turns monster deaths into rewards and bonus cards. Each death first rolls the monster's drops
 * into REWARD_DIC, then adds its experience; when that reaches the next step, the battle is paused
 * and cards are offered. The chosen card leaves the stock and is cast on the units present and on
 * those that spawn later. Start refills the stock and the steps, so no choice carries over to the
 * next battle.
 */
#include "Scripts/Game/NewBattle/System/BonusMgr.h"

#include "Engine/Run/Random.h"
#include "OrbFramework/Module/TableMgr/BattleRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/NewBattle/Buff/BuffMgr.h"
#include "Scripts/Game/NewBattle/System/BattleSystemBase.h"
#include "Scripts/Game/NewBattle/System/CombatUnitMgr.h"
#include "Scripts/Game/NewBattle/System/Unit/Castle.h"
#include "Scripts/Game/NewBattle/System/Unit/HeroCombat.h"
#include "Scripts/Game/NewBattle/System/Unit/MapMonster.h"
#include "Scripts/Game/Util/RowOf.h"

#include <stdexcept>

using namespace OrbFramework;

namespace Game {

constexpr std::string_view choiceUI = "BattleSkillChooseUI";

void BonusMgr::Start() {
    curExp = 0;
    unanswered = nullptr;
    REWARD_DIC.clear();
    BONUS_DIC.clear();
    for (const Card* card : TableDataMgr::GetAll<Card>()) BONUS_DIC[card->quality].push_back(card->id);
    auto steps = TableDataMgr::GetAll<Step>();
    // Steps are reached in the order of the table, and each needExp counts from the step before.
    EXP_AND_WEIGHTS.assign(steps.begin(), steps.end());
    deaths =
        BattleSystem().CombatUnitMgr->Event_OnMonsterDead.Add([this](MapMonster& monster) { OnMonsterDead(monster); });
}

void BonusMgr::Stop() {
    BattleSystem().CombatUnitMgr->Event_OnMonsterDead.Remove(deaths);
    if (UIMgr::IsOpen(choiceUI)) UIMgr::HideUI(choiceUI);
}

void BonusMgr::OnMonsterDead(const MapMonster& monster) {
    CollectDrops(monster);
    // The pause tells an open choice from a closed one. Offering again pauses the battle, so the
    // experience below is still counted but can't open a second choice.
    if (unanswered && !BattleSystem().PauseSwitch()) OfferCards(*unanswered);  // they were closed without a choice
    // After the last step drops are still collected, but experience and its event end.
    if (EXP_AND_WEIGHTS.empty()) return;
    curExp += monster.monsterTableData->inGameExp;
    const Step& step = *EXP_AND_WEIGHTS.front();
    // While a choice is open, the next one waits for the next death.
    if (curExp >= step.needExp && !BattleSystem().PauseSwitch()) {
        // What is left over counts for the next step: 115 gathered with 100 needed leaves 15.
        curExp -= step.needExp;
        // This drops the pointer from the queue; step refers to the table's row and can still be
        // used.
        EXP_AND_WEIGHTS.pop_front();
        OfferCards(step);
    }
    Event_OnBonusProgressing.Raise(curExp, EXP_AND_WEIGHTS.empty() ? 0 : EXP_AND_WEIGHTS.front()->needExp);
}

// ---- what monsters leave ----

void BonusMgr::AddReward(const Article& reward) {
    // An id has one entry, whose place is that of its first drop.
    auto found = std::ranges::find(REWARD_DIC, reward.id, &Article::id);
    if (found == REWARD_DIC.end())
        REWARD_DIC.push_back(reward);
    else
        found->count += reward.count;
}

// Each roll yields the entry's amount on average.
void BonusMgr::CollectDrops(const MapMonster& monster) {
    const auto& level = RowOf<MonsterLevelTableData>(monster.LV);
    for (size_t i = 0; i < level.randomOutputKill.size(); i++) {
        auto [item, rate] = level.randomOutputKill[i];
        // The two lists belong together by index; at() throws when the monster's list is shorter
        // than the level's.
        float amount = rate * monster.monsterTableData->randomOutputKillParam.at(i);
        int whole = static_cast<int>(amount);
        // The fraction becomes a chance in 10000. An amount of 1.25 gives whole 1 and chance 2500,
        // so a roll yields 1, and about one time in four 2.
        int chance = static_cast<int>((amount - static_cast<float>(whole)) * 10000);
        for (int roll = 0; roll < level.randomOutputCountKill.at(i); roll++)
            if (int count = whole + (Engine::Random::Range(0, 10000) < chance)) AddReward({item, count});
    }
}

// ---- cards ----

std::vector<ItemRate> BonusMgr::Drawable(const std::vector<ItemRate>& weights, const Cards& cards) {
    std::vector<ItemRate> drawable;
    std::ranges::copy_if(weights, std::back_inserter(drawable),
                         [&](const ItemRate& rate) { return rate.weights > 0 && cards.contains(rate.id); });
    return drawable;
}

// Without a card that could be drawn the battle goes on.
void BonusMgr::OfferCards(const Step& step) {
    const auto& weights = step.qualityRandomList;
    // Cleared first, so that a step without drawable cards is dropped instead of being offered
    // again at each death.
    unanswered = nullptr;
    if (!BattleSystem().GameSwitch() || Drawable(weights, BONUS_DIC).empty()) return;
    std::function<void(int)> choose = [this](int cardId) { OnBonusChoose(cardId); };
    UIBase* choice = UIMgr::ShowUI(choiceUI, {weights, BONUS_DIC, choose});
    // Without the window nothing would end the pause.
    if (!choice) return;
    unanswered = &step;
    BattleSystem().SetPauseSwitch(true);
    choice->SetHideCallback([this] { BattleSystem().SetPauseSwitch(false); });  // also without an answer
}

// As cards name it.
static int KindOf(const CombatUnitBase& unit) {
    // The kinds are bits, which Cast tests against targetType: 5 reaches heroes and castle, but no
    // monsters.
    if (dynamic_cast<const HeroCombat*>(&unit)) return 1;
    if (dynamic_cast<const MapMonster*>(&unit)) return 2;
    if (dynamic_cast<const Castle*>(&unit)) return 4;
    throw std::logic_error(Format("no card knows units like {0}", unit.OnlyId));
}

void BonusMgr::OnBonusChoose(int cardId) {
    unanswered = nullptr;
    if (!BattleSystem().GameSwitch()) return;  // decided in the step that offered the cards
    // The spawn handler below keeps this reference, so the row must outlive the handler.
    const Card& card = RowOf<Card>(cardId);
    auto quality = BONUS_DIC.find(card.quality);
    std::erase(quality->second, cardId);
    // Drawable looks for the quality's key and not for its cards, so an empty list would still
    // pass as drawable.
    if (quality->second.empty()) BONUS_DIC.erase(quality);

    CombatUnitMgr& units = *BattleSystem().CombatUnitMgr;
    // Heroes get the card even when dead or dying; other units must be alive.
    for (CombatUnitBase* unit : units.GetAllCombatUnit())
        if (KindOf(*unit) == 1 || units.IsUnitOptional(unit->OnlyId)) Cast(card, *unit);
    // The units' manager forgets it with the end of the battle.
    units.Event_OnUnitSpawn.Add([this, &card](CombatUnitBase& unit) { Cast(card, unit); });
}

void BonusMgr::Cast(const Card& card, CombatUnitBase& unit) const {
    if (card.targetType & KindOf(unit))
        BattleSystem().BuffMgr->CastBuffToTarget(card.addition, unit.OnlyId, unit, unit.Attribute, card.id);
}

}
