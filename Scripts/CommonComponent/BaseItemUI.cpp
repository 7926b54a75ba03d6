/*
 * Fills a slot with an item's icon, background, amount and mask, and decides what a tap does.
 * SetRewardShow and ShowAll both lead to SetCommonItemInfo_New, which stores itemId and quality.
 * OnClick needs these two when the owner has set no action.
 */
#include "Scripts/CommonComponent/BaseItemUI.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/CommonComponent/ShowEach.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/Util/ComUtil.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(BaseItemUI)

void BaseItemUI::OnCreated() {
    if (thisBtn) thisBtn->Event_Clicked.Add(this, &BaseItemUI::OnClick);
}

void BaseItemUI::SetCommonItemInfo_New(const Article& article, ItemState state, Action action) {
    constexpr int qualityOfUnknown = 5;
    const auto* item = TableDataMgr::GetSingle<ItemTableData>(article.id);
    itemId = article.id;
    // An id that is not in the table is still drawn, with quality 5 and the amount 1, before the
    // error is logged.
    quality = item ? item->quality : qualityOfUnknown;
    itemIcon->SetSprite(SpriteAtlasMgr::GetObjectIcon(itemId));
    itemBg->SetSprite(SpriteAtlasMgr::GetQualityBgNameByQuality(quality));
    textItemCount->SetText(item ? "x" + ComUtil::ConvertIntToString_K(article.count) : "1");
    SetMaskShow_new(state);
    if (!item) return Debug::LogE([&] { return Format("道具产出表及装备表中不存在：{0}", itemId); });
    // A call without an action clears the former one, so a reused slot goes back to explaining its
    // item.
    Event_BaseItemClick = std::move(action);
}

void BaseItemUI::SetRewardShow(const Article& article, RewardStatus status, ItemState unpurchased) {
    // The status is the index, so the order here must match the values of RewardStatus, and a new
    // status needs an entry of its own.
    const ItemState looks[] = {unpurchased, ItemState::StateMasked, ItemState::StateCanGet, ItemState::StateReceived};
    SetCommonItemInfo_New(article, looks[static_cast<size_t>(status)]);
}

void BaseItemUI::ShowAll(const std::vector<Engine::Ref<BaseItemUI>>& slots, const std::vector<Article>& articles) {
    ShowEach(slots, articles, [](BaseItemUI& slot, const Article& article) { slot.SetCommonItemInfo_New(article); });
}

void BaseItemUI::SetMaskShow_new(ItemState state) {
    itemState = state;
    // The cover lies under the mark and the lock too; StateMasked is the cover alone, and
    // StateCanGet has the glow without it.
    mask->SetActive(state != ItemState::StateNull && state != ItemState::StateCanGet);
    maskGet->SetActive(state == ItemState::StateReceived);
    maskLock->SetActive(state == ItemState::StateLocked);
    imageLight->SetActive(state == ItemState::StateCanGet);
}

// From a copy: the action may fill this slot anew.
void BaseItemUI::OnClick() {
    if (Action action = Event_BaseItemClick) return action(*this);
    ComUtil::SetBaseItemClickShow(itemId, quality);
}

}
