/*
 * Counts down the time for a tower floor and leads home when it runs out or the player gives up.
 * Each step compares the floor on display with the battle's current one and starts the countdown
 * afresh when they differ, so successive floors need no new show. The pause button stops time and
 * asks; both ways out of the dialog deal with the stopped time.
 */
#include "Scripts/Game/UI/TowerUI/TowerSceneUICtrl.h"

#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/Game/Manage/SceneMgr.h"
#include "Scripts/Game/NewBattle/GameModelMgr.h"
#include "Scripts/Game/NewBattle/System/TowerBattleSystem.h"
#include "Scripts/Game/UI/TowerUI/TowerSceneView.h"
#include "Scripts/Game/Util/ComUtil.h"
#include "Scripts/Game/Util/ConstValue.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(TowerSceneView)
REGISTER_COMPONENT(TowerSceneUICtrl)

// Nobody wins or falls behind the clouds.
static void GoHome() {
    // Stopped before the switch, so the battle stands still while the clouds close.
    Engine::Time::SetScale(0);
    SceneMgr::SwitchBehindClouds(GameState::ChallengeMap, GameState::MergeScene);
}

void TowerSceneUICtrl::OnCreate() { view->pauseButton->Event_Clicked.Add(this, &TowerSceneUICtrl::OnPauseButtonClick); }

void TowerSceneUICtrl::OnShow(const UIArgs&) { BeginFloor(); }

// Each floor has its full time.
void TowerSceneUICtrl::BeginFloor() {
    constexpr int timeLimit = 2301;
    remainTimer = static_cast<float>(ConstValue(timeLimit));
    // Remembered so that OnStep notices when the battle has moved on to another floor.
    shownFloor = GameModelMgr::Tower().CurLevel;
    TextExpansion::SetText(view->curLevelText, Texts::floorNumber, shownFloor);
}

void TowerSceneUICtrl::OnStep() {
    if (shownFloor != GameModelMgr::Tower().CurLevel) BeginFloor();
    view->remainTimeText->SetText(ComUtil::ConvertSecondsToCountdown_Colon(remainTimer));
    // Time runs only while a battle is on. Once it has run out this returns early, so GoHome below
    // is called just once for a floor.
    if (remainTimer <= 0 || !GameModelMgr::CurModel() || !GameModelMgr::Tower().GameSwitch()) return;
    remainTimer -= Engine::Time::Delta();
    if (remainTimer <= 0) GoHome();
}

void TowerSceneUICtrl::OnPauseButtonClick() {
    Engine::Time::SetScale(0);
    // Goes back to the battle's own speed, which need not be 1.
    auto goOn = [] { GameModelMgr::SetBattleTimeScale(GameModelMgr::BattleTimeScale()); };
    ComUtil::ShowDialog_TwoButton("", L10Mgr::GetText(Texts::leaveFloorQuestion),
                                  L10Mgr::GetText(Texts::leaveFloorConfirm), L10Mgr::GetText(Texts::leaveFloorCancel),
                                  &GoHome, goOn);
}

}
