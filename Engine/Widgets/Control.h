#pragma once

#include "Engine/Input/Pointer.h"
#include "Engine/Widgets/Graphic.h"

namespace Engine {

// Base of the widgets that a player operates: can be switched off, and looks pressed while a finger holds it.
class Control : public Component, public PointerHandler {
public:
    // Its own state alone.
    bool IsInteractable() const { return interactable; }
    void SetInteractable(bool value) { interactable = value; }
    // Switched on, active, and in no canvas group that is switched off.
    bool CanBeUsed() const;

    bool OnPointer(PointerKind kind, PointerEvent& event) override;
    void OnDisabled() override { ShowPressed(false); }

protected:
    // Down to Click come only while it can be used; a release comes always.
    virtual void OnPointerDown(PointerEvent&) { ShowPressed(true); }
    virtual void OnPointerUp(PointerEvent&) { ShowPressed(false); }
    virtual void OnPointerEnter(PointerEvent&) {}
    virtual void OnPointerExit(PointerEvent&) { ShowPressed(false); }
    virtual void OnPointerClick(PointerEvent&) {}
    virtual void OnSubmit() {}
    void ShowPressed(bool value);

    bool interactable = true;
    float pressedScale = .95f;
    Color pressedTint{.85f, .85f, .85f, 1};

private:
    struct Look {
        Vector3 scale;
        Color color;
    };
    Look rest, pressed;
    bool isPressed = false;
    BOOST_DESCRIBE_CLASS(Control, (Component), (), (interactable, pressedScale, pressedTint), ())
};

}
