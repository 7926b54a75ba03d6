#pragma once

#include "Scripts/Game/UI/RecommendGiftUI/RecommendGiftInfoUI/RecommendGiftInfoUI.h"

namespace Engine {
class Image;
class Label;
}

namespace Game {

// Much of one thing, for money or for gems.
class ResourceGiftInfoUI : public RecommendGiftInfoUI {
protected:
    void UpdateShow() override;

private:
    Engine::Ref<Engine::Image> card, giftImage;
    int title = 0;  // may name the goods
    Engine::Ref<Engine::Label> titleText, buyCount;
    BOOST_DESCRIBE_CLASS(ResourceGiftInfoUI, (RecommendGiftInfoUI), (), (),
                         (card, giftImage, title, titleText, buyCount))
};

}
