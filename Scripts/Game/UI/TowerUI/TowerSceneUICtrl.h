#pragma once

#include "OrbFramework/Module/UIMgr/UIBase.h"

namespace Game {

class TowerSceneView;

// Lies over a battle in the tower: the floor, a rest, and the time that is left. Floors that are fought one after the
// other share it.
class TowerSceneUICtrl : public OrbFramework::UIBase {
public:
    void OnCreate() override;
    void OnShow(const OrbFramework::UIArgs&) override;
    void OnStep() override;

private:
    void BeginFloor();
    void OnPauseButtonClick();

    Engine::Ref<TowerSceneView> view;
    BOOST_DESCRIBE_CLASS(TowerSceneUICtrl, (OrbFramework::UIBase), (), (), (view))
    int shownFloor = 0;
    float remainTimer = 0;  // seconds
};

}
