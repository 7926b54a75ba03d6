#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Input/Pointer.h"
#include "Engine/Scene/Component.h"

#include <map>

namespace Engine {

// Lets anybody listen to what the pointer does to this object:
//     object->GetOrAdd<EventTrigger>()->On(PointerKind::Down).Add(this, [this](PointerEvent&) {...});
// What nobody listens to goes on to the object's parents.
class EventTrigger : public Component, public PointerHandler {
public:
    Event<PointerEvent&>& On(PointerKind kind) { return entries[kind]; }
    bool OnPointer(PointerKind kind, PointerEvent& event) override;

private:
    std::map<PointerKind, Event<PointerEvent&>> entries;
    BOOST_DESCRIBE_CLASS(EventTrigger, (Component), (), (), ())
};

}
