#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace Game {

class CumulativeRechargeLotteryView;

// The wheel of eight prizes. They stand still, the hand turns: faster and faster, then slowly on to the prize that the
// server has drawn. Sectors go clockwise from the top, angles the other way round.
class CumulativeRechargeLotteryUICtrl : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;
    void OnHide() override;
    void OnFixedStep() override;

private:
    void Refresh();
    void ShowRechargeProgress();
    void ShowPrizes();
    void OnLotteryBtnClick();

    void OnBuySuccess(int prizeId);
    void Turn(float newAngle);
    void Settle();

    static constexpr int none = -1;

    Engine::Ref<CumulativeRechargeLotteryView> view;
    BOOST_DESCRIBE_CLASS(CumulativeRechargeLotteryUICtrl, (OrbFramework::UIBase), (), (), (view))
    int resultIndex = none;  // the sector where the running spin ends
    float angle = 0;         // of the hand, from 0 to 360 degrees
    float startAngle = 0;
    float spinTime = 0;  // seconds
};

}
