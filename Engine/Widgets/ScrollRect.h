#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Input/Pointer.h"
#include "Engine/Scene/Component.h"
#include "Engine/Widgets/Scrollbar.h"

namespace Engine {

// Lets the player push a large content about behind a small viewport.
class ScrollRect : public Component, public PointerHandler {
public:
    // The content moved or changed its size: gives the normalized position.
    Event<Vector2> Event_Changed;

    SceneObject* Content() const { return content.Get(); }
    SceneObject& Viewport() const { return viewport ? *viewport : Owner(); }
    void SetHorizontal(bool value) { horizontal = value; }
    bool IsVertical() const { return vertical; }
    void SetVertical(bool value) { vertical = value; }
    Scrollbar* VerticalScrollbar() const { return verticalScrollbar.Get(); }

    // (0, 0) shows the content's lower left corner, (1, 1) the upper right one.
    Vector2 NormalizedPosition() const;
    void SetNormalizedPosition(Vector2 position);
    void SetHorizontalPosition(float x) { SetNormalizedPosition({x, NormalizedPosition().y}); }
    void SetVerticalPosition(float y) { SetNormalizedPosition({NormalizedPosition().x, y}); }
    void StopMovement() { velocity = {}; }

    // Its answers to the pointer, for objects inside that hear the pointer themselves and pass it on.
    void PotentialDrag(PointerEvent& event);
    void BeginDrag(PointerEvent& event);
    void Drag(PointerEvent& event);
    void EndDrag(PointerEvent& event);
    void Scroll(PointerEvent& event);
    bool OnPointer(PointerKind kind, PointerEvent& event) override;

    void OnCreated() override;
    void OnLateStep() override;
    void OnDisabled() override { isDragging = false, velocity = {}; }

private:
    // The content's rectangle as the viewport sees it.
    Rect ContentRect() const;
    void MoveContent(Vector2 offset);
    // How far the content would have to move to leave no gap.
    Vector2 Excess(Vector2 offset = {}) const;
    void Glide(float seconds);
    void TellChanges();

    Maybe<SceneObject> content, viewport;
    bool horizontal = true, vertical = true;
    bool inertia = true;
    float deceleration = .135f;  // what a second leaves of the speed
    float elasticity = .1f;      // seconds to spring back; 0: the content stops at its edges
    float scrollStep = 60;       // units a notch of the wheel
    Maybe<Scrollbar> horizontalScrollbar, verticalScrollbar;

    bool isDragging = false;
    Vector2 dragStart, contentStart;
    Vector2 velocity;  // units a second
    Vector2 lastPosition;
    Rect toldContent, toldViewport;
    BOOST_DESCRIBE_CLASS(ScrollRect, (Component), (), (),
                         (content, viewport, horizontal, vertical, inertia, deceleration, elasticity, scrollStep,
                          horizontalScrollbar, verticalScrollbar))
};

}
