#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"

#include <vector>

namespace Engine {
class Button;
class Label;
}

namespace Game {

class TwScrollView;

// A level of the list: its number, the ordinary monsters that come in it, and the way to fight it.
class LevelSelectItem : public Engine::Component {
public:
    Engine::Event<int> OnChallenge;  // with the level

    void SetData(int levelId);
    void OnCreated() override;

private:
    void OnRefreshScrollViewItem(Engine::SceneObject& cell, int index);

    Engine::Ref<Engine::Label> levelText;
    Engine::Ref<Engine::Button> challengeButton;
    Engine::Ref<TwScrollView> scrollView;
    BOOST_DESCRIBE_CLASS(LevelSelectItem, (Engine::Component), (), (), (levelText, challengeButton, scrollView))

    int _levelId = 0;
    std::vector<int> _monsterIds;
};

}
