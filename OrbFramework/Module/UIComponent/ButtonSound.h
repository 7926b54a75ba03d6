#pragma once

#include "Engine/Scene/Component.h"

namespace OrbFramework {

// Gives the button beside it its click sound, and a rest after each click, so that a hasty finger buys nothing twice.
// The end of a rest and each show switch the button on, whoever has switched it off: to keep it off, use a CanvasGroup.
class ButtonSound : public Engine::Component {
public:
    void OnCreated() override;
    void OnEnabled() override;
    void OnStep() override;

private:
    void OnClick();
    void EndRest();
    float restSeconds = .5f;  // of the player's time; 0 for what is tapped fast, and spends nothing
    BOOST_DESCRIBE_CLASS(ButtonSound, (Engine::Component), (), (), (restSeconds))
    float rest = 0;  // seconds left
};

}
