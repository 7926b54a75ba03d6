/*
 * Moves the area's random points to where the object stands and can show them with markers. Only
 * the position counts, not rotation or scale.
 */
#include "OrbFramework/Util/Toolbox/PolygonAreaComponent.h"

#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"

namespace OrbFramework {

REGISTER_COMPONENT(PolygonAreaComponent)

Engine::Vector3 PolygonAreaComponent::GetRandomPoint() {
    return GetTransform().Position() + Engine::Vector3(area.GetRandomPoint());
}

// Creates or destroys markers until the count fits, then places them all anew. A negative count
// works like zero.
void PolygonAreaComponent::TestRandomPoint(int count) {
    auto wanted = static_cast<size_t>(std::max(count, 0));
    while (testRandomObjs.size() < wanted) {
        testRandomObjs.push_back(Engine::Scene::Create("marker"));
        testRandomObjs.back()->transform.SetLocalScale({.02f, .02f, .02f});
    }
    for (; testRandomObjs.size() > wanted; testRandomObjs.pop_back())
        Engine::Scene::Destroy(testRandomObjs.back().Get());
    for (const auto& marker : testRandomObjs) {
        Engine::Vector2 point = GetRandomPoint();
        // A marker destroyed elsewhere is skipped but still counts.
        if (marker) marker->transform.SetPosition(point);
    }
}

}
