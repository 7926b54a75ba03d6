#pragma once

#include "Engine/Scene/Component.h"

#include <vector>

namespace Engine {
class ParticleSystem;
}

namespace Game {

// Draws the particles of a button's effect just above the home screen, and so below all views that cover it.
class Effect_ButtonUI : public Engine::Component {
public:
    // Nothing changes while the home screen isn't shown.
    void SetRenderOrder();

    void OnStart() override { SetRenderOrder(); }

private:
    std::vector<Engine::Ref<Engine::ParticleSystem>> renderers;
    BOOST_DESCRIBE_CLASS(Effect_ButtonUI, (Engine::Component), (), (), (renderers))
};

}
