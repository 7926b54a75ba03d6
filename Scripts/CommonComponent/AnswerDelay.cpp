#include "Scripts/CommonComponent/AnswerDelay.h"

#include "Engine/Input/Input.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"

#include <utility>

namespace Game {

using OrbFramework::UIBase, OrbFramework::UIMgr;

REGISTER_COMPONENT(AnswerDelay)

void AnswerDelay::Rest() {
    left = restTime;
    Owner().Get<Engine::Button>()->SetInteractable(false);
}

// Late, and in every frame of the rest: ButtonSound switches the same button on when its own rest is over.
void AnswerDelay::OnLateStep() {
    const bool wasCovered = std::exchange(isCovered, UIMgr::CurrentUI() != Owner().GetInParents<UIBase>());
    if (wasCovered && !isCovered) Rest();
    if (left <= 0) return;
    left = Engine::Input::IsPointerDown() ? restTime : left - Engine::Time::UnscaledDelta();
    Owner().Get<Engine::Button>()->SetInteractable(left <= 0);
}

}
