/*
 * Holds references to the shop's widgets for the controller to fill, without any logic of its own.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

#include <vector>

namespace Engine {
class Button;
}

namespace Game {

class Countdown;
class ScoreShopItem;

// The widgets of the score shop.
class ScoreShopView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine;
    Engine::Ref<Engine::Button> closeBtn;
    Engine::Ref<Countdown> firstTimeText, secondTimeText;
    // The top list shows group 1 beside firstTimeText, the bottom list group 2 beside
    // secondTimeText.
    std::vector<Engine::Ref<ScoreShopItem>> scoreShopListTop, scoreShopListBottom;

    BOOST_DESCRIBE_CLASS(ScoreShopView, (OrbFramework::BindableScriptlet),
                         (outLine, closeBtn, firstTimeText, secondTimeText, scoreShopListTop, scoreShopListBottom), (),
                         ())
};

}
