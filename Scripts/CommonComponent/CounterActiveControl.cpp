/*
 * Switches its own object on or off as each reported count meets the condition or not.
 */
#include "Scripts/CommonComponent/CounterActiveControl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"

namespace Game {

REGISTER_COMPONENT(CounterActiveControl)

void CounterActiveControl::CountChanged() { Owner().SetActive(IsSatisfied()); }

}
