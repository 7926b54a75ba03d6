/*
 * Fills one row of the hero pack from an entry of HeroPackModel and handles clicks on its two
 * gifts, the free and the paid one. SetData turns the status of each column into a red dot and an
 * item state, and OnItemClick later reads that state back from the item to choose between a hint
 * and a claim.
 */
#include "Scripts/Game/UI/HeroPackUI/HeroPackItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/CommonComponent/BaseItemUI.h"
#include "Scripts/CommonComponent/StatusDotComponent.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(HeroPackItem)

void HeroPackItem::SetData(const HeroPackModel::DrawFundData& entry) {
    // Indexed by the status below, so the order has to follow the numeric values of the model's
    // statuses.
    constexpr ItemState states[] = {ItemState::StateLocked, ItemState::StateCanGet, ItemState::StateReceived};
    // The free column alone decides whether the whole row is drawn light or dark.
    const bool isReached = entry.StatusOf(HeroPackModel::Free) != HeroPackModel::Locked;
    countText->SetText(std::to_string(entry.tableData->stageNeed));
    auto sprite = [](const char* name) { return SpriteAtlasMgr::LoadSprite(name, "Activity"); };
    countBg->SetSprite(sprite(isReached ? "activity_level_lvLight" : "activity_level_lvDark"));
    rowBg->SetSprite(sprite(isReached ? "activity_level_bgLight" : "activity_level_bgDark"));
    for (auto column : {HeroPackModel::Free, HeroPackModel::Paid}) {
        const auto& rewards =
            column == HeroPackModel::Free ? entry.tableData->freeRewards : entry.tableData->paidRewardsLevel1;
        const int status = entry.StatusOf(column);
        redDots.at(column)->CallbackHandler(status == HeroPackModel::CanGet);
        // front() needs a gift to be there, so a column without rewards sets no item.
        if (!rewards.empty())
            items.at(column)->SetCommonItemInfo_New(rewards.front(), states[status],
                                                    [column](BaseItemUI& item) { OnItemClick(item, column); });
    }
}

void HeroPackItem::OnItemClick(const BaseItemUI& item, HeroPackModel::Column column) {
    auto showTip = [](int text) { GameLink::ShowToast(text); };
    // Comes before the item's state, so without the pack a click in the paid column leads to the
    // purchase hint even where the gift is also locked.
    if (column == HeroPackModel::Paid && !HeroPackModel::isBuyPack) return showTip(Texts::buyPackFirst);
    if (item.itemState == ItemState::StateReceived) return showTip(Texts::giftClaimed);
    if (item.itemState == ItemState::StateLocked) return showTip(Texts::giftLocked);
    HeroPackModel::GetDrawFundDataReward();
}

}
