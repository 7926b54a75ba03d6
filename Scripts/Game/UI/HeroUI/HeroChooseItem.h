/*
 * Declares a list entry that is filled from outside and can be filled again for another hero. Its
 * widgets are private and bound through the Boost.Describe list, so a new one has to be named
 * there too.
 */
#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Button;
class Image;
class Label;
}
namespace gameNetworkData {
class HeroData;
}
namespace OrbFramework {
class TwSlider;
}

namespace Game {

class StatusDotComponent;

// A hero in the list: who it is, how strong, and how far from its next level. A tap opens its info screen.
class HeroChooseItem : public Engine::Component {
public:
    using HeroData = gameNetworkData::HeroData;

    // The battle type decides whose seats count for the check mark, and is passed on to the info
    // screen on a tap.
    void SetHeroChooseItemInfo(const HeroData& hero, int battleType);
    void OnCreated() override;

private:
    void SetMaskShow(const HeroData& hero);
    void SetLevelShow(const HeroData& hero);

    Engine::Ref<Engine::Button> thisBtn;
    Engine::Ref<Engine::Image> qualityImg, heroHandImg, heroTypeImg;
    Engine::Ref<Engine::SceneObject> orangeVFX, purpleVFX;
    Engine::Ref<Engine::Label> heroPowerText, heroLevelText, heroDebrisText;
    Engine::Ref<Engine::Image> heroLevelBg, heroLevelSliderFront;
    Engine::Ref<OrbFramework::TwSlider> heroLevelSlider;
    // The mask's object and its image are switched separately: the object may be on while the
    // image is off.
    Engine::Ref<Engine::Image> mask, checkIcon;
    Engine::Ref<StatusDotComponent> redDot;
    BOOST_DESCRIBE_CLASS(HeroChooseItem, (Engine::Component), (), (),
                         (thisBtn, qualityImg, heroHandImg, heroTypeImg, orangeVFX, purpleVFX, heroPowerText,
                          heroLevelText, heroDebrisText, heroLevelBg, heroLevelSliderFront, heroLevelSlider, mask,
                          checkIcon, redDot))

    int templateId = 0;
    // Holds until the first fill brings the caller's own type.
    int curBattleType = 1;
};

}
