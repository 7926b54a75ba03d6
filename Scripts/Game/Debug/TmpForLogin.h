#pragma once

#include "Engine/Scene/Component.h"

#include <string>
#include <vector>

namespace Engine {
class Button;
class Dropdown;
class InputField;
}

namespace Game {

// For developers, on the launch screen: which servers there are, who would play, and straight into the game.
class TmpForLogin : public Engine::Component {
public:
    void OnCreated() override;
    void OnStart() override;

private:
    // As the account with this number.
    void EnterGame();

    std::vector<std::string> serverAddress;
    Engine::Ref<Engine::Dropdown> dropdown;
    Engine::Ref<Engine::Button> btnEnterGame, btnJumpServer;
    Engine::Ref<Engine::InputField> inputUserId;
    BOOST_DESCRIBE_CLASS(TmpForLogin, (Engine::Component), (), (),
                         (serverAddress, dropdown, btnEnterGame, btnJumpServer, inputUserId))
};

}
