/*
 * Declares an entry that describes one skill by name, text and icon; a single call to SetSkill
 * fills all of it.
 */
#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Image;
class Label;
}

namespace Game {

// What a hero's skill does, in a sentence.
class SkillDescribeItem : public Engine::Component {
public:
    void SetSkill(int skill);

private:
    Engine::Ref<Engine::Label> titleText, descripText;
    Engine::Ref<Engine::Image> skillIcon;
    BOOST_DESCRIBE_CLASS(SkillDescribeItem, (Engine::Component), (), (), (titleText, descripText, skillIcon))
};

}
