/*
 * Makes random pieces of equipment from the tables and rates them. CreateEquip draws quality, slot
 * and level, CreateAttribute and CreateEntryData use these to fill the base values and the
 * bonuses, and UpdateEquipCombat turns both into the combat power stored in the piece, so the
 * order of the steps matters. Strengthening rescales the base values and rates the piece again.
 * The rating uses parameters that InitConstant reads from the tables, so that has to run first.
 */
#include "Scripts/Game/Util/EquipUtil.h"

#include "Engine/Core/Math.h"
#include "OrbFramework/Module/TableMgr/EquipmentRows.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/EnumText.h"
#include "Protocol/Collections.h"
#include "Scripts/Game/Util/ConstValue.h"
#include "Scripts/Game/Util/RowOf.h"

#include <algorithm>
#include <cmath>
#include <gameNetworkData.pb.h>
#include <stdexcept>

using namespace OrbFramework;

namespace Game {

namespace {

// Without its rows a piece can't be made: the tables are wrong.
template <class Row>
const Row& Needed(const Row* row, const char* what, int id) {
    if (!row) throw std::runtime_error(Format("no {0} {1} in the tables", what, id));
    return *row;
}

// The first row for which the test holds.
template <class Row, class Test>
const Row* FirstRow(Test test) {
    // A linear search, as the tests ask for columns other than the id.
    const auto& rows = TableDataMgr::GetAll<Row>();
    auto found = std::ranges::find_if(rows, [&](const Row* row) { return test(*row); });
    return found == rows.end() ? nullptr : *found;
}

// If several rows share a slot, the first one stands for it.
const EquipmentTableData& SlotRow(int slot) {
    return Needed(FirstRow<EquipmentTableData>([&](const auto& row) { return row.position == slot; }), "slot", slot);
}

EAttrType TypeOf(int id) { return static_cast<EAttrType>(id); }

}

void EquipUtil::InitConstant() {
    AtkParam = ConstValue(534);
    HpParam = ConstValue(535);
    DefenceParam = ConstValue(536);
    EquipmentTotalParam = ConstValue(537);
    AttackSpeedParam = ConstValue(507);
    MoveSpeedParam = ConstValue(503);
}

EquipUtil::EquipItemData EquipUtil::CreateEquip(int equipOutPutLevel, int playerLevel) {
    Debug::Log([&] { return Format("开始创建装备：当前产出等级为：{0}", equipOutPutLevel); });
    // The output level decides the quality and the slot, the player's level decides the level of
    // the piece.
    const auto& chest = RowOf<TreasureOutputTableData>(equipOutPutLevel);
    const auto& player = RowOf<RoleLevelTableData>(playerLevel);
    EquipItemData piece;
    piece.set_quality(TableDataMgr::CalculateOutput(chest.outputQuality));
    piece.set_fieldid(TableDataMgr::CalculateOutput(chest.outputPosition));
    piece.set_level(TableDataMgr::GetRandomValue(player.equipmentOutputLevel));
    Debug::Log([&] {
        return Format("生成的装备数据：品质 = {0},栏位 = {1}，装备等级 = {2}", piece.quality(), piece.fieldid(),
                      piece.level());
    });
    CreateAttribute(piece);
    CreateEntryData(piece);
    // Packs three values into one number: slot row 3, level 45 and quality 6 give 34506. Ids stay
    // distinct as long as level and quality are below 100.
    piece.set_id(SlotRow(piece.fieldid()).id * 10000 + piece.level() * 100 + piece.quality());
    UpdateEquipCombat(piece);
    return piece;
}

// Cuts off the fraction: a quality factor of 1.5, a slot factor of 3 and a draw of 7 give 31.5,
// stored as 31.
static float BaseValue(const EquipmentQualityTableData& quality, const EquipmentTableData& slot, size_t attribute,
                       int drawn) {
    return std::trunc(quality.param * static_cast<float>(slot.param.at(attribute) * drawn));
}

void EquipUtil::CreateAttribute(EquipItemData& piece) {
    Debug::Log("构建装备数据:");
    const auto& level = RowOf<EquipmentLevelTableData>(piece.level());
    const auto& slot = SlotRow(piece.fieldid());
    const auto& quality = RowOf<EquipmentQualityTableData>(piece.quality());
    Debug::Log("装备基础属性:");
    // The level's attribute and attributeValue and the slot's param are parallel lists, where
    // index i means the same attribute. A shorter list makes at() throw.
    for (size_t i = 0; i < level.attribute.size(); i++) {
        int type = level.attribute[i];
        int drawn = TableDataMgr::GetRandomValue(level.attributeValue.at(i));
        float value = BaseValue(quality, slot, i, drawn);
        (*piece.mutable_attribute())[type] = value;
        Debug::Log([&] { return Format("取到的基本属性值为:{0} {1} = {2}", TypeOf(type), type, drawn); });
        Debug::Log([&] { return Format("取到的属性系数:{0} {1}", TypeOf(type), slot.param[i]); });
        Debug::Log([&] { return Format("取到的品质:{0} {1}", TypeOf(type), quality.param); });
        Debug::Log([&] { return Format("计算出的属性结果:{0}, {1}", TypeOf(type), value); });
    }
}

void EquipUtil::CreateEntryData(EquipItemData& piece) {
    Debug::Log("开始创建装备词条属性:");
    const auto& quality = RowOf<EquipmentQualityTableData>(piece.quality());
    // Bonus rows are found by this tier, not by the level of the piece itself.
    const int tier = RowOf<EquipmentLevelTableData>(piece.level()).entryLevel;
    // A copy, because types are struck from it below and the table's row must stay whole for the
    // next piece.
    std::vector<ItemRate> weights = quality.entryWeight;
    for (int left = TableDataMgr::GetRandomValue(quality.entryCount); left > 0; left--) {
        int type = TableDataMgr::CalculateOutput(weights);
        // No piece has the same bonus twice.
        while (piece.entry().contains(type)) {
            // Strikes the repeated type and draws again. If 5 and 7 are left and the piece has 5
            // already, another 5 is removed and only 7 can follow. The loop ends because each
            // round shortens the list.
            weights.erase(std::ranges::find(weights, type, &ItemRate::id));
            type = TableDataMgr::CalculateOutput(weights);
        }
        if (type == 0) return;  // there are no more
        const auto* row = FirstRow<EquipmentEntryTableData>(
            [&](const auto& entry) { return entry.attribute == type && entry.level == tier; });
        Debug::Log([&] { return Format("根据权重计算出的id:{0} == {1}", TypeOf(type), type); });
        float value = TableDataMgr::GetRandomFloatValue(Needed(row, "equipment entry", type).attributeValue);
        (*piece.mutable_entry())[type] = value;
        Debug::Log([&] { return Format("获取的属性值:{0}  == {1}", TypeOf(type), value); });
    }
}

// With isSource the bonuses are read, without it the base attributes. What the piece lacks counts
// as 0, so the rating can add up attributes without checking for them.
float EquipUtil::GetAttributeValue(const EquipItemData& piece, EAttrType type, bool isSource) {
    const auto& attributes = isSource ? piece.entry() : piece.attribute();
    const float* value = Protocol::Find(attributes, static_cast<int>(type));
    if (!value || !IsEnumValue<EAttrType>(static_cast<int>(type))) return 0;
    Debug::Log(
        [&] { return Format(isSource ? "获取到词条 {0} 的值为 {1}" : "获取到基础属性 {0} 的值为 {1}", type, *value); });
    return *value;
}

void EquipUtil::UpdateEquipCombat(EquipItemData& piece) {
    Debug::Log("开始计算装备战斗力:");
    auto base = [&](EAttrType type) { return GetAttributeValue(piece, type, false); };
    auto entry = [&](EAttrType type) { return GetAttributeValue(piece, type, true); };
    // Turns the bonus into a share of MoveSpeedParam: 30 with a parameter of 300 adds 0.1 to the
    // factor.
    const float moveSpeed = entry(EAttrType::MoveSpeed) / static_cast<float>(MoveSpeedParam);
    piece.set_combatpower(CombatPower(EquipmentTotalParam, base, entry, entry(EAttrType::AttackSpeed), moveSpeed));
    Debug::Log([&] { return Format("装备战斗力计算完成 战斗力结果 {0}", piece.combatpower()); });
}

// An S-shaped curve that gives exactly 1 at 0. With a positive AttackSpeedParam it rises towards 3
// and falls towards -1, so extreme speeds can't inflate the rating without limit. A parameter of
// 10000 and a speed of 1 give 4 / (1 + e^-1) - 1, about 1.92.
float EquipUtil::BlowsPerSecond(float speedAboveNormal) {
    return 4 / (1 + std::exp(speedAboveNormal * (static_cast<float>(AttackSpeedParam) / -10000))) - 1;
}

// Multiplies a weighted sum of attack, health and defence by a factor that starts with the blows
// per second. The ratios and the addition are added to that factor, not multiplied with it. A sum
// of 100, normal speed, ratios of 0.2 in total, an addition of 0.1 and a totalParam of 5000 give
// 0.5 * 100 * 1.3 = 65.
int64_t EquipUtil::CombatPower(int totalParam, const AttributeOf& base, const AttributeOf& ratio, float attackSpeed,
                               float addition) {
    auto f = [](int parameter) { return static_cast<float>(parameter); };
    float sum = base(EAttrType::Attack) * f(AtkParam) + base(EAttrType::MaxHp) * f(HpParam) +
                base(EAttrType::Defence) * f(DefenceParam);
    float factor = BlowsPerSecond(attackSpeed);
    for (EAttrType type : {EAttrType::CritAttackRate, EAttrType::CritAttackDamageRatio, EAttrType::CritSkillRate,
                           EAttrType::CritSkillDamageRatio, EAttrType::LifeStealingRatio, EAttrType::SkillCoolDown})
        factor += ratio(type);
    factor += addition;
    return Engine::Saturate<int64_t>(f(totalParam) / 10000 * sum * factor);
}

// Null when the slot has no such level; StrengthenFactor turns that into an exception.
const StrengthenTableData* EquipUtil::GetStrengthenRow(int slot, int level) {
    return FirstRow<StrengthenTableData>([&](const auto& row) { return row.position == slot && row.level == level; });
}

// percentAddition is used as a fraction: 0.25 gives a factor of 1.25.
static float StrengthenFactor(int slot, int level) {
    return 1 + Needed(EquipUtil::GetStrengthenRow(slot, level), "strengthening level", level).percentAddition;
}

// Takes the old factor off the base values and puts the new one on: 110 at a factor of 1.1 becomes
// 120 at 1.2. fromLevel must be the level that the values contain now, or they end up wrongly
// scaled. Bonuses aren't touched.
void EquipUtil::UpdateEquipAttribute(EquipItemData& piece, int fromLevel, int toLevel) {
    // Both factors are looked up before anything changes, so a missing level throws while the
    // piece is still whole.
    const float before = StrengthenFactor(piece.fieldid(), fromLevel), now = StrengthenFactor(piece.fieldid(), toLevel);
    for (auto& [type, value] : *piece.mutable_attribute()) value = value / before * now;
    UpdateEquipCombat(piece);
}

// Lifts each base value to what the lowest draw would give at this strengthening level. If that
// draw gives 31 and the factor is 1.2, the floor is 37.2: a value of 30 is raised to it and 40
// stays.
void EquipUtil::RaiseToLowest(EquipItemData& piece, int strengthenLevel) {
    const auto* level = TableDataMgr::GetSingle<EquipmentLevelTableData>(piece.level());
    const auto* quality = TableDataMgr::GetSingle<EquipmentQualityTableData>(piece.quality());
    // A piece whose level or quality has no row is left as it is, whereas a missing strengthening
    // row throws.
    if (!level || !quality) return;
    const float factor = StrengthenFactor(piece.fieldid(), strengthenLevel);
    for (size_t i = 0; i < level->attribute.size(); i++) {
        const int least = level->attributeValue.at(i).min;
        // An attribute that the piece lacks is created here with 0 and then raised like the
        // others.
        float& value = (*piece.mutable_attribute())[level->attribute[i]];
        value = std::max(value, BaseValue(*quality, SlotRow(piece.fieldid()), i, least) * factor);
    }
    UpdateEquipCombat(piece);
}

}
