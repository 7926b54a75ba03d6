/*
 * Shows one timed gift in the state it is handed and passes clicks on while the gift can be taken.
 * SetData keeps that state as a flag, which the click handler reads later.
 */
#include "Scripts/Game/UI/TimedRewardUI/FatigueReward.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/Game/UI/TimedRewardUI/TimedRewardModel.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(FatigueReward)

void FatigueReward::OnCreated() {
    tookButton->Event_Clicked.Add(this, [this] {
        // The button itself stays clickable in all states; the flag from the last SetData decides.
        if (_available) onTookButtonClick.Raise();
    });
}

void FatigueReward::SetData(const FixedTimeRewardTableData& row, TimedRewardState state) {
    constexpr Engine::Color bright{1, 1, 1}, dim{.6f, .6f, .6f};
    _available = state == TimedRewardState::Available;
    // The end is inclusive: startTime 11 and endTime 13 read "11:00-14:00".
    timeText->SetText(Format("{0}:00-{1}:00", row.startTime, row.endTime + 1));  // its last hour counts
    TextExpansion::SetText(expiredText, Texts::giftMissed);
    expiredText->Owner().SetActive(state == TimedRewardState::Expired);
    lockImage->SetActive(state == TimedRewardState::Locked);
    availableImage->SetActive(_available);
    alreadyTookImage->SetActive(state == TimedRewardState::Claimed);
    boxImage->SetColor(_available ? bright : dim);
}

}
