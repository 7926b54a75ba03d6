#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Input/Key.h"
#include "Engine/Widgets/Control.h"
#include "Engine/Widgets/Label.h"

namespace Engine {

// One line of text that the player types. Selected by a tap, left by Enter or by a press elsewhere.
class InputField : public Control {
public:
    // The text became another, by the player or by code.
    Event<const std::string&> Event_Changed;
    Event<const std::string&> Event_EndEdit;
    // Asked for each typed character, with the text so far and its place in it (in UTF-16 units). One after the other,
    // handlers may change the character; 0 drops it.
    Event<const std::string&, int, char32_t&> Event_Validate;

    const std::string& Text() const { return text; }
    void SetText(std::string_view value);
    void SetTextWithoutNotify(std::string_view value);
    // For labels that show what a player has typed, who writes no marks.
    static std::string AsPlainText(std::string_view typed);
    // In UTF-16 units; 0: none.
    void SetCharacterLimit(int value) { characterLimit = value; }
    bool IsEditing() const { return isEditing; }

    bool OnPointer(PointerKind kind, PointerEvent& event) override;
    void OnCreated() override { Show(); }
    void OnStep() override;
    void OnDisabled() override { EndEdit(); }

protected:
    void OnPointerDown(PointerEvent&) override {}
    void OnPointerClick(PointerEvent& event) override;

private:
    void BeginEdit();
    void EndEdit();
    void Type();
    void Press(Key key);
    void Insert(std::string_view typed);
    void Show();
    float WidthUpTo(size_t place);

    std::string text;
    int characterLimit = 0;
    Ref<Label> label;
    Ref<SceneObject> caret;
    Maybe<SceneObject> placeholder;

    bool isEditing = false;
    size_t caretPlace = 0;  // in bytes
    float blinkTime = 0;
    Ref<Label> measure;  // a hidden copy of the label
    BOOST_DESCRIBE_CLASS(InputField, (Control), (), (), (text, characterLimit, label, placeholder, caret))
};

}
