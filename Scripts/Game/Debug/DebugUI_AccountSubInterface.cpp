/*
 * Runs the developers' page for accounts, servers and connection tests. OnCreated first shows the
 * stored account config and connects the controls that change it, then fills the list of tests and
 * hides what the present kind of build shouldn't offer. Changes to the config go through one
 * member that is saved whole each time, while the other controls act straight on the UI root, the
 * map camera or the network.
 */
#include "Scripts/Game/Debug/DebugUI_AccountSubInterface.h"

#include "Engine/Drawing/Camera.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Dropdown.h"
#include "Engine/Widgets/Toggle.h"
#include "OrbFramework/Module/NetMgr/DisconnectionType.h"
#include "OrbFramework/Module/NetMgr/GameNetMgr.h"
#include "OrbFramework/Module/NetMgr/ServerSettings.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/GameConfig.h"
#include "Scripts/Game/Adventure/ScreenGestureTool.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/Manage/LaunchMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/Util/ComUtil.h"

#include <optional>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(DebugUI_AccountSubInterface)

struct DisconnectionTest {
    const char* name;
    // Without a type, choosing the entry does nothing.
    std::optional<DisconnectionType> type;
    float delay = 0;  // seconds
};
// The dropdown is filled from this array, so an entry's place here is the index that
// TestDisconnection receives. The first must stay without a type, since the dropdown goes back to
// it after each test.
static const DisconnectionTest disconnectionTests[] = {
    {"断线测试", std::nullopt},
    {"断线重连(回滚)", DisconnectionType::Test_MaulDisconnectRollback},
    {"断线重连(不回滚)", DisconnectionType::Test_MaulDisconnectNoRollback},
    {"自动重连", DisconnectionType::AutoReconnect},
    {"下次操作断线重连", DisconnectionType::NetworkConnectionChanged},
    {"下次操作自动重连", std::nullopt},
    {"5秒后断线重连", DisconnectionType::Test_MaulDisconnectRollback, 5},
};

void DebugUI_AccountSubInterface::OnCreated() {
    ShowConfig();
    clearAccountButton->Event_Clicked.Add(this, &DebugUI_AccountSubInterface::AskToClearAccount);
    greenScreenToggle->Event_Changed.Add(this, &DebugUI_AccountSubInterface::SetGreenScreen);
    // On means hidden. The green screen switches the same root, so whichever toggle changed last
    // decides.
    allUIToggle->Event_Changed.Add(this, [](bool isOn) { UIMgr::UIRoot().SetActive(!isOn); });

    std::vector<std::string> tests;
    for (const auto& test : disconnectionTests) tests.push_back(test.name);
    internetTest->SetOptions(tests);
    internetTest->Event_Changed.Add(this, &DebugUI_AccountSubInterface::TestDisconnection);

    // The server lists are hidden in two cases, if IsExperience or IsAdCreatives holds; the
    // toggles and the tests only in the first.
    const bool isTest = GameConfig::IsExperience();
    for (const auto& dropdown : {gameServer, resourceServer})
        dropdown->Owner().SetActive(!isTest && !GameConfig::IsAdCreatives());
    for (const auto& toggle : {accounmentToggle, allUIToggle}) toggle->Owner().SetActive(!isTest);
    internetTest->Owner().SetActive(!isTest);
}

// Each change is kept at once.
void DebugUI_AccountSubInterface::ShowConfig() {
    std::vector<std::string> servers;
    for (const ServerPreset& server : LaunchMgr::Asset_Server_List()) servers.push_back(server.name);
    // The options come before SetValue below, which picks one of them by index.
    resourceServer->SetOptions(servers);

    // Values are set before the handlers are added, so that showing the config doesn't save it
    // again. Each handler then changes one field and saves the whole config, which keeps the other
    // two as they are.
    config = PlayerProfile::LoadAccountConfig();
    gameServer->SetValue(config.gameServer);
    resourceServer->SetValue(config.resourceServer);
    accounmentToggle->SetOn(config.accountmentToggle);
    gameServer->Event_Changed.Add(this, [this](int index) {
        config.gameServer = index;
        PlayerProfile::SaveAccountConfig(config);
    });
    resourceServer->Event_Changed.Add(this, [this](int index) {
        config.resourceServer = index;
        PlayerProfile::SaveAccountConfig(config);
    });
    accounmentToggle->Event_Changed.Add(this, [this](bool isOn) {
        config.accountmentToggle = isOn;
        PlayerProfile::SaveAccountConfig(config);
    });
}

void DebugUI_AccountSubInterface::AskToClearAccount() {
    // The account is cleared only once the dialog's button is pressed. The restart comes last,
    // after both calls that clear the data.
    ComUtil::ShowDialog_OneButton_CloseButton("清除账号", "确认要清除账号么？", "清除", [] {
        PlayerModel::ResetAccountData();
        PlayerProfile::DeleteAccountData();
        GameMgr::RestartTheGame();
    });
}

void DebugUI_AccountSubInterface::SetGreenScreen(bool isOn) {
    Engine::Camera& camera = ScreenGestureTool::Instance->MapCamera();
    // Kept only when switching on; at switching off the camera is already green, and its own
    // colour would be lost.
    if (isOn) mapBackground = camera.BackgroundColor();
    camera.SetBackgroundColor(isOn ? Engine::Color{0, 1, 0, 1} : mapBackground);
    UIMgr::UIRoot().SetActive(!isOn);
}

void DebugUI_AccountSubInterface::TestDisconnection(int index) {
    const DisconnectionTest& test = disconnectionTests[index];
    // Back to the first entry, so that the same test can be chosen again. With a notification this
    // method would be called once more, for index 0.
    internetTest->SetValueWithoutNotify(0);
    if (!test.type) return;
    // The type is copied into the lambda, which may run long after this method has returned. The
    // argument is unused and only fits the timer's callback.
    auto disconnect = [type = *test.type](const std::any&) { GameNetMgr::GameNetwork->CloseConnect(type); };
    // The last entry's delay of 5 goes through the timer; the others have 0 and disconnect at
    // once.
    if (test.delay > 0)
        TimerMgr::StartTimerWithTimeInterval(test.delay, disconnect);
    else
        disconnect({});
}

}
