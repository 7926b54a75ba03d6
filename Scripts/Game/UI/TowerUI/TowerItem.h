#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"

#include <vector>

namespace Engine {
class Button;
class Label;
class SkeletonView;
}
namespace OrbFramework {
struct TowerTableData;
}

namespace Game {

class TwScrollView;

// A floor in the list: who waits there, and what they guard.
class TowerItem : public Engine::Component {
public:
    Engine::Event<> Event_OnSelfClick;  // the player wants to fight

    void SetBabelTowerInfo(int index);
    void OnCreated() override;

private:
    void ShowLineup(const OrbFramework::TowerTableData& floor);

    Engine::Ref<Engine::Label> itemTitleTxt;
    Engine::Ref<Engine::Button> challengeBtn;
    Engine::Ref<Engine::SceneObject> maskGo, maskFinishedGo, maskLockedGo;
    Engine::Ref<TwScrollView> aPScrollView;  // the rewards
    std::vector<Engine::Ref<Engine::SceneObject>> monsters;
    std::vector<Engine::Ref<Engine::SkeletonView>> skeletals;  // one on each of them
    BOOST_DESCRIBE_CLASS(TowerItem, (Engine::Component), (), (),
                         (itemTitleTxt, challengeBtn, maskGo, maskFinishedGo, maskLockedGo, aPScrollView, monsters,
                          skeletals))
};

}
