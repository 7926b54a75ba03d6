/*
 * Holds references to the widgets of the VIP popup and describes them for Boost.Describe. The
 * controller writes to them; a new widget needs both a field and an entry in the list.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

#include <vector>

namespace Engine {
class Button;
class Label;
}

namespace Game {

// The widgets of the VIP level-up popup.
class VipUpgradeView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outline;
    Engine::Ref<Engine::Label> vipLevelText1, vipLevelText2;
    std::vector<Engine::Ref<Engine::Label>> texts;
    Engine::Ref<Engine::Button> closeBtn;

    BOOST_DESCRIBE_CLASS(VipUpgradeView, (OrbFramework::BindableScriptlet),
                         (outline, vipLevelText1, vipLevelText2, texts, closeBtn), (), ())
};

}
