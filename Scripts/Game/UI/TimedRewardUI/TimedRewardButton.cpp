/*
 * Shows its button only while some timed gift can be taken, and opens the gift screen on a click.
 * It follows the model's change event.
 */
#include "Scripts/Game/UI/TimedRewardUI/TimedRewardButton.h"

#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/UI/TimedRewardUI/TimedRewardModel.h"
#include "Scripts/Game/UI/TimedRewardUI/TimedRewardUICtrl.h"

namespace Game {

REGISTER_COMPONENT(TimedRewardButton)

void TimedRewardButton::OnCreated() {
    Owner().Get<Engine::Button>()->Event_Clicked.Add(this, [] { OrbFramework::UIMgr::ShowUI<TimedRewardUICtrl>(); });
    TimedRewardModel::OnTimeRewardsStateChanged.Add(this, &TimedRewardButton::ShowIfAvailable);
    // The event tells only of later changes, so the first state is read here.
    ShowIfAvailable();
}

void TimedRewardButton::ShowIfAvailable() { Owner().SetActive(TimedRewardModel::IsAnyTimedRewardAvailable()); }

}
