/*
 * Shows a question with a box to tick and hands the tick to the OK action. OnShow clears both
 * actions and the tick, so a caller shows the dialog first, then calls Init and sets the actions.
 */
#include "Scripts/Game/UI/CommonUI/HasToggleTipUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "Engine/Widgets/Toggle.h"
#include "Engine/Widgets/ToggleGroup.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(HasToggleTipUICtrl)

void HasToggleTipUICtrl::OnCreate() {
    oKButton->Event_Clicked.Add(this, &HasToggleTipUICtrl::OnOkClick);
    // The lambda reads the action at the click, since OnCreate runs before a caller can set it.
    closeButton->Event_Clicked.Add(this, [this] { HideThen(Event_CancelButtonClick); });
}

void HasToggleTipUICtrl::OnShow(const UIArgs&) {
    Event_OkButtonClick = nullptr;
    Event_CancelButtonClick = nullptr;
    toggle->SetOn(false);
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

void HasToggleTipUICtrl::OnOkClick() {
    // Action and tick are captured before the dialog hides, so a new show, which resets both,
    // can't change what this click meant.
    HideThen([action = Event_OkButtonClick, isTicked = toggle->IsOn()] {
        if (action) action(isTicked);
    });
}

}
