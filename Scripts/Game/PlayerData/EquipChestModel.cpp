#include "Scripts/Game/PlayerData/EquipChestModel.h"

#include "Engine/Device/Preferences.h"
#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Util/ColorUtil.h"
#include "Protocol/Collections.h"
#include "Scripts/Game/PlayerData/EquipModel.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;
using Engine::Preferences;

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

int EquipChestModel::EquipQualityIdx() { return Preferences::GetInt(qualityKey); }
void EquipChestModel::SetEquipQualityIdx(int index) { Preferences::SetInt(qualityKey, index); }
bool EquipChestModel::CombatToggleIsOn() { return Preferences::GetInt(combatKey) == 1; }
void EquipChestModel::SetCombatToggleIsOn(bool isOn) { Preferences::SetInt(combatKey, isOn); }
bool EquipChestModel::ChestCountToggleIsOn() { return Preferences::GetInt(countKey) == 1; }
void EquipChestModel::SetChestCountToggleIsOn(bool isOn) { Preferences::SetInt(countKey, isOn); }
bool EquipChestModel::IsAutoBroken() { return Preferences::GetInt(brokenKey) == 1; }
void EquipChestModel::SetIsAutoBroken(bool isOn) { Preferences::SetInt(brokenKey, isOn); }

}
