/*
 * Declares a list item that is filled with a table row and can be filled again with another. The
 * button's meaning follows from the row's status, not from a flag kept here.
 */
#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Button;
class Label;
}
namespace OrbFramework {
struct AccumulateRechargeTableData;
}

namespace Game {

class StatusDotComponent;
class TwScrollView;

// A gift for what was topped up, in the list of offers.
class CumulativeRechargeRewardsItem : public Engine::Component {
public:
    void OnCreated() override;
    // Must be called before the button can be used, since the click reads the row.
    void SetCumulativeRechargeRewardsInfo(const OrbFramework::AccumulateRechargeTableData& newRow);

private:
    // Claims the gift or opens the shop.
    void OnBuyBtnClick();

    Engine::Ref<Engine::Label> rechargeCountText, giftTitle, buyBtnTxt;
    Engine::Ref<Engine::Button> buyBtn;
    Engine::Ref<Engine::SceneObject> alreadyTookImage;
    Engine::Ref<StatusDotComponent> redDot;
    Engine::Ref<TwScrollView> rewardItemList;
    // The row is left out, as it is set by code and not a widget to be bound.
    BOOST_DESCRIBE_CLASS(CumulativeRechargeRewardsItem, (Engine::Component), (), (),
                         (rechargeCountText, giftTitle, buyBtnTxt, buyBtn, alreadyTookImage, redDot, rewardItemList))
    const OrbFramework::AccumulateRechargeTableData* row = nullptr;
};

}
