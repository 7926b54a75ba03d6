/*
 * Each frame zooms the map by the wheel and then pans it by the pointer's way since the last
 * frame, as long as the pointer is inside the safe area's width and height. The map's anchored
 * position stays between the offsets and 0 on both axes, and zooming moves those offsets along.
 */
#include "Scripts/CommonComponent/Toolbox/UIMapMoveUtile.h"

#include "Engine/Drawing/Screen.h"
#include "Engine/Input/Input.h"
#include "Engine/Scene/Register.h"

#include <algorithm>

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(UIMapMoveUtile)

constexpr float zoomStep = .05f, smallestZoom = .3f, largestZoom = 10;

// Zoom changes the offsets, so the first ones are kept as the measure for each step.
void UIMapMoveUtile::OnCreated() { defOffsize = {offsizeX, offsizeY}; }

void UIMapMoveUtile::OnStep() {
    Vector2 pointer = Input::Pointer().position;
    Rect area = Screen::SafeArea();
    if (pointer.x < 0 || pointer.x > area.width || pointer.y < 0 || pointer.y > area.height) return;
    float scale = mapRectTrans->transform.LocalScale().x, wheel = Input::WheelDelta().y;
    if (wheel < 0 && scale > smallestZoom) Zoom(-zoomStep);
    if (wheel > 0 && scale < largestZoom) Zoom(zoomStep);

    // Uses the press state of the frame before: the first pressed frame only notes the position,
    // and the map does not jump to the pointer.
    if (isMove) Pan(pointer - lastPos);
    isMove = Input::IsPointerDown();
    lastPos = pointer;
}

void UIMapMoveUtile::Zoom(float step) {
    Vector3 scale = mapRectTrans->transform.LocalScale();
    mapRectTrans->transform.SetLocalScale({scale.x + step, scale.y + step, scale.z});
    // At a default of -2150 a step of .05 moves the limit by -107.5, so a larger map can go
    // further left.
    offsizeX += step * defOffsize.x;
    offsizeY += step * defOffsize.y;
}

void UIMapMoveUtile::Pan(Vector2 way) {
    Vector2 place = mapRectTrans->transform.AnchoredPosition() + way;
    mapRectTrans->transform.SetAnchoredPosition(
        {std::max(std::min(place.x, 0.f), offsizeX), std::max(std::min(place.y, 0.f), offsizeY)});
}

}
