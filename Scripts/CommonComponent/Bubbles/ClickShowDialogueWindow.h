#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

#include <boost/describe/enum.hpp>

namespace Game {

// A tap on its object says in a speech bubble what it stands for.
class ClickShowDialogueWindow : public Engine::Component {
public:
    // The values are ids of the table of texts.
    enum class ShowType {
        BloodVolume = 213000012,
        DamagePersecond = 213000013,
        ResourceoutputSpeed = 213000014,
        CurrentCapacity = 213000015,
        ElfPower = 203000011,
        LifeValue = 203000012,
        UpperOfStrength = 203000013,
        MonsterDamagePersecond = 203000014,
        ExplosionDamage = 203000027,
        NumberOfsplits = 203000028,
        GoldCeiling = 213000129,
        EggCount = 228000007,
        EggTime = 228000008
    };
    BOOST_DESCRIBE_NESTED_ENUM(ShowType, BloodVolume, DamagePersecond, ResourceoutputSpeed, CurrentCapacity, ElfPower,
                               LifeValue, UpperOfStrength, MonsterDamagePersecond, ExplosionDamage, NumberOfsplits,
                               GoldCeiling, EggCount, EggTime)

    void OnCreated() override;

private:
    void ShowBubble();

    ShowType type = ShowType::BloodVolume;
    Engine::Vector2 offsetPosition;  // in the world; the bubble hangs below an offset downwards
    BOOST_DESCRIBE_CLASS(ClickShowDialogueWindow, (Engine::Component), (), (), (type, offsetPosition))
};

}
