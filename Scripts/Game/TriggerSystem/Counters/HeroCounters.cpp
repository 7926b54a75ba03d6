#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/TriggerSystem/Counters/CounterBases.h"

#include <gameNetworkData.pb.h>

namespace Game {

namespace {

class EmptySeatCounter : public NoneParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override {
        Follow(counted, &HeroModel::GetEmptySeatCount, HeroModel::Event_CurrentMaxSeatCountChanged,
               HeroModel::Event_HeroLaunch, HeroModel::Event_HeroRest);
    }
};
REGISTER_CLASS(Counters, EmptySeatCounter)

class UpgradableHeroCounter : public NoneParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override {
        Follow(counted, &HeroModel::GetHeroUpgradableCount, HeroModel::Event_OnHeroPiecesChanged,
               AttributeChange{gameNetworkData::Meat});
    }
};
REGISTER_CLASS(Counters, UpgradableHeroCounter)

// Levels that the player's heroes have risen.
class UpgradeHeroCounter : public NoneParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override {
        HeroModel::Event_UpdateHeroLevel.Add(&counted, [&counted](const HeroModel::HeroData& hero) {
            // Screens raise heroes of their own, to show what they could become.
            if (&hero == &HeroModel::GetHeroDataById(hero.templateid())) counted.ModifyCount(1);
        });
    }
};
REGISTER_CLASS(Counters, UpgradeHeroCounter)

}

}
