#pragma once

#include "Engine/Core/Ref.h"

#include <string>
#include <vector>

namespace Game {

class NoviceGuideComponent_Button;

enum class NoviceGuideState { Locked = 0, Unlocked = 1, Completed = 2 };

// A guide: one step of the tutorial.
struct NoviceGuideSingleData {
    int id = 0;
    int section = 0;
    int correctId = 0;              // the guide to go on with after a restart; -1: the section counts as done
    int nextId = 0;                 // -1: the section ends with this guide; 0: it stays open
    int completeType = 0;           // NoviceGuideSystem::CompleteType_...
    std::string completeCondition;  // path of the button that completes it
    int nextSection = 0;            // begins after this guide; 0: none
    std::string uiName;             // template of its view; empty: none
    std::string uiAttackTo;         // path of the widget that the view fills; empty: the canvas of the tutorial
    int title = 0;                  // text id
    int describe = 0;               // text id of what is said
    int sound = 0;                  // 0: none
    int buttonText = 0;             // text id of the reply
    std::string extraData;          // two cells of the board, "x,y_x,y", for who needs them
    std::string npcId;              // picture of who speaks, in the atlas "NoviceGuide"
    float delayComplete = 0;        // seconds from the end of its view to its completion
    int finishAnalysisId = 0;
    int unlockAnalysisId = 0;

    NoviceGuideState state = NoviceGuideState::Locked;
    Engine::Ref<NoviceGuideComponent_Button> specifiedButton;  // listens on the button that completes it
    double shownAt = 0;                                        // when its view came, in seconds of the game
    int delayTimer = 0;                                        // runs while its completion is on its way
};

// An independent chain of guides, for one feature that the player is led through.
struct NoviceGuideSectionData {
    int section = 0;
    int currentIndex = 0;  // id of the current guide; 0: not begun, -1: done
    NoviceGuideState state = NoviceGuideState::Locked;
    std::vector<NoviceGuideSingleData*> guideList;  // their ids grow

    int StartIndex() const { return guideList.front()->id; }
};

}
