/*
 * Fits four colliders and a row of clouds to the map camera's view. This is done anew in each
 * step, so they keep up with the zoom.
 */
#include "Scripts/Game/Adventure/Toolbox/Map/TerrainArrowCollision.h"

#include "Engine/Contacts/BoxCollider.h"
#include "Engine/Drawing/Camera.h"
#include "Engine/Scene/Register.h"
#include "Scripts/Game/Adventure/ScreenGestureTool.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(TerrainArrowCollision)

constexpr float widthOfHeight = 1334 / 750.f;

void TerrainArrowCollision::OnStep() {
    bool isAdventure = GameMgr::CurrentState() == GameState::AdventureScene;
    // Done before the return below, so that the edges are also switched off when the adventure
    // scene is left.
    for (const auto& edge : {up, down, left, right}) edge->Owner().SetActive(isAdventure);
    if (!isAdventure) return;
    // A size of 7.5 puts the upper and lower colliders 7.5 from the middle, and those at the sides
    // 13.34.
    float height = ScreenGestureTool::Instance->MapCamera().OrthographicSize();
    up->SetOffset({0, height});
    down->SetOffset({0, -height});
    left->SetOffset({height * widthOfHeight, 0});
    right->SetOffset({-height * widthOfHeight, 0});
    // Each cloud keeps its own x; only its height follows the zoom.
    for (const auto& cloud : coludList)
        cloud->transform.SetLocalPosition({cloud->transform.LocalPosition().x, -height, 10});
}

}
