/*
 * Declares a debug page that joins a dropdown and a number field for granting, beside two buttons
 * that need no input.
 */
#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Button;
class Dropdown;
class InputField;
}

namespace Game {

// The developers' page that grants any attribute, and looks after payments.
class DebugUI_PlayerDataSubInterface : public Engine::Component {
public:
    void OnCreated() override;

private:
    void GrantAttribute();

    Engine::Ref<Engine::Dropdown> playerDataDropDowm;
    Engine::Ref<Engine::Button> changePlayerDataButton, clearTicketsButton, restorePurchaseButton;
    Engine::Ref<Engine::InputField> changePlayerDataInputField;
    // Reflection sees the members under the names listed here, so renaming a widget member changes
    // its reflected name too.
    BOOST_DESCRIBE_CLASS(DebugUI_PlayerDataSubInterface, (Engine::Component), (), (),
                         (playerDataDropDowm, changePlayerDataButton, clearTicketsButton, restorePurchaseButton,
                          changePlayerDataInputField))
};

}
