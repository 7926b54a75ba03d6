/*
 * Finds sprites by atlas and name, and picks the atlas that fits an object id. LoadSprite asks
 * Find, which tries the atlases that AtlasesOf gives for the name; that answer is kept in
 * atlasNameDic until Clear. GetObjectIcon decides by tables, first items, then equipment, and
 * passes the id to the matching getter.
 */
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"

#include "Engine/Core/Log.h"
#include "Engine/Run/Random.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/EquipmentRows.h"
#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Util/Debug.h"

#include <map>

using namespace OrbFramework;
using Engine::Sprite;

namespace Game {

// The atlases behind each name that was asked for.
static std::map<std::string, std::vector<std::string>, std::less<>> atlasNameDic;

Sprite* SpriteAtlasMgr::LoadSprite(std::string_view spriteName, std::string_view atlasName) {
    if (Sprite* sprite = Find(spriteName, atlasName)) return sprite;
    Engine::Log::ContentError("Atlas", Format("Resource下的{0}图集中没有图片：{1}", atlasName, spriteName));
    return Find("supplies_equip5", Supplies);
}

Sprite* SpriteAtlasMgr::Find(std::string_view spriteName, std::string_view atlasName) {
    for (const std::string& atlas : AtlasesOf(atlasName))
        if (auto* sprite = Engine::Assets::Load<Sprite>(fmt::format("{}/{}", atlas, spriteName))) return sprite;
    return nullptr;
}

const std::vector<std::string>& SpriteAtlasMgr::AtlasesOf(std::string_view name) {
    // References into a std::map survive later insertions, so the result stays valid until Clear.
    if (auto known = atlasNameDic.find(name); known != atlasNameDic.end()) return known->second;
    std::vector<std::string> atlases;
    bool isFamily = name.find('_') != name.npos;
    for (const std::string& atlas : ResMgr::GetAssetsByDirectoryPath("Atlas"))
        if (isFamily ? atlas.find(name) != atlas.npos : atlas == name) atlases.push_back(atlas);
    if (atlases.empty()) atlases.emplace_back(name);  // only a package may have it

    bool isKnown = false;
    // The |= does not stop at the first success, so opening is tried for each atlas of a family.
    for (const std::string& atlas : atlases) isKnown |= ResMgr::OpenAssetBundleOf(atlas) || ResMgr::Have(atlas);
    // Only known names are stored; an unknown one is searched for again next time and may then be
    // found.
    if (isKnown) return atlasNameDic.emplace(name, std::move(atlases)).first->second;
    Engine::Log::Error(Format("Resource中不存在此图集:{0}", name));
    static const std::vector<std::string> none;
    return none;
}

void SpriteAtlasMgr::Clear() { atlasNameDic.clear(); }

Sprite* SpriteAtlasMgr::GetObjectIcon(int id) {
    if (const auto* item = TableDataMgr::GetSingle<ItemTableData>(id)) {
        switch (item->mainType) {
        case 1:
        case 5: return GetSuppliedIcon(id);
        case 2: return GetMapObjectSprite(id);
        case 3: return GetHeroHead(id);
        case 4: return GetItemSprite(id);
        default: return nullptr;
        }
    }
    if (TableDataMgr::GetSingle<EquipmentTableData>(id)) return GetEquipSprite(id);
    if (Sprite* icon = GetSuppliedIcon(id)) return icon;
    Debug::LogI([id] { return Format("未知Icon id: {0}", id); });
    return GetSuppliedIcon(101);
}

Sprite* SpriteAtlasMgr::GetEquipSprite(int id) {
    return TableDataMgr::GetSingle<EquipmentTableData>(id) ? Load(Equip, "{0}", id) : nullptr;
}

// The 1 is added so that stopIndex can be drawn too: Draw(1, 3) asks for Range(1, 4) and gives 1,
// 2 or 3.
int SpriteAtlasMgr::Draw(int startIndex, int stopIndex) { return Engine::Random::Range(startIndex, stopIndex + 1); }

}
