#pragma once

#include "Engine/Widgets/Button.h"

namespace OrbFramework {

// A button that also tells when it is held. For an action that repeats as long as a finger rests on it, begin with
// OnLongPress and stop with EndLongPressEvent. The release is a click as on any button; IsLongPress tells them apart.
class ButtonEvent : public Engine::Button {
public:
    // Once for each press that lasts.
    Engine::Event<> OnLongPress;
    // At every release, whenever the finger leaves the button, and when the button goes from under it.
    Engine::Event<> EndLongPressEvent;
    // The last press has lasted, or does so still.
    bool IsLongPress() const { return longPressTrigger; }

    void OnStep() override;
    void OnDisabled() override;

protected:
    void OnPointerDown(Engine::PointerEvent& event) override;
    void OnPointerUp(Engine::PointerEvent& event) override;
    void OnPointerExit(Engine::PointerEvent& event) override;

private:
    void EndPress();

    float longPressTime = 1.2f;  // seconds
    BOOST_DESCRIBE_CLASS(ButtonEvent, (Engine::Button), (), (), (longPressTime))

    bool isHeld = false;
    bool isStartPress = false;  // a press is being timed
    bool longPressTrigger = false;
    float pressTime = 0;
};

}
