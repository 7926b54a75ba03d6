/*
 * Counts the player's heroes, seats, level-ups and lottery draws. What HeroModel can be asked for
 * is read afresh at binding and at each listed event, while level-ups and draws are added up as
 * they happen. Level-ups come to an end, so their counter also watches for the moment when no hero
 * can rise further.
 */
#include "Scripts/Game/PlayerData/HeroLotteryModel.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/TriggerSystem/Counters/CounterBases.h"

#include <algorithm>
#include <gameNetworkData.pb.h>

namespace Game {

namespace {

class EmptySeatCounter : public NoneParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override {
        // The number of seats can change as well as who sits on them, so all three events are
        // needed to keep the count current.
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

// Those on the wall alone: levels of the others gain nothing.
class UpgradableSeatedHeroCounter : public NoneParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override {
        const auto count = [] {
            // A hero whose battle value is 0 is not seated. Of three upgradable heroes with two
            // seated, this gives 2.
            return std::ranges::count_if(HeroModel::GetAllOwnedHeros(), [](const HeroModel::HeroData* hero) {
                return hero->battle() != 0 && HeroModel::GetHeroUpgradable(*hero);
            });
        };
        // Launch and rest change who is counted even when pieces and Meat stay the same.
        Follow(counted, count, HeroModel::Event_OnHeroPiecesChanged, HeroModel::Event_HeroLaunch,
               HeroModel::Event_HeroRest, AttributeChange{gameNetworkData::Meat});
    }
};
REGISTER_CLASS(Counters, UpgradableSeatedHeroCounter)

// Levels that the player's heroes have risen.
class UpgradeHeroCounter : public NoneParamsCounter {
    // A single hero below MaxHeroLevel keeps this false.
    static bool IsEveryoneGrownUp() {
        return std::ranges::all_of(HeroModel::heroDatas(), [](const HeroModel::HeroData& hero) {
            return hero.lv() >= HeroModel::MaxHeroLevel;
        });
    }

public:
    void BindCounter(IBeCounted& counted) override {
        // The test goes by address: a copy with the same templateid does not count, only the
        // object that GetHeroDataById returns.
        HeroModel::Event_UpdateHeroLevel.Add(&counted, [&counted](const HeroModel::HeroData& hero) {
            // Screens raise heroes of their own, to show what they could become.
            if (&hero == &HeroModel::GetHeroDataById(hero.templateid())) counted.ModifyCount(1);
        });
        // With 2 of 5 levels counted and all heroes at the maximum, the goal would be out of
        // reach. EndWhen then sets the count to 1,000,000,000, either now or at the level-up that
        // ends it.
        EndWhen(counted, &IsEveryoneGrownUp, HeroModel::Event_UpdateHeroLevel);
    }
};
REGISTER_CLASS(Counters, UpgradeHeroCounter)

class LotteryCounter : public NoneParamsCounter {
public:
    // Draws made before binding are not included, since nothing is asked at the start.
    void BindCounter(IBeCounted& counted) override { CountEach(counted, HeroLotteryModel::Event_Lottery); }
};
REGISTER_CLASS(Counters, LotteryCounter)

}

}
