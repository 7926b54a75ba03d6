#pragma once

#include "Engine/Widgets/EventTrigger.h"

namespace OrbFramework {

// Gives any object events for what the pointer does to it:
//     EventTriggerListener::Get(*icon).onClick.Add(this, [this](SceneObject&) {...});
// With openPass, clicks and drags also reach all that lies under it.
class EventTriggerListener : public Engine::EventTrigger {
public:
    using SceneObject = Engine::SceneObject;
    using VoidDelegate = Engine::Event<SceneObject&>;  // the listener's object
    using VoidDelegateDrag = Engine::Event<SceneObject&, Engine::PointerEvent&>;

    VoidDelegate onClick, onDown, onEnter, onExit, onUp, onSelect, onUpdateSelect, onBeginDrag, onEndDrag;
    VoidDelegateDrag onDrag;
    VoidDelegate onButtonDown, onButtonObjectDown;  // after onDown
    VoidDelegate onButtonUp, onButtonObjectUp;      // after onUp
    bool openPass = false;

    // The object's listener; it gets one when it has none.
    static EventTriggerListener& Get(SceneObject& object) { return *object.GetOrAdd<EventTriggerListener>(); }
    static void Des(SceneObject& object);

    // Tells each object under the pointer but the topmost. What arrives that way is not passed on again.
    static void PassEvent(Engine::PointerEvent& event, Engine::PointerKind kind);
    bool OnPointer(Engine::PointerKind kind, Engine::PointerEvent& event) override;

private:
    std::vector<VoidDelegate*> EventsOf(Engine::PointerKind kind);

    static inline bool isPassing = false;
    BOOST_DESCRIBE_CLASS(EventTriggerListener, (Engine::EventTrigger), (openPass), (), ())
};

}
