#pragma once

#include "Scripts/Game/UI/CommonHintUI/CommonHintPanel_MoneyDeficit.h"

namespace Engine {
class Slider;
}

namespace Game {

// The player slides from the groups that are missing to as many as the banknotes pay.
class CommonHintPanel_MoneyDeficitSlider : public CommonHintPanel_MoneyDeficit {
public:
    void OnCreated() override;

private:
    void Offer(int64_t missingGroups) override;

    Engine::Ref<Engine::Slider> slider;  // of whole numbers
    BOOST_DESCRIBE_CLASS(CommonHintPanel_MoneyDeficitSlider, (CommonHintPanel_MoneyDeficit), (), (), (slider))
};

}
