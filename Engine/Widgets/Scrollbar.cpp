/*
 * Keeps a value and a visible share, both from 0 to 1, and shows them by anchoring the handle. A
 * press notes where the finger holds the handle, and a drag turns the finger's place back into a
 * value.
 */
#include "Engine/Widgets/Scrollbar.h"

#include "Engine/Scene/Register.h"

namespace Engine {

REGISTER_COMPONENT(Scrollbar)

void Scrollbar::SetValue(float newValue) {
    float before = value;
    SetValueWithoutNotify(newValue);
    if (value != before) Event_Changed.Raise(value);
}

void Scrollbar::SetValueWithoutNotify(float newValue) {
    value = std::clamp(newValue, 0.f, 1.f);
    ShowValue();
}

void Scrollbar::SetSize(float newSize) {
    size = std::clamp(newSize, 0.f, 1.f);
    ShowValue();
}

void Scrollbar::ShowValue() {
    // Value .5 and size .2 cover .4 to .6; value 1 ends exactly at 1.
    float start = value * (1 - size);
    if (handle) AnchorBetween(handle->transform, direction, start, start + size);
}

bool Scrollbar::OnPointer(PointerKind kind, PointerEvent& event) {
    if (kind == PointerKind::BeginDrag || kind == PointerKind::EndDrag) return true;
    if (kind != PointerKind::Drag) return Control::OnPointer(kind, event);
    // A handle that fills the way can't move, and 1 - size would be a zero divisor.
    if (CanBeUsed() && handle && handle->Parent() && size < 1)
        SetValue((ShareAt(*handle->Parent(), direction, event.position) - grip) / (1 - size));
    return true;
}

// Beside the handle: one page towards the finger.
void Scrollbar::OnPointerDown(PointerEvent& event) {
    if (!handle || !handle->Parent()) return;
    float start = value * (1 - size);
    grip = ShareAt(*handle->Parent(), direction, event.position) - start;
    if (grip >= 0 && grip <= size) return;
    // At size .2 the value changes by .25, which moves the handle by its own length.
    if (size < 1) SetValue(value + std::copysign(size / (1 - size), grip));
    grip = size / 2;
}

}
