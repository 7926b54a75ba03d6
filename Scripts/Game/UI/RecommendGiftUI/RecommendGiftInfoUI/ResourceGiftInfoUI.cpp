#include "Scripts/Game/UI/RecommendGiftUI/RecommendGiftInfoUI/ResourceGiftInfoUI.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(ResourceGiftInfoUI)

void ResourceGiftInfoUI::UpdateShow() {
    const auto& goods = GiftData().giftReward.at(0);
    if (const auto* row = TableDataMgr::GetSingle<ItemTableData>(goods.id); row && row->quality != 0)
        card->SetSprite(SpriteAtlasMgr::GetQualityBgNameByQuality(row->quality));
    giftImage->SetSprite(SpriteAtlasMgr::GetSuppliedIcon(goods.id));
    buyCount->SetText(std::to_string(goods.count));
}

}
