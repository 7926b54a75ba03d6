#pragma once

#include "Engine/Core/Ref.h"
#include "Engine/Scene/Component.h"

#include <vector>

namespace Game {

// Clouds that drift from one point to another, each at its own speed, and begin anew.
class CloudFlow : public Engine::Component {
public:
    // In place of those that are there.
    void Init();

    void OnCreated() override;
    void OnStep() override;

private:
    using ObjectRef = Engine::Ref<Engine::SceneObject>;
    struct CloudInfo {
        ObjectRef cloud;
        double RefreshTime = 0;  // when it begins anew
        float Speed = 0;         // units a second
    };
    void Start(CloudInfo& cloud, float covered) const;
    float Length() const;

    std::vector<ObjectRef> cloudBlueprints;
    int cloudCount = 0;
    float speedSectionStart = 0, speedSectionEnd = 0;  // units a second
    Engine::Maybe<Engine::SceneObject> cloudsParent, startPoint, endPoint;
    float yRandomRange = 0;
    BOOST_DESCRIBE_CLASS(CloudFlow, (Engine::Component), (), (),
                         (cloudBlueprints, cloudCount, speedSectionStart, speedSectionEnd, cloudsParent, startPoint,
                          endPoint, yRandomRange))
    std::vector<CloudInfo> cloudInfos;
};

}
