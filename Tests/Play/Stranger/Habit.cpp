#include "Play/Stranger/Habit.h"

#include "Play/Stranger/Sight.h"

namespace Game {

static constexpr Habit habits[] = {
    {"/announcementButton", 95},  // begins the game
    {"/battleSkillItems", 95},
    {"EquipUI/outLine/buttons/equipBtn", 88},
    {"/breakBtn", 90},
    {"/speedUpButton", 95},
    {"/action/strengthenBtn", 85, 3},  // in between another slot is chosen
    {"/BoxTipButton", 85, 0, "x"},
    {"/BoxTipButton", 65, 150},
    {"/autoMergeToggle", 85, 5},
    {"/taskPopBtn", 75, 60},
    {"/adventureButton", 70, 45},
    {"/levelSelectButton", 70, 120},
    {"/itemBlueprint_1/challengeButton", 90},  // the chapter before the newest
    {"/levelSelectShade", 5},
    {"/heroButton", 60, 240},
    {"/talentBtn", 60, 300},
    {"/penetraliumTwScrollView/viewport/content/itemBlueprint", 60, 5},  // a training room
    {"/selectHero/sheet/heroScrollView/viewport/content/itemBlueprint", 90},
    {"/equipItems_0", 60, 400},  // leads to its strengthening
    {"/heroRecruitmentButton", 76, 300},
    {"/recruitmentBtn", 60, 2},  // chests want tokens, too
    {"/scoreShopBtn", 65, 1200},
    {"/fairShopButton", 78, 600},
    {"/trainButton", 77, 600},
    // They lead out of the game or to a seat left empty, or cost goods for nothing.
    {"/pauseButton", Habit::never},
    {"/settingtBtn", Habit::never},
    {"/restBtn", Habit::never},
    {"/cancleButton", Habit::never},
    {"/giveUpBtn", Habit::never},
    {"/refresh", Habit::never},
    {"/rateToggle", Habit::never},
    {"/multiple", Habit::never},
    // They tell what a thing is.
    {"/itemList", Habit::onlyWhenCalled},
    {"/list_", Habit::onlyWhenCalled},
    {"/itemUIs", Habit::onlyWhenCalled},
    {"/goodsItem", Habit::onlyWhenCalled},
    {"/rewardItem", Habit::onlyWhenCalled},
    {"/sourceItem", Habit::onlyWhenCalled},
    {"/baseItem", Habit::onlyWhenCalled},
    {"/giftItem", Habit::onlyWhenCalled},
    {"/rewardList", Habit::onlyWhenCalled},
    {"/currency", Habit::onlyWhenCalled},
};

const Habit* Habit::For(const Spot& spot) {
    auto found = std::ranges::find_if(habits, [&](const Habit& habit) {
        size_t place = spot.key.find(habit.path);
        return place != std::string::npos && spot.words.starts_with(habit.words) &&
               spot.key.find('/', place + habit.path.size()) == std::string::npos;
    });
    return found == std::end(habits) ? nullptr : found;
}

}
