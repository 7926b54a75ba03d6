#include "Scripts/Game/PlayerData/EquipModel.h"

#include "Engine/Run/Random.h"
#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/TableMgr/EquipmentRows.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/GameLink.h"
#include "Protocol/Collections.h"
#include "Protocol/ExtraNumber.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/Util/EquipType.h"
#include "Scripts/Game/Util/EquipUtil.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;
using gameNetworkData::EquipUpGradeLevelData;
using Protocol::ExtraField;

namespace Game {

REGISTER_MODEL(EquipModel)

static constexpr int slotCount = static_cast<int>(EquipType::Shoes);

// One that the tables have, whatever stands in a damaged save.
static int StrengthenLevel(int slot) {
    const auto* state = Protocol::Find(EquipModel::EquipData().equipupgradeleveldata(), slot);
    return state ? std::clamp(state->upgradelevel(), 0, EquipModel::MaxEquipLevel) : 0;
}

void EquipModel::InitializeGameData() {
    RemoveDamagedPieces();
    RaiseOldPieces();
    if (EquipData().equipoutputlevel() > 0) return;
    EquipData().set_equipoutputlevel(1);
    for (int slot = 1; slot <= slotCount; slot++)
        (*EquipData().mutable_equipupgradeleveldata())[slot].set_upgradeprobability(1);
}

// Whatever stands in a damaged save, the home screen shows each piece in its slot.
void EquipModel::RemoveDamagedPieces() {
    auto& equips = *EquipData().mutable_equips();
    for (auto entry = equips.begin(); entry != equips.end();) {
        const bool isSound = entry->first == entry->second.fieldid() && entry->first >= 1 && entry->first <= slotCount;
        if (!isSound)
            Debug::LogError([&] { return Format("no piece of equipment in slot {0}: removed", entry->first); });
        entry = isSound ? std::next(entry) : equips.erase(entry);
    }
}

// Once a piece had the bonus of its slot only from the next strengthening on, and not all of it.
void EquipModel::RaiseOldPieces() {
    for (auto& [slot, piece] : *EquipData().mutable_equips()) EquipUtil::RaiseToLowest(piece, StrengthenLevel(slot));
}

gameNetworkData::EquipData& EquipModel::EquipData() { return *PlayerModel::GameData().mutable_equip(); }

// ---- pieces ----

EquipModel::EquipItemData EquipModel::CreateEquip() {
    EquipItemData piece;
    const bool isNew = !Protocol::ReadExtraRecord(PlayerModel::GameData(), ExtraField::ChestPiece, piece);
    if (isNew) {
        piece = EquipUtil::CreateEquip(EquipData().equipoutputlevel(), PlayerModel::Level());
        Protocol::SetExtraRecord(PlayerModel::GameData(), ExtraField::ChestPiece, piece);
    }
    EquipUtil::UpdateEquipAttribute(piece, 0, StrengthenLevel(piece.fieldid()));
    if (isNew) Event_EquipCreated.Raise(piece);
    return piece;
}

bool EquipModel::IsRare(int quality) {
    const auto* row = TableDataMgr::GetSingle<TreasureOutputTableData>(EquipData().equipoutputlevel());
    if (!row) return false;
    int64_t all = 0, asGood = 0;
    for (const ItemRate& rate : row->outputQuality) {
        all += rate.weights;
        if (rate.id >= quality) asGood += rate.weights;
    }
    return asGood * 10 <= all;
}

const EquipModel::EquipItemData* EquipModel::IsWornEquip(int slot) {
    const EquipItemData* piece = Protocol::Find(EquipData().equips(), slot);
    if (piece)
        Debug::Log(
            [&] { return Format("当前栏位:{0}上已有装备{1}，战斗力为{2}", slot, piece->id(), piece->combatpower()); });
    return piece;
}

int64_t EquipModel::CombatDiffWithOldEquip(const EquipItemData& piece) {
    const auto* old = IsWornEquip(piece.fieldid());
    if (!old) return piece.combatpower();
    Debug::Log([&] { return Format("新装备战斗力：{0}，旧装备战斗力{1}", piece.combatpower(), old->combatpower()); });
    return piece.combatpower() - old->combatpower();
}

static void DrawAnotherNextTime() { Protocol::RemoveExtra(PlayerModel::GameData(), ExtraField::ChestPiece); }

void EquipModel::WearEquip(const EquipItemData& piece) {
    DrawAnotherNextTime();
    const int64_t gained = CombatDiffWithOldEquip(piece);
    auto& equips = *EquipData().mutable_equips();
    if (const auto* worn = IsWornEquip(piece.fieldid())) {
        const EquipItemData old = *worn;
        Debug::Log([&] {
            return Format("位置{0}已有装备 {1}，战斗力{2},和新装备 {3}战斗力{4}差值为{5},战力分解该装备", old.fieldid(),
                          old.id(), old.combatpower(), piece.id(), piece.combatpower(), gained);
        });
        equips.erase(old.fieldid());
        DismantleEquip(old);
    }
    equips[piece.fieldid()] = piece;
    Event_WearEquipSucceed.Raise(piece);
    PlayerModel::ModifyPlayerAttribute(gameNetworkData::playerBattleScore, gained);
}

void EquipModel::DismantleEquip(const EquipItemData& piece) {
    DrawAnotherNextTime();
    const auto* level = TableDataMgr::GetSingle<EquipmentLevelTableData>(piece.level());
    if (!level) return;
    PlayerModel::ModifyAttributeWithArticles(level->breakdownOutput);
    for (const Article& article : level->breakdownOutput) GameLink::FlyReward(article.id, article.count);
}

// ---- strengthening ----

const EquipUpGradeLevelData& EquipModel::UpdateEquipLevel(int slot) {
    EquipUpGradeLevelData& state = (*EquipData().mutable_equipupgradeleveldata())[slot];
    const int level = state.upgradelevel() + 1;
    if (!CheckWhetherUpGradeSucceed(slot, state.upgradelevel()) || level > MaxEquipLevel) return state;
    const auto* row = EquipUtil::GetStrengthenRow(slot, level);
    state.set_upgradelevel(level);
    state.set_upgradeprobability(row ? row->successRate : 0);
    StrengthenPiece(slot, level);
    Event_UpGradeEquipSucceed.Raise(slot);
    return state;
}

// Every failure makes the next attempt more likely to succeed.
bool EquipModel::CheckWhetherUpGradeSucceed(int slot, int level) {
    EquipUpGradeLevelData& state = (*EquipData().mutable_equipupgradeleveldata())[slot];
    const float drawn = Engine::Random::Range(0.f, 1.f);
    Debug::Log([&] { return Format("当前成功率：{0},随机到的值 {1}", state.upgradeprobability(), drawn); });
    if (drawn <= state.upgradeprobability()) return true;
    const auto* row = EquipUtil::GetStrengthenRow(slot, level);
    if (row) state.set_upgradeprobability(state.upgradeprobability() + row->increaseRate);
    return false;
}

void EquipModel::StrengthenPiece(int slot, int level) {
    EquipItemData* piece = Protocol::Find(*EquipData().mutable_equips(), slot);
    if (!piece) return;
    const int64_t oldPower = piece->combatpower();
    EquipUtil::UpdateEquipAttribute(*piece, level - 1, level);
    const int64_t gained = piece->combatpower() - oldPower;
    Debug::LogI([&] { return Format("由于强化装备，增加了{0}战力", gained); }, "：UpdateEquipLevel 装备升级");
    PlayerModel::ModifyPlayerAttribute(gameNetworkData::playerBattleScore, gained);
}

std::vector<const StrengthenTableData*> EquipModel::GetEquipStrengthenTableData(int slot) {
    std::vector<const StrengthenTableData*> rows;
    const int level = StrengthenLevel(slot);
    for (int shown : {level, level + 1})
        if (const auto* row = EquipUtil::GetStrengthenRow(slot, shown)) rows.push_back(row);
    return rows;
}

bool EquipModel::AbleToBeStrengthenedEquipment(int slot) {
    const int level = StrengthenLevel(slot);
    const auto* row = EquipUtil::GetStrengthenRow(slot, level);
    if (level >= MaxEquipLevel || !row || row->consume.empty()) return false;
    const Article& price = row->consume.front();
    return PlayerModel::PlayerAttributeGreaterThan(price.id, price.count);
}

int EquipModel::GetAbleToBeStrengthenedEquipment() {
    return static_cast<int>(std::ranges::count_if(EquipData().equipupgradeleveldata(), [](const auto& entry) {
        return AbleToBeStrengthenedEquipment(entry.first);
    }));
}

// ---- how it is shown ----

// The slot's entry in a list of an equipment level; 0 when there is none.
static int OfSlot(std::vector<int> EquipmentLevelTableData::*list, int level, int slot) {
    const auto* row = TableDataMgr::GetSingle<EquipmentLevelTableData>(level);
    const size_t index = static_cast<size_t>(slot) - 1;
    return row && index < (row->*list).size() ? (row->*list)[index] : 0;
}

std::string EquipModel::GetEquipName(int level, int slot) {
    return L10Mgr::GetText(OfSlot(&EquipmentLevelTableData::nameText, level, slot));
}

std::string EquipModel::GetEquipIcon(int level, int slot) {
    return std::to_string(OfSlot(&EquipmentLevelTableData::iconText, level, slot));
}

// ---- chests ----

Article EquipModel::GetChestLevelUpGradeCost() {
    const auto* row = TableDataMgr::GetSingle<TreasureOutputTableData>(EquipData().equipoutputlevel());
    return {gameNetworkData::RecruitTicket, row && row->upgradeConsume ? row->upgradeConsume->count : 0};
}

bool EquipModel::IsChestLevelHighest() {
    return !TableDataMgr::GetSingle<TreasureOutputTableData>(EquipData().equipoutputlevel() + 1);
}

bool EquipModel::CanUpgradeChestLevel() {
    if (IsChestLevelHighest()) return false;
    const Article cost = GetChestLevelUpGradeCost();
    return PlayerModel::PlayerAttributeGreaterThan(cost.id, cost.count);
}

void EquipModel::UpgradeChestLevel() {
    const Article cost = GetChestLevelUpGradeCost();
    PlayerModel::ModifyPlayerAttribute(cost.id, -cost.count);
    EquipData().set_equipoutputlevel(EquipData().equipoutputlevel() + 1);
    Event_OutputLevelUpgrade.Raise();
}

}
