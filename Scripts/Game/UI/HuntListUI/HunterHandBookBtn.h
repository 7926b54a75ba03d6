#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Button;
}

namespace Game {

class StatusDotComponent;

// The way to the hunt list, while a server counts what is hunted. While a reward can be taken, a gift shakes beside it.
class HunterHandBookBtn : public Engine::Component {
public:
    void OnCreated() override;
    void OnEnabled() override;

private:
    // Again every half minute during a battle, which may unlock something.
    void RequestData();
    void Refresh();

    Engine::Ref<StatusDotComponent> handbookRedDot;
    Engine::Ref<Engine::Button> handbookButton, popBtn;
    Engine::Ref<Engine::SceneObject> giftBoxImg;
    BOOST_DESCRIBE_CLASS(HunterHandBookBtn, (Engine::Component), (), (),
                         (handbookRedDot, handbookButton, popBtn, giftBoxImg))
    int timerId = 0;
};

}
