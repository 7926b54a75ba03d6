/*
 * Fills the panel for a gift of one article: its name, icon and amount come from the first reward
 * and the item table.
 */
#include "Scripts/Game/UI/RecommendGiftUI/RecommendGiftInfoUI/ResourceGiftInfoUI.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/Util/RowOf.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(ResourceGiftInfoUI)

void ResourceGiftInfoUI::UpdateShow() {
    // Further rewards are not shown; a gift without any throws.
    const auto& goods = GiftData().giftReward.at(0);
    const auto& row = RowOf<ItemTableData>(goods.id);
    // With quality 0 the card keeps the picture it has.
    if (row.quality != 0) card->SetSprite(SpriteAtlasMgr::GetQualityBgNameByQuality(row.quality));
    // The title is a text id set on the panel. The name of the goods is handed over for texts that
    // have a place for it.
    TextExpansion::SetText(titleText, title, L10Mgr::GetText(row.nameText));
    giftImage->SetSprite(SpriteAtlasMgr::GetSuppliedIcon(goods.id));
    buyCount->SetText(std::to_string(goods.count));
}

}
