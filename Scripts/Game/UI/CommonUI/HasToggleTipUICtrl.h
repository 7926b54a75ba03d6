/*
 * Holds the widgets of the dialog and the two actions that a caller sets for one showing.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

#include <functional>
#include <string_view>

namespace Engine {
class Button;
class Label;
class Toggle;
}

namespace Game {

// A question with a box to tick, like "don't ask again". After each show, fill it and set what happens.
class HasToggleTipUICtrl : public OrbFramework::UIBase {
public:
    // Each show empties it, so set it afterwards; if it stays empty, the OK button runs no action.
    std::function<void(bool isTicked)> Event_OkButtonClick;
    std::function<void()> Event_CancelButtonClick;

    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;
    // Returns the dialog itself, so a caller can go on from the same expression. It touches
    // neither the tick nor the actions.
    HasToggleTipUICtrl& Init(std::string_view title, std::string_view description, std::string_view toggleLabel,
                             std::string_view okLabel);

private:
    void OnOkClick();

    Engine::Ref<Engine::SceneObject> panel;
    Engine::Ref<Engine::Label> titleText, desText, toggleText, oKButtonText;
    Engine::Ref<Engine::Button> closeButton, oKButton;
    Engine::Ref<Engine::Toggle> toggle;
    // Names the widgets for reflection; the two actions are left out, as they are set in code.
    BOOST_DESCRIBE_CLASS(HasToggleTipUICtrl, (OrbFramework::UIBase), (), (),
                         (panel, titleText, desText, toggleText, oKButtonText, closeButton, oKButton, toggle))
};

}
