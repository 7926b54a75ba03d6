#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

#include <string_view>

namespace Engine {
class Label;
}

namespace Game {

// A number or a few words in the world that swell up and are gone.
class FloatingText : public Engine::Component {
public:
    static constexpr std::string_view blueprint = "UIFloatingText";
    static constexpr float FLOATING_DURATION = .5f;

    Engine::Event<FloatingText&> Event_Over;

    // For so many seconds from its activation on; throws when there are none. What is larger than usual lies on top.
    FloatingText& Show(std::string_view message, Engine::Color color, float size, float seconds);
    // Moves it to where all of it can be read, also at its largest.
    void KeepInside(const Engine::Rect& field);
    // What it covers of the world, with a little room at its sides to swell.
    Engine::Rect Area() const;

    void OnCreated() override;
    void OnEnabled() override;
    void OnStep() override;

private:
    Engine::Vector2 Size() const;

    Engine::Ref<Engine::Label> Text;
    BOOST_DESCRIBE_CLASS(FloatingText, (Engine::Component), (), (), (Text))
    float duration = FLOATING_DURATION;
    double enableTime = 0;
    Engine::Vector3 startSize, showSize;
};

}
