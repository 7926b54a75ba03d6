/*
 * Sets the scale of the listed icons in each step from the map camera's size. The list is static,
 * so icons are added and removed without an instance at hand.
 */
#include "Scripts/Game/Adventure/Toolbox/Map/CameraChangeIconScaleMgr.h"

#include "Engine/Drawing/Camera.h"
#include "Engine/Scene/Register.h"
#include "Scripts/Game/Adventure/ScreenGestureTool.h"

#include <algorithm>

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(CameraChangeIconScaleMgr)

void CameraChangeIconScaleMgr::AddTransform(SceneObject& icon) {
    // Keeps an icon that is added twice from being listed twice.
    RemoveTransform(icon);
    allList.push_back(&icon);
}

void CameraChangeIconScaleMgr::RemoveTransform(SceneObject& icon) {
    // Also drops references that have become empty, which OnStep merely skips.
    std::erase_if(allList, [&](const Ref<SceneObject>& known) { return !known || known == &icon; });
}

void CameraChangeIconScaleMgr::OnStep() {
    if (allList.empty()) return;
    // A size of 7.8 gives 1.2. Up to 6.5 the scale stays at 1, and from 9.1 on at 1.4.
    float scale = std::clamp(ScreenGestureTool::Instance->MapCamera().OrthographicSize() / 6.5f, 1.f, 1.4f);
    for (const auto& icon : allList)
        if (icon) icon->transform.SetLocalScale({scale, scale, scale});
}

}
