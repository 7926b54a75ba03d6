#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Core/Math.h"
#include "Engine/Input/Pointer.h"
#include "Engine/Scene/Component.h"

namespace Engine {
class SkeletonView;
}

namespace Game {

// Lets the player drag a hero's figure from seat to seat. Beside a HeroStand.
class HeroStandDrag : public Engine::Component, public Engine::PointerHandler {
public:
    Engine::Event<int> Event_DragBegin, Event_OnDrag, Event_DragEnd;  // the seat

    void SetSkeletalData(Engine::SkeletonView& figure, int seat);
    // Back to where the drag began.
    void ResetPosition();
    bool OnPointer(Engine::PointerKind kind, Engine::PointerEvent& event) override;
    void OnDisabled() override;

private:
    void Follow(Engine::Vector2 pointer);

    Engine::Ref<Engine::SkeletonView> heroSkeletonAnimation;
    BOOST_DESCRIBE_CLASS(HeroStandDrag, (Engine::Component), (), (), (heroSkeletonAnimation))

    int seatIndex = 0;
    bool isDragging = false;  // never from an empty seat
    Engine::Vector3 localPos;
};

}
