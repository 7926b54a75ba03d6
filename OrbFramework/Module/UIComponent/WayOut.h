#pragma once

#include "Engine/Scene/Component.h"

namespace OrbFramework {

// Beside the button that closes a view, or a part that lies open in it: the back key presses it too. A button that is
// always there, since it opens the part as well, names it.
//     "WayOut": {"part": "../bubble"}
class WayOut : public Engine::Component {
public:
    // Closes what lies uppermost in the top view; false when nothing there could be closed with a tap now.
    static bool Take();

private:
    bool IsOpen() const;

    Engine::Maybe<Engine::SceneObject> part;
    BOOST_DESCRIBE_CLASS(WayOut, (Engine::Component), (), (), (part))
};

}
