#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace Game {

class MainSceneView;

// The home screen. It lies below all others while the player is at home, and stays below the battle.
class MainSceneUICtrl : public OrbFramework::UIBase {
public:
    static inline Engine::Ref<MainSceneUICtrl> Instance;
    Engine::Ref<MainSceneView> view;

    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;

private:
    void CreateBoard();
    // What a tap on a currency's bar offers.
    void EventClickCurrencyAction(int currencyType);

    BOOST_DESCRIBE_CLASS(MainSceneUICtrl, (OrbFramework::UIBase), (view), (), ())
};

}
