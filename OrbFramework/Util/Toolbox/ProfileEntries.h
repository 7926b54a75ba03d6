#pragma once

#include "OrbFramework/Util/PlayerProfile.h"

namespace OrbFramework {

// An entry of the profile that holds one value: a text, a number, a flag or a list of numbers.
//     int index = ProfileEntries::TaskTrackIndex.Load();
template <class T>
struct ProfileEntry {
    HaveAccountKey key;
    int otherwise = 0;        // the number that a missing entry reads as; texts and lists are empty
    bool isOfDevice = false;  // one for all accounts

    T Load() const;
    void Save(const T& value) const;
    void Delete() const { PlayerProfile::DeleteKey(Name()); }
    std::string Name() const;
};

struct ProfileEntries {
    template <class T>
    using Entry = ProfileEntry<T>;
    using Key = HaveAccountKey;
    using Text = std::string;

    static constexpr Entry<Text> LevelUpTip{Key::LevelUpTip, 0, true};
    static constexpr Entry<int64_t> BeAttackTip{Key::BeAttackTip, 0, true};
    static constexpr Entry<int> SettingData{Key::SettingData};
    static constexpr Entry<int64_t> InitGuildRecruitTime{Key::InitGuildRecruitTime};
    static constexpr Entry<int> InitGuildRecommendTime{Key::InitGuildRecommendTime};
    static constexpr Entry<Text> ObjectTip{Key::ObjectTip};
    static constexpr Entry<int> BlindBoxTip{Key::BlindBoxTip};
    static constexpr Entry<Text> ChapterFreeRewardList{Key::ChapterFreeRewardList};
    static constexpr Entry<Text> ChapterDiamondRewardList{Key::ChapterDiamondRewardList};
    static constexpr Entry<int> TaskTrackIndex{Key::TaskTrackIndex, 1};
    static constexpr Entry<int> MergeTip{Key::MergeTip};
    static constexpr Entry<Text> CustomizeActivityRedDotCheck{Key::CustomizeActivityRedDotCheck};
    static constexpr Entry<bool> LotteryExtraTip{Key::LotteryExtraTip};
    static constexpr Entry<Text> TombstonePlace{Key::TombstonePlace};
    static constexpr Entry<int> SaleTimeStampOut{Key::SaleTimeStampOut};
    static constexpr Entry<Text> GuildTaskGuildRank{Key::GuildTaskGuildRank};
    static constexpr Entry<bool> MonthCardTimeOutUIHasOpened{Key::MonthCardTimeOutUIHasOpened};
    static constexpr Entry<std::vector<int>> DiamondShopItemStatus{Key::DiamondShopItemStatus};

    // Notes the current second, and gives the noted one; the current one when there is none.
    static void SaveWeeklyBuyDiamondTime();
    static int64_t LoadWeeklyBuyDiamondTime();

    static void SaveChapterTaskCache(int chapterId, std::string_view tasks);
    static std::string LoadChapterTaskCache(int chapterId);
    static void DeleteChapterTaskCache(int chapterId);

    // Count one more of today.
    static int IncreaseAndLoadWatchAdTimes() { return CountToday("LastWatchAdTime_{0}", "TodayWatchAdTimes_{0}"); }
    static int IncreaseAndLoadIdleTimes() { return CountToday("LastIdleTime_{0}", "TodayIdleTimes_{0}"); }

private:
    static int CountToday(std::string_view timeKey, std::string_view countKey);
};

}
