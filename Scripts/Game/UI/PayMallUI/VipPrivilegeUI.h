#pragma once

#include "Engine/Scene/Component.h"
#include "Scripts/Game/PlayerData/PayMallModel.h"

namespace Engine {
class Button;
class Label;
}

namespace Game {

class TwScrollView;
class VipPrivilegeItem;

// A page of the mall: one VIP level at a time, with its bonuses and gifts.
class VipPrivilegeUI : public Engine::Component {
public:
    void OnCreated() override;
    void OnEnabled() override;

private:
    // Past the last level comes the first, and the other way round.
    void ShowLevel(int level);

    Engine::Ref<Engine::Label> vipTitleText;
    Engine::Ref<TwScrollView> vipAttrScrollView;
    Engine::Ref<Engine::Button> nextButton, previousButton;
    std::vector<Engine::Ref<VipPrivilegeItem>> vipReward;
    BOOST_DESCRIBE_CLASS(VipPrivilegeUI, (Engine::Component), (), (),
                         (vipTitleText, vipAttrScrollView, nextButton, previousButton, vipReward))
    int shownLevel = 0;
    std::vector<PayMallModel::VipAttribute> bonuses;
};

}
