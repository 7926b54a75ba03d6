/*
 * Declares a debug page whose widgets are listed for reflection, while its working state, an
 * account config and a saved colour, is kept apart.
 */
#pragma once

#include "Engine/Core/Math.h"
#include "Engine/Scene/Component.h"
#include "OrbFramework/Util/PlayerProfile.h"

namespace Engine {
// Names are enough here, as the members hold only Refs to these widgets; code that uses them must
// include their headers.
class Button;
class Dropdown;
class Toggle;
}

namespace Game {

// The developers' page for accounts, servers and the connection.
class DebugUI_AccountSubInterface : public Engine::Component {
public:
    void OnCreated() override;

private:
    void ShowConfig();
    void AskToClearAccount();
    void SetGreenScreen(bool isOn);
    void TestDisconnection(int index);

    Engine::Ref<Engine::Button> clearAccountButton;
    Engine::Ref<Engine::Toggle> accounmentToggle, greenScreenToggle, allUIToggle;
    Engine::Ref<Engine::Dropdown> gameServer, resourceServer, internetTest;
    BOOST_DESCRIBE_CLASS(DebugUI_AccountSubInterface, (Engine::Component), (), (),
                         (clearAccountButton, accounmentToggle, greenScreenToggle, allUIToggle, gameServer,
                          resourceServer, internetTest))
    OrbFramework::DebugAccountConfig config;
    Engine::Color mapBackground;  // before the green
};

}
