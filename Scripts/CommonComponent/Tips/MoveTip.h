#pragma once

#include "Engine/Scene/Component.h"

namespace Game {

// A hand that taps once, on a figure of its own.
class MoveTip : public Engine::Component {
public:
    void PlayMoveTip();
    BOOST_DESCRIBE_CLASS(MoveTip, (Engine::Component), (), (), ())
};

}
