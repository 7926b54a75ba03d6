#pragma once

#include "Engine/Scene/Component.h"

namespace Game {

// A part of a guide's view: a mask, a bubble, a hand. The tutorial shows and hides all parts of a view together, also
// while a battle is held: their animations run on unscaled time.
class NoviceGuideUI : public Engine::Component {
public:
    virtual void Show(int guideId) { guide = guideId; }
    // With its farewell.
    virtual void Hide() { Deactivate(); }
    // At once.
    virtual void Close() { Deactivate(); }

protected:
    void Deactivate();

    int guide = 0;
    BOOST_DESCRIBE_CLASS(NoviceGuideUI, (Engine::Component), (), (), ())
};

}
