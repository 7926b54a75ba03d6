/*
 * Holds the widgets of the chest level screen and describes them for reflection. Which of them are
 * visible depends on whether there is a next level.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

#include <vector>

namespace Engine {
class Button;
class Image;
class Label;
class ParticleSystem;
class SkeletonView;
}

namespace Game {

class BaseItemUI;
class ChestLvUpItem;
class TwScrollView;

// The widgets of the chest level screen.
class ChestLvUpView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine;
    Engine::Ref<Engine::Button> closeBtn;
    // Its skeleton needs the animations "box", which loops, and "box_jump", played once for a new
    // level.
    Engine::Ref<Engine::SkeletonView> chestPainting;
    Engine::Ref<Engine::ParticleSystem> confetti;
    // Of the same class as the rows, but filled with levels instead of chances.
    Engine::Ref<ChestLvUpItem> tableHeader;
    Engine::Ref<TwScrollView> scrollView;  // the qualities

    Engine::Ref<Engine::SceneObject> rewardGo;  // below the highest level, when there are rewards
    std::vector<Engine::Ref<BaseItemUI>> rewardItem;
    Engine::Ref<Engine::SceneObject> costGo;  // below the highest level
    Engine::Ref<Engine::Image> costIcon;
    // What the player has and the price, as "have/price".
    Engine::Ref<Engine::Label> costCount;
    Engine::Ref<Engine::SceneObject> fullGo;  // on it
    // Stays in use on the highest level, where it turns gray and a click brings only a message.
    Engine::Ref<Engine::Button> lvUpBtn;

    BOOST_DESCRIBE_CLASS(ChestLvUpView, (OrbFramework::BindableScriptlet),
                         (outLine, closeBtn, chestPainting, confetti, tableHeader, scrollView, rewardGo, rewardItem,
                          costGo, costIcon, costCount, fullGo, lvUpBtn),
                         (), ())
};

}
