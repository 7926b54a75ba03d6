#pragma once

#include "Engine/Scene/Component.h"
#include "Scripts/Game/UI/CommonHintUI/HintText.h"

#include <functional>

namespace Engine {
class Label;
}

namespace Game {

// Green is advised, yellow leaves things as they are, red gives something up.
enum class CommonHintBtn { Green = 0, Yellow = 1, Red = 2 };

// What a button of the hint dialog says and does.
struct HintAnswer {
    std::function<void()> action;
    HintText text;
    CommonHintBtn look = CommonHintBtn::Green;  // any other value leaves the button as it is
    bool hidesDialog = true;
};

// A button of the hint dialog's messages.
class HintButton : public Engine::Component {
public:
    void OnCreated() override;
    void SetAnswer(HintAnswer newAnswer);

private:
    void OnClick();

    Engine::Ref<Engine::Label> label;
    bool hidesFirst = false;  // the action may then open the dialog again
    BOOST_DESCRIBE_CLASS(HintButton, (Engine::Component), (), (), (label, hidesFirst))
    HintAnswer answer;
};

}
