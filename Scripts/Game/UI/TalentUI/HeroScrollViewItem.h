#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"

namespace Engine {
class Button;
class Image;
class Label;
}
namespace OrbFramework {
class TwSlider;
}
namespace gameNetworkData {
class HeroData;
}

namespace Game {

// A hero who may go into a training room. One who is in a room already is marked, and can't be chosen.
class HeroScrollViewItem : public Engine::Component {
public:
    Engine::Event<int> Event_OnHeroItemClick;  // the hero

    void SetHeroScrollViewItem(const gameNetworkData::HeroData& hero);

    void OnCreated() override;

private:
    static bool HeroTraning(int hero);

    Engine::Ref<Engine::Image> heroHead, heroQuality, jobsIcon;
    Engine::Ref<OrbFramework::TwSlider> progress;
    Engine::Ref<Engine::Label> progressTxt, heroLv;
    Engine::Ref<Engine::SceneObject> maskGo;
    Engine::Ref<Engine::Button> selfBtn;
    BOOST_DESCRIBE_CLASS(HeroScrollViewItem, (Engine::Component), (), (),
                         (heroHead, heroQuality, jobsIcon, progress, progressTxt, heroLv, maskGo, selfBtn))
    int heroId = 0;
};

}
