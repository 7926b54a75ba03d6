/*
 * Writes the text, size and colour of a tip into its label; nothing here moves the tip or tells
 * when it is over.
 */
#include "Scripts/CommonComponent/Tips/FirstLevelTip.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"

namespace Game {

REGISTER_COMPONENT(FirstLevelTip)

void FirstLevelTip::ShowText(std::string_view message, int fontSize, Engine::Color color) {
    content->SetText(message);
    content->SetFontSize(static_cast<float>(fontSize));
    content->SetColor(color);
}

Engine::Label& FirstLevelTip::Content() const { return *content; }

}
