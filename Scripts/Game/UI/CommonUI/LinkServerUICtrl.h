#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"
#include "Scripts/Game/Util/ComUtil.h"

namespace Engine {
class Label;
}

namespace Game {

// Keeps the player from tapping while a server works; after a moment it says why. Open it with
// ComUtil::ShowLinkServerUI.
class LinkServerUICtrl : public OrbFramework::UIBase {
public:
    using Type = LinkServerType;

    void OnShow(const OrbFramework::UIArgs& args) override;
    void OnStep() override;

private:
    void ShowText();

    Engine::Ref<Engine::SceneObject> shopping, interacting;
    Engine::Ref<Engine::Label> shoppingText, interactingText;
    BOOST_DESCRIBE_CLASS(LinkServerUICtrl, (OrbFramework::UIBase), (), (),
                         (shopping, interacting, shoppingText, interactingText))
    Type type = Type::EmptyBlock;
    float seconds = 0;  // since it was shown
    int index = -1;     // of the dots that are shown
};

}
