#pragma once

#include "Engine/Scene/Component.h"

#include <string>

namespace Game {

// Gives the sprite renderer beside it a picture by name, unless it has one.
class SSprite : public Engine::Component {
public:
    void OnCreated() override;

private:
    std::string atlasName;
    std::string spriteName;
    BOOST_DESCRIBE_CLASS(SSprite, (Engine::Component), (), (), (atlasName, spriteName))
};

}
