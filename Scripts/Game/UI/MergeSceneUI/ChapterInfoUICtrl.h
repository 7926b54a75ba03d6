#pragma once

#include "Engine/Scene/Component.h"

#include <cstdint>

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
    void OnChanged(int64_t, int64_t) { InitChaperInfos(); }

    Engine::Ref<Engine::Label> chaperNameText;
    BOOST_DESCRIBE_CLASS(ChapterInfoUICtrl, (Engine::Component), (), (), (chaperNameText))
};

}
