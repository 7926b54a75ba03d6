/*
 * Presents the first gift with its price, its rewards and a large picture of its hero, and passes
 * the purchase on to FirstGiftUIModel. OnShow reads the offer afresh each time and takes the first
 * reward to be the hero, for both the picture and the hint. The screen closes by either close
 * button or when the model reports the purchase.
 */
#include "Scripts/Game/UI/FirstGiftUI/FirstGiftUICtrl.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/CommonComponent/BaseItemUI.h"
#include "Scripts/Game/PlayerData/FirstGiftUIModel.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/UI/FirstGiftUI/FirstGiftView.h"

#include <cmath>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(FirstGiftView)
REGISTER_COMPONENT(FirstGiftUICtrl)

void FirstGiftUICtrl::OnCreate() {
    for (const auto& button : {view->closeBtn, view->maskBtn})
        button->Event_Clicked.Add(this, &FirstGiftUICtrl::HideThisUI);
    view->buyBtn->Event_Clicked.Add(this, [] { FirstGiftUIModel::BuyFirstGift(); });
    FirstGiftUIModel::OnFirstGiftPurchased.Add(this, &FirstGiftUICtrl::HideThisUI);
}

// A hero the player doesn't have yet joins as such; for one already owned, the hint gives the
// reward's count as shards.
static void ShowWhatHeroBrings(Engine::Label& text, const Article& hero) {
    if (HeroModel::IsNewHero(hero.id)) return TextExpansion::SetText(&text, Texts::heroJoinsAtOnce);
    const std::string name = L10Mgr::GetText(HeroModel::GetHeroTableData(hero.id)->nameText);
    TextExpansion::SetText(&text, Texts::shardsForHero, hero.count, name);
}

// The discount is the share that is still paid: .3 gives 3 tenths and 70 percent saved. The
// percentage is rounded because floating point may put it slightly off the whole number.
void FirstGiftUICtrl::OnShow(const UIArgs&) {
    const auto& offer = FirstGiftUIModel::PurchaseTableData();
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear);
    TextExpansion::SetText(view->buyBtnText, offer.priceText);
    TextExpansion::SetText(view->originalPriceText, offer.originalPriceText);
    // Some languages tell the tenths that are paid, others the percentage that is saved.
    TextExpansion::SetText(view->discountText, Texts::discount, offer.discount * 10,
                           std::lround((1 - offer.discount) * 100));
    BaseItemUI::ShowAll(view->giftItem, FirstGiftUIModel::Awards());
    SetHeroShow(offer.reward.at(0).id);
    ShowWhatHeroBrings(*view->topHintText1, offer.reward.at(0));
}

void FirstGiftUICtrl::SetHeroShow(int heroId) {
    // The picture is found by name: hero 12 would need an asset called 12_Large_SkeletonData.
    view->heroPainting->SetData(ResMgr::Load<Engine::SkeletonData>(Format("{0}_Large_SkeletonData", heroId)));
    view->heroPainting->Play(0, "idle", true);
}

void FirstGiftUICtrl::HideThisUI() {
    // The purchase event stays subscribed after a hide, so it can arrive while the screen is
    // closed.
    if (UIMgr::IsOpen<FirstGiftUICtrl>()) UIMgr::HideUI(*this);
}

}
