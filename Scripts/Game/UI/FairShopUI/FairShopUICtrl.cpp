/*
 * Shows the market's stalls and the time until the next draw, and asks before a paid one. What is
 * on sale stays in FairShopModel: its events lead to Refresh, which rebuilds all stalls from the
 * model's list. A paid draw goes from the button through a dialog to ConfirmRefreshCallBack, then
 * to the model, whose event brings the new goods back here.
 */
#include "Scripts/Game/UI/FairShopUI/FairShopUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/TimerMgr/TimeUtil.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/CommonComponent/AnimMgr/AnimMgr.h"
#include "Scripts/CommonComponent/Countdown.h"
#include "Scripts/CommonComponent/PriceButton.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"
#include "Scripts/Game/UI/FairShopUI/FairShopGoodsItem.h"
#include "Scripts/Game/UI/FairShopUI/FairShopModel.h"
#include "Scripts/Game/UI/FairShopUI/FairShopView.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(FairShopView)
REGISTER_COMPONENT(FairShopUICtrl)

using Model = FairShopModel;

void FairShopUICtrl::OnCreate() {
    view->closeBtn->Event_Clicked.Add(this, &UIBase::HideThisUI);
    view->helpBtn->Event_Clicked.Add(this, [] { OnHelpBtnClick(); });
    view->refreshBtn->Event_Buy.Add(this, [] { OnRefreshBtnClick(); });
    Model::Event_BuyItemSucceed.Add(this, &FairShopUICtrl::Refresh);
    Model::Event_RefrshtFairShopGoodsDataSucceed.Add(this, [this] {
        Refresh();
        // The stalls are dealt out after Refresh, so they already carry the new goods. A purchase
        // only refreshes and deals nothing.
        for (size_t i = 0; i < view->goodsList.size(); i++) AnimMgr::PlayDealAnimation(view->goodsList[i]->Owner(), i);
    });
}

void FairShopUICtrl::OnShow(const UIArgs&) {
    view->refreshBtn->SetPrice({gameNetworkData::Banknote, Model::refreshPrice()});
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear).SetMaskEnable(false);
    Refresh();
}

static std::string TimeLeft(float seconds) {
    return L10Mgr::GetText(Texts::marketRestocksIn,
                           Format("<color=#B3F092>{0}</color>", TimeUtil::ConvertSecondsToDateTime_Colon(seconds)));
}

void FairShopUICtrl::Refresh() {
    view->timeText->Run(Model::shopData().refreshtime(), &TimeLeft);
    // The list may lack some fields, so every stall is emptied before those with goods are filled.
    for (const auto& item : view->goodsList) item->ShowEmpty();
    // Fields count from 1 and stalls from 0: field 1 goes to index 0, field 9 to index 8. A field
    // beyond the view's list makes at() throw.
    for (const auto& slot : Model::shopData().list())
        view->goodsList.at(static_cast<size_t>(slot.field() - 1))->SetFairShopGoodsItemShow(slot);
}

void FairShopUICtrl::OnHelpBtnClick() {
    // ShowUI can return null, and then no dialog is filled in.
    if (auto* hint = UIMgr::ShowUI<CommonHintUICtrl>({CommonHintType::Type_OneBtn}))
        hint->CommonHint_OneBtn({}, Texts::aboutMarketTitle, Texts::aboutMarket, Texts::gotIt, true);
}

void FairShopUICtrl::OnRefreshBtnClick() {
    if (auto* hint = UIMgr::ShowUI<CommonHintUICtrl>({CommonHintType::Type_TwoBtn}))
        hint->CommonHint_TwoBtn({}, &ConfirmRefreshCallBack, Texts::restockTitle,
                                L10Mgr::GetText(Texts::restockQuestion, Model::refreshPrice()), Texts::restockCancel,
                                Texts::restockConfirm, CommonHintBtn::Yellow, CommonHintBtn::Green);
}

// The balance is tested here, on confirmation, because RefreshtFairShopData deducts the price
// without looking. The player may have spent banknotes since the dialog opened.
void FairShopUICtrl::ConfirmRefreshCallBack() {
    using gameNetworkData::Banknote;
    PlayerModel::PlayerAttributeGreaterThan(Banknote, Model::refreshPrice())
        ? Model::RefreshtFairShopData(Model::refreshPrice())
        : CommonHintUICtrl::ShowShortage({Banknote, Model::refreshPrice()});
}

}
