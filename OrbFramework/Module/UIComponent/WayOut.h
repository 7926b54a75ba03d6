#pragma once

#include "Engine/Scene/Component.h"

namespace OrbFramework {

// Beside the button that closes a view, or a part that lies open in it: the back key presses it too.
class WayOut : public Engine::Component {
public:
    // The uppermost one of the top view; false when that has none which could be tapped now.
    static bool Take();
    BOOST_DESCRIBE_CLASS(WayOut, (Engine::Component), (), (), ())
};

}
