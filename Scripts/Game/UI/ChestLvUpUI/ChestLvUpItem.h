#pragma once

#include "Engine/Scene/Component.h"

#include <optional>

namespace Engine {
class Image;
class Label;
}

namespace Game {

// A row of the chest level screen: how likely a quality is now, and on the next level. Its header is one, too.
class ChestLvUpItem : public Engine::Component {
public:
    // The highest level has no next one.
    void SetHeadInfo(int current, std::optional<int> next);
    // The quality in percent.
    void SetData(int quality, float currentPercent, std::optional<float> nextPercent);

private:
    Engine::Ref<Engine::Label> quality, currentLv, nextLv;
    Engine::Ref<Engine::Image> itemBg;
    BOOST_DESCRIBE_CLASS(ChestLvUpItem, (Engine::Component), (), (), (quality, currentLv, nextLv, itemBg))
};

}
