/*
 * Turns drag and pinch gestures into moves and sizes of the camera, which has to sit on the same
 * object. The base class does the sums; here the gesture's phase picks the step.
 */
#include "OrbFramework/Module/OrbCamera/Toolbox/OrbCamera.h"

#include "Engine/Drawing/Camera.h"
#include "Engine/Scene/Register.h"

using namespace Engine;

namespace OrbFramework {

REGISTER_COMPONENT(OrbCamera)

Camera& OrbCamera::MapCamera() { return *Owner().Get<Camera>(); }

void OrbCamera::MoveCamera(GesturePhase state, Vector2 deltaMove) {
    if (IsGestureDisabled()) return;
    if (state == GesturePhase::Updated) MoveCameraInstant(Place() - deltaMove * PixelToOrthographicSizeRatio());
    if (state != GesturePhase::Ended) return;
    // Comes before ReturnTo, which cancels the glide if the camera lies outside the view range.
    StartGlide(deltaMove);
    Vector2 low = ViewRange().Min(), high = ViewRange().Max();
    ReturnTo({std::clamp(Place().x, low.x, high.x), std::clamp(Place().y, low.y, high.y)});
}

void OrbCamera::ScaleCamera(GesturePhase state, float delta, Vector2 deltaMove) {
    if (IsGestureDisabled()) return;
    // The spring would otherwise pull against the fingers.
    if (state == GesturePhase::Started) StopSpringBack();
    if (state == GesturePhase::Updated) {
        // The size goes first, since the pixel ratio and the clamping of the move depend on it.
        MapCamera().SetOrthographicSize(CorrectScale(PinchedSize(delta)));
        MoveCameraInstant(Place() - deltaMove * PixelToOrthographicSizeRatio());
    }
    if (state == GesturePhase::Ended) SpringBack();
}

}
