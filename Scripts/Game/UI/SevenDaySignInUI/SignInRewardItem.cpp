/*
 * Draws one day's card from what it is given and passes on the tap of its button. It keeps neither
 * the day nor the status, so ShowDay has to be called again after each change.
 */
#include "Scripts/Game/UI/SevenDaySignInUI/SignInRewardItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/CommonComponent/BaseItemUI.h"

#include <algorithm>

namespace Game {

REGISTER_COMPONENT(SignInRewardItem)

void SignInRewardItem::OnCreated() {
    getBtn->Event_Clicked.Add(this, [this] { OnGetButtonClick.Raise(); });
}

void SignInRewardItem::ShowDay(size_t day, RewardStatus status, const std::vector<OrbFramework::Article>& rewards) {
    OrbFramework::TextExpansion::SetText(dayText, OrbFramework::Texts::dayNumber, day);
    // Slots beyond the rewards, or rewards beyond the slots, are left alone.
    for (size_t i = 0; i < std::min(rewardList.size(), rewards.size()); i++)
        rewardList[i]->SetRewardShow(rewards[i], status, ItemState::StateNull);
    // Button, lock and mask each belong to one status, so no two of them show together.
    getBtn->Owner().SetActive(status == RewardStatus::Available);
    lockIcon->SetActive(status == RewardStatus::Locked);
    mask->SetActive(status == RewardStatus::Claimed);
    if (sevenDayGiftVfx) sevenDayGiftVfx->SetActive(status != RewardStatus::Claimed);
}

}
