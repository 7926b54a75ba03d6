#pragma once

#include "Scripts/Game/UI/CommonHintUI/CommonHintPanel_MoneyDeficit.h"

namespace Game {

class AmountField;

// The player types how many groups to buy, or steps there.
class CommonHintPanel_MoneyDeficitGroup : public CommonHintPanel_MoneyDeficit {
public:
    void OnCreated() override;

private:
    void Offer(int64_t missingGroups) override;

    Engine::Ref<AmountField> amount;  // groups
    Engine::Ref<Engine::Label> currentBuyGroupNum, itemCount;
    BOOST_DESCRIBE_CLASS(CommonHintPanel_MoneyDeficitGroup, (CommonHintPanel_MoneyDeficit), (), (),
                         (amount, currentBuyGroupNum, itemCount))
};

}
