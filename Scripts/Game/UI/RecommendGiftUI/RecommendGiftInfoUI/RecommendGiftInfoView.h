/*
 * Holds the background, the frame and one panel for each kind of gift, from which the controller
 * picks.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

#include <vector>

namespace Engine {
class Button;
}

namespace Game {

class RecommendGiftInfoUI;

// The widgets of the screen that presents pushed gifts.
class RecommendGiftInfoView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine;
    Engine::Ref<Engine::Button> maskBtn;
    // Searched by GiftTypeId, so the order does not matter, but each panel needs the id of its
    // kind.
    std::vector<Engine::Ref<RecommendGiftInfoUI>> recommendGiftInfoUIList;

    BOOST_DESCRIBE_CLASS(RecommendGiftInfoView, (OrbFramework::BindableScriptlet),
                         (outLine, maskBtn, recommendGiftInfoUIList), (), ())
};

}
