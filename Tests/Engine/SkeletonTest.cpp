/*
 * Plays the animations of a two-part figure, parsed from JSON, and checks the events told, the
 * queue of a track, the pose of the parts and the errors of the parser. Listeners append to one
 * string, story, and Told hands it out and empties it, so an expectation covers what happened
 * since the last reading. Time passes through Run in steps of a tenth of a second, so the checks
 * lie between the key times.
 */
#include "Engine/Animation/SkeletonView.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Scene.h"
#include "Support/EngineTest.h"

using namespace Engine;

namespace {

const char* figure = R"({"parts": [
    {"name": "body", "x": 10, "y": 20},
    {"name": "hand", "parent": "body", "x": 100, "y": 0}],
"animations": {
    "idle": {"duration": 1, "loop": true, "parts": {"body": {"y": [[0, 0], [0.5, 8], [1, 0]]}}},
    "attack": {"duration": 0.5, "events": [{"time": 0, "name": "windup"}, {"time": 0.3, "name": "hit"}],
               "parts": {"body": {"angle": [[0, 0], [0.5, 90]]}}}}})";

}

class SkeletonTest : public EngineTest {
public:
    // The data is declared before the view and stays owned by the fixture; the view gets a bare
    // pointer to it.
    SkeletonTest() {
        view->SetData(data.get());
        view->Event_Completed.Add([this](const std::string& name) { story += name + " over; "; });
    }
    // Listens to this one playing, so a later Play needs its own Tell; without it the story holds
    // just the "over" entries.
    void Tell(SkeletonView::Playing& playing) {
        playing.Event_Occurred.Add([this](const std::string& event) { story += event + "; "; });
    }
    void ExpectHand(float x, float y) {
        Vector3 hand = view->BonePosition("hand");
        EXPECT_NEAR(hand.x, x, 1e-4f);
        EXPECT_NEAR(hand.y, y, 1e-4f);
    }
    std::string Told() { return std::exchange(story, {}); }

    std::unique_ptr<SkeletonData> data = SkeletonData::Parse(figure, "figure");
    SkeletonView* view = Scene::Create("figure")->Add<SkeletonView>();
    std::string story;
};

TEST_F(SkeletonTest, TellsEventsAndEndsInTheirOrder) {
    auto& attack = view->Play(0, "attack", false);
    Tell(attack);
    EXPECT_EQ(attack.end, .5f);
    Run(.4, .1f);
    EXPECT_EQ(Told(), "windup; hit; ");
    Run(1, .1f);
    EXPECT_EQ(Told(), "attack over; ");
    EXPECT_EQ(view->CurrentName(0), "attack") << "it stays as it ended";

    Tell(view->Play(0, "attack", true));
    // One frame of 0.1 s becomes 1.2 s of animation: two full passes of 0.5 s and 0.2 s of a
    // third, which is past windup at 0 but short of hit at 0.3.
    view->SetTimeScale(12);
    Run(.1, .1f);
    EXPECT_EQ(Told(), "windup; hit; attack over; windup; hit; attack over; windup; ") << "passes inside one frame";
}

TEST_F(SkeletonTest, FollowsScaledTimeAndItsObject) {
    view->Play(0, "attack", false);
    // Neither the second at scale 0 nor the second with the object inactive may count, so the
    // attack still needs its whole 0.5 s afterwards.
    Time::SetScale(0);
    Run(1, .1f);
    Time::SetScale(1);
    view->Owner().SetActive(false);
    Run(1, .1f);
    EXPECT_EQ(Told(), "");
    view->Owner().SetActive(true);
    Run(.5, .1f);
    EXPECT_EQ(Told(), "attack over; ");
}

TEST_F(SkeletonTest, QueuesBehindWhatPlays) {
    view->Play(0, "idle", true);
    // The delay counts from the end of idle's first pass: attack starts at 1 + 0.25 s, between the
    // checks at 1.2 and 1.3. It ends at 1.75, before the last check at 1.8.
    view->Queue(0, "attack", false, .25f);
    view->Queue(0, "idle", true, 0);
    Run(1.2, .1f);
    EXPECT_EQ(view->CurrentName(0), "idle");
    Run(.1, .1f);
    EXPECT_EQ(view->CurrentName(0), "attack");
    Run(.5, .1f);
    EXPECT_EQ(view->CurrentName(0), "idle");
    EXPECT_EQ(Told(), "idle over; attack over; ");
}

TEST_F(SkeletonTest, AListenerMayStartTheNextAnimation) {
    view->Play(0, "attack", false).Event_Completed.Add([this] { Tell(view->Play(0, "attack", false)); });
    view->Queue(0, "idle", true, 0);
    // The first attack ends at 0.5 s and its listener starts another, which is 0.4 s old here:
    // past hit, but not yet over.
    Run(.9, .1f);
    EXPECT_EQ(Told(), "attack over; windup; hit; ");
    EXPECT_EQ(view->CurrentName(0), "attack") << "Play takes back what was queued";
    view->Event_Completed.Add([this](const std::string&) { view->ClearTracks(); });
    Run(.5, .1f);
    EXPECT_EQ(view->Current(0), nullptr);
}

TEST_F(SkeletonTest, MovesPartsWithTheirParents) {
    ExpectHand(1.1f, .2f);  // 100 pixels are a unit in the world
    view->Play(0, "attack", false);
    Run(.6, .1f);
    // The body has turned by 90 degrees, so the hand's offset (100, 0) becomes (0, 100); added to
    // the body's (10, 20) that is (10, 120) in pixels. Clearing the tracks keeps this pose until
    // SetupPose.
    ExpectHand(.1f, 1.2f);
    view->ClearTracks();
    ExpectHand(.1f, 1.2f);
    view->SetupPose();
    ExpectHand(1.1f, .2f);
}

TEST_F(SkeletonTest, AFigureWithoutDataStillEndsItsAnimations) {
    view->SetData(nullptr);
    view->Play(0, "die", false);
    view->Play(1, "idle", true);
    Run(.2, .1f);
    EXPECT_EQ(Told(), "die over; ");

    view->SetData(data.get());
    ExpectError("has no animation \"die\"");
    view->Play(0, "die", false);
    Run(.2, .1f);
    EXPECT_EQ(Told(), "die over; ");
}

TEST_F(SkeletonTest, ReportsWhatAFileGetsWrong) {
    // The errors are announced before the parsing that raises them. None of the three faults costs
    // the whole file: the duration of idle can still be read.
    ExpectError("part hand comes before its parent");
    ExpectError("animation idle moves an unknown part \"tail\"");
    ExpectError("expects keys in the order of their times");
    auto broken = SkeletonData::Parse(R"({"parts": [{"name": "hand", "parent": "body"}, {"name": "body"}],
        "animations": {"idle": {"duration": 1, "parts": {"tail": {"x": [[0, 1]]}, "body": {"x": [[1, 0], [0, 1]]}}}}})",
                                      "broken");
    ASSERT_TRUE(broken);
    EXPECT_EQ(broken->Duration("idle"), 1);
    EXPECT_TRUE(SkeletonData::Parse(R"({"parts": [{"name": "stone"}]})", "still"));
}

TEST_F(SkeletonTest, FiguresOfTheContentAreWhole) {
    auto names = Assets::List("Skeletons");
    // With an empty list the loop below would check nothing and pass.
    EXPECT_FALSE(names.empty());
    for (const std::string& name : names) EXPECT_TRUE(Assets::Load<SkeletonData>(name)) << name;
}
