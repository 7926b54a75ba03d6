#pragma once

#include "Engine/Scene/Component.h"

#include <string>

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
    BOOST_DESCRIBE_CLASS(MoveingPartBg, (Engine::Component), (), (), (bgImage))

    std::string bgName;
};

}
