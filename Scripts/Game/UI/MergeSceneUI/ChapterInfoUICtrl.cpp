/*
 * Writes the number of the player's current chapter into a label, again whenever the chapterId
 * attribute changes.
 */
#include "Scripts/Game/UI/MergeSceneUI/ChapterInfoUICtrl.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "Scripts/Game/PlayerData/ChapterModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"

#include <gameNetworkData.pb.h>

namespace Game {

REGISTER_COMPONENT(ChapterInfoUICtrl)

void ChapterInfoUICtrl::OnCreated() {
    PlayerModel::AddTypeOfPlayerAttributeChangedListener(gameNetworkData::chapterId, this,
                                                         &ChapterInfoUICtrl::InitChaperInfos);
}

void ChapterInfoUICtrl::InitChaperInfos() {
    // The number is the id of the row and not the attribute itself, so a player who has won every
    // chapter still sees the last one's.
    OrbFramework::TextExpansion::SetText(chaperNameText, OrbFramework::Texts::chapterNumber,
                                         ChapterModel::CurrentLevel()->id);
}

}
