#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

#include <cstdint>

namespace Engine {
class Button;
class Image;
class Label;
}

namespace OrbFramework {

enum class DisconnectionType : int32_t;

// Says that the connection is lost, and lets the player reconnect after a few seconds. Fill it after each show.
class ManualDisconnectUICtrl : public UIBase {
public:
    void OnCreate() override;
    void OnShow(const UIArgs&) override;
    void OnStep() override;
    void RefreshUI(DisconnectionType type, int errorCode);

private:
    void ShowReconnect();
    void OnReconnectClick();

    static constexpr float waitingSeconds = 5;  // of the player's time: the game's may stand still
    Engine::Ref<Engine::SceneObject> background;
    Engine::Ref<Engine::Label> describe, reconnectText;
    Engine::Ref<Engine::Button> reconnectButton;
    Engine::Ref<Engine::Image> reconnectImage;
    BOOST_DESCRIBE_CLASS(ManualDisconnectUICtrl, (UIBase), (), (),
                         (background, describe, reconnectText, reconnectButton, reconnectImage))
    float timer = 0;
    bool canClick = false;
};

}
