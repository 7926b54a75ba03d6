#pragma once

#include "Engine/Scene/Component.h"

#include <string>

namespace Engine {
class InputField;
}

namespace OrbFramework {

// Beside an InputField: drops characters that names and chat refuse, keeps to a length in bytes, and covers blocked
// words once the player is done.
class InputFieldTextBlocker : public Engine::Component {
public:
    static inline bool GlobalEnable = true;

    // In UTF-8 bytes.
    void SetInputLengthLimit(int bytes) { inputLengthLimit = bytes; }
    // The last edit had some; until the next change.
    bool HasBlockWords() const { return hasBlockWords; }

    void OnCreated() override;

private:
    char32_t Validate(const std::string& text, int index, char32_t typed) const;
    void OnEndEdit();

    bool enableLengthLimit = true, enableBlock = true;
    int inputLengthLimit = -1;  // none
    BOOST_DESCRIBE_CLASS(InputFieldTextBlocker, (Engine::Component), (), (),
                         (enableLengthLimit, enableBlock, inputLengthLimit))
    Engine::Ref<Engine::InputField> inputField;
    bool hasBlockWords = false;
};

}
