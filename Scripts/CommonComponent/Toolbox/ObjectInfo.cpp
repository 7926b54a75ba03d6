/*
 * Builds the description of an object from its table row and keeps it by id. Of fills the store on
 * a miss, and GetObjectIcon chooses a picture by the flags.
 */
#include "Scripts/CommonComponent/Toolbox/ObjectInfo.h"

#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"

#include <map>

using namespace OrbFramework;

namespace Game {

static ObjectInfo Describe(int id) {
    ObjectInfo info;
    info.Name = Format("未知物体{0}", id);
    const VariableTableData* row = nullptr;
    // Without a row only the placeholder name is set, and Id stays 0.
    if (!TableDataMgr::TryGetSingle(id, row)) return info;
    info.Id = id;
    info.Describe = row->describe;
    info.Rarity = row->quality;
    info.Name = L10Mgr::GetText(row->name);
    info.RarityString = L10Mgr::GetRaityText(row->quality);
    info.icon = SpriteAtlasMgr::GetObjectIcon(id);
    info.IsSupplies = true;
    return info;
}

const ObjectInfo& ObjectInfo::Of(int id) {
    // References into a map stay valid as entries are added, so callers can hold on to the result.
    static std::map<int, ObjectInfo> known;
    auto found = known.find(id);
    // The leading colons are needed: inside the struct, Describe is the field.
    return found != known.end() ? found->second : known.emplace(id, ::Game::Describe(id)).first->second;
}

Engine::Sprite* ObjectInfo::GetObjectIcon(bool showAvatar) const {
    if (IsSupplies) return SpriteAtlasMgr::GetSuppliedIcon(Id);
    return IsMonster && showAvatar ? SpriteAtlasMgr::GetHeroAvatar(Id) : SpriteAtlasMgr::GetMapObjectSprite(Id);
}

}
