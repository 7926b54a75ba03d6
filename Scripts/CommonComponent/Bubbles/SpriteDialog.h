#pragma once

#include "Engine/Scene/Component.h"

#include <string_view>

namespace Engine {
class Label;
}

namespace Game {

// A short word over something in the world.
class SpriteDialog : public Engine::Component {
public:
    void Show(std::string_view content);
    void Hide();

private:
    Engine::Ref<Engine::Label> describe;
    BOOST_DESCRIBE_CLASS(SpriteDialog, (Engine::Component), (), (), (describe))
};

}
