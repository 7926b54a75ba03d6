#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Button;
class Dropdown;
class Image;
}

namespace Game {

// The developers' page for heroes: picks one, to have it or to let it grow.
class DebugUI_HeroMenus : public Engine::Component {
public:
    void OnCreated() override;

private:
    void ShowHero();
    void RaiseHero();
    int HeroId() const;

    Engine::Ref<Engine::Image> heroImage;
    Engine::Ref<Engine::Dropdown> dropDown;
    Engine::Ref<Engine::Button> button;
    BOOST_DESCRIBE_CLASS(DebugUI_HeroMenus, (Engine::Component), (), (), (heroImage, dropDown, button))
};

}
