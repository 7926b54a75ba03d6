/*
 * Opens gift screens and compares the words on them with what the models then do. The timed tests
 * take the hours from the screen or the device clock and move on with Wait, counting from a start
 * at noon.
 */
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "Scripts/Game/PlayerData/FirstGiftUIModel.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/UI/TimedRewardUI/TimedRewardModel.h"
#include "Scripts/Support/ScreenTest.h"

using namespace Game;
using namespace OrbFramework;

// What the screens promise is what the player gets.
using GiftScreensTest = ScreenTest;

TEST_F(GiftScreensTest, TheStarterPackPromisesAHeroOnlyToWhoLacksIt) {
    UIMgr::ShowUI("FirstGiftUI");
    EXPECT_EQ(TextOf("FirstGiftUI", "topHintText1"), L10Mgr::GetText(Texts::heroJoinsAtOnce));
    UIMgr::HideUI("FirstGiftUI");
    // The first award's id is a hero's id, so one piece of it makes the player an owner before the
    // screen is shown again.
    HeroModel::UpdateHeroPieces(FirstGiftUIModel::Awards().at(0).id, 1);
    UIMgr::ShowUI("FirstGiftUI");
    EXPECT_EQ(TextOf("FirstGiftUI", "topHintText1").substr(0, 3), "10 ");
}

TEST_F(GiftScreensTest, AMealLastsUntilTheHourOnItsSign) {
    UIMgr::ShowUI("TimedRewardUI");
    const std::string sign = TextOf("TimedRewardUI", "fatigueReward/timeText");
    // stoi stops at the first character that is no digit, so only the hour after the dash is read.
    // With 14 the first wait would be 7140 seconds, one minute before the end.
    const int end = std::stoi(sign.substr(sign.find('-') + 1)), noon = 12;
    Wait((end - noon) * 3600 - 60);
    EXPECT_EQ(TimedRewardModel::GetTimedRewardState(1), TimedRewardState::Available);
    Wait(60);
    EXPECT_EQ(TimedRewardModel::GetTimedRewardState(1), TimedRewardState::Expired);
}

TEST_F(GiftScreensTest, ADeviceClockThatIsBehindHidesNoMeal) {
    clock->SetUtc(clock->UtcMilliseconds() - 2000);
    Wait(12 * 3600);  // midnight
    int told = 0;
    // Added after the first twelve hours, so that only changes in the second twelve are counted.
    TimedRewardModel::OnTimeRewardsStateChanged.Add([&told](const auto&) { told++; });
    Wait(12 * 3600);
    EXPECT_EQ(TimedRewardModel::GetTimedRewardState(1), TimedRewardState::Available);
    EXPECT_EQ(told, 1);
}
