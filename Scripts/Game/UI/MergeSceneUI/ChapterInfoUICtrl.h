#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Label;
}

namespace Game {

// Names the chapter that the player has come to.
class ChapterInfoUICtrl : public Engine::Component {
public:
    void InitChaperInfos();
    void OnCreated() override;

private:
    Engine::Ref<Engine::Label> chaperNameText;
    BOOST_DESCRIBE_CLASS(ChapterInfoUICtrl, (Engine::Component), (), (), (chaperNameText))
};

}
