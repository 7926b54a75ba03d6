/*
 * Opens the server selection screen; no list is filled here.
 */
#include "Scripts/Game/UI/LaunchUI/ServerMgr.h"

#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/UI/LaunchUI/ServerSelectUICtrl.h"

namespace Game {

void ServerMgr::InitServerListData() { OrbFramework::UIMgr::ShowUI<ServerSelectUICtrl>(); }

}
