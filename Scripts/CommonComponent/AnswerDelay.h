#pragma once

#include "Engine/Scene/Component.h"

namespace Game {

// Beside a dialog's button that spends something. When it appears, it takes no tap until the player's finger has rested
// for half a second: one that is still busy with what lies below has agreed to nothing.
class AnswerDelay : public Engine::Component {
public:
    void OnEnabled() override;
    void OnStep() override;

private:
    static constexpr float restTime = .5f;  // seconds of the player's time
    float left = 0;
    BOOST_DESCRIBE_CLASS(AnswerDelay, (Engine::Component), (), (), ())
};

}
