/*
 * Sets up the home screen once and refreshes its parts each time it is shown. OnCreate publishes
 * Instance, which Home() dereferences, so Home() may be called only after that. The board is made
 * there too, so later shows keep the same one.
 */
#include "Scripts/Game/UI/MergeSceneUI/MainSceneUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Template.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/CommonComponent/AnimMgr/AnimMgr.h"
#include "Scripts/CommonComponent/CurrencyItemUICtrl.h"
#include "Scripts/Game/Adventure/GridMapMgr.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/NoviceGuide/NoviceGuideMgr.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"
#include "Scripts/Game/UI/DailyCountOfForgingGetUI/DailyCountOfForgingGetUICtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/ChapterInfoUICtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/ChestCtrlPanel.h"
#include "Scripts/Game/UI/MergeSceneUI/HeroStandPanel.h"
#include "Scripts/Game/UI/MergeSceneUI/HomeSceneObjectsUICtrl.h"
#include "Scripts/Game/UI/MergeSceneUI/MainSceneView.h"
#include "Scripts/Game/UI/MergeSceneUI/TaskPanel.h"

#include <gameNetworkData.pb.h>

namespace Game {

using OrbFramework::UIMgr;

// The view holds nothing but references, so it is registered beside the screen that uses it.
REGISTER_COMPONENT(MainSceneView)
REGISTER_COMPONENT(MainSceneUICtrl)

const MainSceneView& Home() { return *MainSceneUICtrl::Instance->view; }

void MainSceneUICtrl::OnCreate() {
    Instance = this;
    CurrencyItemUICtrl::Event_ClickCurrencyAction.Add(this, &MainSceneUICtrl::EventClickCurrencyAction);
    CreateBoard();
}

// Copies the GridMapMgr component from its template and hangs it under the hero stand panel, so
// the view and that panel must be linked by now.
void MainSceneUICtrl::CreateBoard() {
    const auto* content = OrbFramework::ResMgr::Load<Engine::Template>("GridMapMgr");
    auto* board = Instantiate(*content->Get<GridMapMgr>(), &view->heroStandPanel->Owner());
    board->Owner().SetSiblingIndex(0);  // below the list that can cover it
    board->Initializer();
    board->InitialzerFinger();
}

void MainSceneUICtrl::OnShow(const OrbFramework::UIArgs&) {
    PurchaseMgr::InitPurchaseModel();
    // Activated before the parts below it are filled.
    view->allUI->SetActive(true);
    view->chestCtrlPanel->Show();
    view->heroStandPanel->Show();
    view->taskPanel->RefreshTaskShow();
    view->chapterInfo->InitChaperInfos();
    view->homeSceneObjects->InitHomeObjects();
    // The guide darkens the screen, so the clouds unveil it first.
    if (GameMgr::LastState() == GameState::Login)
        AnimMgr::RunAfterSceneSwitchAnimation(&NoviceGuideMgr::CheckUnlockFirstChallengeGuide);
}

// Currencies without a case here do nothing when tapped.
void MainSceneUICtrl::EventClickCurrencyAction(int currencyType) {
    switch (currencyType) {
    case gameNetworkData::Box: UIMgr::ShowUI<DailyCountOfForgingGetUICtrl>(); break;
    // Shares the next case: both pass their own type on, so the one hint can offer either.
    case gameNetworkData::Banknote:
    case gameNetworkData::FatigueValue: CommonHintUICtrl::OfferMore(currencyType); break;
    case gameNetworkData::Copper: CommonHintUICtrl::ShowSources(currencyType); break;
    }
}

}
