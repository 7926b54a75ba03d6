/*
 * Declares the panel that adds a hero's figure and two items to what the base shows.
 */
#pragma once

#include "Scripts/Game/UI/RecommendGiftUI/RecommendGiftInfoUI/RecommendGiftInfoUI.h"

namespace Engine {
class SkeletonView;
}

namespace Game {

class BaseItemUI;

// Pieces of a new hero, and food.
class HeroGiftInfoUI : public RecommendGiftInfoUI {
protected:
    void UpdateShow() override;

private:
    Engine::Ref<Engine::SkeletonView> heroPainting;
    // The first and the second reward of the gift.
    Engine::Ref<BaseItemUI> buyItem, buyItemMeet;
    BOOST_DESCRIBE_CLASS(HeroGiftInfoUI, (RecommendGiftInfoUI), (), (), (heroPainting, buyItem, buyItemMeet))
};

}
