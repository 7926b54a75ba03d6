/*
 * Puts texts and answers into labels and buttons by position. More of them than the panel has
 * throws from at(); with fewer, the remaining ones keep their content.
 */
#include "Scripts/Game/UI/CommonHintUI/CommonHintPanel_Message.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"

namespace Game {

REGISTER_COMPONENT(CommonHintPanel_Message)

void CommonHintPanel_Message::SetPanelShow(const std::vector<HintText>& shownTexts,
                                           const std::vector<HintAnswer>& answers) {
    for (size_t i = 0; i < shownTexts.size(); i++) CommonHintUICtrl::ShowText(texts.at(i), shownTexts[i]);
    for (size_t i = 0; i < answers.size(); i++) buttons.at(i)->SetAnswer(answers[i]);
}

}
