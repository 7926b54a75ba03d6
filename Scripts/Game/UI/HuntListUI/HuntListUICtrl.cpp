/*
 * Runs the hunt list screen, where a scroll view shows one card for each chapter and at most one
 * card is open. The scroll view asks back through its events for the size and content of a card,
 * and both answers depend on expanded. Whatever changes expanded or the model's data must
 * therefore end in RefreshScrollView.
 */
#include "Scripts/Game/UI/HuntListUI/HuntListUICtrl.h"

#include "Engine/Animation/Tween.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "Scripts/Game/UI/HuntListUI/HuntListItem.h"
#include "Scripts/Game/UI/HuntListUI/HuntListModel.h"
#include "Scripts/Game/UI/HuntListUI/HuntListView.h"
#include "Scripts/Game/UI/HuntListUI/MonsterPreview.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(HuntListView)
REGISTER_COMPONENT(HuntListUICtrl)

void HuntListUICtrl::OnCreate() {
    view->closeBtn->Event_Clicked.Add(this, &UIBase::HideThisUI);
    auto& list = *view->scrollView;
    list.Initialize(false);
    // Must use the same test as the refresh handler below, or a card would get the size of an open
    // one and the content of a closed one.
    list.Event_OnCalculateItemSize.Add(this, [this](int index) { return HuntListItem::SizeOf(index == expanded); });
    list.Event_OnCreateScrollViewItem.Add(this, [this](Engine::SceneObject& item) {
        auto& card = *item.Get<HuntListItem>();
        card.Event_OnHuntListClick.Add(this, &HuntListUICtrl::Expand);
        // The preview itself is the listener, so the monster and its tile reach it without passing
        // through this class.
        card.Event_OnHuntListSubItemClick.Add(&*view->monsterPreview, &MonsterPreview::ShowMonsterPreview);
    });
    list.Event_OnRefreshScrollViewItem.Add(this, [this](Engine::SceneObject& item, int index) {
        item.Get<HuntListItem>()->SetData(index, index == expanded);
    });
    HuntListModel::Event_OnHuntListDataGet.Add(this, &HuntListUICtrl::RefreshScrollView);
    HuntListModel::Event_OnGetRewardCallBack.Add(this, &HuntListUICtrl::RefreshScrollView);
}

void HuntListUICtrl::OnShow(const UIArgs&) {
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear).SetMaskEnable(false);
    // Shows what the model already holds. The reply to the request below refreshes the list once
    // more through Event_OnHuntListDataGet.
    RefreshScrollView();
    HuntListModel::GetHuntListDataFromNet();
}

void HuntListUICtrl::RefreshScrollView() {
    view->scrollView->Refresh(static_cast<int>(HuntListModel::handBookDataList.size()), true);
}

// The open card closes, whichever was tapped.
void HuntListUICtrl::Expand(int index) {
    // With card 2 open, a tap on 2 gives none and a tap on 5 gives 5, which closes 2 as well.
    expanded = index == expanded ? none : index;
    RefreshScrollView();
    // Waits until 0.2 seconds after the refresh, then moves to the tapped card, even when the tap
    // has closed it.
    Engine::Delay(.2f, &Owner()).OnComplete([this, index] { view->scrollView->MoveTargetToCenterAnimated(index); });
}

}
