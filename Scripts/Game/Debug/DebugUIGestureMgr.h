#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Input/Gestures.h"
#include "Engine/Scene/Component.h"

namespace Game {

// Opens and closes the developers' menu: three fingers down or up the screen, or the key Z.
// It also gives the map's camera its first place.
class DebugUIGestureMgr : public Engine::Component {
public:
    static inline Engine::Ref<DebugUIGestureMgr> Instance;
    Engine::Event<bool> Event_OpenDebugUI;  // true: open it

    void OnCreated() override;
    void OnStart() override;
    void OnStep() override;

private:
    void OnSwipe(const Engine::SwipeGesture& gesture);
    int clickKeyCount = 0;
    BOOST_DESCRIBE_CLASS(DebugUIGestureMgr, (Engine::Component), (), (), ())
};

}
