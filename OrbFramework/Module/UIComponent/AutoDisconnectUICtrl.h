#pragma once

#include "Engine/Animation/Tween.h"
#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace OrbFramework {

// Covers the game while it reconnects by itself. Its sign turns while all else stands still.
class AutoDisconnectUICtrl : public UIBase {
public:
    void OnShow(const UIArgs& args) override;
    void OnStep() override;
    void OnHide() override;

private:
    void Turn();

    Engine::Ref<Engine::SceneObject> iconWifi;
    BOOST_DESCRIBE_CLASS(AutoDisconnectUICtrl, (UIBase), (), (), (iconWifi))

    Engine::Tween tween;
};

}
