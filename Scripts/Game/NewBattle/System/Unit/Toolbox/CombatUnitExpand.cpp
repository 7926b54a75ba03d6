/*
 * Helpers that act on a unit from outside: one moves it a step toward a goal, the other fades a
 * white overlay on its figure.
 */
#include "Scripts/Game/NewBattle/System/Unit/Toolbox/CombatUnitExpand.h"

#include "Engine/Animation/SkeletonView.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "Scripts/Game/NewBattle/StepToward.h"
#include "Scripts/Game/NewBattle/System/Unit/CombatUnitBase.h"

using namespace Engine;

namespace Game {

bool CombatUnitExpand::Move2PosBySpeed(CombatUnitBase& unit, Vector3 target, float deltaTime,
                                       std::optional<float> step) {
    // Only x and y count; the target's z is dropped here.
    const Vector2 pos = unit.Pos(), goal = target;
    unit.UpdateDirection(goal - pos);
    const float speed = unit.Attribute.GetAttrValue(EAttrResultType::MoveSpeed);
    // A given step is a length and replaces speed * deltaTime: speed 3 and .1 seconds would go .3
    // far.
    const Vector2 next = StepToward(pos, goal, step.value_or(speed * deltaTime));
    unit.SetPos(next);
    // The small tolerance absorbs rounding, so that arrival doesn't hang on exact equality.
    return (goal - next).Length() <= 1e-5f;
}

Tween CombatUnitExpand::PlaySpritedAnimation(CombatUnitBase& unit, SkeletonView& renderer, int start, int end) {
    constexpr float length = .3f;  // seconds
    // The tween calls this later, when the figure may be gone; hence the Ref and its test.
    auto show = [figure = Ref(&renderer),
                 white = Ref(OrbFramework::ResMgr::Load<Material>("HitFlash"))](int64_t lightness) {
        if (figure) figure->SetOverlay(white, static_cast<float>(lightness) / 100);
    };
    // Sets the first value at once, without waiting for the tween's first step.
    show(start);
    return AnimateValue(&unit.Owner(), int64_t{start}, int64_t{end}, length, show);
}

}
