/*
 * Holds references to the widgets that HeroPackUICtrl fills and listens to, with no logic of its
 * own.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

namespace Engine {
class Button;
class Image;
class Label;
class SkeletonView;
}

namespace Game {

class Countdown;
class HeroSkillItem;
class SkillDetailPanel;
class TwScrollView;

// The widgets of the hero pack's screen.
class HeroPackView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine;
    Engine::Ref<Engine::Button> closeBtn, heroIconButton, buyBtn;
    Engine::Ref<Engine::SceneObject> time;  // holds the next
    Engine::Ref<Countdown> timeText;
    Engine::Ref<Engine::Label> buyBtnPrice;
    // Its items need a HeroPackItem component, which the screen asks for when it fills a row.
    Engine::Ref<TwScrollView> scrollView;  // the gifts
    Engine::Ref<Engine::SkeletonView> heroSkeletonGraphic;
    Engine::Ref<Engine::Image> heroImg;  // of a hero without a figure
    // Both are hidden while no hero is known.
    Engine::Ref<HeroSkillItem> heroSkill1, heroSkill2;
    Engine::Ref<SkillDetailPanel> skillDetailPanel;

    // Widgets are described by name through Boost.Describe; one that is left out of this list
    // stays unknown to it.
    BOOST_DESCRIBE_CLASS(HeroPackView, (OrbFramework::BindableScriptlet),
                         (outLine, closeBtn, heroIconButton, buyBtn, time, timeText, buyBtnPrice, scrollView,
                          heroSkeletonGraphic, heroImg, heroSkill1, heroSkill2, skillDetailPanel),
                         (), ())
};

}
