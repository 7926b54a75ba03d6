#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"
#include "OrbFramework/Module/UIAnimation/UIAnimation.h"

namespace Game {

// A part of the home screen that slides out to one side and comes back. It backs off a little before it leaves.
class MergeSceneAnimationTip : public Engine::Component {
public:
    // Both give the seconds that they take.
    float PlayOutAnimation();
    float PlayEnterAnimation();

    void OnCreated() override;

private:
    float Play(float travel);

    OrbFramework::UIAnimationDirEnum uIAnimationDirEnum = OrbFramework::UIAnimationDirEnum::Center;
    float delayTime = 0;
    BOOST_DESCRIBE_CLASS(MergeSceneAnimationTip, (Engine::Component), (), (), (uIAnimationDirEnum, delayTime))
    Engine::Vector2 initPostion;
};

}
