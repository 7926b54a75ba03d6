/*
 * Holds references to the widgets of the level-up popup and lists them for Boost.Describe, which
 * makes the members available by name. It has no behaviour of its own, and a field left out of
 * that list isn't described.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

#include <vector>

namespace Engine {
class Button;
class Label;
class SkeletonView;
}

namespace Game {

class BaseItemUI;

// The widgets of the level-up popup.
class UpGradeLevelView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::SceneObject> outLine;
    Engine::Ref<Engine::SkeletonView> titlePainting;
    Engine::Ref<Engine::Label> textLastLevel, textNowLevel, textRewardTip;
    std::vector<Engine::Ref<BaseItemUI>> list;
    Engine::Ref<Engine::Button> btnClose;

    BOOST_DESCRIBE_CLASS(UpGradeLevelView, (OrbFramework::BindableScriptlet),
                         (outLine, titlePainting, textLastLevel, textNowLevel, textRewardTip, list, btnClose), (), ())
};

}
