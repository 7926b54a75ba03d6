#pragma once

#include "Engine/Scene/Component.h"
#include "Scripts/Game/UI/CommonHintUI/HintButton.h"

#include <vector>

namespace Game {

// A message in the hint dialog: a title, a text or two, and up to two buttons. Each kind of message has its own panel
// with as many of them as it needs.
class CommonHintPanel_Message : public Engine::Component {
public:
    void SetPanelShow(const std::vector<HintText>& shownTexts, const std::vector<HintAnswer>& answers);

private:
    std::vector<Engine::Ref<Engine::Label>> texts;
    std::vector<Engine::Ref<HintButton>> buttons;
    BOOST_DESCRIBE_CLASS(CommonHintPanel_Message, (Engine::Component), (), (), (texts, buttons))
};

}
