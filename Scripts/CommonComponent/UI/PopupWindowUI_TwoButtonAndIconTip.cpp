/*
 * Wires three buttons to answers once and lets each fill decide what they do. The clicks go
 * through MessageQueue::Answer with the action stored at that moment, so a dialog can be filled
 * again without adding handlers. RefreshUI builds on RefreshUI_OneButton and adds the cancel
 * button to it.
 */
#include "Scripts/CommonComponent/UI/PopupWindowUI_TwoButtonAndIconTip.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIComponent/MessageQueue.h"
#include "Scripts/CommonComponent/UI/CommonReward/CommonRewardItem.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(PopupWindowUI_TwoButtonAndIconTip)

void PopupWindowUI_TwoButtonAndIconTip::OnCreate() {
    // The lambda captures the dialog and not the action, which is still empty here and is set by a
    // later fill.
    confirmButton->Event_Clicked.Add(this, [this] { MessageQueue::Answer(*this, confirmCallback); });
    cancleButton->Event_Clicked.Add(this, [this] { MessageQueue::Answer(*this, cancleCallback); });
    // Closing passes an empty action, so neither of the two stored ones runs.
    closeButton->Event_Clicked.Add(this, [this] { MessageQueue::Answer(*this, {}); });
}

void PopupWindowUI_TwoButtonAndIconTip::OnShow(const UIArgs&) {
    TransformExpansion::PlayUIAnimation(*panel, UIAnimationEnum::Appear);
}

void PopupWindowUI_TwoButtonAndIconTip::RefreshUI(Text title, Text describe, const Article& resource, Text confirm,
                                                  Action onConfirm, Text cancel, Action onCancel, bool hasCloseButton) {
    // Has to come first, because it hides the cancel button that the next line shows.
    RefreshUI_OneButton(title, describe, resource, confirm, std::move(onConfirm), hasCloseButton);
    cancleButton->Owner().SetActive(true);
    cancleButtonText->SetText(cancel);
    cancleCallback = std::move(onCancel);
}

void PopupWindowUI_TwoButtonAndIconTip::RefreshUI_OneButton(Text title, Text describe, const Article& resource,
                                                            Text confirm, Action onConfirm, bool hasCloseButton) {
    titleText->SetText(title);
    describeText->SetText(describe);
    commonRewardItem->RefreshRewardItem(resource);
    confirmButtonText->SetText(confirm);
    confirmCallback = std::move(onConfirm);
    // Hidden explicitly, as an earlier fill with two buttons may have left it on. Its old text and
    // action stay stored until the next such fill.
    cancleButton->Owner().SetActive(false);
    closeButton->Owner().SetActive(hasCloseButton);
}

}
