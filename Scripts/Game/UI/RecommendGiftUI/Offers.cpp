/*
 * Connects game events to the offers that open on their own. The home screen leads to pushed
 * gifts, the home at rest to the first gift or the top-ups, and the adverts to the month card. The
 * first two hold back while the home is busy or a finger is down. The month card differs: once its
 * screen is hidden, the adverts are told to go on, but not before a running payment has ended.
 */
#include "Scripts/Game/UI/RecommendGiftUI/Offers.h"

#include "Engine/Animation/Tween.h"
#include "Engine/Input/Input.h"
#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/PlayerData/FirstGiftUIModel.h"
#include "Scripts/Game/SDK/AdsModel.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"
#include "Scripts/Game/UI/CommonAwardUI/Celebrations.h"
#include "Scripts/Game/UI/FirstGiftUI/FirstGiftUICtrl.h"
#include "Scripts/Game/UI/MonthCardNewUI/MonthCardNewUICtrl.h"
#include "Scripts/Game/UI/PurchaseGiftUI/PurchaseGiftModel.h"
#include "Scripts/Game/UI/PurchaseGiftUI/PurchaseGiftUICtrl.h"
#include "Scripts/Game/UI/RecommendGiftUI/RecommendGiftInfoUI/RecommendGiftInfoUICtrl.h"
#include "Scripts/Game/UI/RecommendGiftUI/RecommendedGiftModel.h"

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(Offers)

static bool IsTimeToOffer() { return Celebrations::IsHomeFree() && !Engine::Input::IsPointerDown(); }

// The player sees his town first. Who is busy by then gets the offer when he comes home again.
static void OfferAtHome(const UIBase& shown) {
    constexpr float firstLook = 3;
    // The event comes for every screen that is shown; the others are of no interest.
    if (shown.Name() != "MainSceneUI") return;
    Engine::Delay(firstLook, &shown.Owner()).OnComplete([] {
        // Checked after the wait, as the player may have started something meanwhile.
        // ChooseAtLogin is not called when it is no time to offer. The screen gets no gift here
        // and presents those that wait in ShowedGifts.
        if (IsTimeToOffer() && RecommendedGiftModel::ChooseAtLogin()) UIMgr::ShowUI<RecommendGiftInfoUICtrl>();
    });
}

static void OfferAfterDefeat() {
    // The order matters: TakeOffer is called only when the offer can really be shown.
    if (!IsTimeToOffer() || !FirstGiftUIModel::TakeOffer()) return;
    // The first gift goes before the top-ups; when neither can be bought, nothing opens.
    if (!FirstGiftUIModel::IsFirstGiftPurchased())
        UIMgr::ShowUI<FirstGiftUICtrl>();
    else if (PurchaseGiftModel::CanPurchaseAny())
        UIMgr::ShowUI<PurchaseGiftUICtrl>();
}

// A gift with days of the card comes first.
static void OfferMonthCard() {
    if (const auto gift = RecommendedGiftModel::MonthCardGift())
        RecommendGiftInfoUICtrl::Show(gift);
    else
        UIMgr::ShowUI<MonthCardNewUICtrl>();
}

// A payment that still runs may spare the player the advert.
static void GoOnWhenPaid() {
    // Asks again after each delay until no payment stands in the way, and only then goes on.
    if (PurchaseMgr::CanStartPurchase()) return AdsModel::GoOnAfterOffer();
    Engine::Delay(1).OnComplete(&GoOnWhenPaid);
}

static void GoOnAfterMonthCard(const UIBase& hidden) {
    // These are the two screens OfferMonthCard can open. Only the name is compared, so a gift
    // opened from the list of offers gets here as well when it is hidden.
    if (hidden.Name() == "MonthCardNewUI" || hidden.Name() == "RecommendGiftInfoUI") GoOnWhenPaid();
}

void Offers::Initialize() {
    UIMgr::Event_UIShow.Add([](UIBase& view) { OfferAtHome(view); });
    UIMgr::Event_UIHide.Add([](UIBase& view) { GoOnAfterMonthCard(view); });
    Celebrations::Event_HomeAtRest.Add(&OfferAfterDefeat);
    AdsModel::Event_MonthCardOffered.Add(&OfferMonthCard);
}

}
