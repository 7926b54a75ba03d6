/*
 * Holds the widget references of the new-hero popup, which GetHeroUICtrl fills from a hero's table
 * row. The lists take their length from what is bound to them, and the controller loops over that
 * length.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

#include <vector>

namespace Engine {
class Button;
class Image;
class Label;
class SkeletonView;
}

namespace Game {

class HeroTagItem;
class SkillDescribeItem;

// The widgets of the popup for a new hero.
class GetHeroView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine;
    Engine::Ref<Engine::Button> closeBtn;
    Engine::Ref<Engine::Image> qualityImg, kindIcon, heroImg;
    Engine::Ref<Engine::Label> qualityText, heroNameText;
    Engine::Ref<Engine::SkeletonView> heroPainting;
    std::vector<Engine::Ref<Engine::SceneObject>> vfxs;  // one for each quality, from 2 on
    std::vector<Engine::Ref<HeroTagItem>> heroTags;
    // Filled by index from the row's skill types, so the order here decides which skill stands
    // where.
    std::vector<Engine::Ref<SkillDescribeItem>> skillDescribeItems;

    BOOST_DESCRIBE_CLASS(GetHeroView, (OrbFramework::BindableScriptlet),
                         (outLine, closeBtn, qualityImg, kindIcon, heroImg, qualityText, heroNameText, heroPainting,
                          vfxs, heroTags, skillDescribeItems),
                         (), ())
};

}
