#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace Game {

class SimpelView;

// A long text to read. Shown with 0 it is the terms of service, with 1 the privacy policy.
class SimpelUICtrl : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs& args) override;

private:
    Engine::Ref<SimpelView> view;
    BOOST_DESCRIBE_CLASS(SimpelUICtrl, (OrbFramework::UIBase), (), (), (view))
};

}
