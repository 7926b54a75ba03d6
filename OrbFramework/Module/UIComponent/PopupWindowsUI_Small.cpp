/*
 * Fills a message dialog and passes the player's answer to MessageQueue. Both RefreshUI methods
 * choose which buttons are seen and then share UpdateUI for the texts and actions. A click hands
 * the stored action to MessageQueue::Answer, which takes the message off the queue if this dialog
 * is the one it shows, and hides the dialog. SetTipText has to come after the refresh, since
 * UpdateUI hides the tip.
 */
#include "OrbFramework/Module/UIComponent/PopupWindowsUI_Small.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIComponent/MessageQueue.h"

using namespace Engine;

namespace OrbFramework {

REGISTER_COMPONENT(PopupWindowsUI_Small)

void PopupWindowsUI_Small::OnCreate() {
    confirmButton->Event_Clicked.Add(this, [this] { MessageQueue::Answer(*this, confirmCallback); });
    cancleButton->Event_Clicked.Add(this, [this] { MessageQueue::Answer(*this, cancleCallback); });
    // Closing counts as an answer, so the message doesn't come again, but neither stored action
    // runs.
    closeButton->Event_Clicked.Add(this, [this] { MessageQueue::Answer(*this, {}); });
}

void PopupWindowsUI_Small::OnShow(const UIArgs&) {
    TransformExpansion::PlayUIAnimation(*background, UIAnimationEnum::Appear);
}

void PopupWindowsUI_Small::RefreshUI_OneButton(std::string_view titleText, std::string_view text,
                                               std::string_view confirm, Action onConfirm, bool hasCloseButton) {
    closeButton->Owner().SetActive(hasCloseButton);
    cancleButton->Owner().SetActive(false);
    // The empty text and the null action clear what an earlier message with two buttons left
    // behind.
    UpdateUI(titleText, text, confirm, std::move(onConfirm), "", nullptr);
}

void PopupWindowsUI_Small::RefreshUI_TwoButton(std::string_view titleText, std::string_view text,
                                               std::string_view confirm, Action onConfirm, std::string_view cancel,
                                               Action onCancel, bool hasCloseButton) {
    closeButton->Owner().SetActive(hasCloseButton);
    cancleButton->Owner().SetActive(true);
    UpdateUI(titleText, text, confirm, std::move(onConfirm), cancel, std::move(onCancel));
}

void PopupWindowsUI_Small::UpdateUI(std::string_view titleText, std::string_view text, std::string_view confirm,
                                    Action onConfirm, std::string_view cancel, Action onCancel) {
    title->SetText(titleText);
    title->Owner().Parent()->SetActive(!titleText.empty());  // with its ribbon
    describe->SetText(text);
    confirmText->SetText(confirm);
    cancleText->SetText(cancel);
    confirmCallback = std::move(onConfirm);
    cancleCallback = std::move(onCancel);
    // Only hidden, with its old text still in the label; SetTipText writes the new text before it
    // shows the line.
    tip->Owner().SetActive(false);
}

void PopupWindowsUI_Small::SetTipText(std::string_view text) {
    tip->SetText(text);
    tip->Owner().SetActive(true);
}

// Neither refresh resets the picture, so one set here stays for later messages until it is set
// again. Constant::Button_Red_0, for instance, loads "Common/button_red_0".
void PopupWindowsUI_Small::SetConfirmButtonSprite(std::string_view sprite) {
    confirmSprite->SetSprite(Assets::Load<Sprite>("Common/" + std::string(sprite)));
}

// Outlasts a refresh as well, even one that hides this button.
void PopupWindowsUI_Small::SetCancleButtonSprite(std::string_view sprite) {
    cancleSprite->SetSprite(Assets::Load<Sprite>("Common/" + std::string(sprite)));
}

}
