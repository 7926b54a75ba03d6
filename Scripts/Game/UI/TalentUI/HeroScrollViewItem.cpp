/*
 * Fills a hero's entry in the list for the training rooms and reports a tap with the hero's id.
 * SetHeroScrollViewItem copies the values it needs and keeps only the id, so it has to be called
 * again when the hero's data or the rooms change.
 */
#include "Scripts/Game/UI/TalentUI/HeroScrollViewItem.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/UIComponent/TwSlider.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/TalentModel.h"
#include "Scripts/Game/UI/HeroUI/HeroLooks.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(HeroScrollViewItem)

void HeroScrollViewItem::OnCreated() {
    // The id is read at the tap, so an entry that is filled again reports its new hero.
    selfBtn->Event_Clicked.Add(this, [this] { Event_OnHeroItemClick.Raise(heroId); });
}

void HeroScrollViewItem::SetHeroScrollViewItem(const gameNetworkData::HeroData& hero) {
    heroId = hero.templateid();
    heroHead->SetSprite(SpriteAtlasMgr::GetHeroHead(heroId));
    heroLv->SetText(std::to_string(hero.lv()));
    progressTxt->SetText(std::to_string(hero.pieces()));
    // Without a table row the quality and sect pictures stay as they are.
    if (const auto* row = HeroModel::GetHeroTableData(heroId)) {
        heroQuality->SetSprite(SpriteAtlasMgr::GetQualityBgNameByQuality(row->quality));
        jobsIcon->SetSprite(HeroLooks::SectIcon(row->sect));
    }
    progress->SetValueWithOutAnimation(HeroLooks::PiecesOf(hero).share);
    const bool isTraining = HeroTraning(heroId);
    maskGo->SetActive(isTraining);
    selfBtn->SetInteractable(!isTraining);
}

// Looks through the rooms for the hero's id without asking for their status, so a hero counts for
// as long as a room holds the id, even after training has ended.
bool HeroScrollViewItem::HeroTraning(int hero) {
    return std::ranges::any_of(TalentModel::talentDatas().trainingdic(),
                               [hero](const auto& room) { return room.second.heroid() == hero; });
}

}
