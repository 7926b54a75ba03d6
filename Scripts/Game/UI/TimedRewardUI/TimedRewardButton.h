#pragma once

#include "Engine/Scene/Component.h"

namespace Game {

// On a button that is there while a gift of the hour waits, and leads to it.
class TimedRewardButton : public Engine::Component {
public:
    void OnCreated() override;

private:
    void ShowIfAvailable();
    BOOST_DESCRIBE_CLASS(TimedRewardButton, (Engine::Component), (), (), ())
};

}
