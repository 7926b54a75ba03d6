#pragma once

#include <string>

namespace Game {

// The phone's notifications: they come also while the game doesn't run.
class INotification {
public:
    virtual ~INotification() = default;
    // Once, before the first one is sent.
    virtual void ApplyNotificationCenter() = 0;
    // After a delay in seconds; nothing without one.
    virtual void SendNotification(const std::string& channelId, const std::string& title, const std::string& text,
                                  float delayTime) = 0;
    // Those that were sent from here.
    virtual void StopAllNotification() = 0;
    // All of the game's.
    virtual void RemoveAllNotification() = 0;
};

}
