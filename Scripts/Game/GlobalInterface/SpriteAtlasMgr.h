#pragma once

#include "Engine/Drawing/Sprite.h"
#include "OrbFramework/Util/Format.h"
#include "Scripts/Game/GlobalInterface/AtlasNames.h"

#include <string_view>
#include <vector>

namespace Game {

// Gives every sprite that the game shows by name: file Content/Atlas/Common/panel.svg is the sprite "panel" of the
// atlas "Common". An atlas of a downloaded package goes before the game's own, sprite by sprite.
//     icon->SetSprite(SpriteAtlasMgr::GetObjectIcon(itemId));
class SpriteAtlasMgr : public AtlasNames, public SpriteNames {
public:
    using Sprite = Engine::Sprite;

    // A stand-in picture, and a content error, when there is no such.
    static Sprite* LoadSprite(std::string_view spriteName, std::string_view atlasName);
    // After the packages have changed.
    static void Clear();

    // The picture of anything that can be owned: resource, hero, item, equipment. None for an item of an unknown kind.
    static Sprite* GetObjectIcon(int id);
    static Sprite* GetSuppliedIcon(int id) { return Load(Supplies, Supplies_Name, id); }
    static Sprite* GetItemSprite(int id) { return Load(GameItem, Game_Item, id); }
    static Sprite* GetMapObjectSprite(int id) { return Load(MapObject, "{0}", id); }
    static Sprite* GetEquipSprite(int id);  // none when the table has no such equipment

    static Sprite* GetPlayerHead(int id) { return Load(Head, Player_Head, id); }
    static Sprite* GetHeroHead(int id) { return Load(Head, Hero_Head, id); }
    static Sprite* GetHeroAvatar(int heroId) { return Load(CombatUnit, "{0}", heroId); }
    static Sprite* GetHeroCard(int heroId) { return Load(CombatUnit, "hero_card_{0}", heroId); }
    static Sprite* GetHeroCardBackground(int rarity, bool big) {
        return Load(Hero, big ? "hero_bg_big_{0}" : "hero_bg_small_{0}", rarity);
    }
    static Sprite* GetExclusiveWeaponIcon(int weaponId) { return Load(Hero, "{0}", weaponId); }
    static Sprite* GetMonsterHead(int id) { return Load(MonsterHead, "{0}", id); }

    static Sprite* GetQualityTagSprite(int quality) { return Load(Common, Common_Tag_Quality, quality); }
    static Sprite* GetQualityBgNameByQuality(int rarity) { return Load(Common, Common_ItemBg_Quality, rarity); }
    static Sprite* GetQualityBgNameByQuality_Equip(int rarity) {
        return Load(Common, Common_ItemBg_Quality_Equip, rarity);
    }
    static Sprite* GetObjectRarity(int rarity) { return Load(Share, ObjectRarity_Name, rarity); }
    static Sprite* GetGuildIcon(int id) { return Load(Share, id == 0 ? "icon_guild_no_1" : GuildIcon_Name, id); }
    static Sprite* GetRankIconByRanking(int rank) { return Load(Leaderboard, RankIcon_Name1, rank); }

    // One of several pictures by chance, from `startIndex` to `stopIndex`.
    static Sprite* GetAdventureGrass(int mapType, int stopIndex, int startIndex = 1) {
        return Load(AdventureMap, AdventureMap_Grass, mapType, Draw(startIndex, stopIndex));
    }
    static Sprite* GetAdventureMountain(int mapType, int stopIndex, int startIndex = 1) {
        return Load(AdventureMap, Adventure_Mountain, mapType, Draw(startIndex, stopIndex));
    }
    static Sprite* GetAdventureLake(int mapType, int stopIndex, int startIndex = 1) {
        return Load(AdventureMap, Adventure_Lake, mapType, Draw(startIndex, stopIndex));
    }
    static Sprite* GetAdventureBarrier(int mapType, int unit, int stopIndex, int startIndex = 1) {
        return Load(Barrier, AdventureMap_Barrier, mapType, unit, Draw(startIndex, stopIndex));
    }

private:
    template <class... Values>
    static Sprite* Load(std::string_view atlas, std::string_view nameFormat, Values... values) {
        return LoadSprite(OrbFramework::Format(nameFormat, values...), atlas);
    }
    static int Draw(int startIndex, int stopIndex);
    static Sprite* Find(std::string_view spriteName, std::string_view atlasName);
    static const std::vector<std::string>& AtlasesOf(std::string_view name);
};

}
