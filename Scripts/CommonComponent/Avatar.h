#pragma once

#include "Engine/Scene/Component.h"

namespace Game {

// Gives the image beside it the player's portrait, at each activation.
class Avatar : public Engine::Component {
public:
    void OnEnabled() override;

private:
    BOOST_DESCRIBE_CLASS(Avatar, (Engine::Component), (), (), ())
};

}
