#pragma once

#include "Engine/Scene/Component.h"

namespace OrbFramework {

// Gives the button beside it its click sound, and half a second of rest after each click. The end of a rest and each
// show switch the button on, whoever has switched it off: to keep it off, use a CanvasGroup.
class ButtonSound : public Engine::Component {
public:
    void OnCreated() override;
    void OnEnabled() override;
    void OnStep() override;

private:
    void OnClick();
    void EndRest();
    BOOST_DESCRIBE_CLASS(ButtonSound, (Engine::Component), (), (), ())
    float rest = 0;  // seconds left of the player's time
};

}
