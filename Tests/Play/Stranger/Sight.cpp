/*
 * Works out from the current screen what a player could tap and what draws the eye to it. The
 * constructor does the work once: it lists the usable controls as spots, then marks those that
 * hold a dot or have a hand pointing at them. Spots refer to entries of the same content object,
 * so they are no use without the Sight that made them. Later questions, about lists that scroll or
 * the place for a tap, go back to that content and to the input system.
 */
#include "Play/Stranger/Sight.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Drawing/Camera.h"
#include "Engine/Input/Input.h"
#include "Engine/Input/ScreenPoint.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "Engine/Widgets/ScrollRect.h"
#include "Engine/Widgets/Toggle.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/CommonComponent/DragAnimation.h"
#include "Scripts/Game/Util/ComUtil.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

using namespace Engine;

namespace Game {

namespace {

// The widget that takes a tap at this point; none when nothing does.
const Control* ControlAt(Vector2 point) {
    // The first hit decides. It may be a picture or a label within a button, so the control is
    // looked for among its parents; if there is none, whatever lies beneath isn't tried.
    auto hits = Input::AllHits(point);
    return hits.empty() ? nullptr : hits.front()->Owner().GetInParents<Control>();
}

// On the top screen, or on what lies over all screens.
bool IsOnTop(const SceneObject& object) {
    const auto* owner = object.GetInParents<OrbFramework::UIBase>();
    return !owner || owner == OrbFramework::UIMgr::CurrentUI();
}

// Tabs and switches that are on stay so.
bool IsOfUse(const Control& control) {
    const auto* toggle = dynamic_cast<const Toggle*>(&control);
    // A toggle counts only while it is off; any other control has to be a button.
    return control.CanBeUsed() && (toggle ? !toggle->IsOn() : dynamic_cast<const Button*>(&control) != nullptr);
}

bool Shows(const SceneObject& object, std::string_view sprite) {
    const auto* image = object.Get<Image>();
    return image && image->GetSprite() && image->GetSprite()->Name().ends_with(sprite);
}

bool HasRedPrice(const SceneObject& object) {
    const auto labels = object.GetAllInChildren<Label>();
    // The red may be the label's own colour or a tag at the start of its text.
    return std::ranges::any_of(labels, [](const Label* label) {
        return label->GetColor() == ComUtil::InsufficientSuppliesColor || label->Text().starts_with("<color=#d36d6d>");
    });
}

std::string WordsOn(const SceneObject& object) {
    return fmt::format("{}", fmt::join(ScreenContent::TextsOf(object), " "));
}

}

Sight::Sight() {
    ReadWords();
    // Before the next two, which only mark spots that are already listed.
    FindSpots();
    FindDots();
    FindHands();
}

void Sight::ReadWords() {
    const OrbFramework::UIBase* top = OrbFramework::UIMgr::CurrentUI();
    if (!top) return;
    view = top->Name();
    // Drops any text with a colon, such as 12:30, so that a running clock doesn't make the words
    // differ from one look to the next.
    for (const std::string& text : ScreenContent::TextsOf(top->Owner()))
        if (text.find(':') == std::string::npos) words += text + ' ';
}

void Sight::FindSpots() {
    for (const auto& entry : content.Entries()) {
        const auto* control = entry.object->Get<Control>();
        // A negative width or height means that nothing of it can be seen.
        if (!control || !IsOfUse(*control) || entry.visiblePart.width < 0 || entry.visiblePart.height < 0) continue;
        if (IsOnTop(*entry.object))
            spots.push_back({&entry, ScreenContent::WholePathOf(entry), WordsOn(*entry.object),
                             Shows(*entry.object, "btn_lantern") || Shows(*entry.object, "btn_jade"),
                             HasRedPrice(*entry.object)});
    }
}

// A dot or an arrow that promises a gain belongs to the button that holds it. The gain behind a grey one is too dear.
void Sight::FindDots() {
    for (const auto& entry : content.Entries()) {
        if (!Shows(*entry.object, "red_dot") && !Shows(*entry.object, "arrow_gain")) continue;
        // A grey picture is one that has a material. The image is there, as Shows() has just found
        // its sprite.
        if (entry.object->Get<Image>()->GetMaterial()) continue;
        // The nearest control above the dot. If that isn't a spot, being switched off or on
        // another screen, the dot marks nothing.
        const auto* control = entry.object->GetInParents<Control>();
        for (Spot& spot : spots)
            if (control && &control->Owner() == spot.entry->object) spot.hasDot = true;
    }
    // The task slip glows instead while there is a reward to take.
    const auto slip = std::ranges::find(spots, "taskPopBtn", &Spot::Name);
    if (slip != spots.end() && !content.Find("finishTaskVfx").empty()) slip->hasDot = true;
}

void Sight::FindHands() {
    for (const auto& entry : content.Entries()) {
        const auto* figure = entry.object->Get<SkeletonView>();
        if (!figure || !figure->GetData() || figure->GetData()->Name().find("Hand_") == std::string::npos) continue;
        const Camera* camera = CameraOf(*entry.object);
        if (!camera || !IsOnTop(*entry.object)) continue;
        // Hit tests work in screen points, so the hand's place is converted by the camera that
        // draws it.
        Vector2 tip = camera->WorldToScreen(entry.object->transform.Position());
        // A dragging hand is on the move, so it marks no spot; only its present place is kept, the
        // last one's if there are several.
        if (entry.object->Get<DragAnimation>()) {
            draggingHand = tip;
            continue;
        }
        const Control* target = ControlAt(tip);
        for (Spot& spot : spots)
            if (target && &target->Owner() == spot.entry->object) spot.hasHand = true;
    }
}

std::optional<Rect> Sight::ListThatGoes(Way way) const {
    for (const auto& entry : content.Entries()) {
        const auto* list = entry.object->Get<ScrollRect>();
        if (!list || !list->IsVertical() || !list->Content() || !IsOnTop(*entry.object)) continue;
        // An overhang of up to 20 isn't worth a swipe: with a viewport of 500, content of 520
        // doesn't count and 521 does.
        bool isLonger = list->Content()->transform.GetRect().height > list->Viewport().transform.GetRect().height + 20;
        const float above = list->NormalizedPosition().y;  // 1 at its top
        // The margin of .01 keeps a list that has all but reached its end from being swiped again
        // and again. The first list that fits wins.
        if (isLonger && (way == Way::Down ? above > .01f : above < .99f)) return entry.visiblePart;
    }
    return {};
}

// The middle, else a place at the rim: what closes a dialog lies around it.
std::string Sight::PlaceOf(const Spot& spot) const {
    constexpr Vector2 places[] = {{.5f, .5f}, {.5f, .04f}, {.5f, .96f}, {.1f, .5f}, {.9f, .5f}};
    const Rect& part = spot.entry->visiblePart;
    for (Vector2 place : places) {
        // Rounded before the test, so that the point tested is the very one written to the script.
        // For a part at 100,50 that is 200 wide and 100 high, the second place is "200,54".
        Vector2 point{std::round(part.x + part.width * place.x), std::round(part.y + part.height * place.y)};
        const Control* control = ControlAt(point);
        // Another control, or none, would take the tap here, so the next place is tried.
        if (!control || &control->Owner() != spot.entry->object) continue;
        // The path stands for the middle; any other place has to be given as a point.
        return place == places[0] ? content.PathOf(*spot.entry) : fmt::format("{},{}", point.x, point.y);
    }
    return "";
}

}
