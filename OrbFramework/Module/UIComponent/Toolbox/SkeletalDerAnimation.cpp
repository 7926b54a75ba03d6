/*
 * Queues a looping idle animation once, with a random value from 0 to 4; the call counts even
 * without a SkeletonView.
 */
#include "OrbFramework/Module/UIComponent/Toolbox/SkeletalDerAnimation.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Run/Random.h"
#include "Engine/Scene/Register.h"

using namespace Engine;

namespace OrbFramework {

REGISTER_COMPONENT(SkeletalDerAnimation)

void SkeletalDerAnimation::PlayAnimation() {
    if (std::exchange(play, true)) return;
    if (auto* figure = Owner().Get<SkeletonView>()) figure->Queue(0, "idle", true, Random::Range(0.f, 4.f));
}

}
