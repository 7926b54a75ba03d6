#pragma once

#include "Engine/Scene/Component.h"

#include <vector>

namespace Engine {
class Image;
class Label;
}
namespace OrbFramework {
struct HeroTableData;
}

namespace Game {

// What a hero is good at, in a word.
class HeroTagItem : public Engine::Component {
public:
    void SetTag(int tag, int textId);
    // A hero's tags; items without one are hidden.
    static void ShowAll(const std::vector<Engine::Ref<HeroTagItem>>& items, const OrbFramework::HeroTableData& hero);

private:
    Engine::Ref<Engine::Image> itemBg;
    Engine::Ref<Engine::Label> itemText;
    BOOST_DESCRIBE_CLASS(HeroTagItem, (Engine::Component), (), (), (itemBg, itemText))
};

}
