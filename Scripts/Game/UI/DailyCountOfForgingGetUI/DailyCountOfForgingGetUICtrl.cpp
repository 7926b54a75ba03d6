/*
 * Shows the chapter's daily gift and what is left of it, and passes taps on to the model. One
 * button serves both the free gifts and those for adverts, the other one sells. The screen keeps
 * no counts of its own: UpdateShow reads everything from the model, on showing and whenever the
 * model tells of a change.
 */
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
    view->closeButton->Event_Clicked.Add(this, &UIBase::HideThisUI);
    view->adBtn->Event_Clicked.Add(this, [] { OnAdBtnClick(); });
    view->buyBtn->Event_Buy.Add(this, [] { Model::Buy(BuyType::Price); });
    // The type and count sent with the event aren't needed, as UpdateShow draws both buttons anew.
    Model::OnBuyTypeLeftCountChanged.Add(this, &DailyCountOfForgingGetUICtrl::UpdateShow);
}

void DailyCountOfForgingGetUICtrl::OnShow(const UIArgs&) {
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear);
    UpdateShow();
}

void DailyCountOfForgingGetUICtrl::UpdateShow() {
    const int free = Model::GetBuyTypeLeftCount(BuyType::Free), adverts = Model::GetBuyTypeLeftCount(BuyType::Ad),
              paid = Model::GetBuyTypeLeftCount(BuyType::Price);
    BaseItemUI::ShowAll(view->rewardItemUI, Model::GetReward());
    // The shared button speaks of adverts only once the free gifts are used up.
    TextExpansion::SetText(view->adBtnText, free > 0 ? Texts::dailyParcelsFree : Texts::dailyParcelsForAd);
    view->adBtnRedDot->SetActive(free > 0);
    // The label adds up both kinds: with 1 free gift and 3 adverts left it shows 4, and after the
    // free one 3.
    view->adLeftCount->SetText(L10Mgr::GetText(Texts::dailyParcelsLeft) + std::to_string(free + adverts));
    view->buyLeftCount->SetText(L10Mgr::GetText(Texts::dailyParcelsLeft) + std::to_string(paid));
    view->buyBtn->SetPrice(Model::GetPrice());
    view->buyBtn->SetSoldOut(paid < 1 ? Texts::dailyParcelsUsedUp : 0);
    // Grey only when neither kind is left. A tap that still arrives is answered with a toast in
    // OnAdBtnClick.
    ImageExpand::SetGrayMode(*view->adBtn, free < 1 && adverts < 1);
    ImageExpand::SetGrayMode(*view->buyBtn->Owner().Get<Engine::Button>(), paid < 1);
}

void DailyCountOfForgingGetUICtrl::OnAdBtnClick() {
    // Free gifts go first, so no advert is asked for while one is left.
    if (Model::GetBuyTypeLeftCount(BuyType::Free) > 0) return Model::Buy(BuyType::Free);
    // Buy would return without a word at zero, so the player is told here.
    if (Model::GetBuyTypeLeftCount(BuyType::Ad) < 1) return GameLink::ShowToast(Texts::dailyParcelsUsedUp);
    Model::Buy(BuyType::Ad);
}

}
