#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Input/Gestures.h"
#include "Engine/Scene/Component.h"

namespace Game {

// Hands the player's gestures on to the board, while it is enabled. One in the main scene.
class GestureBaseMgr : public Engine::Component {
public:
    static inline Engine::Ref<GestureBaseMgr> Instance;

    Engine::Event<const Engine::DragGesture&> Event_Drag;
    Engine::Event<const Engine::PinchGesture&> Event_Pinch;
    Engine::Event<const Engine::FingerGesture&> Event_LongPress, Event_FingerDown, Event_FingerUp;
    Engine::Event<const Engine::TapGesture&> Event_Tap;
    bool Enable = true;

    // The pointer is over something of the user interface.
    static bool IsTouchOnInterface();

    void OnCreated() override;

private:
    template <class Gesture>
    void Forward(Engine::Event<const Gesture&>& from, Engine::Event<const Gesture&>& to);
    BOOST_DESCRIBE_CLASS(GestureBaseMgr, (Engine::Component), (), (), ())
};

}
