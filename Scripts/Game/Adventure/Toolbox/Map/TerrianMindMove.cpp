/*
 * OnStart gathers terrain and clouds into layers with their starting places, and OnStep shifts
 * each layer by a share of the camera's way from centerPostion.
 */
#include "Scripts/Game/Adventure/Toolbox/Map/TerrianMindMove.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Animation/Tween.h"
#include "Engine/Drawing/Camera.h"
#include "Engine/Run/Random.h"
#include "Engine/Scene/Register.h"
#include "Scripts/Game/Adventure/ScreenGestureTool.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(TerrianMindMove)

void TerrianMindMove::OnStart() {
    // When the camera goes 3 units, the terrain goes 1 and the clouds below .3, so the terrain
    // seems further away.
    for (const auto& terrain : allList) layers.push_back({terrain, terrain->transform.Position(), 1 / 3.f});
    for (const auto& cloud : cloudMoveList) layers.push_back({cloud, cloud->transform.Position(), .1f});
    for (const auto& figure : allSkeletal)
        Delay(Random::Range(0.f, 4.f), &figure->Owner()).OnComplete([figure] {
            // The object's name chooses the animation, so renaming the object changes what is
            // played.
            figure->Play(0, figure->Owner().Name(), true);
        });
}

void TerrianMindMove::OnStep() {
    Vector3 way = ScreenGestureTool::Instance->MapCamera().GetTransform().Position() - centerPostion;
    // Worked out from the start each time and not added up, so no error builds up over the steps.
    for (const Layer& layer : layers) layer.object->transform.SetPosition(layer.start + way * layer.share);
}

}
