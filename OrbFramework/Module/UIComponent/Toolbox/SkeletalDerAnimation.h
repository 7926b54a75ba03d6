#pragma once

#include "Engine/Scene/Component.h"

namespace OrbFramework {

// Lets the figure beside it idle, out of step with its neighbours.
class SkeletalDerAnimation : public Engine::Component {
public:
    // The first call counts.
    void PlayAnimation();

private:
    bool play = false;
    BOOST_DESCRIBE_CLASS(SkeletalDerAnimation, (Engine::Component), (), (), ())
};

}
