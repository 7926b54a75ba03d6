#pragma once

#include "Engine/Scene/Component.h"

namespace Game {

// Marks the hints of an adventure map.
class AdventureMapTip : public Engine::Component {
    BOOST_DESCRIBE_CLASS(AdventureMapTip, (Engine::Component), (), (), ())
};

}
