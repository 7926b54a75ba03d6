/*
 * Declares the controller that fills the offline reward's view, and the copies of list and time
 * that it compares and draws from.
 */
#pragma once

#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "OrbFramework/Module/UIMgr/UIBase.h"

#include <vector>

namespace Game {

class OfflineRewardView;

// Shows what the watch has gathered, and hands it out.
class OfflineRewardUICtrl : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;
    void OnStep() override;

private:
    void RefreshRewards();
    void UpdateTimeText();
    void Claim(bool isAd);

    Engine::Ref<OfflineRewardView> view;
    BOOST_DESCRIBE_CLASS(OfflineRewardUICtrl, (OrbFramework::UIBase), (), (), (view))
    std::vector<OrbFramework::Article> rewards;
    // The seconds last written to the text; -1 until the first show.
    int64_t shownTime = -1;
};

}
