#pragma once

#include "Engine/Animation/Tween.h"
#include "Scripts/ShareLibrary/NoviceGuide/NoviceGuideUI.h"

namespace Engine {
class Button;
class CanvasGroup;
class Label;
}

namespace Game {

// Darkens the screen below what is said. After a second, in which nobody taps the words away unread, a tap anywhere
// completes the guide.
class NoviceGuideUI_Mask : public NoviceGuideUI {
public:
    void Show(int guideId) override;
    void Hide() override;
    // Makes the hint below the words breathe.
    void PlayDescribeAnimation();

    void OnCreated() override;
    void OnStep() override;

private:
    void OnMaskButtonClick();

    Engine::Ref<Engine::Button> maskButton;
    Engine::Ref<Engine::Label> describe;
    Engine::Ref<Engine::CanvasGroup> canvasGroup;
    BOOST_DESCRIBE_CLASS(NoviceGuideUI_Mask, (NoviceGuideUI), (), (), (maskButton, describe, canvasGroup))

    float timer = 0;        // seconds since it was shown
    int64_t hiddenIn = -1;  // frame; who talks on in it does so in the dark
    bool canTimer = false, canClick = false;
    Engine::Tween showAnimation, describeAnimation;
};

}
