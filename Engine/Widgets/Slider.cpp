/*
 * Keeps a number inside a range and shows it by anchoring a fill and a handle. Presses and drags
 * become a share of the way in Follow, then a value in SetValue, which raises the event only if
 * the fitted value differs.
 */
#include "Engine/Widgets/Slider.h"

#include "Engine/Scene/Register.h"

namespace Engine {

REGISTER_COMPONENT(Slider)

void Slider::SetValue(float newValue) {
    float before = value;
    SetValueWithoutNotify(newValue);
    if (value != before) Event_Changed.Raise(value);
}

void Slider::SetValueWithoutNotify(float newValue) {
    float fitting = Fitting(newValue);
    // Returns without redrawing, so OnCreated and SetRange call ShowValue themselves.
    if (value == fitting) return;
    value = fitting;
    ShowValue();
}

void Slider::SetRange(float min, float max) {
    minValue = min, maxValue = max;
    SetValue(value);
    // The share can change while the value doesn't: 5 is at .5 in 0 to 10, but at .25 in 0 to 20.
    ShowValue();
}

float Slider::Fitting(float wanted) const {
    if (wholeNumbers) wanted = std::round(wanted);
    // Limits apply after rounding, so a fractional end of the range can still be the value.
    return std::max(minValue, std::min(wanted, maxValue));
}

float Slider::Share() const { return maxValue > minValue ? (value - minValue) / (maxValue - minValue) : 0; }

void Slider::ShowValue() {
    if (fill) AnchorBetween(fill->transform, direction, 0, Share());
    if (handle) AnchorBetween(handle->transform, direction, Share(), Share());
}

bool Slider::OnPointer(PointerKind kind, PointerEvent& event) {
    switch (kind) {
    case PointerKind::BeginDrag:
    case PointerKind::EndDrag: return true;
    case PointerKind::Drag:
        if (CanBeUsed()) Follow(event);
        return true;
    default: return Control::OnPointer(kind, event);
    }
}

static const SceneObject& WayOf(const Slider& slider, const Ref<SceneObject>& handle) {
    return handle && handle->Parent() ? *handle->Parent() : slider.Owner();
}

// A finger on the handle takes it where it is; one beside it calls the handle to it.
void Slider::OnPointerDown(PointerEvent& event) {
    bool isOnHandle = handle && event.hit && (event.hit == handle || event.hit->IsChildOf(*handle));
    // With the value at .5 and the finger at .53 the grip is .03, which Follow takes off again, so
    // the handle doesn't jump.
    grip = isOnHandle ? ShareAt(WayOf(*this, handle), direction, event.position) - Share() : 0;
    if (!isOnHandle) Follow(event);
}

void Slider::Follow(const PointerEvent& event) {
    float share = ShareAt(WayOf(*this, handle), direction, event.position) - grip;
    SetValue(Lerp(minValue, maxValue, std::clamp(share, 0.f, 1.f)));
}

}
