/*
 * Lists the tower's floors in a scroll view that asks for its items through events: one handler
 * wires a new item's click, the other fills an item for an index. The list is refreshed and
 * centred on the current floor on each show and whenever the tower count changes. A click on an
 * item leads to the battle scene as long as a floor is left.
 */
#include "Scripts/Game/UI/TowerUI/TowerUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "Scripts/Game/Manage/SceneMgr.h"
#include "Scripts/Game/NewBattle/TowerModel.h"
#include "Scripts/Game/UI/TowerUI/TowerItem.h"
#include "Scripts/Game/UI/TowerUI/TowerView.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(TowerView)
REGISTER_COMPONENT(TowerUICtrl)

void TowerUICtrl::OnCreate() {
    view->closeBtn->Event_Clicked.Add(this, &UIBase::HideThisUI);
    TwScrollView& floors = *view->babelUIAPScrollView;
    floors.Initialize(false);
    // Listens here, at creation, and not at refresh: an item is refreshed many times, and each
    // time would add one more listener.
    floors.Event_OnCreateScrollViewItem.Add(this, [this](Engine::SceneObject& item) {
        item.Get<TowerItem>()->Event_OnSelfClick.Add(this, &TowerUICtrl::Event_OnTowerItemClick);
    });
    floors.Event_OnRefreshScrollViewItem.Add(
        this, [](Engine::SceneObject& item, int index) { item.Get<TowerItem>()->SetBabelTowerInfo(index); });
    TowerModel::Event_TowerCountChange.Add(this, &TowerUICtrl::RefreshTowerScrollView);
}

void TowerUICtrl::OnShow(const UIArgs&) {
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear).SetMaskEnable(false);
    RefreshTowerScrollView();
}

void TowerUICtrl::RefreshTowerScrollView() {
    view->allCleared->SetActive(!TowerModel::HasCurrentFloor());
    int count = static_cast<int>(TowerModel::AllTowerTableData.size());
    view->babelUIAPScrollView->Refresh(count, true);
    // Floors count from 1, indices from 0: floor 5 of 30 centres index 4. Past the last floor, 31
    // is held to 30 and centres index 29.
    view->babelUIAPScrollView->MoveTargetToCenterAnimated(std::min(TowerModel::CurrentTower, count) - 1);
}

void TowerUICtrl::Event_OnTowerItemClick() {
    // The click doesn't say which floor it came from; all that is asked is whether one is left to
    // fight.
    if (TowerModel::HasCurrentFloor()) SceneMgr::SwitchBehindClouds(GameState::MergeScene, GameState::ChallengeMap);
}

}
