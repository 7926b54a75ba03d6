#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Label;
}
namespace OrbFramework {
class TwSlider;
}

namespace Game {

// How far the player is on the way to the next level.
class MainExpBar : public Engine::Component {
public:
    Engine::Ref<OrbFramework::TwSlider> slider;

    void RecalculatePercentages(bool animated);
    void OnCreated() override;

private:
    Engine::Ref<Engine::Label> expText;
    BOOST_DESCRIBE_CLASS(MainExpBar, (Engine::Component), (slider), (), (expText))
};

}
