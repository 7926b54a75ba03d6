#pragma once

#include "Engine/Animation/Tween.h"
#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"
#include "OrbFramework/Util/ToText.h"

namespace Engine {
class Label;
}

namespace Game {

// A banner that drops in at the top, stays for four seconds and leaves.
class TopTipUICtrl : public Engine::Component {
public:
    Engine::Event<TopTipUICtrl&> Event_Over;

    template <class Value>
    void Init(const Value& value) {
        Run(OrbFramework::ToText(value));
    }

private:
    void Run(std::string_view text);
    Engine::Tween Slide(float y);

    Engine::Ref<Engine::SceneObject> panel;
    Engine::Ref<Engine::Label> tipText;
    BOOST_DESCRIBE_CLASS(TopTipUICtrl, (Engine::Component), (), (), (panel, tipText))
};

}
