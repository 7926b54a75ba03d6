#pragma once

#include "Engine/Core/Ref.h"
#include "Engine/Scene/Component.h"

#include <vector>

namespace Game {

// Icons on the map grow while the camera zooms out, so that they stay readable.
class CameraChangeIconScaleMgr : public Engine::Component {
public:
    static void AddTransform(Engine::SceneObject& icon);
    static void RemoveTransform(Engine::SceneObject& icon);

    void OnStep() override;

private:
    static inline std::vector<Engine::Ref<Engine::SceneObject>> allList;
    BOOST_DESCRIBE_CLASS(CameraChangeIconScaleMgr, (Engine::Component), (), (), ())
};

}
