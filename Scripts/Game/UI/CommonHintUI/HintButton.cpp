/*
 * Puts an answer on a button of the hint dialog and, at a click, runs its action and hides the
 * dialog, in the order that hidesFirst sets.
 */
#include "Scripts/Game/UI/CommonHintUI/HintButton.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "Scripts/CommonComponent/ButtonLook.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"

namespace Game {

REGISTER_COMPONENT(HintButton)

void HintButton::OnCreated() { Owner().Get<Engine::Button>()->Event_Clicked.Add(this, &HintButton::OnClick); }

void HintButton::SetAnswer(HintAnswer newAnswer) {
    static constexpr const ButtonLook* looks[] = {&ButtonLook::agree, &ButtonLook::leave, &ButtonLook::lose};
    answer = std::move(newAnswer);
    CommonHintUICtrl::ShowText(label, answer.text);
    // A negative look becomes a huge index in this cast, so the one check below covers both ends
    // of the table.
    const auto look = static_cast<size_t>(answer.look);
    if (look < std::size(looks)) looks[look]->PutOn(Owner());
}

// From a copy: the action may give this button another answer.
void HintButton::OnClick() {
    HintAnswer given = answer;
    if (given.hidesDialog && hidesFirst) CommonHintUICtrl::Close();
    if (given.action) given.action();
    if (given.hidesDialog && !hidesFirst) CommonHintUICtrl::Close();
}

}
