#pragma once

#include "Engine/Widgets/Image.h"

#include <string>

namespace Game {

// An image that takes its sprite by atlas and name, unless it has one, and that can be mirrored.
class SImage : public Engine::Image {
public:
    void OnCreated() override;
    void Draw(Engine::Painter& painter) override;

private:
    std::string atlasName;
    std::string spriteName;
    bool flipHor = false;
    bool flipVer = false;
    BOOST_DESCRIBE_CLASS(SImage, (Engine::Image), (), (), (atlasName, spriteName, flipHor, flipVer))
};

}
