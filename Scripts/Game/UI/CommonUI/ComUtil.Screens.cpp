/*
 * Decides what a tap on an item opens, and tells by the current state of the game whether requests
 * for the base camp or the defensive side may go out. The tables choose between a hero's preview,
 * the sources of the item and its description. The hint dialog is shown with its kind first and
 * filled afterwards.
 */
#include "Scripts/Game/Util/ComUtil.h"

#include "OrbFramework/Module/TableMgr/EquipmentRows.h"
#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/PlayerData/FirstGiftUIModel.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"
#include "Scripts/Game/UI/HeroUI/HeroInfoUICtrl.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

// What needs the game's screens and its state stands on their floor.
namespace Game {

// As it would be at the highest level.
static void ShowHero(int heroId) {
    static gameNetworkData::HeroData hero;  // the view looks at it while it is open
    // Assigned on each call, so nothing of the hero shown before carries over.
    hero = HeroModel::CreateHero(heroId);
    HeroModel::UpdateHeroLevel(hero, HeroModel::MaxHeroLevel);
    HeroInfoUICtrl::ShowPreview(hero);
}

// An id that is in neither table ends in the log, for the seat of the first gift after a toast.
// The callback serves only the panel of sources, where OfferMore stands in for an empty one.
void ComUtil::SetBaseItemClickShow(int itemId, int /*quality*/, Action callback) {
    constexpr int heroType = 3;
    const auto* item = TableDataMgr::GetSingle<ItemTableData>(itemId);
    if (!item && !TableDataMgr::GetSingle<EquipmentTableData>(itemId)) {
        if (itemId == FirstGiftUIModel::seat.id) GameLink::ShowToast(Texts::starterPackAddsSeat);
        return Debug::LogE([itemId] { return Format("道具产出表及装备表中不存在：{0}", itemId); });
    }
    if (item && item->mainType == heroType) return ShowHero(itemId);
    // An id found only among the equipment leaves item null and so gets the description.
    bool hasSources = item && !item->sourceType.empty();
    auto type = hasSources ? CommonHintType::Type_ItemSource : CommonHintType::Type_ItemDescribe;
    auto* hint = UIMgr::ShowUI<CommonHintUICtrl>({type});
    if (!hint) return;
    if (hasSources)
        hint->CommonHint_ItemSource(
            itemId, callback ? callback : [itemId] { CommonHintUICtrl::OfferMore(itemId); });
    else
        hint->CommonHint_ItemDescribe(itemId);
}

bool ComUtil::CanSendToServerForBaseCamp() { return GameMgr::CurrentState() == GameState::MergeScene; }

bool ComUtil::CanSendToServerForDefensive() { return GameMgr::CurrentState() == GameState::AdventureScene; }

}
