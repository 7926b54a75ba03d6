/*
 * Takes the share of a turn that fits the unscaled time of the step off the angle.
 */
#include "OrbFramework/Module/UIComponent/Spinner.h"

#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"

#include <cmath>

namespace OrbFramework {

REGISTER_COMPONENT(Spinner)

void Spinner::OnStep() {
    float turn = 360 * Engine::Time::UnscaledDelta() / secondsPerTurn;
    // Keeps the angle small, so that it loses no precision over time.
    GetTransform().SetAngle(std::fmod(GetTransform().Angle() - turn, 360.f));
}

}
