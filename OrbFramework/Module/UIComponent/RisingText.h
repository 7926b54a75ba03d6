#pragma once

#include "Engine/Animation/Tween.h"
#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"

#include <string_view>

namespace Engine {
class Label;
}

namespace OrbFramework {

// Base of the amounts that rise from a place and fade away.
class RisingText : public Engine::Component {
public:
    // Its pool may take it back.
    Engine::Event<RisingText&> Event_Over;
    // Stops where it is; nobody is told.
    void Clear() { flight.Kill(); }

protected:
    void Start(std::string_view words, Engine::Color color, const Engine::Tween& rise);
    Engine::Ref<Engine::Label> text;
    BOOST_DESCRIBE_CLASS(RisingText, (Engine::Component), (), (text), ())

private:
    Engine::Tween flight;
};

// On a canvas: what a reward flight brings.
class GlyphLabel : public RisingText {
public:
    void Init(std::string_view words, float x, float y, float z = 0);
    BOOST_DESCRIBE_CLASS(GlyphLabel, (RisingText), (), (), ())
};

// In the world.
class GlyphGameLabel : public RisingText {
public:
    void Init(std::string_view words, float x, float y, float z);
    BOOST_DESCRIBE_CLASS(GlyphGameLabel, (RisingText), (), (), ())
};

}
