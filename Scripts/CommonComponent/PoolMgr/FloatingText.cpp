/*
 * Draws a short message that swells and settles in the world. Enabling starts its clock, Show
 * fills in text, size and duration, and OnStep scales it by the share of time gone and raises
 * Event_Over at the end. Size builds on showSize, so Show comes before Area or KeepInside.
 */
#include "Scripts/CommonComponent/PoolMgr/FloatingText.h"

#include "Engine/Animation/PixelSpace.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Util/Format.h"

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(FloatingText)

void FloatingText::OnCreated() { startSize = showSize = GetTransform().LocalScale(); }
void FloatingText::OnEnabled() { enableTime = Time::Now(); }

// Dark colours stand on paper, light ones on ink: both are read on any street.
static void Outline(Label& text, Color color) {
    constexpr Color paper{1, .95f, .84f, 1}, ink{.114f, .133f, .22f, 1};
    // Weighs brightness: pure red gives .3 and takes the light outline, yellow gives .9 and takes
    // the dark one.
    const bool isDark = .3f * color.r + .6f * color.g + .1f * color.b < .6f;
    text.SetOutline(isDark ? paper : ink, isDark ? 5 : 6);
}

FloatingText& FloatingText::Show(std::string_view message, Color color, float size, float seconds) {
    Text->SetText(message);
    Text->SetColor(color);
    Outline(*Text, color);
    Text->SetSorting(Text->SortingLayer(), size > 1 ? 1 : 0);
    // From the size at creation, so that a text used again doesn't grow from its last scale.
    showSize = startSize * size;
    GetTransform().SetLocalScale(showSize);
    if (seconds <= 0) throw std::invalid_argument(OrbFramework::Format("持续时间{0}小于0", seconds));
    duration = seconds;
    return *this;
}

constexpr float swelling = .5f;

// In the world, before it swells.
Vector2 FloatingText::Size() const {
    return Vector2{Text->PreferredWidth(), Text->FontSize()} * showSize * UnitsPerPixel(Owner());
}

Rect FloatingText::Area() const {
    const Vector2 place = GetTransform().Position(), size = Size() * Vector2{1 + swelling / 2, 1};
    return Rect::At(place - size / 2, size);
}

void FloatingText::KeepInside(const Rect& field) {
    const Vector2 half = Size() * ((1 + swelling) / 2);
    Vector3 place = GetTransform().Position();
    // The left edge is applied last and wins when the text is wider than the field.
    place.x = std::max(field.Min().x + half.x, std::min(place.x, field.Max().x - half.x));
    place.y = std::min(place.y, field.Max().y - half.y);
    GetTransform().SetPosition(place);
}

// Swells by half of its size, and shrinks back until half of its time is over.
void FloatingText::OnStep() {
    float share = static_cast<float>(Time::Now() - enableTime) / duration;
    // Rises to 1 at a quarter of the time and is back at 0 at half: shares .125 and .375 both give
    // .5.
    float swollen = std::clamp(share < .25f ? 4 * share : 4 * (.5f - share), 0.f, 1.f);
    GetTransform().SetLocalScale(showSize * (1 + swelling * swollen));
    if (share > 1) Event_Over.Raise(*this);
}

}
