#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace Game {

class HeadIconChooseView;

// The choice of avatars. A tap takes one at once.
class HeadIconChooseUICtrl : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;

private:
    void OnAvatarSelect(int avatarId);

    Engine::Ref<HeadIconChooseView> view;
    BOOST_DESCRIBE_CLASS(HeadIconChooseUICtrl, (OrbFramework::UIBase), (), (), (view))
};

}
