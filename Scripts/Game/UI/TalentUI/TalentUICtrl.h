#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"
#include "Scripts/Game/PlayerData/TalentModel.h"

#include <vector>

namespace gameNetworkData {
class HeroData;
}

namespace Game {

class PenetraliumItem;
class TalentView;

// The talents, learned one after another, and the training rooms, where heroes make pieces of themselves.
class TalentUICtrl : public OrbFramework::UIBase {
public:
    static inline Engine::Ref<TalentUICtrl> Instance;

    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;
    void OnHide() override;

    // While the guide points at a talent, the list stays where it is.
    void LockTalentScrollView();
    void UnlockTalentScrollView();

private:
    void CreateLists();
    void HideThisUI() override;
    void OnPenetraliumBtnClick();
    void OnToggleButtonChange(bool showsTalents);
    void RefreshTalents();
    void RefreshRooms();
    void CenterOnNextTalent();
    void Learn(const OrbFramework::TalentTableData& row, TalentModel::Part part);

    void Event_OnPenetraliumClick(PenetraliumItem& room);
    void Event_OnPenetraliumLockBtnClick(PenetraliumItem& room);
    void ChooseHero(PenetraliumItem& room);
    void Event_OnHeroItemClick(int hero);
    void Event_OutputPieaces(int room);

    Engine::Ref<TalentView> view;
    int penetraliumLv = 0;  // of the player, for the rooms to open
    BOOST_DESCRIBE_CLASS(TalentUICtrl, (OrbFramework::UIBase), (), (), (view, penetraliumLv))
    int currentRoom = 0;  // the one that waits for a hero
    std::vector<gameNetworkData::HeroData*> heroes;
};

}
