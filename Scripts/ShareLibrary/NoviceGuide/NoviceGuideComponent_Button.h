#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Button;
}

namespace Game {

// Comes onto a button of the game's screens while its click completes a guide. The button does what it always does.
class NoviceGuideComponent_Button : public Engine::Component {
public:
    void AddEvent(int guide);

private:
    void OnTargetButtonClick();

    int guideId = 0;
    BOOST_DESCRIBE_CLASS(NoviceGuideComponent_Button, (Engine::Component), (), (), ())
};

}
