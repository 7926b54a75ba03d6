#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

#include <functional>
#include <string_view>

namespace Engine {
class Button;
class Image;
class Label;
}

namespace OrbFramework {

// The general message dialog: a title, a text, one button or two. Fill it after each show; without that it shows what
// it showed before.
class PopupWindowsUI_Small : public UIBase {
public:
    using Action = std::function<void()>;

    void OnCreate() override;
    void OnShow(const UIArgs&) override;

    void RefreshUI_OneButton(std::string_view titleText, std::string_view text, std::string_view confirm,
                             Action onConfirm, bool hasCloseButton = false);
    void RefreshUI_TwoButton(std::string_view titleText, std::string_view text, std::string_view confirm,
                             Action onConfirm, std::string_view cancel, Action onCancel, bool hasCloseButton = false);
    // A small line below the text, until the next refresh.
    void SetTipText(std::string_view text);
    // Pictures of the atlas "Common"; see Constant.
    void SetConfirmButtonSprite(std::string_view sprite);
    void SetCancleButtonSprite(std::string_view sprite);

private:
    void UpdateUI(std::string_view titleText, std::string_view text, std::string_view confirm, Action onConfirm,
                  std::string_view cancel, Action onCancel);

    Engine::Ref<Engine::SceneObject> background;
    Engine::Ref<Engine::Label> title, describe, tip, confirmText, cancleText;
    Engine::Ref<Engine::Button> confirmButton, cancleButton, closeButton;
    Engine::Ref<Engine::Image> confirmSprite, cancleSprite;
    BOOST_DESCRIBE_CLASS(PopupWindowsUI_Small, (UIBase), (), (),
                         (background, title, describe, tip, confirmText, cancleText, confirmButton, cancleButton,
                          closeButton, confirmSprite, cancleSprite))
    Action confirmCallback, cancleCallback;
};

}
