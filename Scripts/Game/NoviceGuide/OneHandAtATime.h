#pragma once

#include "Engine/Scene/Component.h"

namespace Game {

// Of the hands below it that point somewhere, only the most urgent is seen: the last one. None beside the guide's own,
// and none that leads away from what the task slip asks for.
class OneHandAtATime : public Engine::Component {
public:
    void OnLateStep() override;
    BOOST_DESCRIBE_CLASS(OneHandAtATime, (Engine::Component), (), (), ())
};

}
