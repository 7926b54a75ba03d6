/*
 * Declares a component that shows, hides and scrolls a column of buttons. The overrides are its
 * entry points: listeners are added at creation, visibility is checked on enabling, and the fading
 * follows in the late step.
 */
#pragma once

#include "Engine/Scene/Component.h"

#include <cstdint>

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
    void OnStart() override;
    void OnLateStep() override;

private:
    void CheckToShowSignIn();
    void CheckToShowEvents();
    bool IsAtEnd() const;
    void ScrollOn();
    // Static, as it works on nothing but its arguments; hideTimer is the caller's field, which
    // must outlive the call so that the next one can stop the timer.
    static void ShowUntil(const Engine::Ref<Engine::Button>& button, bool isOffered, int64_t endMillisecond,
                          int& hideTimer);

    Engine::Ref<Engine::Button> firstChargeBtn, firstGiftBtn, monthCardBtn, signInBtn, giftBtn, passBtn, levelPassBtn,
        dailyCountOfForgingGetBtn, cumulativeRechargeLotteryBtn, forgeActivityBtn, drawFundBtn, scrollArrow;
    Engine::Ref<Engine::ScrollRect> scroll;
    Engine::Ref<Engine::SceneObject> scrollBadge;
    // Boost.Describe knows the members by these names, so a renamed field must change here too.
    BOOST_DESCRIBE_CLASS(ActivityButtonsCtrl, (Engine::Component), (), (),
                         (firstChargeBtn, firstGiftBtn, monthCardBtn, signInBtn, giftBtn, passBtn, levelPassBtn,
                          dailyCountOfForgingGetBtn, cumulativeRechargeLotteryBtn, forgeActivityBtn, drawFundBtn,
                          scroll, scrollArrow, scrollBadge))
    int lotteryHideTimer = 0, forgeHideTimer = 0, heroPackHideTimer = 0;
};

}
