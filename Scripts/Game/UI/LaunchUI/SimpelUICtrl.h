#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace Game {

class SimpelView;

// A long text to read: the terms of service or the privacy policy.
class SimpelUICtrl : public OrbFramework::UIBase {
public:
    static void ShowTermsOfService();
    static void ShowPrivacyPolicy();

    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs& args) override;

private:
    Engine::Ref<SimpelView> view;
    BOOST_DESCRIBE_CLASS(SimpelUICtrl, (OrbFramework::UIBase), (), (), (view))
};

}
