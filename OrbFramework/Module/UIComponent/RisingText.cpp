/*
 * Each Init places its text and hands Start a rise of its own. Start sets words and colour, then
 * plays rise, fade and rest as one sequence that ends by raising Event_Over.
 */
#include "OrbFramework/Module/UIComponent/RisingText.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"

using namespace Engine;

namespace OrbFramework {

REGISTER_COMPONENT(GlyphLabel)
REGISTER_COMPONENT(GlyphGameLabel)

// Seconds.
constexpr float riseTime = .8f, fadeStart = .6f, fadeTime = .8f, rest = .1f;

void RisingText::Start(std::string_view words, Color color, const Tween& rise) {
    text->SetText(words);
    // Also brings the alpha back to 1, which an earlier flight faded to 0.
    text->SetColor(color);
    // A reused text may still be flying; two sequences would move it at once.
    flight.Kill();
    flight = Sequence(&Owner())
                 .Append(rise)
                 .Insert(fadeStart, FadeTo(*text, 0, fadeTime).SetEase(Ease::Linear))
                 .Wait(rest)
                 .Call([this] { Event_Over.Raise(*this); });
}

void GlyphLabel::Init(std::string_view words, float x, float y, float) {
    GetTransform().SetAnchoredPosition({x, y});
    Start(words, {.9882353f, .8784314f, .16862746f, 1}, MoveAnchoredYTo(Owner(), y + 20, riseTime));
}

void GlyphGameLabel::Init(std::string_view words, float x, float y, float z) {
    GetTransform().SetPosition({x, y, z});
    text->GetTransform().SetLocalPosition({0, -8, 0});
    // The label moves inside its object, from -8 up to -2; the object itself stays put.
    Start(words, {1, .7921569f, .15686275f, 1}, MoveLocalYTo(text->Owner(), -2, riseTime));
}

}
