#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

#include <vector>

namespace Engine {
class Button;
class Image;
class Label;
class Sprite;
}

namespace Game {

// A bonus card that can be chosen.
class BattleSkillItem : public Engine::Component {
public:
    Engine::Event<int> Event_OnBonusChoose;  // its id

    void SetBattleSkillItemShow(int skillId);
    // Its picture goes by itself, since the battle goes on at once: to the heroes if it is the chosen one.
    void Leave(int chosenId) const;
    void OnCreated() override;

private:
    std::vector<Engine::Color> colors;                   // of the description, by quality from 3 on
    std::vector<Engine::Ref<Engine::Sprite>> bgSprites;  // the same
    Engine::Ref<Engine::Image> itemBg, itemIcon;
    Engine::Ref<Engine::Label> skillNameText, skillDescriptionText;
    Engine::Ref<Engine::Button> thisButton;
    BOOST_DESCRIBE_CLASS(BattleSkillItem, (Engine::Component), (), (),
                         (colors, bgSprites, itemBg, itemIcon, skillNameText, skillDescriptionText, thisButton))
    int ID = 0;
};

}
