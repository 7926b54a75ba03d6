#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace Game {

class SevenDaySignInView;

// The gifts of the sign-in, a card for each day.
class SevenDaySignInUICtrl : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;

private:
    void Refresh();

    Engine::Ref<SevenDaySignInView> view;
    BOOST_DESCRIBE_CLASS(SevenDaySignInUICtrl, (OrbFramework::UIBase), (), (), (view))
};

}
