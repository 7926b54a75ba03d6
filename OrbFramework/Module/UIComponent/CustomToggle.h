/*
 * Declares a two-state control. A click passes the opposite of the present state to UpdateChecked,
 * which other code can call as well, so both ways notify listeners alike.
 */
#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Widgets/Control.h"

namespace Engine {
class Image;
}

namespace OrbFramework {

// A mark that a tap sets and takes away.
class CustomToggle : public Engine::Control {
public:
    Engine::Event<bool> onToggleCheckedChanged;

    bool Checked() const { return toggleChecked; }
    void UpdateChecked(bool value);
    void OnCreated() override;

protected:
    void OnPointerClick(Engine::PointerEvent&) override { UpdateChecked(!toggleChecked); }

private:
    // The state that OnCreated starts with; applying it raises no event.
    bool defaultValue = false;
    Engine::Ref<Engine::Image> checkedImage;
    BOOST_DESCRIBE_CLASS(CustomToggle, (Engine::Control), (), (), (defaultValue, checkedImage))
    bool toggleChecked = false;
};

}
