#include "OrbFramework/Module/UIComponent/Spinner.h"

#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"

#include <cmath>

namespace OrbFramework {

void Spinner::OnStep() {
    float turn = 360 * Engine::Time::UnscaledDelta() / secondsPerTurn;
    GetTransform().SetAngle(std::fmod(GetTransform().Angle() - turn, 360.f));
}

REGISTER_COMPONENT(Spinner)

}
