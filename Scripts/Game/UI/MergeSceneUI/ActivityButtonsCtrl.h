#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Button;
}

namespace Game {

// The column of shortcuts on the home screen to offers, passes and events.
class ActivityButtonsCtrl : public Engine::Component {
public:
    void OnCreated() override;
    void OnEnabled() override;

private:
    void CheckToShowLottery();

    Engine::Ref<Engine::Button> firstChargeBtn, firstGiftBtn, monthCardBtn, signInBtn, giftBtn, passBtn, levelPassBtn,
        dailyCountOfForgingGetBtn, cumulativeRechargeLotteryBtn, forgeActivityBtn, drawFundBtn;
    BOOST_DESCRIBE_CLASS(ActivityButtonsCtrl, (Engine::Component), (), (),
                         (firstChargeBtn, firstGiftBtn, monthCardBtn, signInBtn, giftBtn, passBtn, levelPassBtn,
                          dailyCountOfForgingGetBtn, cumulativeRechargeLotteryBtn, forgeActivityBtn, drawFundBtn))
    int lotteryHideTimer = 0;
};

}
