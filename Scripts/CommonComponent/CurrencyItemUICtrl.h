#pragma once

#include "Engine/Animation/Tween.h"
#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"

#include <cstdint>

namespace Engine {
class Animator;
class Button;
class Image;
class Label;
}
namespace OrbFramework {
class TwSlider;
}

namespace Game {

// A bar that shows how much the player has of one attribute, and where its rewards fly: it counts up as they land. All
// but icon and count may be absent from its template.
class CurrencyItemUICtrl : public Engine::Component {
public:
    static inline Engine::Event<int> Event_ClickCurrencyAction;  // the attribute

    // Shows another attribute from now on.
    void SetCurrencyInfo(int type);
    int CurrencyType() const { return currencyType; }
    // What a landed reward does to the bar; "full" when there was no room for it.
    void PlayAddAnimation();
    void PlayFullAnimation();
    // Shows "+5" or "-5" for a moment. Of changes that come together, numbered from 1, only the last one shows.
    void SetAddNumAnimation(int count, int number);
    void HideAddIcon();
    void DisableClick();
    void EnableClick();

    Engine::Ref<Engine::Label> txtCurrencyCount;
    Engine::Maybe<OrbFramework::TwSlider> slider;

    void OnCreated() override;
    void OnEnabled() override { HideAddNumber(); }

private:
    void HideAddNumber();
    void OnChangeValue(int64_t oldValue, int64_t newValue);
    void ShowCount(int64_t count);
    bool IsCountedUp() const;
    void CountUpSoon();
    void CountUp();
    void OnCurrencyClick() { Event_ClickCurrencyAction.Raise(currencyType); }
    void SetClickable(bool isClickable);
    void SetTrigger(const char* trigger);

    int currencyType = 0;
    bool isRewardTarget = false;  // rewards of this attribute fly here
    Engine::Ref<Engine::Button> btnCurrency;
    Engine::Ref<Engine::Image> imgCurrencyIcon;
    Engine::Maybe<Engine::Image> imageBg, imgAddIcon;
    Engine::Maybe<Engine::Label> addNumberTxt;
    Engine::Ref<Engine::Animator> animator;
    BOOST_DESCRIBE_CLASS(CurrencyItemUICtrl, (Engine::Component), (txtCurrencyCount, slider), (),
                         (currencyType, isRewardTarget, btnCurrency, imgCurrencyIcon, imageBg, imgAddIcon, addNumberTxt,
                          animator))
    int64_t shown = 0;
    Engine::Tween waiting, counting;
    int fackCount = 0;  // changes since the last number left
};

}
