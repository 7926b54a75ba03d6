#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

#include <vector>

namespace Game {

class HeroChooseView;
class HeroStand;

// All heroes of the game, and above them those of the line-up, who can be dragged from seat to seat.
class HeroChooseUICtrl : public OrbFramework::UIBase {
public:
    static inline Engine::Ref<HeroChooseUICtrl> Instance;
    static void Show(int lineUp = 1);  // the main one

    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs& args) override;
    // None when no seat has this number.
    HeroStand* GetHeroStandItem(int seatId);
    // To the first hero of the list.
    void MoveToTop();

private:
    void ListenToDrags(HeroStand& stand);
    void RefreshView();
    void RefreshList();
    void DropdownItemChanged(int index);
    void InitStandHero();
    void SetHeroLaunchedText();

    void Event_LaunchHero(int seatId);
    void EventHeroRestSucceed(int seatId);
    void OnHeroBattleBtnClick();
    void OnChallengeBtnClick();
    void HideThisUI() override;

    void Event_DragBegin(int seatId);
    void Event_OnDrag(int seatId);
    void Event_DragEnd(int seatId);
    // The open seat whose figure the dragged one touches; none when there is no such.
    HeroStand* SeatUnderDrag(int exceptSeat);

    Engine::Ref<HeroChooseView> view;
    BOOST_DESCRIBE_CLASS(HeroChooseUICtrl, (OrbFramework::UIBase), (), (), (view))

    int curBattleType = 1;
    int curIndex = 0;             // the tag whose heroes are listed; 0: all
    std::vector<int> shownHeros;  // their template ids
};

}
