/*
 * Shows the known servers and lets a developer enter as another account or finish the launch
 * directly. OnCreated adds this machine's own address to the list and connects the buttons;
 * OnStart fills in the present account number. EnterGame saves the typed number as the account and
 * then reconnects, while the other button works only in the login state.
 */
#include "Scripts/Game/Debug/TmpForLogin.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Dropdown.h"
#include "Engine/Widgets/InputField.h"
#include "OrbFramework/Module/NetMgr/Socket/SocketBase.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/GameLink.h"
#include "OrbFramework/Util/ParseText.h"
#include "OrbFramework/Util/PlayerProfile.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/Manage/LaunchMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"

#include <algorithm>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(TmpForLogin)

// This machine may run a server of its own.
static std::string OwnServer() {
    std::string server;
    for (const std::string& address : SocketBase::LocalIP()) {
        if (address.find(':') != address.npos) continue;  // IPv6
        Debug::LogI(address);
        // Each IPv4 address replaces the one before, so the last wins; with none the result is
        // empty.
        server = "本机_" + address + ":8867";
    }
    return server;
}

void TmpForLogin::OnCreated() {
    std::string own = OwnServer();
    if (!std::ranges::count(serverAddress, own)) serverAddress.insert(serverAddress.begin(), own);
    dropdown->SetOptions(serverAddress);
    // Once the own server has been put in front, index 1 is the first of the servers that were
    // there before.
    dropdown->SetValue(1);
    dropdown->SetInteractable(false);
    btnEnterGame->Event_Clicked.Add(this, &TmpForLogin::EnterGame);
    btnJumpServer->Event_Clicked.Add(this, [] {
        if (GameMgr::CurrentState() != GameState::Login) return;
        LaunchMgr::CreateLoginData();
        GameMgr::LaunchCompleted();
    });
}

// What the present player has done is saved before the launch begins anew.
void TmpForLogin::EnterGame() {
    if (inputUserId->Text().empty()) return GameLink::ShowToast("账号不能为空");
    // Text such as "abc" becomes 0 and is refused by the check below, along with 0 and negative
    // numbers.
    int userId = ParseNumber<int>(inputUserId->Text()).value_or(0);
    if (userId < 1) return GameLink::ShowToast("需要输入正确的账号");
    PlayerAccountData account;
    account.userId = userId;
    // Saved before the reconnect, so that the new launch can find this account.
    PlayerProfile::SaveAccountData(account);
    GameMgr::OnGameClientManualReconnect();
}

void TmpForLogin::OnStart() { inputUserId->SetText(std::to_string(PlayerModel::PlayerAccountData.userId)); }

}
