/*
 * Fits each active root canvas to the view of its camera. This happens when a canvas is enabled or
 * given a camera, and for the whole list in FitAll, which is where a changed screen or camera
 * takes effect. A nested canvas, or one that no camera shows, keeps its transform.
 */
#include "Engine/Drawing/Canvas.h"

#include "Engine/Core/Redraw.h"
#include "Engine/Drawing/Screen.h"
#include "Engine/Scene/Register.h"

#include <algorithm>

namespace Engine {

REGISTER_COMPONENT(Canvas)
REGISTER_COMPONENT(CanvasGroup)

static std::vector<Canvas*>& ActiveCanvases() {
    static auto& canvases = *new std::vector<Canvas*>;
    return canvases;
}

void Canvas::OnEnabled() {
    ActiveCanvases().push_back(this);
    FitToScreen();
    Redraw::Request();
}

void Canvas::OnDisabled() {
    std::erase(ActiveCanvases(), this);
    Redraw::Request();
}

void Canvas::FitAll() {
    for (Canvas* canvas : ActiveCanvases()) canvas->FitToScreen();
}

void Canvas::SetCamera(Ref<Camera> value) {
    camera = value;
    FitToScreen();
    Redraw::Request();
}

void Canvas::SetSorting(std::string_view layerName, int order) {
    Engine::SortingLayer layer(layerName);
    if (sortingLayer == layer && sortingOrder == order) return;
    sortingLayer = layer;
    sortingOrder = order;
    Redraw::Request();
}

const Camera* Canvas::ShownBy() const { return camera ? camera.Get() : Camera::For(Owner()); }

bool Canvas::IsRoot() const {
    const SceneObject* parent = Owner().Parent();
    // Asked from the parent, so that the canvas doesn't find itself.
    return !parent || !parent->GetInParents<Canvas>();
}

float Canvas::ScaleFactor() const {
    Vector2 screen = Screen::Size();
    // The smaller ratio keeps the whole reference visible: a screen of 1500 x 1624 gives min(2, 1)
    // = 1, and the canvas is 1500 units wide.
    return std::min(screen.x / referenceSize.x, screen.y / referenceSize.y);
}

void Canvas::FitToScreen() {
    if (!IsRoot()) return;
    const Camera* shownBy = ShownBy();
    if (!shownBy) return;
    Vector2 screen = Screen::Size();
    // The factor cancels out against the size below: height times scale is 2 * OrthographicSize,
    // just what the camera shows.
    float unitsPerPixel = 2 * shownBy->OrthographicSize() / screen.y, scale = unitsPerPixel * ScaleFactor();
    Transform& transform = GetTransform();
    transform.SetAnchors({.5f, .5f}, {.5f, .5f});
    transform.SetPivot({.5f, .5f});
    transform.SetSizeDelta(screen / ScaleFactor());
    transform.SetLocalScale({scale, scale, 1});
    transform.SetPosition({Vector2(shownBy->GetTransform().Position()), transform.Position().z});
}

void CanvasGroup::SetAlpha(float value) {
    if (alpha != value) Redraw::Request();
    alpha = value;
}

}
