/*
 * Turns pointer events into delegates that receive the object. OnPointer serves the base class
 * first, then the delegates EventsOf names for the kind, and finally, with openPass, sends clicks
 * and drags on to whatever lies under the pointer. Its result says whether anyone had a use for
 * the event.
 */
#include "OrbFramework/Module/UIComponent/Toolbox/EventTriggerListener.h"

#include "Engine/Input/Input.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Widgets/Graphic.h"

using namespace Engine;

namespace OrbFramework {

REGISTER_COMPONENT(EventTriggerListener)

void EventTriggerListener::Des(SceneObject& object) {
    if (auto* listener = object.Get<EventTriggerListener>()) Scene::Destroy(listener);
}

// In the order in which they are raised.
std::vector<EventTriggerListener::VoidDelegate*> EventTriggerListener::EventsOf(PointerKind kind) {
    switch (kind) {
    case PointerKind::Click: return {&onClick};
    case PointerKind::Down: return {&onDown, &onButtonDown, &onButtonObjectDown};
    case PointerKind::Up: return {&onUp, &onButtonUp, &onButtonObjectUp};
    case PointerKind::Enter: return {&onEnter};
    case PointerKind::Exit: return {&onExit};
    case PointerKind::Select: return {&onSelect};
    case PointerKind::UpdateSelected: return {&onUpdateSelect};
    case PointerKind::BeginDrag: return {&onBeginDrag};
    case PointerKind::EndDrag: return {&onEndDrag};
    // Drag is among these: onDrag also takes the event, so OnPointer raises it separately.
    default: return {};
    }
}

bool EventTriggerListener::OnPointer(PointerKind kind, PointerEvent& event) {
    bool isUsed = EventTrigger::OnPointer(kind, event);
    for (VoidDelegate* listeners : EventsOf(kind)) {
        // Asked before raising, since a listener may remove itself while it is called.
        isUsed |= !listeners->Empty();
        listeners->Raise(Owner());
    }
    if (kind == PointerKind::Drag) {
        isUsed |= !onDrag.Empty();
        onDrag.Raise(Owner(), event);
    }
    const bool isPassedOn = openPass && (kind == PointerKind::Click || kind == PointerKind::Drag);
    if (isPassedOn) PassEvent(event, kind);
    // An event that was passed on counts as used even if nobody listens here.
    return isUsed || isPassedOn;
}

void EventTriggerListener::PassEvent(PointerEvent& event, PointerKind kind) {
    // A passed event may come back to this listener; without the guard it would be sent round
    // again without end.
    if (isPassing) return;
    isPassing = true;
    // The targets are collected before anything is sent, since a handler may change what lies
    // under the pointer. The object hit is left out, because the event has already gone to it.
    std::vector<Ref<SceneObject>> under;
    for (const Graphic* graphic : Input::AllHits(event.position))
        if (&graphic->Owner() != event.hit) under.emplace_back(&graphic->Owner());
    for (const auto& object : under) Input::Send(kind, object.Get(), event);
    isPassing = false;
}

}
