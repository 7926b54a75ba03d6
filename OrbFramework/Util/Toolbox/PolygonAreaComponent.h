#pragma once

#include "Engine/Scene/SceneObject.h"
#include "OrbFramework/Util/Toolbox/PolygonArea.h"

namespace OrbFramework {

// An area placed in a scene.
class PolygonAreaComponent : public Engine::Component {
public:
    void OnCreated() override { area.MarkDirty(); }
    Engine::Vector3 GetRandomPoint();

    // Shows by markers where random points fall.
    void TestRandomPoint(int count);
    void ClearTestRandomPoints() { TestRandomPoint(0); }
    void Reset() { testRandomObjs.clear(); }

private:
    PolygonArea area{{{0, 1}, {-1, 0}, {1, 0}}};
    std::vector<Engine::Ref<Engine::SceneObject>> testRandomObjs;
    BOOST_DESCRIBE_CLASS(PolygonAreaComponent, (Engine::Component), (), (), (area))
};

}
