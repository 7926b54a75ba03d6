#pragma once

#include "Engine/Drawing/Sprite.h"
#include "Engine/Scene/Component.h"

namespace Game {

// A rating: its children are the stars.
class StarProgressBar : public Engine::Component {
public:
    // The first ones shine.
    void SetLightingStarCount(int count);

    void OnCreated() override { SetLightingStarCount(0); }

private:
    Engine::Ref<Engine::Sprite> lightingStar, normalStar;
    BOOST_DESCRIBE_CLASS(StarProgressBar, (Engine::Component), (), (), (lightingStar, normalStar))
};

}
