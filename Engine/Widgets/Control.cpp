/*
 * Decides whether a widget may react to the player, and passes pointer events on to its virtual
 * handlers. It also keeps the pressed look, with the look before the press stored for the release.
 */
#include "Engine/Widgets/Control.h"

#include "Engine/Drawing/Canvas.h"
#include "Engine/Input/Input.h"

namespace Engine {

bool Control::CanBeUsed() const {
    if (!interactable || !IsActive()) return false;
    // Begins at the object itself, so a group on the same object counts as well.
    for (const SceneObject* object = &Owner(); object; object = object->Parent())
        if (const auto* group = object->Get<CanvasGroup>(); group && !group->IsInteractable()) return false;
    return true;
}

bool Control::OnPointer(PointerKind kind, PointerEvent& event) {
    switch (kind) {
    case PointerKind::Down:
        if (!CanBeUsed()) return true;
        Input::Select(&Owner());
        OnPointerDown(event);
        return true;
    // Not checked, so that a control switched off while it is held still loses its pressed look.
    case PointerKind::Up: OnPointerUp(event); return true;
    case PointerKind::Enter: OnPointerEnter(event); return true;
    case PointerKind::Exit: OnPointerExit(event); return true;
    case PointerKind::Click:
        if (CanBeUsed()) OnPointerClick(event);
        return true;
    case PointerKind::Submit:
        if (CanBeUsed()) OnSubmit();
        return true;
    default: return false;
    }
}

// Whoever changed the look meanwhile keeps the change.
void Control::ShowPressed(bool value) {
    // A second press must not store the pressed look as the one to return to.
    if (isPressed == value) return;
    isPressed = value;
    Transform& transform = GetTransform();
    auto* graphic = Owner().Get<Graphic>();
    if (value) {
        rest = {transform.LocalScale(), graphic ? graphic->GetColor() : Color{}};
        pressed = {rest.scale * pressedScale, rest.color * pressedTint};
        transform.SetLocalScale(pressed.scale);
        if (graphic) graphic->SetColor(pressed.color);
        return;
    }
    // Scale and color are compared separately: if the scale was changed during the press, the
    // color still goes back.
    if (transform.LocalScale() == pressed.scale) transform.SetLocalScale(rest.scale);
    if (graphic && graphic->GetColor() == pressed.color) graphic->SetColor(rest.color);
}

}
