/*
 * Hands a pointer event to the listeners of its kind, and reports it unhandled when there are
 * none.
 */
#include "Engine/Widgets/EventTrigger.h"

#include "Engine/Scene/Register.h"

namespace Engine {

REGISTER_COMPONENT(EventTrigger)

bool EventTrigger::OnPointer(PointerKind kind, PointerEvent& event) {
    // A lookup with [] would add an empty entry for each kind that passes by.
    auto found = entries.find(kind);
    if (found == entries.end() || found->second.Empty()) return false;
    found->second.Raise(event);
    return true;
}

}
