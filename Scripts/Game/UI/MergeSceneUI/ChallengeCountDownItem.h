#pragma once

#include "Engine/Animation/Tween.h"
#include "Engine/Scene/Component.h"

namespace Engine {
class Image;
}

namespace Game {

// Counts the last seconds before a challenge.
class ChallengeCountDownItem : public Engine::Component {
public:
    void InitCountDown();
    // From this digit to 1, one a second; then it hides itself.
    void StartCountDownAnim(int currentCount);
    // Stands still, with the digit at which it began.
    void StopCountDown();

private:
    void ShowDigit(int digit);

    Engine::Ref<Engine::Image> imgCount;
    BOOST_DESCRIBE_CLASS(ChallengeCountDownItem, (Engine::Component), (), (), (imgCount))

    int maxCount = 0;  // where it began
    Engine::Tween sequence;
};

}
