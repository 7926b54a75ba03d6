#pragma once

#include "Engine/Animation/Tween.h"
#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"

#include <string_view>

namespace Engine {
class Label;
}

namespace Game {

// A line that fades in, stays five seconds and fades out.
class SecondLevelTip : public Engine::Component {
public:
    Engine::Event<SecondLevelTip&> Event_Over;

    void Refresh(std::string_view message);
    void Clear() { sequeue.Kill(); }

private:
    Engine::Ref<Engine::Label> text;
    BOOST_DESCRIBE_CLASS(SecondLevelTip, (Engine::Component), (), (), (text))
    Engine::Tween sequeue;
};

}
