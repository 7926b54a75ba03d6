/*
 * Drives the sections played on the map: merging, the forest and building. The Check hooks aim the
 * camera and unlock a section, and a finished one passes on to the next, so CheckBuildNoviceGuide
 * leads to CheckMergeGuide and that to CheckTheForestGuide. The cells in postionList come from the
 * extra data of a step and serve both the dragging finger and CanMoveTheObject. Merge_CamarePos
 * outlives the call that sets it, so merging looks at the place chosen last.
 */
#include "Scripts/Game/NoviceGuide/NoviceGuideMgr.h"

#include "Engine/Drawing/Camera.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/ParseText.h"
#include "OrbFramework/Util/Text.h"
#include "Scripts/CommonComponent/PoolMgr/WidgetPools.h"
#include "Scripts/CommonComponent/Tips/TutorialFingerDrag.h"
#include "Scripts/Game/Adventure/GridMapMgr.h"
#include "Scripts/Game/Adventure/ScreenGestureTool.h"

#include <algorithm>

using namespace OrbFramework;

namespace Game {

using enum NoviceGuideSection;

static void FocusCamera(Engine::Vector2 target) {
    ScreenGestureTool& camera = *ScreenGestureTool::Instance;
    camera.MapCamera().SetOrthographicSize(18);
    camera.MoveCamera(target, .2f);
}

bool NoviceGuideMgr::CanMoveTheObject(Point cell) {
    // Without the lock any cell will do; with it only listed cells, so an empty list forbids them
    // all.
    return !moveObjectLocked || std::ranges::find(postionList, cell) != postionList.end();
}

// "x,y_x,y"
void NoviceGuideMgr::UpdatePositionList(const NoviceGuideSingleData* guide) {
    // A missing step or blank data leaves the list as it was, so a step without cells of its own
    // keeps those of the step before.
    if (!guide || Trim(guide->extraData).empty()) return;
    postionList.clear();
    for (std::string_view cell : Split(guide->extraData, '_')) {
        // "3,5_4,5" gives the cells (3,5) and (4,5). A number that can't be parsed becomes 0.
        const auto numbers = Split(cell, ',');
        postionList.emplace_back(ParseNumber<int>(numbers.front()).value_or(0),
                                 ParseNumber<int>(numbers.back()).value_or(0));
    }
}

// A finger drags from the first cell of the current guide to the second.
void NoviceGuideMgr::CheckAndShowFinger(NoviceGuideSection section) {
    PoolMgr_TutorialFingerDrag::RecycleAll();
    // Emptied here because UpdatePositionList keeps old cells when the step has none, and the
    // finger would then drag between cells of an earlier step.
    postionList.clear();
    UpdatePositionList(Instance->GetGuide(Get(section).currentIndex));
    if (postionList.size() < 2) return;
    const auto from = GridMapMgr::Coordinate2WorldPosition(postionList[0]),
               to = GridMapMgr::Coordinate2WorldPosition(postionList[1]);
    PoolMgr_TutorialFingerDrag::Get()->Init(from, to);
}

// ---- merging ----

void NoviceGuideMgr::CheckBuildNoviceGuide(NoviceGuideSection section) {
    if (!IsFinishTheSection(AdventureGuide) || !IsFinishTheSection(Task)) return;
    if (IsFinishTheSection(section)) return CheckMergeGuide();
    // The place is stored as well as used, since CheckMergeGuide returns to it later.
    FocusCamera(Merge_CamarePos = {1, 18.1f});
    Instance->UnlockTheSection(static_cast<int>(section));
}

void NoviceGuideMgr::CheckShouldForwardGuide(NoviceGuideSection section) {
    if (IsFinishTheSection(section)) return;
    Advance(section);
    // Reached only if the section was unfinished on entry, so merging is opened once, by the step
    // that ends the section.
    if (IsFinishTheSection(section)) CheckMergeGuide();
}

void NoviceGuideMgr::CheckMergeGuide() {
    if (IsFinishTheSection(MergeGuide)) return CheckTheForestGuide();
    FocusCamera(Merge_CamarePos);
    Instance->UnlockTheSection(static_cast<int>(MergeGuide));
    // The section has to be unlocked first, because the finger takes its cells from the current
    // step.
    CheckAndShowFinger(MergeGuide);
}

void NoviceGuideMgr::ForwardTheMergeSection() {
    if (IsFinishTheSection(MergeGuide)) return;
    Advance(MergeGuide);
    PoolMgr_TutorialFingerDrag::RecycleAll();
    CheckTheForestGuide();
}

// ---- the forest ----

void NoviceGuideMgr::CheckTheForestGuide() {
    if (IsFinishTheSection(UnlockForestGuide)) return;
    FocusCamera(Forest_CamarePos);
    // Once step 40000 is done, the section goes on at 40001 and then advances by timer instead of
    // being unlocked from its start.
    if (!IsFinishTheGuide(40000)) return Instance->UnlockTheSection(static_cast<int>(UnlockForestGuide));
    Instance->UnlockTheGuide(40001);
    AdvanceLater(UnlockForestGuide, UnlockForestGuide);
}

void NoviceGuideMgr::ForwardTheUnlockForestGuide() {
    if (IsFinishTheSection(UnlockForestGuide)) return;
    Advance(UnlockForestGuide);
    AdvanceLater(UnlockForestGuide, UnlockForestGuide);
}

void NoviceGuideMgr::ForwardSecondTheUnlockForestGuide() { Advance(UnlockSecondForestGuide); }

void NoviceGuideMgr::CheckUnlockFirstForestGuide() { StartOrResume({.section = UnlockFirstForestGuide}); }

void NoviceGuideMgr::ForwardUnlockFirstForestGuide() {
    if (!Advance(UnlockFirstForestGuide) || Get(UnlockFirstForestGuide).currentIndex != 100002) return;
    canPinch = true;
    // The condition is another section here: the step is dropped if UnlockFirstChallenge is
    // finished when the timer fires.
    AdvanceLater(UnlockFirstForestGuide, UnlockFirstChallenge);
}

// ---- building ----

// The cells of the current guide, and the place of those that build far up.
void NoviceGuideMgr::ShowBuildingSite() {
    const int current = Get(NewBuild).currentIndex;
    UpdatePositionList(Instance->GetGuide(current));
    if (current == 90004 || current == 90005) FocusCamera(Merge_CamarePos = {0, 16});
}

void NoviceGuideMgr::CheckBuildGuide() {
    if (IsFinishTheSection(NewBuild)) return;
    // Asked before StartOrResume, which unlocks the section and so changes the answer. A section
    // not yet begun gets a fixed place, a resumed one the site of its step.
    if (Get(NewBuild).state == NoviceGuideState::Locked)
        FocusCamera(Merge_CamarePos = {-2, 15});
    else
        ShowBuildingSite();
    StartOrResume({.section = NewBuild, .clearsViews = true, .locksMap = true});
    moveObjectLocked = true;
}

void NoviceGuideMgr::ForwardBuildGuide() {
    if (!Advance(NewBuild)) return;
    // Until the last step, each advance brings the cells and perhaps the camera of the step now
    // current.
    if (!IsFinishTheSection(NewBuild)) return ShowBuildingSite();
    canPinch = canDragMap = true;
    moveObjectLocked = false;
    // Called after the locks are released, because opening the next section takes pinching away
    // again, though not dragging.
    CheckUnlockFirstForestGuide();
}

}
