#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace Game {

class PauseView;

// A rest in a chapter battle. Whoever goes home from here keeps what the battle has brought so far. Its caller stops
// the time; it goes on when this view is gone.
class PauseUICtrl : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;
    void OnHide() override;

private:
    void OnButtonGoHomeClick();

    Engine::Ref<PauseView> view;
    BOOST_DESCRIBE_CLASS(PauseUICtrl, (OrbFramework::UIBase), (), (), (view))
};

}
