/*
 * Shows an item with the list of places where the player can get it. The places come from the
 * item's table row, and those that don't help are dropped before the list is filled. The buy
 * action is handed on to each place shown.
 */
#include "Scripts/Game/UI/CommonHintUI/CommonHintPanel_ItemSource.h"

#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/CommonComponent/ShowEach.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Scripts/Game/UI/CommonHintUI/SourceItem.h"

#include <vector>

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(CommonHintPanel_ItemSource)

void CommonHintPanel_ItemSource::SetCommonItemSourcePanelShow(int id, const std::function<void()>& buy) {
    // Stored before the lookup, as CommonHintUICtrl::ItemWithSources reads it to tell which item
    // the panel is about.
    itemId = id;
    const auto* item = TableDataMgr::GetSingle<ItemTableData>(itemId);
    if (!item) return Debug::LogE([id] { return Format("道具表中不存在：{0}", id); });
    TextExpansion::SetText(titleText, item->nameText);
    TextExpansion::SetText(describeText, item->describeText);
    itemIcon->SetSprite(SpriteAtlasMgr::GetObjectIcon(itemId));
    std::vector<CommonHintSource> sources;
    for (int source : item->sourceType)
        if (SourceItem::Helps(CommonHintSource{source})) sources.push_back(CommonHintSource{source});
    // The action is captured by reference and lives just as long as this call, so this lambda
    // mustn't be kept for later.
    ShowEach(sourceItems, sources,
             [&buy](SourceItem& shown, CommonHintSource source) { shown.SetSourceItemShow(source, buy); });
}

}
