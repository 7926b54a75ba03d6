#pragma once

#include "Engine/Input/Gestures.h"
#include "OrbFramework/Module/OrbCamera/MapCameraBase.h"

namespace OrbFramework {

// Moves and zooms the camera on its own object, as whoever hears the fingers tells it to.
class OrbCamera : public MapCameraBase {
public:
    OrbCamera()
        : MapCameraBase({.minSize = 14, .maxSize = 30, .minSizeExceed = .8f, .maxSizeExceed = 1.2f, .dragGain = 2}) {}
    Engine::Camera& MapCamera() override;

    using MapCameraBase::MoveCamera;
    using MapCameraBase::MoveCameraInstant;
    using MapCameraBase::ScaleCamera;
    // What a drag and a pinch do in a frame, in pixels.
    void MoveCamera(Engine::GesturePhase state, Engine::Vector2 deltaMove);
    void ScaleCamera(Engine::GesturePhase state, float delta, Engine::Vector2 deltaMove);
    void MoveCameraToBorderShift(Engine::Vector2 position) {
        if (IsAtEdge(position)) Follow(position);
    }

    void OnLateStep() override { Glide(); }

private:
    BOOST_DESCRIBE_CLASS(OrbCamera, (MapCameraBase), (), (), ())
};

}
