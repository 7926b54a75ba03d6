#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace gameNetworkData {
class HeroData;
}

namespace Game {

class ReplaceHeroView;

// Opens when a hero is to be seated and all seats are taken: whoever the player sends to rest meanwhile makes room.
class ReplaceHeroUICtrl : public OrbFramework::UIBase {
public:
    static void Show(gameNetworkData::HeroData& waitingHero, int lineUp);

    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs& args) override;
    void OnHide() override;

private:
    // In as few rows as can be, each as full as the others: four stand two and two.
    void ArrangeSeats(int count);
    void ShowSeat(int seat);
    void Event_HeroRest(int seat);

    Engine::Ref<ReplaceHeroView> view;
    BOOST_DESCRIBE_CLASS(ReplaceHeroUICtrl, (OrbFramework::UIBase), (), (), (view))
    int waitingHero = 0;  // template id
    int curBattleType = 1;
};

}
