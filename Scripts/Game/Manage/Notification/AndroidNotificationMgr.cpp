/*
 * Passes notifications on to the phone and keeps the numbers it gives back in sent.
 * SendNotification fills that set, StopAllNotification cancels just those numbers, and
 * RemoveAllNotification cancels everything and forgets them.
 */
#include "Scripts/Game/Manage/Notification/AndroidNotificationMgr.h"

#include "Engine/Run/Clock.h"
#include "Scripts/Game/SDK/MWKestrelCallNative.h"

namespace Game {

void AndroidNotificationMgr::ApplyNotificationCenter() {
    for (const auto& channel : channelList)
        MWKestrelCallNative::RegisterNotificationChannel(channel.channelId, channel.channelName,
                                                         channel.channelDescription, channel.importance);
}

void AndroidNotificationMgr::SendNotification(const std::string& channelId, const std::string& title,
                                              const std::string& text, float delayTime) {
    if (delayTime <= 0) return;
    // The phone wants a moment, not a delay: 2.5 seconds become 2500 milliseconds added to the
    // present UTC time.
    int64_t fireTime = Engine::Clock::UtcMilliseconds() + static_cast<int64_t>(delayTime * 1000.);
    sent.insert(MWKestrelCallNative::SendNotification(channelId, title, text, fireTime));
}

void AndroidNotificationMgr::StopAllNotification() {
    // The set is emptied before the loop starts, so a second call doesn't cancel the same numbers
    // again.
    for (int32_t id : std::exchange(sent, {})) MWKestrelCallNative::CancelNotification(id);
}

void AndroidNotificationMgr::RemoveAllNotification() {
    MWKestrelCallNative::CancelAllNotifications();
    sent.clear();
}

}
