#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <string>
#include <vector>

// Records that are kept or exchanged as JSON, through JsonHelper. Their members are its keys, in this order and
// spelling.
namespace OrbFramework {

// The account of this device's player.
struct PlayerAccountData {
    int userId = 0;           // 0 until the first login
    std::string token;        // logs in at the game server: never log it
    std::string equipmentId;  // tag of the device
    int platformType = 0;
    std::string platformId;      // the account's id on that platform
    std::string registerVerion;  // of the app
    std::string nickName;
    std::string avatarUrl;
    std::string birthday;
    std::string guildId;
};
BOOST_DESCRIBE_STRUCT(PlayerAccountData, (),
                      (userId, token, equipmentId, platformType, platformId, registerVerion, nickName, avatarUrl,
                       birthday, guildId))

// One cell of the home board.
struct MapDataCache {
    int x = 0;
    int y = 0;
    int landId = 0;    // 0: none
    int entityId = 0;  // the block on it; 0: none
    int special = 0;
    int flag = 0;
    int state = 0;  // MapGridState
};
BOOST_DESCRIBE_STRUCT(MapDataCache, (), (x, y, landId, entityId, special, flag, state))

struct MapGridRawData {
    int x = 0;
    int y = 0;
    int forest = 0;
    int wasteland = 0;
    int entity = 0;
    int od = 0;
    int land = 0;
    bool HasEntity() const { return entity > 0; }
};
BOOST_DESCRIBE_STRUCT(MapGridRawData, (), (x, y, forest, wasteland, entity, od, land))

struct MapRawData {
    int width = 0;
    int height = 0;
    std::vector<MapGridRawData> dataList;
};
BOOST_DESCRIBE_STRUCT(MapRawData, (), (width, height, dataList))

struct ShopUIResourceBuyMsg {
    int index = 0;
    int buyCount = 0;
    bool unLockAnimation = false;
    int lockLevel = 0;  // the level that unlocks it
};
BOOST_DESCRIBE_STRUCT(ShopUIResourceBuyMsg, (), (index, buyCount, unLockAnimation, lockLevel))

struct SingleCacheChatData {
    int userId = 0;
    std::string userName;
    std::string url;  // of the avatar
    std::string messages;
    int imageId = 0;
    int64_t time = 0;
    bool hasRead = false;
    int chatType = 0;
};
BOOST_DESCRIBE_STRUCT(SingleCacheChatData, (), (userId, userName, url, messages, imageId, time, hasRead, chatType))

struct PrivateChatLocalData {
    std::vector<SingleCacheChatData> privateChatDataList;
    int userId = 0;  // the other player
};
BOOST_DESCRIBE_STRUCT(PrivateChatLocalData, (), (privateChatDataList, userId))

struct NoticeData {
    std::string name;
    std::string icon;
    std::string desc;
    int type = 0;
};
BOOST_DESCRIBE_STRUCT(NoticeData, (), (name, icon, desc, type))

// The announcements that the web service gives.
struct NoticeInfo {
    int code = 0;
    bool sucess = false;
    std::string message;
    std::vector<NoticeData> result;
};
BOOST_DESCRIBE_STRUCT(NoticeInfo, (), (code, sucess, message, result))

struct TombPoint {
    int x = 0;
    int y = 0;
};
BOOST_DESCRIBE_STRUCT(TombPoint, (), (x, y))

struct ChapterSettlementRewardItem {
    bool isTask = false;
    int id = 0;
    int count = 0;
};
BOOST_DESCRIBE_STRUCT(ChapterSettlementRewardItem, (), (isTask, id, count))

struct GuildTaskTotalScoreRankData {
    std::string guildId;
    int rank = 0;
    std::string name;
    uint64_t score = 0;
    int icon = 0;
    int upCount = 0;  // places won, places lost
    int downCount = 0;
};
BOOST_DESCRIBE_STRUCT(GuildTaskTotalScoreRankData, (), (guildId, rank, name, score, icon, upCount, downCount))

struct GuildTaskPersonalScoreRankData {
    int uid = 0;
    int rank = 0;
    std::string name;
    std::string office;
    uint64_t score = 0;
    int doneTaskCount = 0;
    int cancelTaskCount = 0;
    int failderTaskCount = 0;
};
BOOST_DESCRIBE_STRUCT(GuildTaskPersonalScoreRankData, (),
                      (uid, rank, name, office, score, doneTaskCount, cancelTaskCount, failderTaskCount))

}
