#pragma once

#include "Engine/Drawing/Sprite.h"
#include "Engine/Scene/Component.h"

namespace Engine {
class Image;
class Label;
}

namespace Game {

// What one more star of a skill brings.
class SkillEntryItem : public Engine::Component {
public:
    // The number counts the stars after the first.
    void SetEntry(int skill, int stars, int number);

private:
    Engine::Ref<Engine::Image> entryBg;
    Engine::Ref<Engine::Sprite> entryBg_white, entryBg_Black;  // reached or not
    Engine::Ref<Engine::Label> entryText, itemUnlockText;
    Engine::Ref<Engine::SceneObject> itemUnlockIcon, itemLockIcon;
    BOOST_DESCRIBE_CLASS(SkillEntryItem, (Engine::Component), (), (),
                         (entryBg, entryBg_white, entryBg_Black, entryText, itemUnlockText, itemUnlockIcon,
                          itemLockIcon))
};

}
