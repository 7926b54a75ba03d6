/*
 * Gets the player another recruitment board, either paid for or earned by an advert. Both ways end
 * in HeroLotteryModel::DirectRefreshLotteryData and differ in the RefreshType they pass. The
 * number of adverts watched is read from the model whenever it is needed, so no copy here can go
 * stale.
 */
#include "Scripts/Game/UI/HeroRecruitmentUI/RefreshUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/CommonComponent/PriceButton.h"
#include "Scripts/Game/PlayerData/HeroLotteryModel.h"
#include "Scripts/Game/PlayerData/HeroRecruitmentModel.h"
#include "Scripts/Game/SDK/AdsModel.h"
#include "Scripts/Game/UI/HeroRecruitmentUI/RefreshView.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

using RefreshType = HeroLotteryModel::RefreshType;

REGISTER_COMPONENT(RefreshView)
REGISTER_COMPONENT(RefreshUICtrl)

static int WatchedAdCount() { return HeroLotteryModel::LotteryHeroData().watchedadcount(); }

void RefreshUICtrl::OnCreate() {
    view->refreshBtn->SetPrice(HeroLotteryModel::RefreshCost());
    view->closeBtn->Event_Clicked.Add(this, &RefreshUICtrl::HideThisUI);
    view->refreshBtn->Event_Buy.Add(this, &RefreshUICtrl::OnRefreshBtnClick);
    view->adBtn->Event_Clicked.Add(this, &RefreshUICtrl::OnAdBtnClick);
}

void RefreshUICtrl::OnShow(const UIArgs&) {
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear);
    const int most = HeroRecruitmentModel::MaxAdCount;
    // Counts down what is left: with a maximum of 5 and 2 watched, it reads 3/5.
    view->adText->SetText(Format("{0}/{1}", most - WatchedAdCount(), most));
}

void RefreshUICtrl::OnRefreshBtnClick() {
    HeroLotteryModel::DirectRefreshLotteryData(RefreshType::Paid);
    HideThisUI();
}

void RefreshUICtrl::OnAdBtnClick() {
    if (WatchedAdCount() >= HeroRecruitmentModel::MaxAdCount) return GameLink::ShowToast(Texts::noAdsLeft);
    // The callback captures nothing of this dialog, which may be closed by the time it runs. The
    // new board is asked for in either case, and the dialog is hidden only if it is still open.
    AdsModel::UserChoseToWatchAd([] {
        HeroLotteryModel::DirectRefreshLotteryData(RefreshType::Advertisement);
        if (UIMgr::IsOpen<RefreshUICtrl>()) UIMgr::HideUI<RefreshUICtrl>();
    });
}

}
