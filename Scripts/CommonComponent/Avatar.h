#pragma once

#include "Engine/Scene/Component.h"

namespace Game {

// Gives the image beside it the player's portrait.
class Avatar : public Engine::Component {
public:
    void OnCreated() override;
    void OnEnabled() override;

private:
    BOOST_DESCRIBE_CLASS(Avatar, (Engine::Component), (), (), ())
};

}
