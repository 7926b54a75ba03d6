/*
 * Draws one step of a pass: its look by whether the step is reached, the amount it needs, and a
 * gift with its status for each column.
 */
#include "Scripts/Game/UI/PassUI/PassRewardItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "Scripts/CommonComponent/BaseItemUI.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/UI/PassUI/PassRewards.h"

namespace Game {

REGISTER_COMPONENT(PassRewardItem)

void PassRewardItem::SetPassRewardItemShow(const PassStep& step) {
    constexpr Engine::Color onGold{29 / 255.f, 34 / 255.f, 56 / 255.f}, onSlate{251 / 255.f, 241 / 255.f, 220 / 255.f};
    // Judged by the free column, which needs no purchase: Available and Claimed both mean reached.
    // A bought column could be UnPurchased either way.
    const bool isReached = step.statuses[0] != RewardStatus::Locked;
    const std::string look = isReached ? "Light" : "Dark";
    backBg->SetSprite(SpriteAtlasMgr::LoadSprite(background + look, SpriteAtlasMgr::Activity));
    leveBackBg->SetSprite(SpriteAtlasMgr::LoadSprite("activity_level_lv" + look, SpriteAtlasMgr::Activity));
    for (const auto& label : {conditionText, conditionCountText}) label->SetColor(isReached ? onGold : onSlate);
    conditionCountText->SetText(std::to_string(step.needed));
    sliderFront->SetActive(!isReached);
    // Slots follow the order of the columns; at throws if fewer than three are bound.
    for (size_t i = 0; i < step.gifts.size(); i++) rewardItem.at(i)->SetRewardShow(step.gifts[i], step.statuses[i]);
}

}
