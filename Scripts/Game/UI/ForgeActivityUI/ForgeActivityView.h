/*
 * Holds references to the widgets that ForgeActivityUICtrl fills and listens to, with no logic of
 * its own.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

#include <vector>

namespace Engine {
class Button;
class Label;
}
namespace OrbFramework {
class TwSlider;
}

namespace Game {

class BaseItemUI;
class Countdown;
class ForgeActivityGiftItem;

// The widgets of the chest festival.
class ForgeActivityView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine, time;
    Engine::Ref<Engine::Button> closeBtn, maskBtn, getBtn;
    Engine::Ref<Countdown> timeText;
    // The order matters: the screen derives the pack id from the position in this list.
    std::vector<Engine::Ref<ForgeActivityGiftItem>> giftItems;
    Engine::Ref<Engine::Label> expendText;
    Engine::Ref<OrbFramework::TwSlider> expendSlider;
    Engine::Ref<BaseItemUI> awardItem;

    // Boost.Describe knows just the members listed here, so a new widget has to be added to the
    // list as well.
    BOOST_DESCRIBE_CLASS(ForgeActivityView, (OrbFramework::BindableScriptlet),
                         (outLine, time, closeBtn, maskBtn, getBtn, timeText, giftItems, expendText, expendSlider,
                          awardItem),
                         (), ())
};

}
