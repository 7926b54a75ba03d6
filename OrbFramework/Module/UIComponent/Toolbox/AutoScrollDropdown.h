#pragma once

#include "Engine/Input/Pointer.h"
#include "Engine/Scene/Component.h"

namespace OrbFramework {

// Beside a Dropdown: its list opens where the chosen option is.
class AutoScrollDropdown : public Engine::Component, public Engine::PointerHandler {
public:
    bool OnPointer(Engine::PointerKind kind, Engine::PointerEvent& event) override;

private:
    void ShowChosen();
    BOOST_DESCRIBE_CLASS(AutoScrollDropdown, (Engine::Component), (), (), ())
};

}
