#pragma once

#include "Engine/Scene/Component.h"

#include <string>
#include <string_view>

namespace Engine {
class Label;
}

namespace OrbFramework {

// Lets the label beside it show moments: "<timestamp>seconds</timestamp>" becomes the date and time of this device.
class OrbRichText : public Engine::Component {
public:
    // Of the last mark in the text; a text without one stays as it is. Throws when the mark holds no number.
    static std::string WithLocalTime(std::string_view text);
    // For whoever has changed a label: does nothing for others than the one beside it.
    void TextContentChangedHandler(Engine::Label& changed) const;

private:
    BOOST_DESCRIBE_CLASS(OrbRichText, (Engine::Component), (), (), ())
};

}
