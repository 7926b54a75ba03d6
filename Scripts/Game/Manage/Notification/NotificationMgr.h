#pragma once

#include "Engine/Scene/Component.h"
#include "Scripts/Game/Manage/Notification/INotification.h"

#include <memory>

namespace Game {

// Reminds players who have left the game a week ago.
class NotificationMgr : public Engine::Component {
public:
    void OnStart() override;
    void OnPaused(bool isPaused) override;

private:
    std::unique_ptr<INotification> notification;  // none on phones whose notifications aren't served
    BOOST_DESCRIBE_CLASS(NotificationMgr, (Engine::Component), (), (), ())
};

}
