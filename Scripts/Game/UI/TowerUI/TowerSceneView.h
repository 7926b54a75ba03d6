/*
 * Holds references to the labels for floor and remaining time and to the pause button; the
 * controller updates them as the battle runs.
 */
#pragma once

#include "OrbFramework/Module/UIMgr/BindableScriptlet.h"

namespace Engine {
class Button;
class Label;
}

namespace Game {

// The widgets over a battle in the tower.
class TowerSceneView : public OrbFramework::BindableScriptlet {
public:
    Engine::Ref<Engine::Label> curLevelText, remainTimeText;
    Engine::Ref<Engine::Button> pauseButton;

    BOOST_DESCRIBE_CLASS(TowerSceneView, (OrbFramework::BindableScriptlet), (curLevelText, remainTimeText, pauseButton),
                         (), ())
};

}
