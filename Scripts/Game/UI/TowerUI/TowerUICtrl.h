#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace Game {

class TowerView;

// The floors of the tower. The current one can be fought for.
class TowerUICtrl : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;

private:
    void RefreshTowerScrollView();
    void Event_OnTowerItemClick();

    Engine::Ref<TowerView> view;
    BOOST_DESCRIBE_CLASS(TowerUICtrl, (OrbFramework::UIBase), (), (), (view))
};

}
