/*
 * Keeps one price and shows by the colour of its amount whether the player can pay it. SetPrice,
 * SetMoneyPrice and SetAdvert each replace the price, the face and the text, and end with
 * ShowAmount. A change of the player's attributes calls ShowAmount again, so the colour follows
 * without a new price. A tap asks for the sold-out text first and for CanPay second.
 */
#include "Scripts/CommonComponent/PriceButton.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"
#include "Scripts/Game/Util/ComUtil.h"

namespace Game {

REGISTER_COMPONENT(PriceButton)

void PriceButton::OnCreated() {
    Owner().Get<Engine::Button>()->Event_Clicked.Add(this, &PriceButton::OnClick);
    PlayerModel::OnPlayerAttributeChanged.Add(this, &PriceButton::ShowAmount);
}

void PriceButton::SetPrice(const OrbFramework::Article& newPrice) {
    price = newPrice;
    SetFace("btn_lantern");
    icon->SetSprite(SpriteAtlasMgr::GetObjectIcon(price.id));
    label->SetText(std::to_string(price.count));
    ShowAmount();
}

void PriceButton::SetMoneyPrice(int priceText) {
    // Drops the price of an earlier SetPrice, or colour and tap would still go by those goods.
    price = {};
    SetFace("btn_lantern", false);
    label->SetText(OrbFramework::L10Mgr::GetText(priceText));
    ShowAmount();
}

void PriceButton::SetAdvert() {
    price = {};
    SetFace("btn_jade");
    icon->SetSprite(SpriteAtlasMgr::LoadSprite("common_icon_ad", SpriteAtlasMgr::Common));
    label->SetText(OrbFramework::L10Mgr::GetText(OrbFramework::Texts::free));
    ShowAmount();
}

// Money and its sum need no ink and no icon.
void PriceButton::SetFace(const char* sprite, bool isOnInk) {
    Owner().Get<Engine::Image>()->SetSprite(SpriteAtlasMgr::LoadSprite(sprite, SpriteAtlasMgr::Common));
    // Set both ways, so that a button that showed money gets its ground and icon back with the
    // next goods.
    well->SetEnabled(isOnInk);
    icon->Owner().SetActive(isOnInk);
}

bool PriceButton::CanPay() const { return PlayerModel::PlayerAttributeGreaterThan(price.id, price.count); }

void PriceButton::ShowAmount() { label->SetColor(CanPay() ? payable : ComUtil::InsufficientSuppliesColor); }

void PriceButton::OnClick() {
    // Sold out goes before the test of the price: neither event is raised then.
    if (soldOutReason) return OrbFramework::GameLink::ShowToast(soldOutReason);
    if (CanPay()) return Event_Buy.Raise();
    Event_Short.Raise();
    CommonHintUICtrl::ShowShortage(price);
}

}
