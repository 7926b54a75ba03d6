/*
 * Builds the hero records at login and computes their levels, attributes and power from the
 * tables. Records are changed in place in the saved player data, and the lists handed out hold
 * pointers to them. A level change runs through UpdateHeroLevel, which sets the level's
 * attributes, adds the talents and computes the power from the result. That function leaves the
 * player's battle score alone; UpgradeHero corrects it for seated heroes.
 */
#include "Scripts/Game/PlayerData/HeroModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/EnumText.h"
#include "Protocol/Collections.h"
#include "Scripts/Game/PlayerData/EquipModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/TalentModel.h"
#include "Scripts/Game/Util/ConstValue.h"
#include "Scripts/Game/Util/EquipUtil.h"

#include <algorithm>
#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(HeroModel)

// ---- at login ----

void HeroModel::InitializeGameData() {
    // The constants and MaxHeroLevel must be there before CreateHeroes, which levels new records
    // and computes their power. With MaxHeroLevel still 0, a new hero would count as fully grown
    // and stay at level 0.
    EquipUtil::InitConstant();
    HeroTotalParam = ConstValue(501);
    CurrentMaxSeatCount = ConstValue(505);
    const auto& levels = TableDataMgr::GetAll<HeroGrowUpTableData>();
    // Takes the last row for the highest level, so the table must be in ascending order.
    MaxHeroLevel = levels.empty() ? 0 : levels.back()->id;
    // Heroes left from an earlier login would make LaunchHero refuse them as already seated.
    HeroTeamDatas.Clear();

    CreateHeroes();
    SeatSavedTeam();
    if (HeroTeamDatas.Empty()) SeatDefaultTeam();
}

// All for a new player, later those that an update brought.
void HeroModel::CreateHeroes() {
    // A missing id gives the empty record, whose template id is 0, so the comparison finds the
    // heroes without a record.
    for (const auto* row : TableDataMgr::GetAll<HeroTableData>())
        if (GetHeroDataById(row->id).templateid() != row->id) *heroDatas().Add() = CreateHero(row->id);
}

// Each seat is for one: a second hero would fight unseen.
void HeroModel::SeatSavedTeam() {
    for (HeroData& hero : heroDatas()) {
        if (hero.battle() == 0) continue;
        // The seat is searched in HeroTeamDatas, which this hero hasn't joined yet, so it can't
        // find itself. If two records name seat 2, the first in the list keeps it and the other
        // gets 0.
        if (GetHeroTableData(hero.templateid()) && !GetHeroDataBySeat(hero.battle()))
            LaunchHero(hero.templateid(), hero.battle(), true);
        else
            hero.set_battle(0);
    }
}

void HeroModel::SeatDefaultTeam() {
    int seat = 0;
    for (int defaultHero : {517, 518, 519}) {
        int id = ConstValue(defaultHero);
        // For a hero not owned yet this piece is the hero itself: it becomes owned with 0 pieces
        // to spare.
        UpdateHeroPieces(id, 1);
        LaunchHero(id, ++seat, true);
    }
}

// ---- records ----

google::protobuf::RepeatedPtrField<HeroModel::HeroData>& HeroModel::heroDatas() {
    return *PlayerModel::GameData().mutable_heros();
}

// The fresh record is at level 0, and the 1 means one level up. Event_UpdateHeroLevel is raised
// for this local record, so a listener must not keep the reference.
HeroModel::HeroData HeroModel::CreateHero(int templateId) {
    HeroData hero;
    hero.set_templateid(templateId);
    UpdateHeroLevel(hero, 1);
    return hero;
}

HeroModel::HeroData& HeroModel::GetHeroDataById(int templateId) {
    for (HeroData& hero : heroDatas())
        if (hero.templateid() == templateId) return hero;
    // One object serves all missing ids and is emptied at each such call, so nothing written to it
    // lasts. Callers recognise it by its template id, 0.
    static HeroData none;
    none.Clear();
    return none;
}

const HeroTableData* HeroModel::GetHeroTableData(int id) { return TableDataMgr::GetSingle<HeroTableData>(id); }

const HeroGrowUpTableData* HeroModel::GetHeroGroupTableData(int level) {
    return TableDataMgr::GetSingle<HeroGrowUpTableData>(level);
}

// Copies pointers, not records: sorting or thinning the list leaves the saved order alone, but
// changes to a hero are saved.
std::vector<HeroModel::HeroData*> HeroModel::KnownHeroes() {
    std::vector<HeroData*> heroes(heroDatas().pointer_begin(), heroDatas().pointer_end());
    std::erase_if(heroes, [](const HeroData* hero) { return !GetHeroTableData(hero->templateid()); });
    return heroes;
}

std::vector<HeroModel::HeroData*> HeroModel::GetHeroSortedList() {
    std::vector<HeroData*> heroes = KnownHeroes();
    // Compared from left to right, with true before false: a seated hero of power 50 comes before
    // an unseated one of power 900. Equal heroes keep their saved order.
    auto rank = [](const HeroData* hero) {
        return std::tuple(hero->battle() != 0, IsOwned(*hero), hero->battlescore(),
                          GetHeroTableData(hero->templateid())->quality);
    };
    std::ranges::stable_sort(heroes, std::greater(), rank);
    return heroes;
}

std::vector<HeroModel::HeroData*> HeroModel::GetAllOwnedHeros() {
    std::vector<HeroData*> owned = KnownHeroes();
    std::erase_if(owned, [](const HeroData* hero) { return !IsOwned(*hero); });
    return owned;
}

bool HeroModel::IsNewHero(int templateId) {
    const HeroData& hero = GetHeroDataById(templateId);
    // The first test keeps out ids without a record, which would otherwise pass as heroes not
    // owned yet.
    return hero.templateid() == templateId && !IsOwned(hero);
}

bool HeroModel::IsOwned(const HeroData& hero) { return hero.disable(); }

// ---- levels and pieces ----

void HeroModel::UpdateHeroLevel(HeroData& hero, int level) {
    // From level 3, a 1 leads to 4. A 6 makes the loop pass through 4 and 5, and the lines after
    // it set 6. At the highest level the level stays, but attributes and power are still computed
    // anew.
    const int target = hero.lv() >= MaxHeroLevel ? hero.lv() : level == 1 ? hero.lv() + 1 : level;
    while (hero.lv() + 1 < target) {  // each level on the way leaves its bonus
        hero.set_lv(hero.lv() + 1);
        SetHeroAttribute(hero);
    }
    hero.set_lv(target);
    // The order matters: the level overwrites the attributes it names, talents are added to those,
    // and the power is computed from the sum.
    SetHeroAttribute(hero);
    CalculateTalentAttribute(hero);
    UpdateHeroCombat(hero);
    Event_UpdateHeroLevel.Raise(hero);
}

void HeroModel::UpdateHeroPieces(int templateId, int pieces) {
    HeroData& hero = GetHeroDataById(templateId);
    // Added in 64 bits so that it can't overflow, then limited to the range of int. Ten pieces of
    // a hero not owned yet leave nine.
    int64_t sum = int64_t{hero.pieces()} + pieces;
    if (!IsOwned(hero)) {
        hero.set_disable(true);
        sum--;  // the first one is the hero itself
    }
    hero.set_pieces(Engine::Saturate<int>(sum));
    Event_OnHeroPiecesChanged.Raise();
}

void HeroModel::UpdateGetHeroPieces(const Article& article) {
    // Asked first, because UpdateHeroPieces makes the hero owned.
    const bool isNew = IsNewHero(article.id);
    UpdateHeroPieces(article.id, Engine::Saturate<int>(article.count));
    OnGetHeroPieces.Raise(isNew, article.id);
}

// Doesn't check that there are enough pieces; UpgradeHero has done so through GetHeroUpgradable.
void HeroModel::ConsumeHeroPieaces(int templateId, int cost) {
    HeroData& hero = GetHeroDataById(templateId);
    hero.set_pieces(hero.pieces() - cost);
    Event_OnHeroPiecesChanged.Raise();
}

bool HeroModel::GetHeroUpgradable(const HeroData& hero) {
    const auto* row = GetHeroGroupTableData(hero.lv());
    // Exactly as many pieces as the price are enough.
    if (!row || hero.lv() >= MaxHeroLevel || hero.pieces() < row->upgradePiecesCost) return false;
    const auto& cost = row->upgradeOtherCost;
    return !cost || PlayerModel::PlayerAttributeGreaterThan(cost->id, cost->count);
}

int HeroModel::GetHeroUpgradableCount() {
    return static_cast<int>(
        std::ranges::count_if(KnownHeroes(), [](const HeroData* hero) { return GetHeroUpgradable(*hero); }));
}

void HeroModel::JudgedRedDotForHero(const HeroData& hero) {
    // The 0 comes first in any case, so a listener that hears 1 has just been reset.
    Event_LvUpHeroRedDot.Raise(0);
    if (GetHeroUpgradable(hero)) Event_LvUpHeroRedDot.Raise(1);
}

bool HeroModel::UpgradeHero(HeroData& hero) {
    if (!GetHeroUpgradable(hero)) return false;
    // Fetched before the level rises, because the price is that of the level the hero leaves.
    const auto* row = GetHeroGroupTableData(hero.lv());
    // The score gets only the difference: a seated hero that grows from 1200 to 1350 adds 150.
    // Unseated heroes aren't part of it.
    int64_t oldPower = hero.battlescore();
    UpdateHeroLevel(hero, 1);
    if (HeroTeamDatas.Contains(hero.templateid()))
        PlayerModel::ModifyPlayerAttribute(gameNetworkData::playerBattleScore, hero.battlescore() - oldPower);
    if (const auto& cost = row->upgradeOtherCost) PlayerModel::ModifyPlayerAttribute(cost->id, -cost->count);
    ConsumeHeroPieaces(hero.templateid(), row->upgradePiecesCost);
    return true;
}

// ---- attributes and combat power ----

// The level's attributes times the hero's factors. What the level doesn't name stays, bonuses of earlier levels too.
void HeroModel::SetHeroAttribute(HeroData& hero) {
    const auto* level = GetHeroGroupTableData(hero.lv());
    const auto* row = GetHeroTableData(hero.templateid());
    if (!level || !row)
        return Debug::LogE([&] { return Format("no hero {0} at level {1}", hero.templateid(), hero.lv()); });
    auto& attributes = *hero.mutable_attribute();
    // Named attributes are set before the factors apply, so factors don't pile up on them from
    // level to level: 100 with a factor of 1.5 gives 150.
    for (const AttributeValue& value : level->attribute) attributes[value.id] = value.attribute;
    for (const AttributeValue& factor : row->attributeParameter)
        if (float* value = Protocol::Find(attributes, factor.id)) *value *= factor.attribute;
    // Added after the factors, so they don't multiply this level's bonus; an attribute not there
    // yet starts from 0.
    if (const auto& bonus = level->upgradeAdditionValue) attributes[bonus->id] += bonus->attribute;
}

void HeroModel::CalculateTalentAttribute(HeroData& hero) {
    const auto bonuses = TalentModel::GetBaseTalentAddtionAttributeValues();
    // Talents raise only attributes that the hero already has; they add no new ones.
    for (auto& [type, value] : *hero.mutable_attribute())
        value += TalentModel::GetTaltentAttributeByType(static_cast<EAttrType>(type), bonuses);
}

float HeroModel::GetAttributValue(const HeroData& hero, EAttrType type) {
    const float* value = Protocol::Find(hero.attribute(), static_cast<int>(type));
    if (!value || !IsEnumValue<EAttrType>(static_cast<int>(type))) return 0;
    Debug::LogI([&] { return Format("获取到属性 {0} 的值为 {1}", type, *value); });
    return *value;
}

float HeroModel::GetAttributValueWithTalent(const HeroData& hero, EAttrType type) {
    return GetAttributValue(hero, type) + TalentModel::GetTalentAttributeValue(type);
}

void HeroModel::UpdateHeroCombat(HeroData& hero) {
    hero.set_hp(1);
    hero.set_maxhp(1);
    Debug::LogI([&] { return Format("开始计算英雄:{0}的战斗力:", hero.templateid()); });
    auto value = [&](EAttrType type) { return GetAttributValue(hero, type); };
    // Only the speed beyond the normal one goes into the power.
    float speed = value(EAttrType::AttackSpeed) - EquipUtil::normalAttackSpeed;
    hero.set_battlescore(EquipUtil::CombatPower(HeroTotalParam, value, value, speed, 1));
    Debug::LogI(
        [&] { return Format("计算英雄:{0}的战斗力完成 战斗力结果 {1}", hero.templateid(), hero.battlescore()); });
}

OrderedMap<int, std::shared_ptr<HeroModel::HeroData>> HeroModel::SetHeroAttributeByEquip() {
    OrderedMap<int, std::shared_ptr<HeroData>> heroes;
    for (const auto& [id, seated] : HeroTeamDatas) {
        // A deep copy, so that equipment never gets into the saved attributes. The power is copied
        // as it stands.
        auto hero = std::make_shared<HeroData>(*seated);
        // Protobuf maps have no fixed order, and float sums can differ slightly with the order of
        // the pieces.
        for (const auto& [slot, piece] : Protocol::Sorted(EquipModel::EquipData().equips()))
            for (const auto* values : {&piece.attribute(), &piece.entry()})
                for (const auto& [type, value] : *values) (*hero->mutable_attribute())[type] += value;
        heroes[id] = std::move(hero);
    }
    return heroes;
}

}
