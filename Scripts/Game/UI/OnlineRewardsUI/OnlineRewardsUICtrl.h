#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace Game {

class OnlineRewardsView;

// The gifts for the time spent in the game today, and how long until the next.
class OnlineRewardsUICtrl : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;
    void OnStep() override;

private:
    void Refresh();
    static void OnGetBtnClick();

    Engine::Ref<OnlineRewardsView> view;
    BOOST_DESCRIBE_CLASS(OnlineRewardsUICtrl, (OrbFramework::UIBase), (), (), (view))
    int64_t shownTime = -1;  // that the player has been online
};

}
