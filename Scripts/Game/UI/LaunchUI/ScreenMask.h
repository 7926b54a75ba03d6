#pragma once

#include "Engine/Scene/Component.h"

namespace Engine {
class Button;
class Label;
}

namespace Game {

enum class LaunchProgress;

// Lies over all screens as long as the program lives: who plays which build, and how far the launch has come, in one
// small line for bug reports; and a way to the repair screen.
class ScreenMask : public Engine::Component {
public:
    void OnCreated() override;
    void RefreshGameInfo(LaunchProgress progress);

private:
    void OnRepairButtonClick();

    Engine::Ref<Engine::Label> gameInfo;
    Engine::Ref<Engine::Button> repairButton;
    BOOST_DESCRIBE_CLASS(ScreenMask, (Engine::Component), (), (), (gameInfo, repairButton))
};

}
