/*
 * Counts what the player can do, or has done, with equipment. Two of the counters ask EquipModel
 * for the present value at binding and at each listed event, so their count can also fall; the
 * last one adds up events.
 */
#include "Scripts/Game/PlayerData/EquipModel.h"
#include "Scripts/Game/TriggerSystem/Counters/CounterBases.h"

#include <gameNetworkData.pb.h>

namespace Game {

namespace {

class AbleToBeStrengthenedEquipmentCounter : public NoneParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override {
        // Gaining or spending Stone can change the number without any upgrade, so both are
        // watched.
        Follow(counted, &EquipModel::GetAbleToBeStrengthenedEquipment, AttributeChange{gameNetworkData::Stone},
               EquipModel::Event_UpGradeEquipSucceed);
    }
};
REGISTER_CLASS(Counters, AbleToBeStrengthenedEquipmentCounter)

// 1 while the player can pay for the chests' next level.
class CanUpgradeChestCounter : public NoneParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override {
        // After a level has risen the question concerns another level, so the tickets alone would
        // not be enough to watch.
        Follow(counted, &EquipModel::CanUpgradeChestLevel, AttributeChange{gameNetworkData::RecruitTicket},
               EquipModel::Event_OutputLevelUpgrade);
    }
};
REGISTER_CLASS(Counters, CanUpgradeChestCounter)

// Chests that were opened.
class OpenBoxCounter : public NoneParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override { CountEach(counted, EquipModel::Event_EquipCreated); }
};
REGISTER_CLASS(Counters, OpenBoxCounter)

}

}
