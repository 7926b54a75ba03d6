/*
 * Edits one line of text with a caret kept as a byte offset into it. Selecting the field begins an
 * edit, each UpdateSelected event feeds the waiting keystrokes to Insert or Press, and deselecting
 * or disabling ends it. Whatever changes the text or the caret must call Show afterwards, which
 * brings the label, caret and placeholder in line. The caret has to stay between whole UTF-8
 * characters, so it moves by Utf8::Next and Utf8::Previous.
 */
#include "Engine/Widgets/InputField.h"

#include "Engine/Core/Utf8.h"
#include "Engine/Input/Input.h"
#include "Engine/Input/ScreenPoint.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"

namespace Engine {

REGISTER_COMPONENT(InputField)

constexpr float blinkSeconds = .5f;

// ---- the text ----

void InputField::SetText(std::string_view value) {
    // Compared after the limit has been applied, so a value that is cut back to the present text
    // raises nothing.
    std::string before = text;
    SetTextWithoutNotify(value);
    if (text != before) Event_Changed.Raise(text);
}

void InputField::SetTextWithoutNotify(std::string_view value) {
    size_t end = 0;
    // Stops before the first character that goes over the limit, so none is cut in half: with a
    // limit of 3, two letters and an emoji of two units keep just the letters.
    for (int units = 0; end < value.size(); end = Utf8::Next(value, end)) {
        units += Utf8::Units(Utf8::At(value, end));
        if (characterLimit > 0 && units > characterLimit) break;
    }
    text = value.substr(0, end);
    caretPlace = text.size();
    Show();
}

void InputField::Insert(std::string_view typed) {
    for (size_t place = 0; place < typed.size(); place = Utf8::Next(typed, place)) {
        char32_t character = Utf8::At(typed, place);
        // The handlers get the character by reference, so the checks below must come after them
        // and judge what they made of it.
        Event_Validate.Raise(text, Utf8::Units(std::string_view(text).substr(0, caretPlace)), character);
        // Drops a 0 from a handler, and control characters such as tabs and line breaks too.
        if (character < ' ') continue;
        if (characterLimit > 0 && Utf8::Units(text) + Utf8::Units(character) > characterLimit) continue;
        std::string bytes;
        Utf8::Append(bytes, character);
        text.insert(caretPlace, bytes);
        caretPlace += bytes.size();
    }
}

void InputField::Press(Key key) {
    auto erase = [this](size_t from, size_t to) {
        text.erase(from, to - from);
        caretPlace = from;
    };
    switch (key) {
    case Key::Backspace: return erase(Utf8::Previous(text, caretPlace), caretPlace);
    case Key::Delete: return erase(caretPlace, Utf8::Next(text, caretPlace));
    case Key::Left: caretPlace = Utf8::Previous(text, caretPlace); return;
    case Key::Right: caretPlace = Utf8::Next(text, caretPlace); return;
    case Key::Home: caretPlace = 0; return;
    case Key::End: caretPlace = text.size(); return;
    // Enter just gives up the selection; the edit ends through the Deselect event in OnPointer.
    case Key::Enter: return Input::Select(nullptr);
    default: return;
    }
}

void InputField::Type() {
    // Handlers run inside this loop, so it walks a copy that they can't change.
    for (const Keystroke& stroke : std::vector(Input::Keystrokes())) {
        // An earlier stroke or a handler may have ended the edit; the remaining strokes are then
        // dropped.
        if (!isEditing) return;
        std::string before = text;
        if (stroke.key == Key::None)
            Insert(stroke.text);
        else
            Press(stroke.key);
        // Starts the blink anew, so that the caret is visible right after a stroke.
        blinkTime = 0;
        Show();
        if (text != before) Event_Changed.Raise(text);
    }
}

// ---- the player's attention ----

bool InputField::OnPointer(PointerKind kind, PointerEvent& event) {
    switch (kind) {
    case PointerKind::Select: BeginEdit(); return true;
    case PointerKind::Deselect: EndEdit(); return true;
    case PointerKind::UpdateSelected: Type(); return true;
    default: return Control::OnPointer(kind, event);
    }
}

void InputField::BeginEdit() {
    if (!CanBeUsed()) return;
    isEditing = true;
    blinkTime = 0;
    caretPlace = text.size();
    Show();
}

void InputField::EndEdit() {
    // The flag is cleared first: giving up the selection below may lead back here, and the second
    // call must not raise Event_EndEdit again.
    if (!std::exchange(isEditing, false)) return;
    if (Input::Selected() == &Owner()) Input::Select(nullptr);
    Show();
    Event_EndEdit.Raise(text);
}

// Puts the caret between the two characters that are nearest to the finger.
void InputField::OnPointerClick(PointerEvent& event) {
    if (!label) return;
    // Measured in the label's own space, so the push to the left that Show gives a long text is
    // already counted.
    float x = ScreenToLocal(label->Owner(), event.position).x - label->GetTransform().GetRect().x;
    size_t place = 0;
    while (place < text.size()) {
        size_t next = Utf8::Next(text, place);
        // With characters 10 wide and a tap at 14, the middle of the first (5) is passed but that
        // of the second (15) isn't, so the caret goes between them.
        if ((WidthUpTo(place) + WidthUpTo(next)) / 2 > x) break;
        place = next;
    }
    caretPlace = place;
    Show();
}

void InputField::OnStep() {
    if (!isEditing || !caret) return;
    blinkTime += Time::UnscaledDelta();
    // Shown for the first half of each second and hidden for the other: visible at 1.2, hidden at
    // .7.
    caret->SetActive(std::fmod(blinkTime, 2 * blinkSeconds) < blinkSeconds);
}

// ---- how it looks ----

// An invisible character behind each "<" keeps the label from reading a mark.
std::string InputField::AsPlainText(std::string_view typed) {
    std::string plain;
    for (char each : typed) {
        plain += each;
        if (each == '<') plain += "\u200b";
    }
    return plain;
}

float InputField::WidthUpTo(size_t place) {
    // Made at the first need and kept. Measuring on a copy leaves the visible label's text alone.
    // Needs a label, which callers check for.
    if (!measure) {
        measure = Instantiate(*label, &Owner());
        measure->Owner().SetName("measure");
        measure->Owner().SetActive(false);
    }
    measure->SetText(AsPlainText(std::string_view(text).substr(0, place)));
    return measure->PreferredWidth();
}

// A text that is longer than its room is pushed to the left until the caret can be seen.
void InputField::Show() {
    if (placeholder) placeholder->SetActive(text.empty());
    if (caret) caret->SetActive(isEditing);
    if (!label) return;
    label->SetText(AsPlainText(text));
    Transform& transform = label->GetTransform();
    // With room for 100 and the caret at 130, the label moves 30 to the left and the caret stands
    // at 100. Outside an edit nothing is pushed, so the text shows its beginning.
    float room = transform.Size().x, at = isEditing ? WidthUpTo(caretPlace) : 0, push = std::max(0.f, at - room);
    transform.SetAnchoredPosition({-push, transform.AnchoredPosition().y});
    if (caret) caret->transform.SetAnchoredPosition({at - push, caret->transform.AnchoredPosition().y});
}

}
