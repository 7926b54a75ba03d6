/*
 * Remembers where each child stands at the start, then scales these places away from the parent's
 * origin as the camera size falls. Children added later aren't moved.
 */
#include "Scripts/Game/Adventure/Toolbox/Map/CloudEffect.h"

#include "Engine/Drawing/Camera.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Scripts/Game/Adventure/ScreenGestureTool.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(CloudEffect)

void CloudEffect::OnStart() {
    for (int i = 0; i < Owner().ChildCount(); i++) {
        SceneObject* cloud = Owner().Child(i);
        clouds.push_back({cloud, cloud->transform.LocalPosition()});
    }
}

// They move only while the camera zooms.
void CloudEffect::OnStep() {
    if (!ScreenGestureTool::Instance) return;
    float size = ScreenGestureTool::Instance->MapCamera().OrthographicSize();
    // The exchange stores the new size and hands back the old one. As cachedSize begins at 0, the
    // first step counts as a change too.
    if (std::exchange(cachedSize, size) != size) AdjustCloudPosition(size);
}

void CloudEffect::AdjustCloudPosition(float size) {
    constexpr float closedSize = 18;
    // With a scaleValue of 1, size 9 gives a spread of 2, so a cloud from (3, 1) heads for (6, 2);
    // from size 18 on it heads for its start. The share is capped at 1 so that a long step can't
    // overshoot.
    float spread = std::max(closedSize / size, 1.f) * scaleValue, share = std::min(Time::Delta() * 25, 1.f);
    for (const Cloud& cloud : clouds)
        if (cloud.object)
            cloud.object->transform.SetLocalPosition(
                Lerp(cloud.object->transform.LocalPosition(), Vector3(cloud.start * spread), share));
}

}
