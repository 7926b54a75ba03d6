#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Button;
}

namespace Game {

// What belongs to the home scene alone and makes room for a battle: the picture, the buttons.
class HomeSceneObjectsUICtrl : public Engine::Component {
public:
    void OnCreated() override;

private:
    void OnSettingBtnClick();

    Engine::Ref<Engine::Button> settingtBtn;
    BOOST_DESCRIBE_CLASS(HomeSceneObjectsUICtrl, (Engine::Component), (), (), (settingtBtn))
};

}
