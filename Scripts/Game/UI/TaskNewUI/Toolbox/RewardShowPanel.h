#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"

#include <vector>

namespace OrbFramework {
struct Article;
}

namespace Game {

class BaseItemUI;

// A strip above the chests of a score: what the one at this place holds.
class RewardShowPanel : public Engine::Component {
public:
    void SetRewardShowPanel(const std::vector<OrbFramework::Article>& articles, int baseItemSize, int index);
    // Lays out one to three slots; for any other number they stay.
    void SetItemPos(size_t length);

private:
    Engine::Ref<Engine::SceneObject> background;
    std::vector<Engine::Ref<BaseItemUI>> baseItem;
    BOOST_DESCRIBE_CLASS(RewardShowPanel, (Engine::Component), (), (), (background, baseItem))
};

}
