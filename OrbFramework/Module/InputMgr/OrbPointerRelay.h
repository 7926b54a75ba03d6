#pragma once

#include "Engine/Input/InputModule.h"

namespace OrbFramework {

// Lets the widgets hear of the first finger alone: what a second one does is meant for the map below them.
class OrbPointerRelay : public Engine::InputModule {
public:
    void Process() override;

protected:
    // True keeps the mouse from the widgets.
    virtual bool ProcessTouchEvents();

private:
    // On a desktop the game may run on behind another window; a phone shows one program at a time.
    static bool ShouldIgnoreEventsOnNoFocus();
    BOOST_DESCRIBE_CLASS(OrbPointerRelay, (Engine::InputModule), (), (), ())
};

}
