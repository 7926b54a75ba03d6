/*
 * Fills one row of the tower list from the floor table: title, masks, rewards and the enemies'
 * idle animations. The same row can be filled again for another floor, so each call sets every
 * part anew. A click is only passed on as an event, and the listener decides what follows.
 */
#include "Scripts/Game/UI/TowerUI/TowerItem.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "Engine/Widgets/ScrollRect.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/CommonComponent/RewardSlots.h"
#include "Scripts/Game/NewBattle/TowerModel.h"
#include "Scripts/ShareLibrary/GUI/CustomScrollView/TwScrollView.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(TowerItem)

void TowerItem::OnCreated() {
    challengeBtn->Event_Clicked.Add(this, [this] { Event_OnSelfClick.Raise(); });
}

void TowerItem::SetBabelTowerInfo(int index) {
    // The index counts from 0 in the table, while the masks below go by the floor's id.
    const TowerTableData& floor = *TowerModel::AllTowerTableData.at(static_cast<size_t>(index));
    TextExpansion::SetText(itemTitleTxt, Texts::floorNumber, floor.id);
    // With CurrentTower 5, floor 5 has no mask, floor 4 the finished one and floor 6 the locked
    // one.
    maskGo->SetActive(floor.id != TowerModel::CurrentTower);
    maskFinishedGo->SetActive(floor.id < TowerModel::CurrentTower);
    maskLockedGo->SetActive(floor.id > TowerModel::CurrentTower);
    RewardSlots::Show({}, *aPScrollView, floor.reward);
    ShowLineup(floor);
}

void TowerItem::ShowLineup(const TowerTableData& floor) {
    for (size_t i = 0; i < monsters.size(); i++) {
        // Slots beyond the lineup are hidden, as they may still show another floor's enemies;
        // enemies beyond the slots are left out.
        bool isTaken = i < floor.enemyLineup.size();
        monsters[i]->SetActive(isTaken);
        if (!isTaken) continue;
        // An entry 12 loads "12_SkeletonData". Each monster slot needs a skeletal at the same
        // index.
        skeletals[i]->SetData(ResMgr::Load<Engine::SkeletonData>(Format("{0}_SkeletonData", floor.enemyLineup[i])));
        skeletals[i]->Play(0, "idle", true);
    }
}

}
