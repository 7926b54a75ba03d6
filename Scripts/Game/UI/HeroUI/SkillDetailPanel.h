/*
 * Declares the panel for a single skill, which Show fills and opens and its two close buttons
 * hide.
 */
#pragma once

#include "Engine/Scene/Component.h"

#include <vector>

namespace Engine {
class Button;
class Image;
class Label;
}

namespace Game {

class SkillEntryItem;

// A skill in full, over the screen of its hero.
class SkillDetailPanel : public Engine::Component {
public:
    // Can be called again while the panel is open; the new skill then replaces the old.
    void Show(int skill, int stars);
    void OnCreated() override;

private:
    Engine::Ref<Engine::Button> closeBtn, maskCloseBtn;
    Engine::Ref<Engine::Label> titleText, descriptionText;
    Engine::Ref<Engine::Image> skillIcon;
    // Filled with the numbers 1 and 2, in this order.
    Engine::Ref<SkillEntryItem> skillEntry1, skillEntry2;
    std::vector<Engine::Ref<Engine::Image>> starList;
    BOOST_DESCRIBE_CLASS(SkillDetailPanel, (Engine::Component), (), (),
                         (closeBtn, maskCloseBtn, titleText, descriptionText, skillIcon, skillEntry1, skillEntry2,
                          starList))
};

}
