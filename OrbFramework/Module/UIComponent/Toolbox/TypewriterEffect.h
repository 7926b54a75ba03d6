#pragma once

#include "Engine/Scene/Component.h"

#include <string>
#include <string_view>
#include <vector>

namespace OrbFramework {

// Types a text on the label beside it, character by character; of its marks only colours stay.
class TypewriterEffect : public Engine::Component {
public:
    // Gets the text ready and shows what stands before it.
    void SetText(std::string_view text);
    void StartEffect(std::string_view text);
    // The next frame shows the whole text.
    void FinishEffect() { speedType = true; }
    void ClearText() { Show(""); }
    bool IsStartType() const { return isActive; }
    const std::vector<std::string>& Words() const { return words; }

    void OnStep() override;

private:
    void SetTextColor(std::string_view text);
    void OnFinish();
    void Show(std::string_view text);

    float charsPerSecond = .2f;  // seconds from one character to the next
    std::string staticWord;      // stands before the typed text
    BOOST_DESCRIBE_CLASS(TypewriterEffect, (Engine::Component), (), (), (charsPerSecond, staticWord))
    std::vector<std::string> words;  // one for each step
    size_t currentPos = 0;
    float deltaTimer = 0;
    bool isActive = false, speedType = false;
};

}
