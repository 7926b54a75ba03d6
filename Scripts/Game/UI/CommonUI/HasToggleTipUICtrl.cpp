#include "Scripts/Game/UI/CommonUI/HasToggleTipUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "Engine/Widgets/Toggle.h"
#include "Engine/Widgets/ToggleGroup.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"

using namespace OrbFramework;

namespace Game {

void HasToggleTipUICtrl::OnCreate() {
    oKButton->Event_Clicked.Add(this, &HasToggleTipUICtrl::OnOkClick);
    closeButton->Event_Clicked.Add(this, &HasToggleTipUICtrl::OnCloseClick);
}

void HasToggleTipUICtrl::OnShow(const UIArgs&) {
    Event_OkButtonClick = nullptr;
    Event_CancelButtonClick = nullptr;
    TransformExpansion::PlayUIAnimation(*panel, UIAnimationEnum::Appear);
}

HasToggleTipUICtrl& HasToggleTipUICtrl::Init(std::string_view title, std::string_view description,
                                             std::string_view toggleLabel, std::string_view okLabel) {
    titleText->SetText(title);
    desText->SetText(description);
    toggleText->SetText(toggleLabel);
    oKButtonText->SetText(okLabel);
    return *this;
}

// What happens may show this dialog again: it is hidden before, and runs from a copy.
void HasToggleTipUICtrl::OnOkClick() {
    UIMgr::HideUI(*this);
    if (auto action = Event_OkButtonClick) action(toggle->IsOn());
}

void HasToggleTipUICtrl::OnCloseClick() {
    UIMgr::HideUI(*this);
    if (auto action = Event_CancelButtonClick) action();
}

REGISTER_COMPONENT(HasToggleTipUICtrl)

}
