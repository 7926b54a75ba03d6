/*
 * Starts the hand's skeleton afresh and plays its tap on track 0, without a loop.
 */
#include "Scripts/CommonComponent/Tips/MoveTip.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Scene/Register.h"

namespace Game {

REGISTER_COMPONENT(MoveTip)

void MoveTip::PlayMoveTip() {
    auto* hand = Owner().Get<Engine::SkeletonView>();
    hand->Initialize(true);
    hand->Play(0, "dianji", false);
}

}
