/*
 * Shifts scenery along with the map camera, so that it seems farther off than the map. OnStart
 * notes the resting places and OnStep sets each object from them anew, which keeps small errors
 * from adding up. The lists must keep their order and length after OnStart.
 */
#include "Scripts/Game/Adventure/Map/TerrianMindMove.h"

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
    for (const auto& object : allList) defaultPostionList.push_back(object->transform.Position());
    for (const auto& object : cloudMoveList) cloudDefaultPosintList.push_back(object->transform.Position());
    for (const auto& figure : allSkeletal)
        Delay(Random::Range(0.f, 4.f), &figure->Owner()).OnComplete([figure] {
            // The object's name doubles as the animation's.
            figure->Play(0, figure->Owner().Name(), true);
        });
}

void TerrianMindMove::OnStep() {
    Vector3 way = ScreenGestureTool::Instance->MapCamera().GetTransform().Position() - centerPostion;
    // A camera 30 to the right of the centre moves these by 10 and the clouds by 3.
    for (size_t i = 0; i < allList.size(); i++) allList[i]->transform.SetPosition(defaultPostionList[i] + way / 3);
    for (size_t i = 0; i < cloudMoveList.size(); i++)
        cloudMoveList[i]->transform.SetPosition(cloudDefaultPosintList[i] + way / 10);
}

}
