#pragma once

#include "Engine/Scene/Component.h"

namespace OrbFramework {

// Turns its object clockwise as long as it is shown, also while the game is paused: for signs that say "please wait".
class Spinner : public Engine::Component {
public:
    void OnStep() override;

private:
    float secondsPerTurn = 1;
    BOOST_DESCRIBE_CLASS(Spinner, (Engine::Component), (), (), (secondsPerTurn))
};

}
