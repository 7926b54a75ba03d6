#pragma once

#include "Scripts/Game/Manage/Notification/INotification.h"

#include <cstdint>
#include <set>
#include <vector>

namespace Game {

// What the player can switch off in the phone's settings.
struct AndroidNotificationData {
    std::string channelId, channelName, channelDescription;
    int importance = 0;  // as the phone counts: 3 makes a sound
};

class AndroidNotificationMgr : public INotification {
public:
    explicit AndroidNotificationMgr(std::vector<AndroidNotificationData> channels) : channelList(std::move(channels)) {}

    void ApplyNotificationCenter() override;
    void SendNotification(const std::string& channelId, const std::string& title, const std::string& text,
                          float delayTime) override;
    void StopAllNotification() override;
    void RemoveAllNotification() override;

private:
    std::vector<AndroidNotificationData> channelList;
    std::set<int32_t> sent;  // as the phone numbers them
};

}
