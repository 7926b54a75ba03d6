/*
 * Runs the screen that lists the adventures. Show passes the adventure to highlight, OnShow keeps
 * it and refreshes the list, and the refresh handler fills each card from BabelTowerModel by its
 * index.
 */
#include "Scripts/Game/UI/AdventureSelectUI/AdventureSelectUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Scene/SceneObject.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/Game/UI/AdventureSelectUI/AdventureSelectView.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

#include <stdexcept>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(AdventureSelectView)
REGISTER_COMPONENT(AdventureSelectUICtrl)

void AdventureSelectUICtrl::Show(AdventureSelectItem::Type standingOut) {
    UIMgr::ShowUI<AdventureSelectUICtrl>({standingOut});
}

void AdventureSelectUICtrl::OnCreate() {
    view->closeBtn->Event_Clicked.Add(this, &UIBase::HideThisUI);
    TwScrollView& cards = *view->selectAPScrollView;
    cards.Initialize(false);
    // Clicks are hooked on creation and not on refresh, so filling a card again adds no second
    // handler.
    cards.Event_OnCreateScrollViewItem.Add(this, [this](Engine::SceneObject& item) {
        item.Get<AdventureSelectItem>()->Event_OnItemBtnClick.Add(this, &AdventureSelectUICtrl::Event_OnItemBtnClick);
    });
    cards.Event_OnRefreshScrollViewItem.Add(this, [this](Engine::SceneObject& item, int index) {
        auto& card = *item.Get<AdventureSelectItem>();
        card.SetAdventureItemInfo(BabelTowerModel::adventureSelectItemInfos.at(index));
        // Set both ways at each refresh, so a card filled anew loses an old highlight. With no
        // adventure chosen the comparison is false for every card.
        card.highLightVfx->SetActive(card.AdventureType() == highLightAdventureType);
    });
}

void AdventureSelectUICtrl::OnShow(const UIArgs& args) {
    if (!args.IsEmpty()) highLightAdventureType = args.Get<AdventureSelectItem::Type>(0);
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear);
    view->selectAPScrollView->Refresh(static_cast<int>(BabelTowerModel::adventureSelectItemInfos.size()));
}

void AdventureSelectUICtrl::OnHide() {
    UIBase::OnHide();
    // Without this, a later opening without arguments would highlight the earlier choice again.
    highLightAdventureType.reset();
}

void AdventureSelectUICtrl::Event_OnItemBtnClick(const AdventureSelectItem::Info& info) {
    // Throws before the screen is hidden, so it stays open for a type other than Tower.
    if (info.adventureType != AdventureSelectItem::Type::Tower)
        throw std::out_of_range(Format("no way leads to adventure {0}", info.adventureType));
    UIMgr::HideUI(*this);
}

}
