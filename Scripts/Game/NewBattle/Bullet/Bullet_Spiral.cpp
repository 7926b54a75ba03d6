/*
 * Moves a bullet along a widening spiral, computed from the time since its start and not from its
 * last position. Init stores place, direction and time, so the object must be placed and turned
 * before. Once the turns are done, it goes straight on at the speed of its last winding step.
 */
#include "Engine/Run/Time.h"
#include "Scripts/Game/NewBattle/Bullet/NewBulletBase.h"
#include "Scripts/Game/NewBattle/ReflectionPool.h"
#include "Scripts/Game/NewBattle/Turned.h"

using namespace Engine;

namespace Game {

// Winds outward around the place where it started, neighbours in opposite senses; then it flies on as it last did.
class Bullet_Spiral : public NewBulletBase {
public:
    using NewBulletBase::NewBulletBase;

    void Init() override {
        const Transform& place = Obj->transform;
        winding = {.startTime = Time::Now(), .startDirection = place.Right(), .startPosition = place.Position()};
    }

protected:
    void MoveMethod() override {
        auto passed = static_cast<float>(Time::Now() - winding.startTime);
        float turned = passed * DATA().rotSpeed, wholeTurn = DATA().spiralCircleCount * 360;
        // With 2 circles the whole turn is 720 degrees; at 360 degrees a second, one second gives
        // half of that, and so half the greatest radius.
        if (turned < wholeTurn)
            Wind(turned, turned / wholeTurn * DATA().maxSpiralRadius);
        else
            Obj->transform.SetPosition(Place() + Obj->transform.Right() * (winding.lastSpeed * Time::Delta()));
    }

private:
    Vector2 Place() const { return Obj->transform.Position(); }

    void Wind(float degrees, float radius) {
        // Odd serial numbers turn one way, even ones the other.
        Vector2 outward = Turned(winding.startDirection, WaveSerialNumber % 2 == 1 ? degrees : -degrees);
        Vector2 next = winding.startPosition + outward * radius, way = next - Place();
        // A frame without time keeps the former speed and avoids a division by zero.
        if (Time::Delta() > 0) winding.lastSpeed = way.Length() / Time::Delta();
        Obj->transform.SetPosition(next);
        if (way != Vector2{}) Obj->transform.SetRight(way);
    }

    // Of one flight.
    struct Winding {
        double startTime = 0;
        Vector2 startDirection, startPosition;
        float lastSpeed = 0;  // units a second
    } winding;
};
REGISTER_POOLED(NewBulletBase, Bullet_Spiral)

}
