#pragma once

#include "Engine/Scene/Component.h"

#include <string>
#include <vector>

namespace Engine {
class Image;
}

namespace Game {

// The picture of the player's chapter behind the home scene.
class MoveingPartBg : public Engine::Component {
public:
    // Loads a picture only when the chapter has another one.
    void ChangeBgImage();

private:
    Engine::Ref<Engine::Image> bgImage;
    std::vector<Engine::Ref<Engine::Image>> sideImage;  // where the town goes on, on wide screens
    BOOST_DESCRIBE_CLASS(MoveingPartBg, (Engine::Component), (), (), (bgImage, sideImage))

    std::string bgName;
};

}
