#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"

namespace Game {

class TwScrollView;

// The level that the player is at, and those before it, to be fought once more.
class LevelSelectPanel : public Engine::Component {
public:
    Engine::Event<int> OnLevelSelect;

    // A hand shows this one for as long as the list is open. Nothing for those that it doesn't offer.
    void PointAt(int level);

    void OnCreated() override;
    void OnEnabled() override;

private:
    Engine::Ref<TwScrollView> scrollView;
    Engine::Ref<Engine::SceneObject> paper, hand;
    int showCount = 5;
    BOOST_DESCRIBE_CLASS(LevelSelectPanel, (Engine::Component), (), (), (scrollView, paper, hand, showCount))
    int _levelId = 0;  // the first in the list
};

}
