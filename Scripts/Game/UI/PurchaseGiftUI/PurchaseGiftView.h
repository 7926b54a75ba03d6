/*
 * Holds what PurchaseGiftUICtrl fills and listens to, with no logic of its own. The three lists
 * for the tabs run in parallel.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

#include <vector>

namespace Engine {
class Button;
class Label;
class Toggle;
}

namespace Game {

class PurchaseGiftItem;

// The widgets of the first top-ups.
class PurchaseGiftView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine;
    // Entry i lights up when offer i has a reward that can be claimed.
    std::vector<Engine::Ref<Engine::SceneObject>> toggleRedDotLists;
    std::vector<Engine::Ref<Engine::Toggle>> toggleList;
    Engine::Ref<Engine::Label> buyButtonText;
    std::vector<Engine::Ref<Engine::Label>> priceTexts;
    Engine::Ref<Engine::Button> buyButton, closeButton, maskBtn;
    // Filled with the gifts of the selected offer.
    std::vector<Engine::Ref<PurchaseGiftItem>> firstTopUpItems;

    // A widget must also be named here to be found by reflection. The members are public, so they
    // stand in the list after the base; the empty ones are for protected and private members.
    BOOST_DESCRIBE_CLASS(PurchaseGiftView, (OrbFramework::BindableScriptlet),
                         (outLine, toggleRedDotLists, toggleList, buyButtonText, priceTexts, buyButton, closeButton,
                          maskBtn, firstTopUpItems),
                         (), ())
};

}
