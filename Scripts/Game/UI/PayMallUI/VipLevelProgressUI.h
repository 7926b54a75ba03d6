#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Label;
}
namespace OrbFramework {
class TwSlider;
}

namespace Game {

// The player's VIP level, and what the next one takes.
class VipLevelProgressUI : public Engine::Component {
public:
    void OnCreated() override;
    void OnEnabled() override { RefreshShow(); }

private:
    void RefreshShow();

    Engine::Ref<Engine::Label> level, progressTip;
    Engine::Ref<OrbFramework::TwSlider> progressSlider;
    Engine::Ref<Engine::SceneObject> highest;  // says on the bar that there is no next level
    BOOST_DESCRIBE_CLASS(VipLevelProgressUI, (Engine::Component), (), (), (level, progressTip, progressSlider, highest))
};

}
