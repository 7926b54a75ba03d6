/*
 * Slides a part of the screen out to its side and back. Both ways go through Play, which reckons
 * from the place noted in OnCreated, so repeated runs do not drift.
 */
#include "Scripts/CommonComponent/Toolbox/MergeSceneAnimationTip.h"

#include "Engine/Scene/Register.h"

using namespace Engine;
using OrbFramework::UIAnimationDirEnum;

namespace Game {

REGISTER_COMPONENT(MergeSceneAnimationTip)

constexpr float pianF = 12, pianH = 150;  // so far it backs off, and slides
constexpr float oneTime = .15f, twoTime = .08333f;

static Vector2 DirectionOf(UIAnimationDirEnum side) {
    switch (side) {
    case UIAnimationDirEnum::Up: return {0, 1};
    case UIAnimationDirEnum::Down: return {0, -1};
    case UIAnimationDirEnum::Left: return {-1, 0};
    case UIAnimationDirEnum::Right: return {1, 0};
    default: return {};
    }
}

void MergeSceneAnimationTip::OnCreated() { initPostion = GetTransform().AnchoredPosition(); }
float MergeSceneAnimationTip::PlayOutAnimation() { return Play(pianH); }
float MergeSceneAnimationTip::PlayEnterAnimation() { return Play(0); }

float MergeSceneAnimationTip::Play(float travel) {
    Vector2 direction = DirectionOf(uIAnimationDirEnum);
    // Without one of the four sides nothing moves, yet the delay is still reported.
    if (direction == Vector2{}) return delayTime;
    // Out to the right from x = 100 it goes to 88 and then to 250; the way back also passes 88 and
    // ends at 100.
    Sequence(&Owner())
        .Append(MoveAnchoredTo(Owner(), initPostion - direction * pianF, oneTime))
        .Append(MoveAnchoredTo(Owner(), initPostion + direction * travel, twoTime))
        .SetDelay(delayTime);
    return delayTime + oneTime + twoTime;
}

}
