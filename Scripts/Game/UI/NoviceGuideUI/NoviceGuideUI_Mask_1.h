#pragma once

#include "Scripts/Game/UI/NoviceGuideUI/NoviceGuideUI_Arrow.h"

namespace Engine {
class Button;
}

namespace Game {

// Lies over the screen until the next tap, which completes its guide. A button that it lights up hears that tap, too.
class NoviceGuideUI_Mask_1 : public NoviceGuideUI_Arrow {
public:
    void OnCreated() override;
    void Show(int guideId) override;

private:
    void OnMaskButtonClick();

    Engine::Ref<Engine::Button> maskButton;
    BOOST_DESCRIBE_CLASS(NoviceGuideUI_Mask_1, (NoviceGuideUI_Arrow), (), (), (maskButton))
};

}
