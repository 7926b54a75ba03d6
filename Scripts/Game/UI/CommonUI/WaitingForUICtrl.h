#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace Game {

// Keeps the player from tapping while a request waits for its answer, with a sign that turns. Whoever sent the request
// shows and hides it.
class WaitingForUICtrl : public OrbFramework::UIBase {
private:
    BOOST_DESCRIBE_CLASS(WaitingForUICtrl, (OrbFramework::UIBase), (), (), ())
};

}
