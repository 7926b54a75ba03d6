/*
 * Runs the choice of a server with two lists, one of areas and one of servers. OnCreate wires the
 * handlers and OnShow fills the lists. A picked area goes through SelectArea, which stores it in
 * ServerMgr and refreshes the area list, whose rows read it back from there. Picking a server just
 * closes the screen.
 */
#include "Scripts/Game/UI/LaunchUI/ServerSelectUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/UI/LaunchUI/ButtonChooseItem.h"
#include "Scripts/Game/UI/LaunchUI/ServerItemUI.h"
#include "Scripts/Game/UI/LaunchUI/ServerMgr.h"
#include "Scripts/Game/UI/LaunchUI/ServerSelectView.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

using namespace OrbFramework;
using Engine::SceneObject;

namespace Game {

REGISTER_COMPONENT(ServerSelectView)
REGISTER_COMPONENT(ServerSelectUICtrl)

constexpr int recommended = -1;
constexpr int serverCount = 1;  // this device

void ServerSelectUICtrl::OnCreate() {
    view->clostBtn->Event_Clicked.Add(this, &UIBase::HideThisUI);
    view->btnRecommend->Event_ClickButton.Add(this, [this](auto&) { SelectArea(recommended); });
    // Subscribes when a row is created, not when it is refreshed; otherwise each refresh would add
    // another handler to the same button.
    view->serverListScrollView->Event_OnCreateScrollViewItem.Add(this, [this](SceneObject& item) {
        item.Get<ButtonChooseItem>()->Event_ClickButton.Add(
            this, [this](const ButtonChooseItem& area) { SelectArea(area.AreaIndex()); });
    });
    // Rows count from 0 but areas from 1, so row 0 is area 1 and no area can equal the recommended
    // value of -1.
    view->serverListScrollView->Event_OnRefreshScrollViewItem.Add(this, [](SceneObject& item, int index) {
        item.Get<ButtonChooseItem>()->SetServerAreaInfo(index + 1);
        item.Get<ButtonChooseItem>()->SetBtnSprite(ServerMgr::currentServerAreaIndex);
    });
    view->serviceListScrollView->Event_OnCreateScrollViewItem.Add(this, [this](SceneObject& item) {
        item.Get<ServerItemUI>()->Event_OnServerSelect.Add(this, &UIBase::HideThisUI);
    });
    view->serviceListScrollView->Event_OnRefreshScrollViewItem.Add(
        this, [](SceneObject& item, int) { item.Get<ServerItemUI>()->ShowSelectImage(true); });
}

void ServerSelectUICtrl::OnShow(const UIArgs&) {
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear);
    view->btnHistory->SetNormalButtonInfo(Texts::myServers, recommended);
    view->btnRecommend->SetNormalButtonInfo(Texts::suggestedServers, recommended);
    // The number of servers doesn't depend on the area, so this list is filled here and not in
    // SelectArea.
    view->serviceListScrollView->Refresh(serverCount);
    // Each showing starts with the recommended servers again, whatever was picked before.
    SelectArea(recommended);
}

void ServerSelectUICtrl::SelectArea(int area) {
    // Stored before the refresh below, because the refresh handler of the rows reads it.
    ServerMgr::currentServerAreaIndex = area;
    view->btnRecommend->SetBtnSprite(area);
    view->serverListScrollView->Refresh(ServerMgr::singleAreaCount);
}

}
