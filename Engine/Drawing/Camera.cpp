/*
 * Converts between the world and screen pixels, and keeps the list of active cameras. OnEnabled
 * and OnDisabled maintain that list, whose order decides which camera For picks when several show
 * a layer. The conversions all rest on WorldToScreenMatrix, computed anew at each call from the
 * transform, the size and the screen.
 */
#include "Engine/Drawing/Camera.h"

#include "Engine/Core/Redraw.h"
#include "Engine/Drawing/Screen.h"
#include "Engine/Scene/Layers.h"
#include "Engine/Scene/Register.h"

#include <algorithm>
#include <stdexcept>

namespace Engine {

REGISTER_COMPONENT(Camera)

static std::vector<Camera*>& ActiveCameras() {
    // Never deleted, so cameras can still leave the list while the program's statics are
    // destroyed.
    static auto& cameras = *new std::vector<Camera*>;
    return cameras;
}

const std::vector<Camera*>& Camera::Active() { return ActiveCameras(); }

void Camera::OnEnabled() {
    ActiveCameras().push_back(this);
    Redraw::Request();
}

void Camera::OnDisabled() {
    std::erase(ActiveCameras(), this);
    Redraw::Request();
}

void Camera::SetOrthographicSize(float value) {
    // Written this way round, the test refuses not-a-number too.
    if (!(value > 0)) throw std::invalid_argument("a camera must show more than nothing");
    if (orthographicSize != value) Redraw::Request();
    orthographicSize = value;
}

void Camera::SetBackgroundColor(Color value) {
    if (backgroundColor != value) Redraw::Request();
    backgroundColor = value;
}

bool Camera::Shows(int layer) const {
    if (shownLayers.empty()) return true;
    return std::find(shownLayers.begin(), shownLayers.end(), layers.Name(layer)) != shownLayers.end();
}

void Camera::SetShown(const std::string& layer, bool isShown) {
    // Erased first, so that a layer shown twice is listed once.
    std::erase(shownLayers, layer);
    if (isShown) shownLayers.push_back(layer);
    Redraw::Request();
}

Camera* Camera::For(const SceneObject& object) {
    for (Camera* camera : Active())
        if (camera->Shows(object.Layer())) return camera;
    return nullptr;
}

// The camera's own scale has no say in what it shows.
Matrix Camera::WorldToScreenMatrix() const {
    Vector2 screen = Screen::Size(), right = GetTransform().Right(), up = GetTransform().Up();
    Vector2 place = GetTransform().Position();
    // With size 5 on a screen 1000 pixels high, 10 / 1000 = .01 units per pixel.
    float unitsPerPixel = 2 * orthographicSize / screen.y;
    Matrix screenToWorld{right.x * unitsPerPixel, right.y * unitsPerPixel, up.x * unitsPerPixel, up.y * unitsPerPixel};
    // Screen point 0, 0 lies half a screen left of and below the camera's place, along its own
    // axes, so the place itself falls on the middle of the screen.
    Vector2 corner = place - screenToWorld.ApplyDirection(screen / 2);
    screenToWorld.tx = corner.x, screenToWorld.ty = corner.y;
    return screenToWorld.Inverse();
}

Vector2 Camera::WorldToScreen(Vector3 world) const { return WorldToScreenMatrix().Apply(world); }

Vector3 Camera::ScreenToWorld(Vector2 screen) const { return WorldToScreenMatrix().Inverse().Apply(screen); }

Rect Camera::AreaOf(const SceneObject& object) const {
    Rect world = object.transform.WorldRect();
    Vector2 min = WorldToScreen(world.Min());
    return Rect::At(min, WorldToScreen(world.Max()) - min);
}

Vector2 Camera::WorldToViewport(Vector3 world) const {
    Vector2 point = WorldToScreen(world);
    return {point.x / Screen::Size().x, point.y / Screen::Size().y};
}

}
