/*
 * Draws one tab from a GiftCategory and reports a tap with that category. Whether type is set
 * decides the icon, the name and the red dot; without it, isToday picks between the two top-up
 * lists.
 */
#include "Scripts/Game/UI/RecommendGiftUI/CategoryItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/CommonComponent/StatusDotComponent.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/UI/RecommendGiftUI/CumulativeRechargeGiftModel.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(CategoryItem)

void CategoryItem::OnCreated() {
    // Reads the category at the time of the tap, so an item that was filled again reports what it
    // shows now.
    selfBtn->Event_Clicked.Add(this, [this] { OnClick.Raise(category); });
}

void CategoryItem::SetCategoryItem(const GiftCategory& newCategory, bool isSelected) {
    category = newCategory;
    const auto* type = category.type;
    // This becomes part of the sprite name: a type with id 3 asks for "3". The words must match
    // the sprites as they are spelled here.
    const std::string icon = type ? std::to_string(type->id) : category.isToday ? "taday" : "recharge";
    chargeImg->SetSprite(
        SpriteAtlasMgr::LoadSprite(Format(SpriteAtlasMgr::RecommendGift_Icon, icon), SpriteAtlasMgr::RecommendGift));
    TextExpansion::SetText(categoryNameTxt, type               ? type->giftNameText
                                            : category.isToday ? Texts::topUpGifts
                                                               : Texts::topUpInAll);
    // Kinds of gifts get no dot; for them the model is not even asked.
    redDot->CallbackHandler(!type && CumulativeRechargeGiftModel::HasAvailable(category.isToday));
    chargeImgLight->SetActive(isSelected);
}

}
