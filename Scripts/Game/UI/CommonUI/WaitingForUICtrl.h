#pragma once

#include "Engine/Animation/Tween.h"
#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace Game {

// Keeps the player from tapping while a request waits for its answer, with a sign that turns. Whoever sent the request
// shows and hides it; after some seconds the player is free without an answer.
class WaitingForUICtrl : public OrbFramework::UIBase {
public:
    void OnShow(const OrbFramework::UIArgs&) override;
    void OnHide() override;

private:
    Engine::Tween patience;
    BOOST_DESCRIBE_CLASS(WaitingForUICtrl, (OrbFramework::UIBase), (), (), ())
};

}
