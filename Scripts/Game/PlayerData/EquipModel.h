#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"

#include <string>
#include <vector>

namespace gameNetworkData {
class EquipData;
class EquipItemData;
class EquipUpGradeLevelData;
}
namespace OrbFramework {
struct StrengthenTableData;
}

namespace Game {

// The equipment: what is worn in the slots 1 to 12 (EquipType), how far each slot is strengthened, and the level of the
// chests, which decides what they yield. Strengthening belongs to the slot and raises whatever piece the slot wears.
class EquipModel : public OrbFramework::IModel {
public:
    using EquipItemData = gameNetworkData::EquipItemData;

    void InitializeGameData() override;

    // Throws before the first login.
    static gameNetworkData::EquipData& EquipData();
    static constexpr int MaxEquipLevel = 100;  // of strengthening

    static inline Engine::Event<const EquipItemData&> Event_EquipCreated;  // a chest was opened
    static inline Engine::Event<const EquipItemData&> Event_WearEquipSucceed;
    static inline Engine::Event<int> Event_UpGradeEquipSucceed;  // slot
    static inline Engine::Event<> Event_OutputLevelUpgrade;      // of the chests

    // What the next chest yields, by chance, with the bonus of its slot. It is drawn once: neither a closed window nor
    // a new start draws another before this one was worn or dismantled. Throws when the tables lack what it needs.
    static EquipItemData CreateEquip();
    // At most one chest in ten of the player's level yields such a quality, or a better one.
    static bool IsRare(int quality);
    // The piece in the slot, until another one is worn there; none when the slot is empty.
    static const EquipItemData* IsWornEquip(int slot);
    // What the player's combat power gains by wearing the piece.
    static int64_t CombatDiffWithOldEquip(const EquipItemData& piece);
    // Dismantles the piece that was worn in its slot.
    static void WearEquip(const EquipItemData& piece);
    // Pays out what the piece yields; it must not be worn.
    static void DismantleEquip(const EquipItemData& piece);

    // One attempt to strengthen a slot, which the caller has paid.
    static const gameNetworkData::EquipUpGradeLevelData& UpdateEquipLevel(int slot);
    // The rows of the slot's level and of the next one.
    static std::vector<const OrbFramework::StrengthenTableData*> GetEquipStrengthenTableData(int slot);
    // Whether the player can pay an attempt, also for an empty slot.
    static bool AbleToBeStrengthenedEquipment(int slot);
    static int GetAbleToBeStrengthenedEquipment();

    static std::string GetEquipName(int level, int slot);
    static std::string GetEquipIcon(int level, int slot);  // in the atlas "Equip"

    static OrbFramework::Article GetChestLevelUpGradeCost();
    static bool IsChestLevelHighest();
    static bool CanUpgradeChestLevel();
    // Takes the price, which the caller has checked.
    static void UpgradeChestLevel();

private:
    static void RemoveDamagedPieces();
    static void RaiseOldPieces();
    static bool CheckWhetherUpGradeSucceed(int slot, int level);
    static void StrengthenPiece(int slot, int level);
};

}
