/*
 * Times a press on top of the normal button handling. OnPointerDown arms the timer, OnStep raises
 * OnLongPress when the limit is passed, and release, exit or disabling ends the press through
 * EndPress.
 */
#include "OrbFramework/Module/UIComponent/ButtonEvent.h"

#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"

using Engine::PointerEvent;

namespace OrbFramework {

REGISTER_COMPONENT(ButtonEvent)

void ButtonEvent::OnPointerDown(PointerEvent& event) {
    Button::OnPointerDown(event);
    isHeld = isStartPress = true;
    longPressTrigger = false;
    pressTime = 0;
}

void ButtonEvent::OnStep() {
    if (!isStartPress) return;
    pressTime += Engine::Time::Delta();
    if (pressTime <= longPressTime) return;
    // Disarming keeps later frames of the same press from raising the event again; isHeld stays
    // set, so OnDisabled can still end the press.
    isStartPress = false;
    longPressTrigger = true;
    OnLongPress.Raise();
}

void ButtonEvent::OnPointerUp(PointerEvent& event) {
    Button::OnPointerUp(event);
    EndPress();
}

void ButtonEvent::OnPointerExit(PointerEvent& event) {
    Button::OnPointerExit(event);
    EndPress();
}

void ButtonEvent::OnDisabled() {
    Button::OnDisabled();
    if (isHeld) EndPress();  // nobody would tell of the release
}

void ButtonEvent::EndPress() {
    // longPressTrigger is left alone, so IsLongPress keeps its answer until the next press begins.
    isHeld = isStartPress = false;
    EndLongPressEvent.Raise();
}

}
