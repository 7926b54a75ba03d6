#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Input/Pointer.h"
#include "Engine/Scene/Component.h"

namespace Game {

// A panel larger than its parent that can be pushed about, and glides on when it is let go.
class Draggable : public Engine::Component, public Engine::PointerHandler {
public:
    // After its size or its parent's has changed.
    void UpdateBounds();
    // This place of the panel, from its middle, comes to the middle of the parent.
    void MoveTo(float x, float y);
    void SetLock(bool isLocked) { _lock = isLocked; }

    void OnStart() override { UpdateBounds(); }
    void OnStep() override;
    bool OnPointer(Engine::PointerKind kind, Engine::PointerEvent& event) override;

private:
    Engine::Vector2 Clamp(Engine::Vector2 position) const;
    void Move(Engine::Vector2 way);

    float decelerationRate = 4;
    BOOST_DESCRIBE_CLASS(Draggable, (Engine::Component), (), (), (decelerationRate))
    Engine::Vector2 limit;
    Engine::Vector2 _velocity;  // units a second
    bool _isDragging = false, _lock = false;
};

}
