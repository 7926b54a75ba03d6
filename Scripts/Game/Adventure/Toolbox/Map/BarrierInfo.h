#pragma once

#include "Engine/Scene/Component.h"

namespace Game {

class CustomRuleTile;

// Marks a barrier of an adventure map, and the tile that shows it.
class BarrierInfo : public Engine::Component {
public:
    Engine::Ref<CustomRuleTile> ruleTile;

private:
    BOOST_DESCRIBE_CLASS(BarrierInfo, (Engine::Component), (ruleTile), (), ())
};

}
