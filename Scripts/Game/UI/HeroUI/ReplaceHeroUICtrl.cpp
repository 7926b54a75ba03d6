/*
 * Shows the seated heroes and puts a waiting hero on the seat that is freed. OnShow remembers the
 * waiting hero, fills a card for each seat and listens for a hero being sent to rest. That event
 * launches the waiting hero on the same seat, draws the seat again and closes the screen. The
 * subscription ends in OnHide, so a hero rested elsewhere doesn't bring in the one who waited
 * here.
 */
#include "Scripts/Game/UI/HeroUI/ReplaceHeroUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/UI/HeroUI/HeroLooks.h"
#include "Scripts/Game/UI/HeroUI/HeroStand.h"
#include "Scripts/Game/UI/HeroUI/ReplaceHeroView.h"
#include "Scripts/Game/Util/RowOf.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(ReplaceHeroView)
REGISTER_COMPONENT(ReplaceHeroUICtrl)

void ReplaceHeroUICtrl::Show(gameNetworkData::HeroData& waitingHero, int lineUp) {
    UIMgr::ShowUI<ReplaceHeroUICtrl>({&waitingHero, lineUp});
}

void ReplaceHeroUICtrl::OnCreate() { view->closeBtn->Event_Clicked.Add(this, &UIBase::HideThisUI); }

void ReplaceHeroUICtrl::OnShow(const UIArgs& args) {
    if (args.IsEmpty()) return;  // it shows its seats already
    // Removing first keeps a second show without a hide between from subscribing twice, which
    // would launch the hero twice.
    HeroModel::Event_HeroRest.Remove(this);
    HeroModel::Event_HeroRest.Add(this, &ReplaceHeroUICtrl::Event_HeroRest);
    TransformExpansion::PlayUIAnimation(*view->outLine, UIAnimationEnum::Appear);
    // Keeps the id and not the pointer, so the hero's data needn't outlive this call.
    waitingHero = args.Get<gameNetworkData::HeroData*>(0)->templateid();
    curBattleType = args.Get<int>(1);
    view->battleHeroCountTxt->SetText(HeroLooks::SeatCount());
    const int seated = static_cast<int>(HeroModel::HeroTeamDatas.Size());
    for (int i = 0; i < std::ssize(view->heroStandItem); i++) {
        view->heroStandItem[static_cast<size_t>(i)]->Owner().SetActive(i < seated);
        // Seats count from 1, the view's lists from 0.
        if (i < seated) ShowSeat(i + 1);
    }
    ArrangeSeats(seated);
}

void ReplaceHeroUICtrl::ArrangeSeats(int count) {
    constexpr int widest = 3;
    // 4 seats give 2 rows of 2, 5 give 2 rows with 3 columns, 7 give 3 rows with 3. Without seats
    // one row remains, with no columns.
    const int rows = std::max(1, (count + widest - 1) / widest), columns = (count + rows - 1) / rows;
    // The first item serves as the measure, so the list must not be empty.
    const Engine::Vector2 seat = view->heroStandItem[0]->GetTransform().Size();
    view->seats->transform.SetSize({static_cast<float>(columns) * seat.x, static_cast<float>(rows) * seat.y});
}

void ReplaceHeroUICtrl::OnHide() {
    HeroModel::Event_HeroRest.Remove(this);
    UIBase::OnHide();
}

void ReplaceHeroUICtrl::ShowSeat(int seat) {
    const auto* seated = HeroModel::GetHeroDataBySeat(seat);
    // An empty seat keeps what its card showed before.
    if (!seated) return;
    const HeroTableData& hero = RowOf<HeroTableData>(seated->templateid());
    const auto index = static_cast<size_t>(seat - 1);
    view->card.at(index)->SetSprite(HeroLooks::Background(hero));
    HeroLooks::ShowQuality(hero, *view->qualityImg.at(index), view->qualityTxt.at(index));
    view->typeIcon.at(index)->SetSprite(HeroLooks::SectIcon(hero.sect));
    view->heroStandItem.at(index)->SetHeroStandDataForMain(seated, curBattleType);
}

void ReplaceHeroUICtrl::Event_HeroRest(int seat) {
    // Launched before ShowSeat, which reads the seat's hero back from HeroModel.
    HeroModel::LaunchHero(waitingHero, seat);
    ShowSeat(seat);
    UIMgr::HideUI(*this);
}

}
