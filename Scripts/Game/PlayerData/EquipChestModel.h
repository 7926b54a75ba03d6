#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Core/Math.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"
#include "OrbFramework/Util/OrderedMap.h"

#include <memory>
#include <string>
#include <string_view>

namespace gameNetworkData {
class EquipItemData;
}

namespace Game {

// The player's chests: each eaten block lights a pip, nine pips make a chest, each chest yields a piece of equipment
// and is spent when the player has decided on it. Ten chests at the end of a move open one after another; fewer wait
// for the player. Pips and chests lie in the saved record, beside the moves that they cost and the pieces that they
// yield: after a kill all are from one moment.
//
// Also how equipment is shown, and the player's choices for chests that open by themselves, which no screen offers and
// nothing follows yet. These stay on the device, whatever the account.
class EquipChestModel : public OrbFramework::IModel {
public:
    using EquipItemData = gameNetworkData::EquipItemData;

    void InitializeGameData() override;

    // Pips, chests or the piece on offer have changed.
    static inline Engine::Event<> Event_ChestsChanged;
    static int Pips();
    static int Chests();
    static void SetChests(int count);
    // A block was eaten. It counts at once, and is saved from the end of its move on, which pays for it.
    static void AddPip();
    static void EndMove();

    // Offers the piece of the next chest, unless there is none or a piece is on offer already.
    static void OpenChest();
    static void Offer(const EquipItemData& piece);
    // None when the player has nothing to decide.
    static const EquipItemData* Offered() { return offered.get(); }
    // The decision: wears the piece on offer, or dismantles it.
    static void Wear();
    static void Dismantle();
    // No decision: the chest remains, and no other opens by itself.
    static void Withdraw();

    struct QualityName {
        std::string text;
        Engine::Color textColor;
        Engine::Color bgColor;
    };
    static QualityName GetEquipQualityName(int quality);
    // The sums over all that is worn, by EAttrType; the attributes that are always shown come first.
    static OrbFramework::OrderedMap<int, float> GetEquipAttrs();
    // The worn piece with this id; none when no such is worn.
    static const gameNetworkData::EquipItemData* TryGetEquipmentInfo(std::string_view onlyId);

    static int EquipQualityIdx();  // place in the list of qualities
    static void SetEquipQualityIdx(int index);
    static bool CombatToggleIsOn();
    static void SetCombatToggleIsOn(bool isOn);
    static bool ChestCountToggleIsOn();
    static void SetChestCountToggleIsOn(bool isOn);
    static bool IsAutoBroken();  // weaker pieces are dismantled at once
    static void SetIsAutoBroken(bool isOn);

    static inline Engine::Event<int> Event_OnStrengthenRedDotChange;
    static inline Engine::Event<> Event_BrokenEquip;

private:
    static void BookMove();
    static void SpendChest();
    static void OpenNextOfRun();
    static void Decide(void (*decision)(const EquipItemData&));

    static inline std::shared_ptr<const EquipItemData> offered;
    static inline int pipsOfMove = 0;  // of the running one
    static inline int leftToOpen = 0;  // in the current run
};

}
