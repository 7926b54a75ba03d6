/*
 * Schedules a reminder when the game is paused and takes it back when the game goes on. OnStart
 * makes the service on Android alone and registers its channel; without it OnPaused does nothing.
 * Each pause starts the week anew.
 */
#include "Scripts/Game/Manage/Notification/NotificationMgr.h"

#include "Engine/Device/Device.h"
#include "Engine/Scene/Register.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/Manage/Notification/AndroidNotificationMgr.h"

using namespace OrbFramework;

namespace Game {

REGISTER_COMPONENT(NotificationMgr)

constexpr const char* reminderChannel = "channel_notOnline";
constexpr float oneWeek = 7 * 24 * 3600;  // seconds

void NotificationMgr::OnStart() {
    if (Engine::Device::Platform() != "Android") return;
    std::string title = L10Mgr::GetText(Texts::gameName), text = L10Mgr::GetText(Texts::reminder);
    notification = std::make_unique<AndroidNotificationMgr>(
        std::vector<AndroidNotificationData>{{reminderChannel, title, text, 3}});
    notification->ApplyNotificationCenter();
}

void NotificationMgr::OnPaused(bool isPaused) {
    // A pause at the login schedules nothing, but going on there still cancels what is pending.
    if (!notification || (isPaused && GameMgr::CurrentState() == GameState::Login)) return;
    Debug::LogI([&] { return Format("离线提醒：{0}", isPaused); });
    if (isPaused) {
        notification->SendNotification(reminderChannel, L10Mgr::GetText(Texts::gameName),
                                       L10Mgr::GetText(Texts::reminder), oneWeek);
    } else {
        notification->StopAllNotification();
        // Reaches also what an earlier run of the program scheduled, whose numbers are no longer
        // in this run's set.
        notification->RemoveAllNotification();
    }
}

}
