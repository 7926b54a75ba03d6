/*
 * Declares the item that shows a skill with its stars and reports a click on it. SetSkill has to
 * run before a click can report a real skill, since the event carries what the last call stored.
 */
#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"

#include <vector>

namespace Engine {
class Button;
class Image;
class Label;
}

namespace Game {

// A hero's skill with its stars, which come with the hero's levels.
class HeroSkillItem : public Engine::Component {
public:
    Engine::Event<int, int> Event_OnSkillBtnClick;  // skill, stars

    void SetSkill(int skill, int heroLevel);
    void OnCreated() override;

private:
    static int StarsOf(int skill, int heroLevel);

    Engine::Ref<Engine::Button> thisBtn;
    Engine::Ref<Engine::Image> skillIcon;
    Engine::Ref<Engine::Label> skillNameText;
    // Flashed by position: the effect at index 0 belongs to the first star.
    std::vector<Engine::Ref<Engine::Image>> starList;
    std::vector<Engine::Ref<Engine::SceneObject>> starLevelUpVfxList;
    BOOST_DESCRIBE_CLASS(HeroSkillItem, (Engine::Component), (), (),
                         (thisBtn, skillIcon, skillNameText, starList, starLevelUpVfxList))

    int skillid = 0;  // 0: not filled yet
    // Kept between calls, so SetSkill can see which stars are new.
    int stars = 0;
};

}
