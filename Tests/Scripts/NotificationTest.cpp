/*
 * Checks that pausing the app leaves a reminder on the phone only once the player is in the game,
 * and that coming back cancels it.
 */
#include "Engine/Scene/Scene.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/Manage/Notification/NotificationMgr.h"
#include "Scripts/Support/NewPlayer.h"
#include "Scripts/Support/PhoneNotes.h"

using namespace Game;

TEST_F(NewPlayer, IsRemindedOnlyWhileAway) {
    PhoneNotes phone;
    Engine::Scene::Create("Manager")->Add<NotificationMgr>();
    RunFrame();
    // Throws away the calls made at startup, so that the checks below see only what the pauses
    // cause.
    phone.TakeCalls();
    Engine::Scene::Pause(true);
    EXPECT_TRUE(phone.TakeCalls().empty()) << "nobody has played yet";
    GameMgr::SwitchGameState(GameState::MergeScene);
    Engine::Scene::Pause(true);
    auto calls = phone.TakeCalls();
    ASSERT_EQ(calls.size(), 1u);
    EXPECT_TRUE(calls[0].starts_with("sendNotification channel_notOnline 灯城守夜")) << calls[0];
    Engine::Scene::Pause(false);
    EXPECT_EQ(phone.TakeCalls().back(), "cancelAllNotifications");
}
