#pragma once

#include "OrbFramework/Util/SavedRecords.h"

#include <boost/describe/enum.hpp>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace OrbFramework {

// Entries that every account of the device has for itself.
enum class HaveAccountKey {
    MuseumUnlockAnimationData,
    SettingData,
    InitGuildRecruitTime,
    InitGuildRecommendTime,
    MailCacheData,
    ObjectTip,
    BlindBoxTip,
    CombatRecord,
    ChapterFreeRewardList,
    ChapterDiamondRewardList,
    TaskTrackIndex,
    MergeTip,
    LevelUpTip,
    BeAttackTip,
    CustomizeActivityRedDotCheck,
    LotteryExtraTip,
    GameAnlysis,
    ChapterTaskCache,
    TombstonePlace,
    SaleTimeStampOut,
    GuildTaskGuildRank,
    MonthCardTimeOutUIHasOpened,
    DiamondShopItemStatus,
    WeeklyBuyDiamondTime,
    MapGridData,
    GridMapBoxProgress,
    GridMapBoxStageCount
};
BOOST_DESCRIBE_ENUM(HaveAccountKey, MuseumUnlockAnimationData, SettingData, InitGuildRecruitTime,
                    InitGuildRecommendTime, MailCacheData, ObjectTip, BlindBoxTip, CombatRecord, ChapterFreeRewardList,
                    ChapterDiamondRewardList, TaskTrackIndex, MergeTip, LevelUpTip, BeAttackTip,
                    CustomizeActivityRedDotCheck, LotteryExtraTip, GameAnlysis, ChapterTaskCache, TombstonePlace,
                    SaleTimeStampOut, GuildTaskGuildRank, MonthCardTimeOutUIHasOpened, DiamondShopItemStatus,
                    WeeklyBuyDiamondTime, MapGridData, GridMapBoxProgress, GridMapBoxStageCount)

// What the debug menu chose.
struct DebugAccountConfig {
    int gameServer = 1;
    int resourceServer = 0;
    bool accountmentToggle = false;
};
BOOST_DESCRIBE_STRUCT(DebugAccountConfig, (), (gameServer, resourceServer, accountmentToggle))

// Small things the device remembers, by name. Names and values are enciphered and written to the disk at once; the home
// board's, which change with every move, are plain and written soon after. ProfileEntries.h lists further entries.
class PlayerProfile {
public:
    static void SaveAccountData(const PlayerAccountData& account);
    // A new record when there is none or it can't be read.
    static PlayerAccountData LoadAccountData();
    static void DeleteAccountData();
    // Of the app that ran last; empty at the first start.
    static void SaveVersion(std::string_view version);
    static std::string LoadVersion();
    static void SaveAccountConfig(const DebugAccountConfig& config);
    static DebugAccountConfig LoadAccountConfig();
    // The analytics events that are sent only once and were sent already.
    static void SaveFirstGameAnlysis(const std::vector<int>& eventIds);
    static std::vector<int> LoadFirstGameAnlysis();

    // The home board's cells, a JSON list of MapDataCache; empty: no board yet.
    static void SaveMapGridData(std::string_view cells);
    static std::string LoadMapGridData();
    static void SaveGridMapBoxProgress(int progress);
    static int LoadGridMapBoxProgress();
    static void SaveGridMapBoxStageCount(int count);
    static int LoadGridMapBoxStageCount();
    static void SaveMailData(std::string_view mails);
    static std::string LoadMailData();

    // Forgets the current account's enciphered entries.
    static void DeleteAccountAssociation();

    static void SaveStringValue(std::string_view key, std::string_view finalValue);
    static void SaveIntValue(std::string_view key, int value) { SaveLongValue(key, value); }
    static void SaveLongValue(std::string_view key, int64_t value);
    static void SaveBoolValue(std::string_view key, bool value) { SaveLongValue(key, value); }
    // Empty when there is no such entry.
    static std::string LoadStringValue(std::string_view key);
    // A missing or damaged number is written anew with the default.
    static int LoadIntValue(std::string_view key, int defaultValue);
    static int64_t LoadLongValue(std::string_view key, int64_t defaultValue);
    static bool LoadBoolValue(std::string_view key, bool defaultValue) { return LoadIntValue(key, defaultValue) == 1; }
    static void SaveListValue(std::string_view key, const std::vector<int>& values);
    static std::vector<int> LoadListValue(std::string_view key);

    static bool HasKey(std::string_view key);
    static void DeleteKey(std::string_view key);
    // All preferences, also those of other features.
    static void DeleteAll();
    static void SaveAll();
    // The name of an entry for the account that is logged in: "TaskTrackIndex_1234".
    static std::string GetHaveAccountKey(HaveAccountKey key);

    static std::string EncryptString(std::string_view text);
    static std::optional<std::string> DecryptString(std::string_view text);
};

}
