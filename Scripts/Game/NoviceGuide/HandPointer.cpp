/*
 * Places a hand near a spot in the world and hides it again from its own step once the asked time
 * has passed.
 */
#include "Scripts/Game/NoviceGuide/HandPointer.h"

#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"

namespace Game {

REGISTER_COMPONENT(HandPointer)

void HandPointer::PointAt(Engine::Vector2 position, float seconds) {
    GetTransform().SetPosition(position + Engine::Vector2{0, 4});
    GetTransform().SetUp({0, -1});
    // A new call restarts the wait, so the newest delay counts.
    startPointTime = Engine::Time::Now();
    delay = seconds;
    Owner().SetActive(true);
}

void HandPointer::OnStep() {
    if (Engine::Time::Now() - startPointTime >= delay) Hide();
}

void HandPointer::Hide() { Owner().SetActive(false); }

}
