#pragma once

#include "Scripts/Game/UI/NoviceGuideUI/Toolbox/NoviceGuideUI_Arrow.h"

namespace Engine {
class Button;
}

namespace Game {

// Lies over the screen until the next tap, which completes its guide.
class NoviceGuideUI_Mask_1 : public NoviceGuideUI_Arrow {
public:
    void OnCreated() override;

private:
    void OnMaskButtonClick();

    Engine::Ref<Engine::Button> maskButton;
    BOOST_DESCRIBE_CLASS(NoviceGuideUI_Mask_1, (NoviceGuideUI_Arrow), (), (), (maskButton))
};

}
