#pragma once

#include "Engine/Scene/Component.h"

namespace OrbFramework {

// Gives the button beside it its click sound, and half a second of rest after each click.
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
