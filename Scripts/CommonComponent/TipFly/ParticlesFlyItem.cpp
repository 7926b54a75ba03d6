/*
 * Moves a light to its target with a tween and bends its way to one side. Both MoveTo methods note
 * the kind of target in tagertTransform and leave the rest to Fly. Fly picks duration and bend at
 * random and starts the tween, which calls Bend on each update and onArrival at its end.
 */
#include "Scripts/CommonComponent/TipFly/ParticlesFlyItem.h"

#include "Engine/Animation/Curve.h"
#include "Engine/Drawing/SpriteRenderer.h"
#include "Engine/Run/Random.h"
#include "Engine/Scene/Register.h"

#include <cmath>
#include <numbers>

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(ParticlesFlyItem)

static const Curve purificationPowerFlyCurve{{0, 0}, {.4f, .2f}, {1, 1}};  // hesitates, then hurries

void ParticlesFlyItem::Init(int scale) {
    auto factor = static_cast<float>(scale);
    sprite->GetTransform().SetLocalScale({factor, factor, factor});
}

float ParticlesFlyItem::MoveTo(Vector3 target, Arrival onArrival) {
    // Forgets the object of an earlier flight; Fly and Bend take an empty reference as a flight to
    // a place.
    tagertTransform = nullptr;
    return Fly(target, std::move(onArrival));
}

float ParticlesFlyItem::MoveTo(SceneObject& target, Arrival onArrival) {
    tagertTransform = &target;
    // As a child of the target the light can fly to the local origin, and so still arrives when
    // the target moves.
    Owner().SetParent(&target);
    return Fly(target.transform.Position(), std::move(onArrival));
}

float ParticlesFlyItem::Fly(Vector3 target, Arrival onArrival) {
    Init(1);
    purificationTargetPos = target;
    Vector2 way = target - GetTransform().Position();
    float distance = way.Length();
    // 14 units take 2 seconds, and .5 to 1 more by chance, so that lights sent together don't
    // arrive together.
    float duration = distance / 7 + Random::Range(.5f, 1.f);

    // Either of the two directions square to the way, as long as the way itself. The bend is thus
    // an eighth to a quarter of the distance: 1 to 2 units for a way of 8.
    Vector2 side = Random::Range(0, 2) == 0 ? Vector2{-way.y, way.x} : Vector2{way.y, -way.x};
    offsetDirection = distance > .00001f ? side * (.125f * Random::Range(1.f, 2.f)) : Vector2{};

    flight = tagertTransform ? MoveLocalTo(Owner(), {}, duration) : Engine::MoveTo(Owner(), target, duration);
    flight.SetCurve(purificationPowerFlyCurve)
        .OnUpdate([this] { Bend(flight.ElapsedShare()); })
        .OnComplete([this, onArrival] {
            if (onArrival) onArrival(*this);
        });
    return duration;
}

// Only upwards: downwards it would fly through the ground.
void ParticlesFlyItem::Bend(float share) {
    // Half a sine wave: 0 at the start, 1 at half the share and about 0 at the end, so the bend
    // fades out before the target.
    float strength = std::sin(std::numbers::pi_v<float> * share);
    Transform& place = GetTransform();
    if (offsetDirection.y * strength > .1f)
        place.SetLocalPosition(place.LocalPosition() + Vector3(offsetDirection * strength));
    // Asks the object for its place each time, as it may have moved since the start.
    Vector3 target = tagertTransform ? tagertTransform->transform.Position() : purificationTargetPos;
    // Hides the light just before the target; onArrival is left to the end of the tween.
    if ((place.Position() - target).Length() < .1f) Owner().SetActive(false);
}

}
