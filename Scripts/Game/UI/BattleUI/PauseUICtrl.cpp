/*
 * Shows what a chapter battle has brought so far and lets the player go on or go home. Close and
 * continue just hide the screen; the home button first books the drops and switches the scene.
 * Hiding sets the battle's time scale back to 1. The drops are read from the current chapter at
 * each use, so no copy here can become outdated.
 */
#include "Scripts/Game/UI/BattleUI/PauseUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/CommonComponent/BaseItemUI.h"
#include "Scripts/CommonComponent/RewardSlots.h"
#include "Scripts/Game/Manage/SceneMgr.h"
#include "Scripts/Game/NewBattle/GameModelMgr.h"
#include "Scripts/Game/NewBattle/System/BonusMgr.h"
#include "Scripts/Game/NewBattle/System/ChapterBattleSystem.h"
#include "Scripts/Game/UI/BattleUI/PauseView.h"
#include "Scripts/Game/UI/CommonAwardUI/Celebrations.h"
#include "Scripts/Game/UI/MergeSceneUI/HomeSceneObjectsUICtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/MainSceneUICtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/MainSceneView.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(PauseView)
REGISTER_COMPONENT(PauseUICtrl)

static const std::vector<Article>& Drops() { return GameModelMgr::Chapter().BonusCardMgr->REWARD_DIC; }

void PauseUICtrl::OnCreate() {
    view->buttonGoHome->Event_Clicked.Add(this, &PauseUICtrl::OnButtonGoHomeClick);
    view->buttonContinue->Event_Clicked.Add(this, &UIBase::HideThisUI);
    view->buttonClose->Event_Clicked.Add(this, &UIBase::HideThisUI);
}

void PauseUICtrl::OnShow(const UIArgs&) {
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear);
    // Done on each pause, before it is known whether the player goes home; without a home screen
    // there is nothing to prepare.
    if (auto home = MainSceneUICtrl::Instance) home->view->homeSceneObjects->PrepareReturn();
    // Without drops the whole block is hidden, not just its slots.
    view->drops->SetActive(!Drops().empty());
    RewardSlots::Show(view->items, *view->aPScrollView, Drops());
}

// However it closes. At normal speed, also after a faster battle.
void PauseUICtrl::OnHide() { GameModelMgr::SetBattleTimeScale(1); }

// The guide looks for its place when a screen goes: by then the home scene must be back.
void PauseUICtrl::OnButtonGoHomeClick() {
    // Comes first because Drops() reads from the chapter that the switch leaves. It adds the drops
    // to what the player owns and also queues them to fly to their counters at home.
    Celebrations::BringHome(Drops());
    SceneMgr::SwitchScene(GameState::AdventureScene, GameState::MergeScene);
    HideThisUI();
}

}
