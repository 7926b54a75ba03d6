#include "Scripts/Game/UI/CommonHintUI/CommonHintPanel_ItemDescribe.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/TableMgr/EquipmentRows.h"
#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(CommonHintPanel_ItemDescribe)

void CommonHintPanel_ItemDescribe::SetItemDetailsShow(int itemId) {
    const auto* item = TableDataMgr::GetSingle<ItemTableData>(itemId);
    const auto* equipment = TableDataMgr::GetSingle<EquipmentTableData>(itemId);
    if (!item && !equipment) return Debug::LogE([itemId] { return Format("道具表及装备表中不存在：{0}", itemId); });
    TextExpansion::SetText(titleText, item ? item->nameText : equipment->positionText);
    TextExpansion::SetText(descriptionText, item ? item->describeText : equipment->positionText);
    bool hasOwnPicture = item && !item->atlasName.empty() && !item->imageName.empty();
    itemIcon->SetSprite(hasOwnPicture ? SpriteAtlasMgr::LoadSprite(item->imageName, item->atlasName)
                                      : SpriteAtlasMgr::GetObjectIcon(itemId));
}

}
