#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"

#include <string>

namespace OrbFramework {

// What a reader has picked in the label beside it: a character, a word, a line, a link or a picture in the text.
class GlyphTextEvent : public Engine::Component {
public:
    Engine::Event<char32_t, int> OnCharacterSelection, OnSpriteSelection;          // and its index
    Engine::Event<const std::string&, int, int> OnWordSelection, OnLineSelection;  // first character, length
    Engine::Event<const std::string&, const std::string&, int> OnLinkSelection;    // id, text, index
    BOOST_DESCRIBE_CLASS(GlyphTextEvent, (Engine::Component), (), (), ())
};

}
