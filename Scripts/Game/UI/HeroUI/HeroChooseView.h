#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

#include <vector>

namespace Engine {
class Button;
class Dropdown;
class Label;
class SkeletonView;
}

namespace Game {

class HeroStand;
class StatusDotComponent;
class TwScrollView;

// The widgets of the hero choice screen.
class HeroChooseView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine;
    Engine::Ref<Engine::Label> heroStandText;           // how many seats are taken
    std::vector<Engine::Ref<HeroStand>> heroStandItem;  // in the order of their seats, each with a HeroStandDrag
    Engine::Ref<Engine::SkeletonView> dragSkeletal;     // follows the finger in place of the figure
    Engine::Ref<TwScrollView> heroScrollView;
    Engine::Ref<Engine::Dropdown> heroTagDropdown;
    Engine::Ref<Engine::Button> heroBattleBtn;  // fills all seats
    Engine::Ref<StatusDotComponent> hasSeatRedDot;
    Engine::Ref<Engine::Button> challengeBtn, closeBtn;

    BOOST_DESCRIBE_CLASS(HeroChooseView, (OrbFramework::BindableScriptlet),
                         (outLine, heroStandText, heroStandItem, dragSkeletal, heroScrollView, heroTagDropdown,
                          heroBattleBtn, hasSeatRedDot, challengeBtn, closeBtn),
                         (), ())
};

}
