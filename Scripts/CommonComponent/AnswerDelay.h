#pragma once

#include "Engine/Scene/Component.h"

namespace Game {

// Beside a button that spends something. When it appears, or the view that covered it closes, it takes no tap until the
// player's finger has rested for half a second: one that is still busy with what was there before agrees to nothing.
class AnswerDelay : public Engine::Component {
public:
    void OnEnabled() override { Rest(); }
    void OnLateStep() override;

private:
    static constexpr float restTime = .5f;  // seconds of the player's time
    float left = 0;
    bool isCovered = false;

    void Rest();
    BOOST_DESCRIBE_CLASS(AnswerDelay, (Engine::Component), (), (), ())
};

}
