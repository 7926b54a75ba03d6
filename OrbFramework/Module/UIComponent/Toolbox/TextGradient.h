#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

namespace OrbFramework {

// Lets the colour of the label beside it run from top to bottom.
class TextGradient : public Engine::Component {
public:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    Engine::Color topColor{1, 1, 1, 1}, bottomColor{0, 0, 0, 1};
    BOOST_DESCRIBE_CLASS(TextGradient, (Engine::Component), (), (), (topColor, bottomColor))
};

}
