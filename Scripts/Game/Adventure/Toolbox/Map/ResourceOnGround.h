#pragma once

#include "Engine/Scene/Component.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "Scripts/CommonComponent/TipFly/TipFlyMessage.h"
#include "Scripts/CommonComponent/TipFly/TipFlyType.h"

#include <optional>

namespace Engine {
class Animator;
class SpriteRenderer;
}

namespace Game {

// A resource that has dropped on the map. When it is put away its icon flies to where it is counted.
class ResourceOnGround : public Engine::Component {
public:
    struct Drop {
        OrbFramework::Article article;                    // what it shows
        int64_t count = 0;                                // how much of it is gained
        std::optional<Engine::Vector3> endPosition = {};  // none: no icon flies
        TipFlyType type = TipFlyType::MapToUI;
        std::function<void(const TipFlyMessage&)> callBack = {};
    };
    void SetData(Drop drop);

    // An effect of VFXMgr that goes with it for a while; given back with it.
    Engine::Ref<Engine::SceneObject> vfx;

    void OnEnabled() override;
    void OnStep() override;
    void OnDisabled() override;

private:
    Engine::Ref<Engine::Animator> animator;
    Engine::Ref<Engine::SpriteRenderer> spriteRenderer;
    float duration = 2;          // seconds in which the effect follows it
    float randomDistance = .5f;  // how far drops scatter
    Engine::Vector3 vfxOffset;
    BOOST_DESCRIBE_CLASS(ResourceOnGround, (Engine::Component), (), (),
                         (animator, spriteRenderer, duration, randomDistance, vfxOffset))
    std::optional<Drop> data;
    double lastEnableTime = 0;
};

}
