/*
 * Holds the text constants by which sprites are found: atlas names, and patterns for sprite names.
 * SpriteAtlasMgr inherits both structs, so its methods use the constants unqualified; it fills a
 * pattern with numbers and looks for the result in an atlas. The strings are what is compared with
 * the resources, so a constant may be renamed in code, but its text must stay equal to the folder
 * or file.
 */
#pragma once

#include <string_view>

namespace Game {

// The folders of sprites. A name with "_" stands for all atlases that hold it in theirs.
struct AtlasNames {
    using Name = std::string_view;
    static constexpr Name Activity = "Activity";
    static constexpr Name AdventureMap = "AdventureMap";
    static constexpr Name Barrier = "Barrier";
    static constexpr Name BattleShip = "BattleShip";
    static constexpr Name BiologicalNest = "BiologicalNest";
    static constexpr Name Chat = "Chat";
    static constexpr Name College = "College";
    static constexpr Name CombatUnit = "CombatUnit";
    static constexpr Name Common = "Common";
    static constexpr Name CustomMadeActivity = "CustomMadeActivity";
    // Shares its text, and so its atlas, with AdventureMap; changing one text alone would part
    // them.
    static constexpr Name DefensiveScene = "AdventureMap";
    static constexpr Name DefensiveSceneTerrain = "DefensiveSceneTerrain";
    static constexpr Name Equip = "Equip";
    static constexpr Name Friend = "Friend";
    static constexpr Name FriendImg = "Friend";
    static constexpr Name GameItem = "GameItem";
    static constexpr Name GloryActivity = "GloryActivity";
    static constexpr Name Guild = "Guild";
    // The text differs from the constant in case, and atlas names are compared case-sensitively,
    // so the text is what counts.
    static constexpr Name HandBook = "Handbook";
    static constexpr Name Head = "Head";
    static constexpr Name Hero = "Hero";
    static constexpr Name HeroChoose = "HeroChoose";
    static constexpr Name HeroPicture = "HeroPicture";
    static constexpr Name HeroRecruitment = "HeroRecruitment";
    static constexpr Name HighArea = "HighAreaAtlas";
    static constexpr Name Leaderboard = "Leaderboard";
    static constexpr Name Login = "Login";
    static constexpr Name LuckyTreeActivity = "LuckyTreeActivity";
    static constexpr Name Mail = "Mail";
    static constexpr Name MainUI = "MainUI";
    // The trailing "_" makes this a family: a folder such as "MapObject_1" matches, and the first
    // atlas that has the sprite gives it.
    static constexpr Name MapObject = "MapObject_";
    static constexpr Name MergeScene = "MergeScene";
    static constexpr Name MergeSceneTerrain = "MergeSceneTerrain";
    static constexpr Name Miracle = "Miracle";
    static constexpr Name MonsterHead = "MonsterHead";
    static constexpr Name MSShop = "MSShop";
    static constexpr Name Museum = "Museum";
    // The "_" here also turns on the search by part of a name, so a folder "NoviceBenefits_New2"
    // would match as well.
    static constexpr Name NoviceBenefits = "NoviceBenefits_New";
    static constexpr Name NoviceGuide = "NoviceGuide";
    static constexpr Name PayMall = "PayMall";
    static constexpr Name PoloAtlas = "PoloAtals_New";
    static constexpr Name PuzzleItem = "PuzzleItem";
    static constexpr Name PVPUI = "PVPUI";
    static constexpr Name RecommendGift = "RecommendGift";
    static constexpr Name Share = "Share";
    static constexpr Name Shop = "Shop";
    static constexpr Name SkillIcon = "SkillIcon";
    static constexpr Name Supplies = "Supplies";
    static constexpr Name Task = "Task";
    static constexpr Name TaskNew = "TaskNew";
    static constexpr Name Tower = "Tower";
    static constexpr Name TransmitTrial = "TransmitTrial";
};

// Names of sprites that come in numbers, to be filled with Format.
struct SpriteNames {
    using Name = std::string_view;
    // The first number is the map type and the second the drawn picture: 2 and 3 give
    // "Adventure_lake2_3".
    static constexpr Name Adventure_Lake = "Adventure_lake{0}_{1}";
    static constexpr Name Adventure_Mountain = "Adventure_mountain{0}_{1}";
    // Map type, unit and drawn picture: 1, 4 and 2 give "Barrier_1_4_2".
    static constexpr Name AdventureMap_Barrier = "Barrier_{0}_{1}_{2}";
    static constexpr Name AdventureMap_Grass = "Adventure_grass{0}_{1}";
    static constexpr Name Common_Icon_HeroSect = "common_icon_HeroSect_{0}";
    static constexpr Name Common_ItemBg_Quality = "common_itemBg_{0}";
    static constexpr Name Common_ItemBg_Quality_Equip = "common_equipBg_{0}";
    static constexpr Name Common_Tag_Quality = "common_tag_{0}";
    static constexpr Name Game_Item = "gameItem_{0}";
    // GetGuildIcon uses this for ids other than 0; for 0 it takes a fixed name.
    static constexpr Name GuildIcon_Name = "guild_icon_{0}";
    static constexpr Name GuildRankIcon = "guild_rank_{0}";
    // Looked up in the same atlas as Player_Head, so the prefixes keep equal ids apart: 7 gives
    // "heroHead_7" here and "player_head7" there.
    static constexpr Name Hero_Head = "heroHead_{0}";
    static constexpr Name Hero_Picture_Name = "heroPicture_{0}";
    static constexpr Name Hero_portrait = "hero_portrait_{0}";
    static constexpr Name MonsterClassfication = "classfication_{0}";
    static constexpr Name ObjectBox_Name = "quality_box_{0}";
    // Only the rarity is filled in, the last digit is fixed: rarity 4 gives "quality_icon_4_1".
    static constexpr Name ObjectRarity_Name = "quality_icon_{0}_1";
    static constexpr Name ObjectRarity_Name2 = "quality_icon_{0}_2";
    static constexpr Name Player_Head = "player_head{0}";
    static constexpr Name RankIcon_Name1 = "icon_rank_{0}";
    static constexpr Name RankIcon_Name2 = "ranking_{0}";
    static constexpr Name RecommendGift_Icon = "RecommendGift_Icon_{0}";
    static constexpr Name Skill_Icon_Name = "skillIcon_{0}";
    static constexpr Name Supplies_Name = "supplies_{0}";
    static constexpr Name Transmit_Bg = "transmit_{0}";
    static constexpr Name TreasureBox = "treasureBox_{0}";
};

}
