/*
 * Declares the screen that shows two timed gifts and redraws both whenever it is shown or handed a
 * new list of states.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

#include <vector>

namespace Game {

enum class TimedRewardState;
class TimedRewardView;

// The two gifts of the hour.
class TimedRewardUICtrl : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;

private:
    void RefreshShow(const std::vector<TimedRewardState>& states);

    Engine::Ref<TimedRewardView> view;
    BOOST_DESCRIBE_CLASS(TimedRewardUICtrl, (OrbFramework::UIBase), (), (), (view))
};

}
