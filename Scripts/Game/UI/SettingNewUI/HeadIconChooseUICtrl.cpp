/*
 * Offers the avatars in a scrolling list and applies a tap at once through the player's model. The
 * list calls back twice: to wire the tap of a new item and to fill an item for an index. Both
 * handlers are in place before OnShow refreshes it.
 */
#include "Scripts/Game/UI/SettingNewUI/HeadIconChooseUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/SettingNewUI/HeadChooseItem.h"
#include "Scripts/Game/UI/SettingNewUI/HeadIconChooseView.h"
#include "Scripts/Game/UI/SettingNewUI/SettingNewModel.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

using namespace OrbFramework;
using Engine::SceneObject;

namespace Game {

REGISTER_COMPONENT(HeadIconChooseView)
REGISTER_COMPONENT(HeadIconChooseUICtrl)

void HeadIconChooseUICtrl::OnCreate() {
    view->closeBtn->Event_Clicked.Add(this, &UIBase::HideThisUI);
    // Nothing is left to confirm, since the tap has already set the avatar.
    view->buttonConfirm->Event_Clicked.Add(this, &UIBase::HideThisUI);
    view->aPScrollView->Initialize(false);
    view->aPScrollView->Event_OnCreateScrollViewItem.Add(this, [this](SceneObject& item) {
        item.Get<HeadChooseItem>()->OnSelect.Add(this, &HeadIconChooseUICtrl::OnAvatarSelect);
    });
    // Indexes start at 0 and avatar ids at 1, so index 4 shows avatar 5.
    view->aPScrollView->Event_OnRefreshScrollViewItem.Add(
        this, [](SceneObject& item, int index) { item.Get<HeadChooseItem>()->InitItemInfo(index + 1); });
}

void HeadIconChooseUICtrl::OnShow(const UIArgs&) {
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear);
    view->aPScrollView->Refresh(SettingNewModel::HeadIconCount());
}

void HeadIconChooseUICtrl::OnAvatarSelect(int avatarId) {
    PlayerModel::ModifyAvatar(avatarId);
    // Moves the mark from the old avatar to the new one.
    view->aPScrollView->Refresh(SettingNewModel::HeadIconCount(), true);
}

}
