#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Widgets/Control.h"

namespace Engine {

class ToggleGroup;

// A switch that is on or off. In a group, switching one on switches the others off.
class Toggle : public Control {
public:
    // Only for a real change, by the player or by code.
    Event<bool> Event_Changed;

    bool IsOn() const { return isOn; }
    void SetOn(bool value);
    void SetOnWithoutNotify(bool value);

    void OnCreated() override { ShowState(); }
    void OnEnabled() override;
    void OnDisabled() override;

protected:
    void OnPointerClick(PointerEvent&) override { Flip(); }
    void OnSubmit() override { Flip(); }

private:
    void Flip();
    void ShowState();

    bool isOn = false;
    Maybe<ToggleGroup> group;               // left out: the one on a parent, if any
    Maybe<SceneObject> checkmark, offmark;  // there while it is on, and while it is off
    BOOST_DESCRIBE_CLASS(Toggle, (Control), (), (), (isOn, group, checkmark, offmark))
};

}
