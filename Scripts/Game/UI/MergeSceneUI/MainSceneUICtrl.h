#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace Game {

class HomeSceneObjectsUICtrl;

// The home screen. It lies below all others while the player is at home, and stays below the battle.
class MainSceneUICtrl : public OrbFramework::UIBase {
public:
    static inline Engine::Ref<MainSceneUICtrl> Instance;
    Engine::Ref<HomeSceneObjectsUICtrl> homeSceneObjects;

    void OnCreate() override { Instance = this; }

private:
    BOOST_DESCRIBE_CLASS(MainSceneUICtrl, (OrbFramework::UIBase), (homeSceneObjects), (), ())
};

}
