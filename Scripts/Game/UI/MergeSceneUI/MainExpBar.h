#pragma once

#include "Engine/Scene/Component.h"

#include <cstdint>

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
    void OnExperienceChanged(int64_t, int64_t) { RecalculatePercentages(true); }
    void OnLevelChanged(int, int) { RecalculatePercentages(false); }

    Engine::Ref<Engine::Label> expText;
    BOOST_DESCRIBE_CLASS(MainExpBar, (Engine::Component), (slider), (), (expText))
};

}
