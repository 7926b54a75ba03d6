#include "Scripts/Game/UI/RecommendGiftUI/RecommendGiftInfoUI/ResourceGiftInfoUI.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"

namespace Game {

REGISTER_COMPONENT(ResourceGiftInfoUI)

void ResourceGiftInfoUI::UpdateShow() {
    const auto& goods = GiftData().giftReward.at(0);
    giftImage->SetSprite(SpriteAtlasMgr::GetSuppliedIcon(goods.id));
    buyCount->SetText(std::to_string(goods.count));
}

}
