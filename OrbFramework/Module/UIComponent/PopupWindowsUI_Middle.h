#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

#include <functional>
#include <string_view>

namespace Engine {
class Button;
class Label;
}

namespace OrbFramework {

// A message with one button, and more room for its text than PopupWindowsUI_Small has. Fill it after each show.
class PopupWindowsUI_Middle : public UIBase {
public:
    void OnCreate() override;
    void OnShow(const UIArgs& args) override;
    // The button hides the dialog, then runs the action, if any.
    void RefreshUI(std::string_view titleText, std::string_view text, std::string_view button,
                   std::function<void()> action);

private:
    Engine::Ref<Engine::SceneObject> background;
    Engine::Ref<Engine::Label> title, describe, confirmText;
    Engine::Ref<Engine::Button> confirmButton;
    BOOST_DESCRIBE_CLASS(PopupWindowsUI_Middle, (UIBase), (), (),
                         (background, title, describe, confirmText, confirmButton))
    std::function<void()> callback;
};

}
