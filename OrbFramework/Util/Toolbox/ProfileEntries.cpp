/*
 * Reads and writes single values of the player's profile under names made from a key. A
 * ProfileEntry picks the matching PlayerProfile call by its value type, while the functions of
 * ProfileEntries handle names that also need a chapter or a user id. Nothing is cached here, so
 * each call goes to PlayerProfile.
 */
#include "OrbFramework/Util/Toolbox/ProfileEntries.h"

#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Util/Format.h"
#include "OrbFramework/Util/GameLink.h"

namespace OrbFramework {

template <class T>
std::string ProfileEntry<T>::Name() const {
    return isOfDevice ? ToText(key) : PlayerProfile::GetHaveAccountKey(key);
}

// The type decides at compile time which call is used. A flag's default is true only when
// otherwise is 1.
template <class T>
T ProfileEntry<T>::Load() const {
    if constexpr (std::is_same_v<T, std::string>)
        return PlayerProfile::LoadStringValue(Name());
    else if constexpr (std::is_same_v<T, std::vector<int>>)
        return PlayerProfile::LoadListValue(Name());
    else if constexpr (std::is_same_v<T, bool>)
        return PlayerProfile::LoadBoolValue(Name(), otherwise == 1);
    else if constexpr (std::is_same_v<T, int>)
        return PlayerProfile::LoadIntValue(Name(), otherwise);
    else
        return PlayerProfile::LoadLongValue(Name(), otherwise);
}

// Flags and both kinds of numbers are written with SaveLongValue, though Load reads them with
// three different calls, so the stored form must suit all three.
template <class T>
void ProfileEntry<T>::Save(const T& value) const {
    if constexpr (std::is_same_v<T, std::string>)
        PlayerProfile::SaveStringValue(Name(), value);
    else if constexpr (std::is_same_v<T, std::vector<int>>)
        PlayerProfile::SaveListValue(Name(), value);
    else
        PlayerProfile::SaveLongValue(Name(), value);
}

// The members are defined in this source file, so other files can link only the types listed here.
// A new type needs its line, and a branch in Load and Save unless it is stored as a long.
template struct ProfileEntry<std::string>;
template struct ProfileEntry<std::vector<int>>;
template struct ProfileEntry<bool>;
template struct ProfileEntry<int>;
template struct ProfileEntry<int64_t>;

static std::string WeeklyBuyDiamondTime() {
    return PlayerProfile::GetHaveAccountKey(HaveAccountKey::WeeklyBuyDiamondTime);
}
void ProfileEntries::SaveWeeklyBuyDiamondTime() {
    PlayerProfile::SaveLongValue(WeeklyBuyDiamondTime(), TimerMgr::TimestampSecond());
}
// The current time is only returned when none is noted; it isn't saved.
int64_t ProfileEntries::LoadWeeklyBuyDiamondTime() {
    return PlayerProfile::LoadLongValue(WeeklyBuyDiamondTime(), TimerMgr::TimestampSecond());
}

// Chapter 3 adds "_3" to the account's key, so chapters don't overwrite each other.
static std::string ChapterTaskCache(int chapterId) {
    return Format("{0}_{1}", PlayerProfile::GetHaveAccountKey(HaveAccountKey::ChapterTaskCache), chapterId);
}
void ProfileEntries::SaveChapterTaskCache(int chapterId, std::string_view tasks) {
    PlayerProfile::SaveStringValue(ChapterTaskCache(chapterId), tasks);
}
std::string ProfileEntries::LoadChapterTaskCache(int chapterId) {
    return PlayerProfile::LoadStringValue(ChapterTaskCache(chapterId));
}
void ProfileEntries::DeleteChapterTaskCache(int chapterId) { PlayerProfile::DeleteKey(ChapterTaskCache(chapterId)); }

// Keeps a time and a count for each user, whose id replaces {0} in both keys. A count of 4 becomes
// 5 on the same day, but 1 if it was last raised before today began.
int ProfileEntries::CountToday(std::string_view timeKey, std::string_view countKey) {
    std::string lastTime = Format(timeKey, GameLink::GetUserId()), count = Format(countKey, GameLink::GetUserId());
    bool isNewDay = !PlayerProfile::HasKey(lastTime) ||
                    PlayerProfile::LoadLongValue(lastTime, 0) < TimerMgr::StartOfDayTimestampSecond();
    int times = (isNewDay ? 0 : PlayerProfile::LoadIntValue(count, 0)) + 1;
    // The new time is saved after the comparison above; earlier, it would hide the change of day.
    PlayerProfile::SaveLongValue(lastTime, TimerMgr::TimestampSecond());
    PlayerProfile::SaveIntValue(count, times);
    return times;
}

}
