/*
 * Keeps a status line and a repair button up to date through events. A change of launch progress
 * rewrites the line, entering a game state shows or hides the button, and a click on the button
 * opens the repair screen.
 */
#include "Scripts/Game/UI/LaunchUI/ScreenMask.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/Format.h"
#include "OrbFramework/Util/GameConfig.h"
#include "Scripts/Game/Manage/GameAnalysisMgr.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/Manage/LaunchMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/SDK/MWKestrelCallNative.h"
#include "Scripts/Game/UI/RepairUI/RepairUICtrl.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(ScreenMask)

void ScreenMask::OnCreated() {
    repairButton->Event_Clicked.Add(this, &ScreenMask::OnRepairButtonClick);
    LaunchMgr::Event_OnLaunchProgressChanged.Add(this, &ScreenMask::RefreshGameInfo);
    GameMgr::OnGameStateEnter.Add(
        this, [this](GameState, GameState state) { repairButton->Owner().SetActive(state == GameState::Login); });
}

void ScreenMask::RefreshGameInfo(LaunchProgress progress) {
    // Joins four parts with underscores: user 42 at progress 3 gives a line that starts with 42_
    // and ends with _3. The user id is read at this moment, so a later change shows only after the
    // next call.
    gameInfo->SetText(Format("{0}_{1}_{2}_{3}", PlayerModel::PlayerAccountData.userId,
                             MWKestrelCallNative::GetAppVersion(), GameConfig::Config.buildTimestamp,
                             static_cast<int>(progress)));
}

void ScreenMask::OnRepairButtonClick() {
    GameAnalysisMgr::GameAnalysisMethod(2908);
    UIMgr::ShowUI<RepairUICtrl>();
}

}
