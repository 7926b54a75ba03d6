/*
 * A control that turns both a click and a submit into one event.
 */
#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Widgets/Control.h"

namespace Engine {

class Button : public Control {
public:
    Event<> Event_Clicked;
    // As if the player had clicked it.
    void Click() { Event_Clicked.Raise(); }

protected:
    // Control checks CanBeUsed before calling these two; a direct Click skips that check.
    void OnPointerClick(PointerEvent&) override { Click(); }
    void OnSubmit() override { Click(); }
    BOOST_DESCRIBE_CLASS(Button, (Control), (), (), ())
};

}
