#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"
#include "OrbFramework/Util/GameLink.h"

#include <vector>

namespace Engine {
class Button;
class Label;
class SceneObject;
class SkeletonView;
}

namespace OrbFramework {
class UIBase;
}

namespace Game {

// The chest bar at the board: each eaten block lights a pip, nine pips make a chest, each chest yields a piece of
// equipment and is spent when the player has decided on it. Ten chests at the end of a move open one after another;
// fewer wait for the button.
class BoxProgressItem : public Engine::Component {
public:
    // Whether a chest waits; at every assignment of their number.
    static inline Engine::Event<bool> OnChestCanOpenChanged;
    // Wears or dismantles the piece on the new-equipment screen by itself; set by that screen.
    static inline OrbFramework::Link<void()> AutoEquipLogic;

    // Adds pips; gives the number of chests gained.
    int RefreshBoxProgress(int value);
    int StageCount() const { return stageCount; }
    void SetStageCount(int count);
    // At the end of a move.
    void CheckMergeOverCreateEquip();
    // Outside any run; false when there is no chest.
    bool CheckCreateOneEquip();

    Engine::Ref<Engine::Button> BoxTipButton;
    Engine::Ref<Engine::SceneObject> currencyItem110;  // the display of chest-upgrade tickets

    void OnCreated() override;

private:
    void CreateEquip();
    void OnEquipDecided();
    void OnBoxTipButtonClick();
    void EventUIHideHandler(OrbFramework::UIBase& view);
    void AutoEquipSoon();
    void ShowPips();
    void Event_OutputLevelUpgrade();
    void UpdateResourceText();

    std::vector<Engine::Ref<Engine::SkeletonView>> progressValueArr;
    Engine::Ref<Engine::SkeletonView> boxPainting;
    Engine::Ref<Engine::Label> chestLevelText, resourceText, stageCountText;
    BOOST_DESCRIBE_CLASS(BoxProgressItem, (Engine::Component), (BoxTipButton, currencyItem110), (),
                         (progressValueArr, boxPainting, chestLevelText, resourceText, stageCountText))

    int boxProgress = 0;          // lit pips
    int stageCount = 0;           // unspent chests
    int ContinuousOpenCount = 0;  // still to be opened in the current run
    bool isDecided = false;       // about the piece whose screen closes
};

}
