/*
 * Holds the widgets that the replace-hero screen fills, without logic of its own.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

#include <vector>

namespace Engine {
class Button;
class Image;
class Label;
}

namespace Game {

class HeroStand;

// The widgets of the replace-hero screen; lists hold one for each seat.
class ReplaceHeroView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine, seats;
    Engine::Ref<Engine::Button> closeBtn;
    Engine::Ref<Engine::Label> battleHeroCountTxt;
    // This list and the ones below run parallel: seat 1 is at index 0 in each, so they need equal
    // lengths.
    std::vector<Engine::Ref<HeroStand>> heroStandItem;
    std::vector<Engine::Ref<Engine::Image>> card, qualityImg, typeIcon;
    std::vector<Engine::Ref<Engine::Label>> qualityTxt;

    // Reflection sees the members named here, so a new widget has to be added to the list too.
    BOOST_DESCRIBE_CLASS(ReplaceHeroView, (OrbFramework::BindableScriptlet),
                         (outLine, seats, closeBtn, battleHeroCountTxt, heroStandItem, card, qualityImg, typeIcon,
                          qualityTxt),
                         (), ())
};

}
