#include "OrbFramework/Module/UIComponent/PopupWindowsUI_Middle.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"

namespace OrbFramework {

void PopupWindowsUI_Middle::OnCreate() {
    confirmButton->Event_Clicked.Add(this, &PopupWindowsUI_Middle::OnConfirmClick);
}

void PopupWindowsUI_Middle::OnShow(const UIArgs&) {
    TransformExpansion::PlayUIAnimation(*background, UIAnimationEnum::Appear);
}

void PopupWindowsUI_Middle::RefreshUI(std::string_view titleText, std::string_view text, std::string_view button,
                                      std::function<void()> action) {
    title->SetText(titleText);
    describe->SetText(text);
    confirmText->SetText(button);
    callback = std::move(action);
}

// The action may show this dialog again, with another one: it runs from a copy.
void PopupWindowsUI_Middle::OnConfirmClick() {
    UIMgr::HideUI(*this);
    if (auto action = callback) action();
}

REGISTER_COMPONENT(PopupWindowsUI_Middle)

}
