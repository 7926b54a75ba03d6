/*
 * Fills a dialog with one button. RefreshUI sets the labels and stores the action, which a click
 * on the button hands to HideThen.
 */
#include "OrbFramework/Module/UIComponent/PopupWindowsUI_Middle.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"

namespace OrbFramework {

REGISTER_COMPONENT(PopupWindowsUI_Middle)

void PopupWindowsUI_Middle::OnCreate() {
    // Reads callback at the time of the click, so this one handler serves each later refresh.
    confirmButton->Event_Clicked.Add(this, [this] { HideThen(callback); });
}

void PopupWindowsUI_Middle::OnShow(const UIArgs&) {
    TransformExpansion::PlayUIAnimation(*background, UIAnimationEnum::Appear);
}

void PopupWindowsUI_Middle::RefreshUI(std::string_view titleText, std::string_view text, std::string_view button,
                                      std::function<void()> action) {
    title->SetText(titleText);
    describe->SetText(text);
    confirmText->SetText(button);
    // An empty action replaces the old one too, so none is left over from an earlier show.
    callback = std::move(action);
}

}
