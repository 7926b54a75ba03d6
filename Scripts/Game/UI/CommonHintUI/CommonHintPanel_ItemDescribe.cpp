/*
 * Shows the name, description and picture of one thing, found in one of two ways. A table id is
 * looked up among the items and the equipment, while a worn piece is found by its own id and
 * described by its level, slot and quality. An id that isn't found is logged, and the panel keeps
 * what it showed before.
 */
#include "Scripts/Game/UI/CommonHintUI/CommonHintPanel_ItemDescribe.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/TableMgr/EquipmentRows.h"
#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/PlayerData/EquipChestModel.h"
#include "Scripts/Game/PlayerData/EquipModel.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(CommonHintPanel_ItemDescribe)

void CommonHintPanel_ItemDescribe::SetItemDetailsShow(int itemId) {
    const auto* item = TableDataMgr::GetSingle<ItemTableData>(itemId);
    const auto* equipment = TableDataMgr::GetSingle<EquipmentTableData>(itemId);
    // One of the two rows is enough. From here on a missing item row means that the equipment row
    // exists.
    if (!item && !equipment) return Debug::LogE([itemId] { return Format("道具表及装备表中不存在：{0}", itemId); });
    // The item row wins if both exist. Equipment has just its position text to give, which then
    // serves as title and description alike.
    TextExpansion::SetText(titleText, item ? item->nameText : equipment->positionText);
    TextExpansion::SetText(descriptionText, item ? item->describeText : equipment->positionText);
    // A picture of its own needs both names; with one of them empty the icon is found by the id.
    bool hasOwnPicture = item && !item->atlasName.empty() && !item->imageName.empty();
    itemIcon->SetSprite(hasOwnPicture ? SpriteAtlasMgr::LoadSprite(item->imageName, item->atlasName)
                                      : SpriteAtlasMgr::GetObjectIcon(itemId));
}

void CommonHintPanel_ItemDescribe::SetItemDetailsShow_Equip(const std::string& onlyId) {
    const auto* piece = EquipChestModel::TryGetEquipmentInfo(onlyId);
    if (!piece) return Debug::LogE([&] { return Format("未穿戴该装备：{0}", onlyId); });
    const int level = piece->level(), slot = piece->fieldid();
    titleText->SetText(EquipModel::GetEquipName(level, slot));
    descriptionText->SetText(EquipChestModel::GetEquipQualityName(piece->quality()).text);
    itemIcon->SetSprite(SpriteAtlasMgr::LoadSprite(EquipModel::GetEquipIcon(level, slot), SpriteAtlasMgr::Equip));
}

}
