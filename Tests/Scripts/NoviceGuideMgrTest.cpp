/*
 * Walks through tutorial sections and compares the events and the saved progress with what each
 * step should cause. The constructor writes a small tutorial table and subscribes to the manager's
 * events, which are joined into one text in the order they arrive. Tests open a section, move it
 * on with Forward and read that text through TakeEvents, which also empties it, so each check
 * covers only what came since the last one. Steps with a delay need time to run before their
 * completion shows.
 */
#include "Scripts/Game/NoviceGuide/NoviceGuideMgr.h"

#include "Engine/Run/Time.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Template.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/ShareLibrary/NoviceGuide/NoviceGuideUI.h"
#include "Scripts/Support/NewPlayer.h"

#include <gameNetworkData.pb.h>

using namespace Game;

// Three sections: the first of three steps, of which the second takes its time and the last opens the next section; the
// others of one step. That of the second section comes back nowhere.
class NoviceGuideMgrTest : public NewPlayer {
protected:
    NoviceGuideMgrTest() {
        BeginWith("TutorialTableData", R"([
            {"id": 301, "section": 3, "correctId": 301, "nextStepId": -1},
            {"id": 101, "section": 1, "correctId": 101, "nextStepId": 102, "avatar": "heroPicture_5001"},
            {"id": 102, "section": 1, "correctId": 101, "nextStepId": 103, "delayComplete": 1.5},
            {"id": 103, "section": 1, "correctId": 103, "nextStepId": -1, "nextSectionId": 2},
            {"id": 201, "section": 2, "correctId": -1, "nextStepId": -1}])");
        guides.Event_OnGuideUnlocked.Add([this](int, int id) { Note("unlocked", id); });
        // The handlers for guides get two numbers, of which only the second, the id of the guide,
        // is noted.
        guides.Event_OnGuideFinished.Add([this](int, int id) { Note("finished", id); });
        guides.Event_OnSectionFinished.Add([this](int section) { Note("section", section); });
        guides.Event_OnAllNoviceGuideCompleted.Add([this] { happened += "all "; });
    }

    void Note(const char* what, int id) { happened += what + (" " + std::to_string(id)) + ", "; }
    std::string TakeEvents() { return std::exchange(happened, {}); }
    // The current guide of each section, in the order of the table, as the save has it.
    std::string Saved() {
        std::string text;
        for (const auto& section : Game().tutorial().data()) text += std::to_string(section.progress()) + " ";
        return text;
    }

    NoviceGuideMgr& guides = *NoviceGuideMgr::Instance;
    std::string happened;
};

TEST_F(NoviceGuideMgrTest, OneStepOpensTheNext) {
    guides.UnlockTheSection(1);
    guides.Forward(1);
    EXPECT_EQ(TakeEvents(), "unlocked 101, finished 101, unlocked 102, ");
    // Guide 102 has a delayComplete of 1.5, so this only starts its delay. The next call must
    // neither complete it early nor carry over to 103.
    guides.Forward(1);
    guides.Forward(1);  // its completion is on its way
    EXPECT_EQ(guides.GetSection(1).currentIndex, 102);
    EXPECT_EQ(TakeEvents(), "");
    Run(1.6);
    EXPECT_EQ(TakeEvents(), "finished 102, unlocked 103, ");
    guides.UnlockTheGuide(102);
    guides.Forward(1);
    // Unlocking the guide again drops the completion that Forward has just started: 1.6 s later
    // there are two unlocks and no finish.
    guides.UnlockTheGuide(102);
    Run(1.6);
    EXPECT_EQ(TakeEvents(), "unlocked 102, unlocked 102, ") << "what is shown again waits for the player again";
    guides.UnlockTheGuide(103);
    TakeEvents();
    guides.Forward(1);
    EXPECT_EQ(TakeEvents(), "finished 103, section 1, unlocked 201, ");
    // Section 3 stands first in the table and has not begun (0), section 1 is finished (-1) and
    // section 2 waits at guide 201.
    EXPECT_EQ(Saved(), "0 -1 201 ");

    guides.Forward(1);
    guides.ForwardFrom(103);
    EXPECT_EQ(TakeEvents(), "") << "a late tap moves nothing";
    // A section can be finished without having been opened. The closing event must wait until the
    // last of the three is done.
    guides.FinishTheSection(3);
    guides.Forward(2);
    EXPECT_EQ(TakeEvents(), "section 3, finished 201, section 2, all ");
}

TEST_F(NoviceGuideMgrTest, ARestartGoesOnWhereThePlayerFindsTheWay) {
    guides.UnlockTheSection(1);
    guides.Forward(1);
    guides.UnlockTheSection(2);
    EXPECT_EQ(Saved(), "0 102 201 ");
    Restart();
    // A restart takes a section back to the correctId of its current guide: 102 returns to 101.
    // Guide 201 has -1 there, so section 2 counts as finished, while section 3 stays at 0.
    EXPECT_EQ(Saved(), "0 101 -1 ");
    EXPECT_EQ(guides.GetGuide(101)->state, NoviceGuideState::Unlocked);
    EXPECT_EQ(guides.GetGuide(102)->state, NoviceGuideState::Locked);
    EXPECT_TRUE(NoviceGuideMgr::IsFinishTheSection(NoviceGuideSection{2}));

    Game().clear_tutorial();  // another player logs in
    Restart();
    EXPECT_EQ(guides.GetSection(2).state, NoviceGuideState::Locked);
    // Three and not six: the lists are built anew at a restart, not added to.
    EXPECT_EQ(guides.GetSection(1).guideList.size(), 3u);
}

TEST_F(NoviceGuideMgrTest, WhoSkipsItHasFinishedIt) {
    guides.UnlockTheSection(1);
    guides.Forward(1);
    // Starts the delay of 102, so that Skip has a pending completion to cancel. The 2 s run below
    // exceed the 1.5 s it would have taken.
    guides.Forward(1);
    guides.Skip();
    TakeEvents();
    Run(2);
    EXPECT_EQ(TakeEvents(), "");
    // Skipping also finishes sections 2 and 3, which were never opened.
    EXPECT_EQ(Saved(), "-1 -1 -1 ");
    EXPECT_FALSE(NoviceGuideMgr::ExistUnLockGuide());
}

TEST_F(NoviceGuideMgrTest, ASectionThatIsFinishedAtOnceStaysFinished) {
    guides.UnlockTheSection(1);
    guides.Forward(1);
    guides.Forward(1);
    // As with skipping, 102 is in the middle of its delay here; its late completion must not open
    // 103 in a section already finished.
    guides.FinishTheSection(1);
    TakeEvents();
    Run(2);
    EXPECT_EQ(TakeEvents(), "") << "a step was still on its way";
}

TEST_F(NoviceGuideMgrTest, ALineEndsWhileABattleIsHeld) {
    auto* line = Engine::Scene::Instantiate(OrbFramework::ResMgr::Load<Engine::Template>("GuideTip")->Root());
    auto parts = line->GetAllInChildren<NoviceGuideUI>();
    for (auto* part : parts) part->Show(101);
    Run(1);
    // A scale of 0 stops scaled time, so a fade that counts in it would never end and the parts
    // would stay active.
    Engine::Time::SetScale(0);
    for (auto* part : parts) part->Hide();
    Run(1);
    for (auto* part : parts) EXPECT_FALSE(part->IsActive()) << part->Owner().Name() << " would take the taps on a card";
    // The scale is shared by the whole engine and has to be put back for whatever runs next.
    Engine::Time::SetScale(1);
}

TEST_F(NoviceGuideMgrTest, ATapOnItsMaskCompletesAGuide) {
    // Replaces the fixture's rows, so the guide under test stands alone in section 4.
    BeginWith("TutorialTableData",
              R"([{"id": 401, "section": 4, "correctId": 401, "nextStepId": -1, "nextStepUnlockType": 2}])");
    const auto content = Engine::Template::Parse(R"({"CanvasGroup": {}, "NoviceGuideUI_Mask_1": {"group": "."},
        "children": [{"name": "maskButton", "Button": {}}]})",
                                                 "test");
    const Engine::SceneObject& mask = *Engine::Scene::Instantiate(content->Root());
    guides.UnlockTheSection(4);
    // Show tells the mask which guide it stands for; the click on its button then has to complete
    // that guide at once, as no frame is run.
    mask.Get<NoviceGuideUI>()->Show(401);
    mask.Find("maskButton")->Get<Engine::Button>()->Click();
    EXPECT_TRUE(NoviceGuideMgr::IsFinishTheGuide(401));
}
