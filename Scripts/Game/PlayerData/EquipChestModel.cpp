#include "Scripts/Game/PlayerData/EquipChestModel.h"

#include "Engine/Core/Log.h"
#include "Engine/Device/Preferences.h"
#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Util/ColorUtil.h"
#include "OrbFramework/Util/PlayerProfile.h"
#include "Protocol/Collections.h"
#include "Protocol/ExtraNumber.h"
#include "Scripts/Game/PlayerData/EquipModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"

#include <gameNetworkData.pb.h>
#include <stdexcept>

using namespace OrbFramework;
using Engine::Preferences;
using Protocol::ExtraField;

namespace Game {

REGISTER_MODEL(EquipChestModel)

namespace {

// By quality, from 1.
struct RankColor {
    const char *text, *background;
};
constexpr RankColor rankColors[] = {
    {"CDCBCB", "CDCBCB"}, {"FFF9F9", "ECE6E6"}, {"CAE26D", "A4B75A"}, {"74BBE5", "71A6C5"},
    {"B950D7", "A55ABB"}, {"D79950", "C39053"}, {"EADF2D", "F7EA16"}, {"3DD5D3", "4BBDBB"},
    {"4AEDB1", "5AD7A9"}, {"DB4949", "D24C4C"}, {"FF6666", "EC6D6D"},
};

constexpr const char* qualityKey = "EQUIPQUALITYIDX";
constexpr const char* combatKey = "COMBATTOGGLEISON";
constexpr const char* countKey = "CHESTCOUNTTOGGLEISON";
constexpr const char* brokenKey = "ISAUTOBROKENEQUIP";

}

// ---- pips and chests ----

static constexpr int pipsPerChest = 9;

static int Saved(ExtraField field) {
    return static_cast<int>(Protocol::ExtraNumber(PlayerModel::GameData(), field).value_or(0));
}

// A damaged save may hold any number.
static void Save(ExtraField field, int64_t count) {
    constexpr int64_t most = 999;  // more than anybody leaves unopened
    Protocol::SetExtraNumber(PlayerModel::GameData(), field, std::clamp<int64_t>(count, 0, most));
}

// Players from before the record held them have them on the device.
void EquipChestModel::InitializeGameData() {
    offered = nullptr;
    pipsOfMove = leftToOpen = 0;
    const auto& record = PlayerModel::GameData();
    Save(ExtraField::Chests,
         Protocol::ExtraNumber(record, ExtraField::Chests).value_or(PlayerProfile::LoadGridMapBoxStageCount()));
    Save(ExtraField::ChestPips,
         Protocol::ExtraNumber(record, ExtraField::ChestPips).value_or(PlayerProfile::LoadGridMapBoxProgress()));
    BookMove();
}

// A full bar waits for the next pip.
static int ChestsIn(int pips) { return std::max(pips - 1, 0) / pipsPerChest; }

int EquipChestModel::Pips() {
    const int pips = Saved(ExtraField::ChestPips) + pipsOfMove;
    return pips - ChestsIn(pips) * pipsPerChest;
}

int EquipChestModel::Chests() {
    return Saved(ExtraField::Chests) + ChestsIn(Saved(ExtraField::ChestPips) + pipsOfMove);
}

void EquipChestModel::BookMove() {
    const int pips = Pips(), chests = Chests();
    pipsOfMove = 0;
    Save(ExtraField::ChestPips, pips);
    Save(ExtraField::Chests, chests);
}

void EquipChestModel::SetChests(int count) {
    BookMove();
    Save(ExtraField::Chests, count);
    Event_ChestsChanged.Raise();
}

void EquipChestModel::SpendChest() {
    Save(ExtraField::Chests, Saved(ExtraField::Chests) - 1);
    Event_ChestsChanged.Raise();
}

void EquipChestModel::AddPip() {
    pipsOfMove++;
    Event_ChestsChanged.Raise();
}

void EquipChestModel::EndMove() {
    constexpr int openedAtOnce = 10;
    BookMove();
    if (Chests() >= openedAtOnce) leftToOpen = openedAtOnce;
    OpenNextOfRun();
}

// ---- opening them ----

void EquipChestModel::OpenNextOfRun() {
    if (leftToOpen < 1 || offered) return;
    leftToOpen--;
    OpenChest();
}

// One that the running move has filled waits until the move is paid for.
void EquipChestModel::OpenChest() {
    if (offered || Chests() < 1) return;
    if (Saved(ExtraField::Chests) < 1) {
        leftToOpen = 1;
        return;
    }
    EquipItemData piece;
    try {
        piece = EquipModel::CreateEquip();
    } catch (const std::runtime_error& error) {
        return Engine::Log::ContentError("Tables", error.what());
    }
    Offer(piece);
}

void EquipChestModel::Offer(const EquipItemData& piece) {
    offered = std::make_shared<const EquipItemData>(piece);
    Event_ChestsChanged.Raise();
}

void EquipChestModel::Wear() { Decide(&EquipModel::WearEquip); }
void EquipChestModel::Dismantle() { Decide(&EquipModel::DismantleEquip); }

void EquipChestModel::Decide(void (*decision)(const EquipItemData&)) {
    const auto piece = std::exchange(offered, nullptr);
    if (!piece) return;
    SpendChest();
    decision(*piece);
    OpenNextOfRun();
}

void EquipChestModel::Withdraw() {
    if (!std::exchange(offered, nullptr)) return;
    leftToOpen = 0;
    Event_ChestsChanged.Raise();
}

// ---- how equipment is shown ----

EquipChestModel::QualityName EquipChestModel::GetEquipQualityName(int quality) {
    const auto& color = rankColors[std::clamp<int>(quality, 1, std::size(rankColors)) - 1];
    return {L10Mgr::GetText(112000001 + quality), ColorUtil::ParseHexString(color.text),
            ColorUtil::ParseHexString(color.background)};
}

OrderedMap<int, float> EquipChestModel::GetEquipAttrs() {
    OrderedMap<int, float> sums;
    for (const auto* row : TableDataMgr::GetAll<AttributeTableData>())
        if (row->display) sums[row->id] = 0;
    for (const auto& [slot, piece] : Protocol::Sorted(EquipModel::EquipData().equips()))
        for (const auto* attributes : {&piece.attribute(), &piece.entry()})
            for (const auto& [type, value] : Protocol::Sorted(*attributes)) sums[type] += value;
    return sums;
}

const gameNetworkData::EquipItemData* EquipChestModel::TryGetEquipmentInfo(std::string_view onlyId) {
    for (const auto& [slot, piece] : EquipModel::EquipData().equips())
        if (std::to_string(piece.id()) == onlyId) return &piece;
    return nullptr;
}

// ---- the player's choices ----

int EquipChestModel::EquipQualityIdx() { return Preferences::GetInt(qualityKey); }
void EquipChestModel::SetEquipQualityIdx(int index) { Preferences::SetInt(qualityKey, index); }
bool EquipChestModel::CombatToggleIsOn() { return Preferences::GetInt(combatKey) == 1; }
void EquipChestModel::SetCombatToggleIsOn(bool isOn) { Preferences::SetInt(combatKey, isOn); }
bool EquipChestModel::ChestCountToggleIsOn() { return Preferences::GetInt(countKey) == 1; }
void EquipChestModel::SetChestCountToggleIsOn(bool isOn) { Preferences::SetInt(countKey, isOn); }
bool EquipChestModel::IsAutoBroken() { return Preferences::GetInt(brokenKey) == 1; }
void EquipChestModel::SetIsAutoBroken(bool isOn) { Preferences::SetInt(brokenKey, isOn); }

}
