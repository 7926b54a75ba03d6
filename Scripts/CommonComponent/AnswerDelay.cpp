#include "Scripts/CommonComponent/AnswerDelay.h"

#include "Engine/Input/Input.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"

namespace Game {

REGISTER_COMPONENT(AnswerDelay)

void AnswerDelay::OnEnabled() {
    left = restTime;
    Owner().Get<Engine::Button>()->SetInteractable(false);
}

void AnswerDelay::OnStep() {
    if (left <= 0) return;
    left = Engine::Input::IsPointerDown() ? restTime : left - Engine::Time::UnscaledDelta();
    if (left <= 0) Owner().Get<Engine::Button>()->SetInteractable(true);
}

}
