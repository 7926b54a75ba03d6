/*
 * Holds references to the widgets of the offline reward for its controller, without logic of its
 * own.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

namespace Engine {
class Button;
class Label;
}
namespace OrbFramework {
class EmptyMessage;
}

namespace Game {

class TwScrollView;

// The widgets of the offline reward.
class OfflineRewardView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine;
    Engine::Ref<Engine::Label> textTotalTime, textMaxTime;
    Engine::Ref<TwScrollView> rewardScrollView;
    Engine::Ref<Engine::Button> buttonRecive, buttonReciveByAd, btnClose;
    Engine::Ref<OrbFramework::EmptyMessage> emptyMessage;

    // Boost.Describe knows only the members named here, with the public ones in the list after the
    // base; a new widget needs an entry as well as its declaration.
    BOOST_DESCRIBE_CLASS(OfflineRewardView, (OrbFramework::BindableScriptlet),
                         (outLine, textTotalTime, textMaxTime, rewardScrollView, buttonRecive, buttonReciveByAd,
                          btnClose, emptyMessage),
                         (), ())
};

}
