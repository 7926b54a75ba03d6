#include "Scripts/Game/UI/DailyCountOfForgingGetUI/DailyCountOfForgingGetUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIComponent/ImageExpand.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/CommonComponent/BaseItemUI.h"
#include "Scripts/CommonComponent/PriceButton.h"
#include "Scripts/Game/UI/DailyCountOfForgingGetUI/DailyCountOfForgingGetModel.h"
#include "Scripts/Game/UI/DailyCountOfForgingGetUI/DailyCountOfForgingGetView.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(DailyCountOfForgingGetView)
REGISTER_COMPONENT(DailyCountOfForgingGetUICtrl)

using Model = DailyCountOfForgingGetModel;

void DailyCountOfForgingGetUICtrl::OnCreate() {
    _view->closeButton->Event_Clicked.Add(this, &UIBase::HideThisUI);
    _view->adBtn->Event_Clicked.Add(this, [] { OnAdBtnClick(); });
    _view->buyBtn->Event_Buy.Add(this, [] { Model::Buy(BuyType::Price); });
    Model::OnBuyTypeLeftCountChanged.Add(this, &DailyCountOfForgingGetUICtrl::UpdateShow);
}

void DailyCountOfForgingGetUICtrl::OnShow(const UIArgs&) {
    TransformExpansion::PlayUIAnimation(*_view->outLine, UIAnimationEnum::Appear);
    UpdateShow();
}

void DailyCountOfForgingGetUICtrl::UpdateShow() {
    const int free = Model::GetBuyTypeLeftCount(BuyType::Free), adverts = Model::GetBuyTypeLeftCount(BuyType::Ad),
              paid = Model::GetBuyTypeLeftCount(BuyType::Price);
    const Article gift = Model::GetReward().at(0);
    _view->rewardItemUI->SetCommonItemInfo_New(gift);
    TextExpansion::SetText(_view->upgradeTip_1, Texts::dailyParcelsEachTime, gift.count);
    TextExpansion::SetText(_view->adBtnText, free > 0 ? Texts::dailyParcelsFree : Texts::dailyParcelsForAd);
    _view->adBtnRedDot->SetActive(free > 0);
    _view->adLeftCount->SetText(L10Mgr::GetText(Texts::dailyParcelsLeft) + std::to_string(adverts));
    _view->buyLeftCount->SetText(L10Mgr::GetText(Texts::dailyParcelsLeft) + std::to_string(paid));
    _view->buyBtn->SetPrice(Model::GetPrice());
    _view->buyBtn->SetSoldOut(paid < 1 ? Texts::dailyParcelsUsedUp : 0);
    ImageExpand::SetGrayMode(*_view->adBtn, free < 1 && adverts < 1);
    ImageExpand::SetGrayMode(*_view->buyBtn->Owner().Get<Engine::Button>(), paid < 1);
}

void DailyCountOfForgingGetUICtrl::OnAdBtnClick() {
    if (Model::GetBuyTypeLeftCount(BuyType::Free) > 0) return Model::Buy(BuyType::Free);
    if (Model::GetBuyTypeLeftCount(BuyType::Ad) < 1) return GameLink::ShowToast(Texts::dailyParcelsUsedUp);
    Model::Buy(BuyType::Ad);
}

}
