/*
 * Hooks into the events of the input field. Each typed character is replaced by the result of
 * Validate, and the end of an edit runs the whole text through TextFilter. A change clears
 * hasBlockWords, so the flag speaks only of the text as last filtered.
 */
#include "OrbFramework/Module/UIComponent/InputFieldTextBlocker.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/InputField.h"
#include "OrbFramework/Module/UIComponent/TextFilter.h"
#include "OrbFramework/Util/ComText.h"

namespace OrbFramework {

REGISTER_COMPONENT(InputFieldTextBlocker)

void InputFieldTextBlocker::OnCreated() {
    inputField = Owner().Get<Engine::InputField>();
    inputField->Event_Validate.Add(
        this, [this](const std::string& text, int index, char32_t& typed) { typed = Validate(text, index, typed); });
    inputField->Event_Changed.Add(this, [this](const std::string&) { hasBlockWords = false; });
    inputField->Event_EndEdit.Add(this, &InputFieldTextBlocker::OnEndEdit);
}

char32_t InputFieldTextBlocker::Validate(const std::string& text, int index, char32_t typed) const {
    // Both the switch and a limit above 0 are needed; the default of -1 leads to the chat check,
    // which gets no length.
    return enableLengthLimit && inputLengthLimit > 0
               ? ComText::OnValidateInput(text, index, typed, inputLengthLimit, true)
               : ComText::OnChatValidateInput(text, index, typed);
}

void InputFieldTextBlocker::OnEndEdit() {
    if (!enableBlock || !GlobalEnable) return;
    TextFilter::Filtered filtered = TextFilter::FilterBlockWords(inputField->Text());
    hasBlockWords = filtered.haveBlockWords;
    // A change event here would clear hasBlockWords, which has just been set.
    inputField->SetTextWithoutNotify(filtered.text);
}

}
