#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Button;
class ScrollRect;
}

namespace Game {

// The column of shortcuts on the home screen to offers, passes and events.
class ActivityButtonsCtrl : public Engine::Component {
public:
    void OnCreated() override;
    void OnEnabled() override;

private:
    void CheckToShowHeroPack();
    void CheckToShowLottery();

    Engine::Ref<Engine::Button> firstChargeBtn, firstGiftBtn, monthCardBtn, signInBtn, giftBtn, passBtn, levelPassBtn,
        dailyCountOfForgingGetBtn, cumulativeRechargeLotteryBtn, forgeActivityBtn, drawFundBtn;
    Engine::Ref<Engine::ScrollRect> scroll;
    Engine::Ref<Engine::SceneObject> moreBelow;
    BOOST_DESCRIBE_CLASS(ActivityButtonsCtrl, (Engine::Component), (), (),
                         (firstChargeBtn, firstGiftBtn, monthCardBtn, signInBtn, giftBtn, passBtn, levelPassBtn,
                          dailyCountOfForgingGetBtn, cumulativeRechargeLotteryBtn, forgeActivityBtn, drawFundBtn,
                          scroll, moreBelow))
    int lotteryHideTimer = 0;
};

}
