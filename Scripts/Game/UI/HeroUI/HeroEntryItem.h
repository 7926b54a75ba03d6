#pragma once

#include "Engine/Drawing/Sprite.h"
#include "Engine/Scene/Component.h"

namespace Engine {
class Image;
class Label;
}

namespace Game {

// What a hero gains on a fifth level.
class HeroEntryItem : public Engine::Component {
public:
    static constexpr int step = 5;  // levels from one entry to the next

    // The index counts the entries; a preview is of a hero that one only looks at.
    void SetEntry(int index, int heroLevel, int sect, bool isPreview);
    // The hero has just reached it.
    void ShowUnlocked();

private:
    void ShowBonus(int level);
    void ShowSect(int level, int sect);

    Engine::Ref<Engine::Image> entryBg, typeImage;
    Engine::Ref<Engine::Sprite> entryBg_white, entryBg_Black;  // reached or not
    Engine::Ref<Engine::Label> levelText, entryText, typeText, ItemUnlockText;
    Engine::Ref<Engine::SceneObject> itemUnlockIcon, itemLockIcon, unlockVfx;
    BOOST_DESCRIBE_CLASS(HeroEntryItem, (Engine::Component), (), (),
                         (entryBg, typeImage, entryBg_white, entryBg_Black, levelText, entryText, typeText,
                          ItemUnlockText, itemUnlockIcon, itemLockIcon, unlockVfx))
};

}
