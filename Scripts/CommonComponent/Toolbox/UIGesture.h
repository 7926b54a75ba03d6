#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Input/Pointer.h"
#include "Engine/Scene/Component.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"

namespace Game {

// Lets a large picture be dragged and, with two fingers or the wheel, be scaled. It stays between two markers; their
// room grows with the scale.
class UIGesture : public Engine::Component, public Engine::PointerHandler {
public:
    bool Draging() const { return draging; }
    // After the markers have moved.
    void UpdateBoundary();
    void SetPosition(Engine::Vector3 offsetPosition);

    void OnStart() override { UpdateBoundary(); }
    void OnLateStep() override;
    bool OnPointer(Engine::PointerKind kind, Engine::PointerEvent& event) override;

private:
    void Glide();
    void Spread();
    void ScaleBy(float change);

    Engine::Ref<Engine::SceneObject> dragTransform, scaleTransform, leftBottom, rightTop;
    bool useInertia = true, canDrag = true;
    float intertiaValue = 5;
    OrbFramework::Range scaleRange{1, 1};
    float speed = 800;  // so many pixels further apart make the scale grow by 1
    BOOST_DESCRIBE_CLASS(UIGesture, (Engine::Component), (), (),
                         (dragTransform, scaleTransform, leftBottom, rightTop, useInertia, canDrag, intertiaValue,
                          scaleRange, speed))

    bool draging = false, shouldMoveAfterDrag = false;
    Engine::Vector3 lastPosition, offset;  // of the pointer, in the world; the last move
    bool isSpreading = false;
    float lastDistance = 0;  // between the fingers, when they began to spread
    Engine::Vector2 bounary_LeftBottom, bounary_RightTop;
};

}
