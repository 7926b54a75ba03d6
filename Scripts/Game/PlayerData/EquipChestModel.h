#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Core/Math.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"
#include "OrbFramework/Util/OrderedMap.h"

#include <string>
#include <string_view>

namespace gameNetworkData {
class EquipItemData;
}

namespace Game {

// How equipment is shown, and the player's choices for chests that open by themselves. These stay on the device,
// whatever the account.
class EquipChestModel : public OrbFramework::IModel {
public:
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
};

}
