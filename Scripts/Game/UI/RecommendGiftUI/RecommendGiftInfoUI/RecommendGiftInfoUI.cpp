/*
 * Does what all gift panels share: price, countdown, buying and the wish to close. SetInfo stores
 * the gift and then lets the subclass draw its part.
 */
#include "Scripts/Game/UI/RecommendGiftUI/RecommendGiftInfoUI/RecommendGiftInfoUI.h"

#include "Engine/Scene/SceneObject.h"
#include "Scripts/Game/UI/RecommendGiftUI/RecommendedGiftModel.h"
#include "Scripts/Game/Util/ComUtil.h"

namespace Game {

void RecommendGiftInfoUI::OnCreated() {
    closeBtn->Event_Clicked.Add(this, [this] { OnClose.Raise(); });
    buyBtn->Event_Buy.Add(this, &RecommendGiftInfoUI::Buy);
    giftTimeTxt->Event_Over.Add(this, [this] {
        // The subclass acts first, while its gift is still the one that ran out.
        OnTimeUp();
        OnClose.Raise();
    });
}

void RecommendGiftInfoUI::SetInfo(RecommendedGiftRef newGift) {
    gift = std::move(newGift);
    gift->ShowPrice(*buyBtn);
    giftTimeGo->SetActive(gift->IsExpiring());
    giftTimeTxt->Run(gift->ExpirationTime, &ComUtil::ConvertSencondsToCountdown_LongTime);
    // Comes last, as the subclasses read the gift through GiftData.
    UpdateShow();
}

// The offer closes at once, also while the payment still runs.
void RecommendGiftInfoUI::Buy() {
    // Must come before OnClose, whose listener may put the next gift into this same panel.
    RecommendedGiftModel::Buy(gift);
    OnClose.Raise();
}

}
