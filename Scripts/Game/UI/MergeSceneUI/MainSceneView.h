#pragma once

#include "Engine/Scene/Component.h"

namespace Game {

class ChapterInfoUICtrl;
class ChestCtrlPanel;
class HeroStandPanel;
class HomeSceneObjectsUICtrl;
class TaskPanel;

// The parts of the home screen. The tutorial shows and hides its hands.
class MainSceneView : public Engine::Component {
public:
    Engine::Ref<Engine::SceneObject> allUI;
    Engine::Ref<HomeSceneObjectsUICtrl> homeSceneObjects;
    Engine::Ref<ChapterInfoUICtrl> chapterInfo;
    Engine::Ref<ChestCtrlPanel> chestCtrlPanel;
    Engine::Ref<HeroStandPanel> heroStandPanel;
    Engine::Ref<TaskPanel> taskPanel;
    Engine::Ref<Engine::SceneObject> pointTalentHand, pointFightHand, pointSpecialBlockHand, taskHand, taskDragHand,
        pointChestHand;
    BOOST_DESCRIBE_CLASS(MainSceneView, (Engine::Component),
                         (allUI, homeSceneObjects, chapterInfo, chestCtrlPanel, heroStandPanel, taskPanel,
                          pointTalentHand, pointFightHand, pointSpecialBlockHand, taskHand, taskDragHand,
                          pointChestHand),
                         (), ())
};

// The parts of the one home screen, once it was shown.
const MainSceneView& Home();

}
