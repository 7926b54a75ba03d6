#pragma once

#include "Engine/Input/Gestures.h"
#include "OrbFramework/Module/OrbCamera/MapCameraBase.h"

namespace Game {

// Holds the main scene's cameras, and lets drags and pinches move and zoom the one that shows the map.
class ScreenGestureTool : public OrbFramework::MapCameraBase {
public:
    static inline Engine::Ref<ScreenGestureTool> Instance;
    ScreenGestureTool()
        : MapCameraBase({.minSize = 7, .maxSize = 15, .minSizeExceed = .5f, .maxSizeExceed = 1.5f, .dragGain = 1}) {}

    // Found by the names of their objects when they are first asked for; throw when there is no such.
    Engine::Camera& MapCamera() override;
    Engine::Camera& UICamera();
    Engine::Camera& AdventureCamera();
    static Engine::Vector2 MapCameraPos() { return Instance->Place(); }

    Engine::Event<Engine::Vector3> Event_CameraMove;  // by how much
    Engine::Event<> Event_DragStart, Event_DragNoJuge;
    Engine::Event<bool> Event_Dragging;    // whether the finger pulls beyond the edge
    Engine::Question<bool> Event_DragEnd;  // true: the camera doesn't glide on

    void OnDrag(const Engine::DragGesture& gesture);
    void OnPinch(const Engine::PinchGesture& gesture);

    using MapCameraBase::MoveCameraToIncludePosition;
    // For what is dragged over the map: goes on towards a place at the edge of the view, or where the finger is on an
    // edge of the screen.
    void MoveCameraToIncludePosition(Engine::Vector2 position);
    void MoveCameraWhenDraggingOnScreenEdge();

    void OnCreated() override;
    void OnLateStep() override;

protected:
    bool HasLimits() const override;
    bool IsGestureDisabled() const override;
    void MoveCameraInstant(Engine::Vector2 target) override;
    float CorrectScale(float size) const override;

private:
    // By so many pixels. True when that would leave the view range; the camera itself never does.
    bool Pan(Engine::Vector2 delta);
    Engine::Vector2 KeepInRange(Engine::Vector2 position);
    void EnsureCameraInViewRangeElastic();

    Engine::Ref<Engine::Camera> mapCamera, uiCamera, adventureCamara;
    BOOST_DESCRIBE_CLASS(ScreenGestureTool, (MapCameraBase), (), (), (mapCamera, uiCamera, adventureCamara))
};

}
