/*
 * Draws the shop's two rows of offers and their countdowns from the model's data. Showing the
 * screen, a change of a group and a finished purchase all lead to the same full refresh, so
 * nothing about the offers is kept here. Taps on currencies arrive by a static event and are
 * sorted out by type.
 */
#include "Scripts/Game/UI/ScoreShopUI/ScoreShopUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "Scripts/CommonComponent/Countdown.h"
#include "Scripts/CommonComponent/CurrencyItemUICtrl.h"
#include "Scripts/CommonComponent/ShowEach.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"
#include "Scripts/Game/UI/ScoreShopUI/ScoreShopItem.h"
#include "Scripts/Game/UI/ScoreShopUI/ScoreShopModel.h"
#include "Scripts/Game/UI/ScoreShopUI/ScoreShopView.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(ScoreShopView)
REGISTER_COMPONENT(ScoreShopUICtrl)

using Model = ScoreShopModel;

void ScoreShopUICtrl::OnCreate() {
    view->closeBtn->Event_Clicked.Add(this, &UIBase::HideThisUI);
    CurrencyItemUICtrl::Event_ClickCurrencyAction.Add(this, [](int type) { OnCurrencyClick(type); });
    // The event names the group that changed, yet Refresh draws both.
    Model::Event_RefreshScoreShopList.Add(this, &ScoreShopUICtrl::Refresh);
    Model::Event_BuyItemSucceed.Add(this, &ScoreShopUICtrl::Refresh);
}

void ScoreShopUICtrl::OnShow(const UIArgs&) {
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear).SetMaskEnable(false);
    Refresh();
}

void ScoreShopUICtrl::Refresh() {
    // Binds each group to the widgets of its row by reference, so the table is good only within
    // this call.
    const struct {
        const Model::Group& group;
        const std::vector<Engine::Ref<ScoreShopItem>>& items;
        Countdown& time;
    } rows[] = {{Model::GroupData(1), view->scoreShopListTop, *view->firstTimeText},
                {Model::GroupData(2), view->scoreShopListBottom, *view->secondTimeText}};
    for (const auto& [group, items, time] : rows) {
        time.Run(group.nextrefreshtime());
        ShowEach(items, group.shopdatalist(),
                 [](ScoreShopItem& item, const Model::Offer& offer) { item.SetScoreShopIemInfo(offer); });
    }
}

void ScoreShopUICtrl::OnCurrencyClick(int type) {
    // Taps on other currencies come here too and are passed over.
    if (type == gameNetworkData::ScoreShop) CommonHintUICtrl::ShowSources(type);
}

}
