#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

#include <string_view>

namespace Engine {
class Label;
}

namespace Game {

// A line of text over the board.
class MergeTip : public Engine::Component {
public:
    // At this place of the map, whatever its depth.
    void Show(Engine::Vector2 place, std::string_view content);
    void Refresh(std::string_view content);

private:
    Engine::Ref<Engine::Label> msgText;
    BOOST_DESCRIBE_CLASS(MergeTip, (Engine::Component), (), (), (msgText))
};

}
