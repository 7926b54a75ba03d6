#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Button;
class Label;
}

namespace Game {

class Countdown;
class PriceButton;
class TwScrollView;

// A gift of a VIP level: the free one of each day, or the one that is for sale once. Below the player's level, the free
// gift is still the player's own.
class VipPrivilegeItem : public Engine::Component {
public:
    void OnCreated() override;
    void SetVipPrivilegeItem(int level);

private:
    void OnToadyRewardBtnClick();

    bool isFreeGift = false;
    Engine::Ref<Engine::Label> titleTxt, soldOutTxt, lockVipLv;
    Engine::Ref<Countdown> freeGiftRefreshCountDownText;
    Engine::Ref<TwScrollView> apScrollView;
    Engine::Ref<Engine::SceneObject> soldOutGo;
    Engine::Ref<Engine::Button> freeGiftClaimButton;
    Engine::Ref<PriceButton> buyBtn;
    BOOST_DESCRIBE_CLASS(VipPrivilegeItem, (Engine::Component), (), (),
                         (isFreeGift, titleTxt, soldOutTxt, lockVipLv, freeGiftRefreshCountDownText, apScrollView,
                          soldOutGo, freeGiftClaimButton, buyBtn))
    int vipLevel = 0;
};

}
