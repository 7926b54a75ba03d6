#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace OrbFramework {

// Covers the game while it reconnects by itself. Its template says it all.
class AutoDisconnectUICtrl : public UIBase {
    BOOST_DESCRIBE_CLASS(AutoDisconnectUICtrl, (UIBase), (), (), ())
};

}
