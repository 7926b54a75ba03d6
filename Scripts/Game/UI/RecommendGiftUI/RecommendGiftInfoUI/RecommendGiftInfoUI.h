#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"
#include "Engine/Widgets/Button.h"
#include "Scripts/CommonComponent/Countdown.h"
#include "Scripts/CommonComponent/PriceButton.h"
#include "Scripts/Game/UI/RecommendGiftUI/RecommendedGift.h"

namespace Game {

// Base of the panels that present a pushed gift, each in the way of its kind. Build on
// Content/Views/Activity/GiftPanel.json.
class RecommendGiftInfoUI : public Engine::Component {
public:
    Engine::Event<> OnClose;  // asked for by the player, or the time is up

    int GiftTypeId() const { return giftTypeId; }
    void SetInfo(RecommendedGiftRef newGift);

    void OnCreated() override;

protected:
    virtual void UpdateShow() {}
    virtual void OnTimeUp() {}
    const OrbFramework::RecommendGiftTableData& GiftData() const { return gift->TableData; }

    RecommendedGiftRef gift;

private:
    void Buy();

    int giftTypeId = 0;  // what it is for
    Engine::Ref<Engine::Button> closeBtn;
    Engine::Ref<PriceButton> buyBtn;
    Engine::Ref<Engine::SceneObject> giftTimeGo;
    Engine::Ref<Countdown> giftTimeTxt;
    BOOST_DESCRIBE_CLASS(RecommendGiftInfoUI, (Engine::Component), (), (),
                         (giftTypeId, closeBtn, buyBtn, giftTimeGo, giftTimeTxt))
};

}
