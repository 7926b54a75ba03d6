#pragma once

#include "Engine/Scene/Component.h"

#include <vector>

namespace Engine {
class Button;
class Label;
class SceneObject;
class SkeletonView;
}

namespace Game {

// The chest bar at the board: shows the player's pips and chests, and the piece that a chest has yielded as soon as the
// home screen is free. Its button opens a chest, or shows their level.
class BoxProgressItem : public Engine::Component {
public:
    Engine::Ref<Engine::Button> BoxTipButton;
    Engine::Ref<Engine::SceneObject> currencyItem110;  // the display of chest-upgrade tickets

    void OnCreated() override;

private:
    void OnBoxTipButtonClick();
    void ShowChests();
    void ShowPips();
    void ShowCount(int count);
    void ShowPiece();
    void Event_OutputLevelUpgrade();
    void UpdateResourceText();

    std::vector<Engine::Ref<Engine::SkeletonView>> progressValueArr;
    Engine::Ref<Engine::SkeletonView> boxPainting;
    Engine::Ref<Engine::SceneObject> whileEmpty;  // what the button says when it shows the chests' level
    Engine::Ref<Engine::Label> chestLevelText, resourceText, stageCountText;
    BOOST_DESCRIBE_CLASS(BoxProgressItem, (Engine::Component), (BoxTipButton, currencyItem110), (),
                         (progressValueArr, boxPainting, whileEmpty, chestLevelText, resourceText, stageCountText))

    int shownCount = -1;
};

}
