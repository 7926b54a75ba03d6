/*
 * Checks the contents of the game's own tables against the assumptions listed here, so an edit to
 * a table can fail these tests without a change of code. The fixture hooks a loader that reads
 * each table from the Tables assets when it is first asked for. The tests then walk the rows
 * through small lookup helpers, gather ids into sets, and compare those sets or the lengths of
 * lists that have to run side by side. Most messages name the table and the row at fault.
 */
#include "Engine/Assets/TextAsset.h"
#include "OrbFramework/Module/TableMgr/ActivityRows.h"
#include "OrbFramework/Module/TableMgr/BattleRows.h"
#include "OrbFramework/Module/TableMgr/EquipmentRows.h"
#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "Support/EngineTest.h"

#include <algorithm>
#include <map>
#include <set>

using namespace OrbFramework;

namespace {

// What the game relies on in the tables, beyond that every row that is named exists.
class TableRulesTest : public EngineTest {
public:
    TableRulesTest() {
        // The name of the row type is also the name of the asset, so RoleLevelTableData is read
        // from Tables/RoleLevelTableData. An asset that can't be loaded gives an empty text, and
        // with it an empty table.
        TableDataMgr::Event_OnLoadOneTableData.Add([](const std::string& rowType) {
            auto* asset = Engine::Assets::Load<Engine::TextAsset>("Tables/" + rowType);
            return asset ? asset->Text() : "";
        });
    }
};

template <class Row>
const auto& All() {
    return TableDataMgr::GetAll<Row>();
}

template <class Row>
bool Has(int id) {
    return TableDataMgr::GetSingle<Row>(id);
}

// A missing setting counts as 0, so a caller that must tell the two apart has to ask Has first.
int Constant(int id) {
    const auto* row = TableDataMgr::GetSingle<ConstValueTableData>(id);
    return row ? row->value : 0;
}

// Works on lists of values that carry an id, not on the row pointers that All gives. Repeated ids
// collapse into one, so the result says which ids occur but not how often.
template <class List>
std::set<int> Ids(const List& values) {
    std::set<int> ids;
    for (const auto& value : values) ids.insert(value.id);
    return ids;
}

// std::includes needs both ranges sorted, which the sets guarantee. An empty `some` is included in
// everything, so a row without any attributes passes such a check.
bool Includes(const std::set<int>& all, const std::set<int>& some) {
    return std::includes(all.begin(), all.end(), some.begin(), some.end());
}

const std::set<int> growing = {1, 2, 3, 4, 12};  // the attributes that grow with a hero's level
// The names that gifts and tasks may use as triggers. A new trigger has to be added here before a
// table can name it.
const std::set<std::string> triggers = {"CompleteTask",      "FirstGetHero",      "NoPurchaseSeconds",
                                        "OnPlayerLevelUpTo", "Register",          "SuppliesUnder",
                                        "OnLevelUpUIClosed", "OnNewHeroUIClosed", "OnResourceSourceUIClosed"};

// Compares each id with its place in the table, so the order matters as much as the gaps: the ids
// 1, 2, 4 fail at index 2, where 3 is expected, and 2, 1 fail at once.
template <class Row>
void ExpectIdsWithoutGaps(const char* table) {
    for (size_t i = 0; i < All<Row>().size(); i++)
        EXPECT_EQ(All<Row>()[i]->id, static_cast<int>(i) + 1) << table << " counts its levels from 1";
}

TEST_F(TableRulesTest, LevelsRunFromOneWithoutGaps) {
    ExpectIdsWithoutGaps<RoleLevelTableData>("RoleLevel");
    ExpectIdsWithoutGaps<HeroGrowUpTableData>("HeroGrowUp");
    ExpectIdsWithoutGaps<EquipmentLevelTableData>("EquipmentLevel");
    ExpectIdsWithoutGaps<EquipmentQualityTableData>("EquipmentQuality");
    ExpectIdsWithoutGaps<TreasureOutputTableData>("TreasureOutput");
    ExpectIdsWithoutGaps<TalentTableData>("Talent");
    ExpectIdsWithoutGaps<SecretRoomTableData>("SecretRoom");
    ExpectIdsWithoutGaps<TowerTableData>("Tower");
    ExpectIdsWithoutGaps<RecommendGiftTypeTableData>("RecommendGiftType");
    ExpectIdsWithoutGaps<AccumulateSpinningRewardsTableData>("AccumulateSpinningRewards");
}

TEST_F(TableRulesTest, SettingsFitTheGame) {
    // Asks whether the rows exist, not what they hold, because 0 can be a proper value that
    // Constant couldn't tell from a missing row.
    for (int id : {100,  101,  103,  104,  106,  107,  108,  110,  111,  501,  503,  505,  507,  517,  518,  519,
                   534,  535,  536,  537,  603,  606,  610,  611,  612,  613,  614,  615,  616,  617,  618,  701,
                   702,  703,  704,  705,  804,  805,  1001, 1002, 1003, 1005, 1101, 1102, 1103, 1201, 1202, 1203,
                   1205, 1206, 1210, 2009, 2010, 2101, 2102, 2104, 2105, 2203, 2301, 2401, 2408, 3001, 3025})
        EXPECT_TRUE(Has<ConstValueTableData>(id)) << "setting " << id << " is missing";
    for (int divisor : {503, 1002}) EXPECT_NE(Constant(divisor), 0) << "setting " << divisor << " divides";
    // The values of these settings are themselves ids in another table, hence the two lookups, one
    // inside the other.
    for (int id : {517, 518, 519}) EXPECT_TRUE(Has<HeroTableData>(Constant(id))) << "setting " << id << ": a hero";
    for (int id : {3001, 3025}) EXPECT_TRUE(Has<TeleportTableData>(Constant(id))) << "setting " << id << ": an entry";
    EXPECT_GE(Constant(100), 300) << "a new player needs moves on the board";
    EXPECT_TRUE(Has<VersionTableData>(1));
    // Groups the names by language. The rows keep their table order within a group, which the
    // check of the partition below depends on.
    std::map<int, std::vector<const RandomNameTableData*>> names;
    for (const auto* row : All<RandomNameTableData>()) names[row->type].push_back(row);
    for (const auto* language : All<LanguageTableData>()) {
        // The index operator adds an empty list for a language without names. The assertion below
        // must therefore come before front() and back() are used.
        const auto& own = names[language->id];
        auto hasFirstName = [](const auto* row) { return !row->firstName.empty(); };
        ASSERT_FALSE(own.empty()) << language->name << " has no names for new players";
        // Rows with a first name must all stand before those without: first, first, last passes,
        // but first, last, first fails. The next check makes sure that neither part is empty,
        // since the partition alone would accept a list of one kind.
        EXPECT_TRUE(std::is_partitioned(own.begin(), own.end(), hasFirstName)) << "first names come first";
        EXPECT_TRUE(hasFirstName(own.front()) && !hasFirstName(own.back()));
    }
}

TEST_F(TableRulesTest, PlayersAndHeroesCanGrow) {
    for (const auto* row : All<RoleLevelTableData>()) {
        // The smallest of the four values is above 0 only if all of them are.
        EXPECT_GT(std::min({row->needExp, row->maxStrength, row->strengthRestoreGapTime, row->wallBlood}), 0)
            << "RoleLevel " << row->id;
        EXPECT_FALSE(row->reward.empty()) << "RoleLevel " << row->id;
        EXPECT_TRUE(Has<EquipmentLevelTableData>(row->equipmentOutputLevel->max)) << "RoleLevel " << row->id;
    }
    // Level 1 lists the full set of attributes, and later levels list exactly the growing ones.
    // That makes level 1 the reference for what a bonus may name.
    const auto all = Ids(All<HeroGrowUpTableData>().front()->attribute);
    for (const auto* row : All<HeroGrowUpTableData>()) {
        EXPECT_TRUE(row->id == 1 || Ids(row->attribute) == growing) << "HeroGrowUp " << row->id;
        const auto& bonus = row->upgradeAdditionValue;
        // The bonus is optional. If there is one, it must name an attribute that level 1 has and
        // that doesn't grow, so 1, 2, 3, 4 and 12 are ruled out.
        EXPECT_TRUE(!bonus || (all.contains(bonus->id) && !growing.contains(bonus->id)))
            << "HeroGrowUp " << row->id << ": a lasting bonus adds to a ratio of level 1";
    }
    for (const auto* row : All<HeroTableData>()) {
        EXPECT_TRUE(5001 <= row->id && row->id <= 5999 && 2 <= row->quality && row->quality <= 5) << row->id;
        EXPECT_TRUE(Includes(growing, Ids(row->attributeParameter))) << "Hero " << row->id;
        // Tags and their texts are two lists of equal length, as each tag needs its own text.
        EXPECT_EQ(row->heroTags.size(), row->tagText.size()) << "Hero " << row->id;
        EXPECT_EQ(row->skillType.size(), 2u) << "Hero " << row->id;
    }
    for (const auto* row : All<TalentTableData>()) {
        EXPECT_TRUE(Includes(growing, Ids(row->normalTalentAddition))) << "Talent " << row->id;
        EXPECT_TRUE(!row->greatTalentAddition || growing.contains(row->greatTalentAddition->id))
            << "Talent " << row->id;
    }
}

TEST_F(TableRulesTest, EverySlotHasItsGear) {
    // The keys that occur in the two tables, as (position, level) and (attribute, level), so that
    // the loops below can look for missing combinations.
    std::set<std::pair<int, int>> steps, bonuses;
    for (const auto* row : All<StrengthenTableData>()) steps.emplace(row->position, row->level);
    for (const auto* row : All<EquipmentEntryTableData>()) bonuses.emplace(row->attribute, row->level);
    ASSERT_EQ(All<EquipmentTableData>().size(), 12u);
    // The slots must be listed as positions 1 to 12 in this order; `position` counts along with
    // the rows.
    for (int position = 0; const auto* slot : All<EquipmentTableData>()) {
        EXPECT_EQ(slot->position, ++position);
        // Level 0 counts too, which makes 101 rows for each position and 12 * 101 = 1212 in all.
        for (int level = 0; level <= 100; level++)
            EXPECT_TRUE(steps.contains({position, level})) << "Strengthen lacks " << position << ", " << level;
    }
    for (const auto* row : All<EquipmentLevelTableData>()) {
        // Values, attributes and the parameters of each slot run side by side, so one index has to
        // fit all three lists at every equipment level. The names and icons hold one entry for
        // each of the 12 slots.
        EXPECT_EQ(row->attributeValue.size(), row->attribute.size()) << "EquipmentLevel " << row->id;
        for (const auto* slot : All<EquipmentTableData>())
            EXPECT_EQ(slot->param.size(), row->attribute.size()) << row->id;
        EXPECT_TRUE(row->nameText.size() == 12 && row->iconText.size() == 12) << "EquipmentLevel " << row->id;
    }
    for (const auto* row : All<EquipmentQualityTableData>()) {
        // The largest number of entries must not exceed the number of weighted kinds to pick from.
        EXPECT_LE(row->entryCount->max, row->entryWeight.size()) << "EquipmentQuality " << row->id;
        // Any kind can meet any equipment level, so every combination needs a row: kind 7 and a
        // level whose entryLevel is 3 need the pair (7, 3).
        for (int kind : Ids(row->entryWeight))
            for (const auto* level : All<EquipmentLevelTableData>())
                EXPECT_TRUE(bonuses.contains({kind, level->entryLevel}))
                    << "EquipmentEntry lacks attribute " << kind << " at level " << level->entryLevel;
    }
    for (const auto* row : All<TreasureOutputTableData>()) {
        // One output for each quality, in the order of the qualities, so that index 0 stands for
        // quality 1.
        ASSERT_EQ(row->outputQuality.size(), All<EquipmentQualityTableData>().size()) << "TreasureOutput " << row->id;
        for (size_t i = 0; i < row->outputQuality.size(); i++)
            EXPECT_EQ(row->outputQuality[i].id, static_cast<int>(i) + 1);
        EXPECT_TRUE(row->upgradeConsume->id == 110 && row->upgradeReward.empty()) << "TreasureOutput " << row->id;
    }
}

TEST_F(TableRulesTest, BattlesHangTogether) {
    for (const auto* row : All<SkillTableData>()) {
        EXPECT_TRUE(std::set({0, 1, 2, 3, 5, 6, 7, 8, 9}).contains(row->targetRule)) << "Skill " << row->id;
        EXPECT_TRUE(std::set({1, 2, 3, 5}).contains(row->scriptId)) << "Skill " << row->id;
        // A skill either has no follow-up or names the skill right after it: skill 20 may name 21,
        // but not 22.
        EXPECT_TRUE(row->targetSkill == 0 || row->targetSkill == row->id + 1) << "Skill " << row->id;
    }
    for (const auto* row : All<BuffTableData>()) {
        // The parameters are one text with a bracketed group for each condition. A text like
        // [1,2][3] counts as two groups and so needs two conditions; a bracket nested inside a
        // group would be counted as well.
        size_t groups = std::count(row->triggerConditionParams.begin(), row->triggerConditionParams.end(), '[');
        EXPECT_EQ(groups, row->triggerConditions.size()) << "Buff " << row->id;
    }
    // Every monster is checked against every monster level, so an attribute that is missing from a
    // single level already fails.
    for (const auto* row : All<MonsterTableData>())
        for (const auto* level : All<MonsterLevelTableData>()) {
            EXPECT_TRUE(Includes(Ids(level->attribute), Ids(row->attribute))) << row->id << " at level " << level->id;
            EXPECT_EQ(row->randomOutputKillParam.size(), level->randomOutputKill.size()) << "Monster " << row->id;
        }
    std::map<int, const WaveTableData*> lastWaves;
    for (const auto* row : All<WaveTableData>()) {
        // Later rows overwrite earlier ones, so the last row of a level in table order counts as
        // its last wave.
        lastWaves[row->level] = row;
        std::set<int> distinct(row->monsterId.begin(), row->monsterId.end());
        // The set drops repeated monsters, so equal sizes mean that no monster is named twice in a
        // wave and that each has its own count.
        EXPECT_TRUE(distinct.size() == row->monsterId.size() && distinct.size() == row->monsterCount.size()) << row->id;
        for (int count : row->monsterCount) EXPECT_GT(count, 0) << "Wave " << row->id;
    }
    for (const auto* row : All<LevelTableData>()) {
        // Without this assertion the index operator below would add a null pointer for a level
        // without waves, and the next line would follow it.
        ASSERT_TRUE(lastWaves.contains(row->id)) << "level " << row->id << " has no wave";
        EXPECT_EQ(lastWaves[row->id]->waveGapTime->max, 0) << "nothing comes after the last wave of level " << row->id;
    }
    std::set<int> qualities;
    // Every quality that can be rolled needs at least one addition to offer.
    for (const auto* row : All<AdditionTableData>()) qualities.insert(row->quality);
    for (const auto* row : All<AdditionRandomTableData>())
        EXPECT_TRUE(Includes(qualities, Ids(row->qualityRandomList))) << "AdditionRandom " << row->id;
}

TEST_F(TableRulesTest, EveryRecruitmentHoldsAGoodHero) {
    // An unknown hero counts as quality 0 and so can't satisfy the demand for a quality of 4.
    auto qualityOf = [](int id) {
        const auto* hero = TableDataMgr::GetSingle<HeroTableData>(id);
        return hero ? hero->quality : 0;
    };
    // A pool is only worth its worst hero, since the draw may give just that one: heroes of
    // quality 5, 4 and 3 make it 3. The search starts at 5, the highest quality that the hero
    // table allows.
    auto worstOf = [&](int output) {
        const auto& rates = TableDataMgr::GetSingle<SpecialOutputTableData>(output)->weightOutput;
        int worst = 5;
        for (const auto& rate : rates) worst = std::min(worst, qualityOf(rate.id));
        return worst;
    };
    // Checks a row of either lottery table. What a column holds differs between them, a pool of
    // heroes or one hero, so the caller passes the function that rates it. At least one column
    // must reach quality 4.
    auto expectSound = [](const auto* row, auto quality) {
        const auto& columns = row->freshCombination;
        EXPECT_TRUE(columns.size() <= 4 && columns.size() == row->piecesNum.size() &&
                    columns.size() == row->purchasePointReward.size())
            << row->id;
        EXPECT_TRUE(std::any_of(columns.begin(), columns.end(), [&](int id) { return quality(id) >= 4; })) << row->id;
    };
    for (const auto* row : All<LotteryTableData>()) expectSound(row, worstOf);
    for (const auto* row : All<FixedLotteryTableData>()) {
        expectSound(row, qualityOf);
        // Sorts a copy, as the row is shared and const. A permutation of the columns sorts to 0,
        // 1, 2 and so on: {2, 0, 1} passes, while {0, 0, 2} fails at index 1.
        auto order = row->lotteryOrder;
        std::sort(order.begin(), order.end());
        for (size_t i = 0; i < order.size(); i++)
            EXPECT_EQ(order[i], static_cast<int>(i)) << "FixedLottery " << row->id;
        EXPECT_EQ(order.size(), row->freshCombination.size()) << "FixedLottery " << row->id;
    }
}

TEST_F(TableRulesTest, ShopsAndOffersAreStocked) {
    std::set<int> kinds, shelves;
    for (const auto* row : All<PurchaseTableData>()) kinds.insert(row->type);
    EXPECT_TRUE(Includes(kinds, {1, 3, 6, 7, 9, 10, 11})) << "a kind of offer is missing";
    for (int id : {401, 402, 701, 702, 703, 704, 705, 706, 1001, 1101})
        EXPECT_TRUE(Has<PurchaseTableData>(id)) << "offer " << id << " is missing";
    for (const auto* row : All<FairShopTableData>()) shelves.insert(row->refreshGroup);
    // An exact match, unlike the kinds of offers above: a tenth group would fail as well as a
    // missing one.
    EXPECT_EQ(shelves, std::set({1, 2, 3, 4, 5, 6, 7, 8, 9}));
    std::map<int, int> goods, steps;
    for (const auto* row : All<BonusPointShopTableData>()) {
        goods[row->refreshGroup]++;
        EXPECT_TRUE(Has<SpecialOutputTableData>(row->goods->id)) << "BonusPointShop " << row->id;
    }
    // Group 1 must hold at least as many goods as setting 703 says, and group 2 as many as setting
    // 704.
    for (int group : {1, 2})
        EXPECT_GE(goods[group], Constant(702 + group)) << "group " << group << " of the score shop";
    for (const auto* row : All<ActivityRewardTableData>()) steps[row->activityId]++;
    // An activity without rows reads as 0 steps through the index operator and fails here.
    EXPECT_TRUE(steps[1] == 7 && steps[2] && steps[8])
        << "signing in takes seven days; online time and forge have steps";
    for (const auto* row : All<RecommendGiftTypeTableData>()) {
        EXPECT_TRUE(triggers.contains(row->pushTrigger)) << "RecommendGiftType " << row->id;
        // Only the trigger for showing may be left empty; the one for pushing has to be a known
        // name.
        EXPECT_TRUE(row->showTrigger.empty() || triggers.contains(row->showTrigger)) << "RecommendGiftType " << row->id;
    }
    for (const auto* row : All<TaskDefinitionTableData>())
        EXPECT_TRUE(triggers.contains(row->unlockTrigger) && !row->reward.empty()) << "TaskDefinition " << row->id;
    EXPECT_EQ(All<RecommendGiftTypeTableData>().size(), 6u);
    EXPECT_EQ(All<AccumulateSpinningRewardsTableData>().size(), 8u);
    EXPECT_EQ(All<SecretRoomTableData>().size(), 4u);
    EXPECT_GE(All<FixedTimeRewardTableData>().size(), 2u);
}

}
