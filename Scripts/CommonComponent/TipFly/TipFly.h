#pragma once

#include "Engine/Animation/Tween.h"
#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"
#include "Scripts/CommonComponent/TipFly/TipFlyMessage.h"

namespace Game {

// Base of the icons that fly. TipFlyMgr sends them off.
class TipFly : public Engine::Component {
public:
    // It has reached its target, and fades now.
    Engine::Event<TipFly&> Event_AnimationOver;
    // It is gone; its callback has run.
    Engine::Event<TipFly&> Event_Over;

    TipFlyMessage& Data() { return data; }
    // Icons that start from one place leave one after another.
    bool DelayForSamePoint() const { return delayForSamePoint; }

    virtual void SetData(TipFlyMessage message, float multiple) = 0;
    void MoveToTagert(float delay);
    void Clear() { tweenAnimation.Kill(); }

protected:
    // The flight up to where the icon has faded.
    virtual Engine::Sequence PlayTipFlyAnimation(float delay) = 0;

    TipFlyMessage data;

private:
    bool delayForSamePoint = false;
    Engine::Tween tweenAnimation;
    BOOST_DESCRIBE_CLASS(TipFly, (Engine::Component), (), (), (delayForSamePoint))
};

}
