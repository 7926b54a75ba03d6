/*
 * Fills the panel of a hero gift from its first two rewards, and shows the large animated figure
 * that belongs to the first.
 */
#include "Scripts/Game/UI/RecommendGiftUI/RecommendGiftInfoUI/HeroGiftInfoUI.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Scene/Register.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/CommonComponent/BaseItemUI.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(HeroGiftInfoUI)

void HeroGiftInfoUI::UpdateShow() {
    const auto& rewards = GiftData().giftReward;
    // The gift needs at least two rewards, in this order; with fewer, at() throws.
    buyItem->SetCommonItemInfo_New(rewards.at(0));
    buyItemMeet->SetCommonItemInfo_New(rewards.at(1));
    // The id names the asset: 1001 would load "1001_Large_SkeletonData".
    heroPainting->SetData(ResMgr::Load<Engine::SkeletonData>(Format("{0}_Large_SkeletonData", rewards[0].id)));
    heroPainting->Play(0, "idle", true);
}

}
