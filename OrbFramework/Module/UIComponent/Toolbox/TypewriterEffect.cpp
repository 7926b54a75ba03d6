/*
 * Types a text on a label, one entry of words at a time. SetText cuts the text up and resets the
 * progress, StartEffect also starts the typing, and OnStep appends entries until OnFinish shows
 * staticWord and all the words together. The label's own text holds what has been typed so far, so
 * other changes to it are carried along until the end replaces them.
 */
#include "OrbFramework/Module/UIComponent/Toolbox/TypewriterEffect.h"

#include "Engine/Core/Utf8.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"

#include <numeric>

using namespace Engine;

namespace OrbFramework {

REGISTER_COMPONENT(TypewriterEffect)

static std::vector<std::string> Characters(std::string_view text) {
    std::vector<std::string> characters;
    for (size_t at = 0, next; at < text.size(); at = next) {
        // A character can take several bytes in UTF-8, and cutting inside one would put broken
        // text on the label.
        next = Utf8::Next(text, at);
        characters.emplace_back(text.substr(at, next - at));
    }
    return characters;
}

void TypewriterEffect::Show(std::string_view text) { Owner().Get<Label>()->SetText(text); }

void TypewriterEffect::SetText(std::string_view text) {
    SetTextColor(text);
    currentPos = 0;
    deltaTimer = 0;
    isActive = speedType = false;
    Show(staticWord);
}

void TypewriterEffect::StartEffect(std::string_view text) {
    SetText(text);
    isActive = true;
}

// Between angle brackets, names of marks and texts take turns; a text that a colour ends carries it on every character.
void TypewriterEffect::SetTextColor(std::string_view text) {
    std::vector<std::string_view> segments;
    for (size_t end; (end = text.find_first_of("<>")) != text.npos; text.remove_prefix(end + 1))
        segments.push_back(text.substr(0, end));
    segments.push_back(text);

    std::vector<std::vector<std::string>> steps;
    for (std::string_view segment : segments) {
        steps.push_back(Characters(segment));
        size_t at = steps.size() - 1;
        if (segment != "/color" || at < 2) continue;
        // "a<color=red>bc</color>" has the segments "a", "color=red", "bc" and "/color". Here b
        // and c each get both marks and the mark names are emptied, so that every step shows
        // well-formed colour.
        std::string opening = "<" + std::string(segments[at - 2]) + ">";
        for (std::string& character : steps[at - 1]) character = opening + character + "</color>";
        steps[at - 2].clear();
        steps[at].clear();
    }
    words.clear();
    for (const auto& segment : steps) words.insert(words.end(), segment.begin(), segment.end());
}

void TypewriterEffect::OnStep() {
    if (!isActive) return;
    if (speedType) return OnFinish();
    deltaTimer += Time::Delta();
    if (deltaTimer < charsPerSecond) return;
    // The surplus time is dropped, so a long frame still types a single entry.
    deltaTimer = 0;
    if (currentPos < words.size()) Show(Owner().Get<Label>()->Text() + words[currentPos++]);
    if (currentPos >= words.size()) OnFinish();
}

void TypewriterEffect::OnFinish() {
    speedType = isActive = false;
    deltaTimer = 0;
    currentPos = 0;
    Show(std::accumulate(words.begin(), words.end(), staticWord));
}

}
