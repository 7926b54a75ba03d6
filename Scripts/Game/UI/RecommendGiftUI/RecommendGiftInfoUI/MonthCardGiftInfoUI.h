#pragma once

#include "Scripts/Game/UI/RecommendGiftUI/RecommendGiftInfoUI/RecommendGiftInfoUI.h"

namespace Engine {
class Label;
}

namespace Game {

// Some days of the month card. When the offer ends before the player's eyes, the whole card is there.
class MonthCardGiftInfoUI : public RecommendGiftInfoUI {
protected:
    void UpdateShow() override;
    void OnTimeUp() override;

private:
    Engine::Ref<Engine::Label> daysText, privilegeText1;
    BOOST_DESCRIBE_CLASS(MonthCardGiftInfoUI, (RecommendGiftInfoUI), (), (), (daysText, privilegeText1))
};

}
