/*
 * Drives the map camera through drags, pinches and scripted moves, calling the tool's handlers
 * directly instead of going through touches. Some effects are immediate, others are tweens or a
 * glide that need time to run, so a test reads the camera's place or size after stepping the
 * clock.
 */
#include "Scripts/Game/Adventure/ScreenGestureTool.h"

#include "Engine/Drawing/Camera.h"
#include "Engine/Scene/Scene.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Support/EngineTest.h"

using namespace Engine;
using Game::ScreenGestureTool;

// A map of 40 x 60 units around the origin, seen by a camera of size 10: 9.2 units wide, 20 high.
class ScreenGestureToolTest : public EngineTest {
public:
    // With half a view of 4.6 by 10 units, the centre can go as far as 15.4 to the sides and 20 up
    // or down.
    ScreenGestureToolTest() {
        auto* camera = Scene::Create("MapCamera")->Add<Camera>();
        camera->SetOrthographicSize(10);
        tool = Scene::Create("tool")->Add<ScreenGestureTool>();
        tool->SetViewRange(-20, -30, 40, 60);
    }
    void Drag(GesturePhase phase, Vector2 delta) { tool->OnDrag({phase, {}, delta, {Finger()}}); }
    static Vector2 Place() { return ScreenGestureTool::MapCameraPos(); }
    static constexpr float unitsPerPixel = 10.f / 750;

    Ref<ScreenGestureTool> tool;
};

TEST_F(ScreenGestureToolTest, ADragStopsAtTheMapsEdgeAndSaysSo) {
    std::vector<bool> outside;
    tool->Event_Dragging.Add([&](bool isOutside) { outside.push_back(isOutside); });
    Drag(GesturePhase::Started, {});
    // The map follows the finger, so the camera goes the other way: 75 * 10 / 750 = 1 unit to the
    // right.
    Drag(GesturePhase::Updated, {-75, 0});
    EXPECT_FLOAT_EQ(Place().x, 1);
    // 3000 pixels would be 40 units; the edge stops the camera at 30 - 10 = 20, and the event
    // reports true.
    Drag(GesturePhase::Updated, {0, -3000});
    EXPECT_FLOAT_EQ(Place().y, 20);
    EXPECT_EQ(outside, (std::vector{false, true}));
}

TEST_F(ScreenGestureToolTest, GlidesOnAfterAQuickDrag) {
    Drag(GesturePhase::Started, {});
    // One pixel at the end is too slow to start a glide.
    Drag(GesturePhase::Ended, {1, 0});
    RunFrame();
    EXPECT_EQ(Place().x, 0);
    Drag(GesturePhase::Ended, {-30, 0});
    RunFrame(.017f);
    // The first frame already loses 8.2 percent of the speed.
    EXPECT_NEAR(Place().x, 30 * (1 - .082f) * unitsPerPixel, .001f);
    Run(2);
    float rest = Place().x;
    Run(.5);
    EXPECT_EQ(Place().x, rest);
}

TEST_F(ScreenGestureToolTest, APinchSpringsBackToTheRestingSize) {
    tool->OnPinch({GesturePhase::Updated, -5000, {}});
    // The size is capped during the pinch, above the resting size of 15 to which it returns later.
    EXPECT_EQ(tool->MapCamera().OrthographicSize(), 16.5f);
    tool->OnPinch({GesturePhase::Ended, 0, {}});
    Run(.3);
    EXPECT_EQ(tool->MapCamera().OrthographicSize(), 15);
}

TEST_F(ScreenGestureToolTest, TheFingerThatStaysAfterAPinchDoesntKeepTheSize) {
    tool->OnPinch({GesturePhase::Updated, -5000, {}});
    tool->OnPinch({GesturePhase::Ended, 0, {}});
    // A drag begins while the size springs back and must not cancel that.
    Drag(GesturePhase::Started, {});
    Run(.3);
    EXPECT_EQ(tool->MapCamera().OrthographicSize(), 15);
}

TEST_F(ScreenGestureToolTest, AMoveThatIsCutOffLeavesTheMapToThePlayer) {
    tool->MoveCamera({5, 0}, 1);
    tool->ScaleCamera(4, 1);
    Run(.1);
    // Ends both tweens halfway, without their completion. Dragging and scaling have to work
    // afterwards, so neither may wait for it.
    Tweens::KillAll();  // a logout
    const float before = Place().x;
    Drag(GesturePhase::Updated, {-75, 0});
    EXPECT_GT(Place().x, before);
    tool->ScaleCamera(3, .1f);
    Run(.2);
    EXPECT_EQ(tool->MapCamera().OrthographicSize(), 3);
}

TEST_F(ScreenGestureToolTest, ShortMovesTakeLessTimeAndKeepFingersOut) {
    bool hasArrived = false;
    tool->MoveCamera({5, 0}, 1, [&] { hasArrived = true; });
    Run(.4);
    // Falls into the scripted move and is ignored. The move takes about half a second instead of
    // the full one asked for: it is under way at .48 s and done at .53 s.
    Drag(GesturePhase::Updated, {100, 100});
    Run(.08);
    EXPECT_FALSE(hasArrived);
    Run(.05);
    EXPECT_TRUE(hasArrived);
    EXPECT_EQ(Place(), (Vector2{5, 0}));
}

TEST_F(ScreenGestureToolTest, FollowsWhatIsHeldAtTheEdgeOfTheView) {
    Scene::Create("UICamera")->Add<Camera>();
    tool->MoveCameraToIncludePosition(Vector2{3, 0});
    Run(.4);
    // 3 is well inside the half view of 4.6, so the camera stays. 4.4 is near the edge and draws
    // it to 2.2, half the way.
    EXPECT_EQ(Place(), Vector2());
    tool->MoveCameraToIncludePosition(Vector2{4.4f, 0});
    Run(.4);
    EXPECT_FLOAT_EQ(Place().x, 2.2f);
}

TEST_F(ScreenGestureToolTest, GesturesWaitForTheBattleToEnd) {
    Game::GameMgr::SwitchGameState(Game::GameState::AdventureScene);
    Drag(GesturePhase::Updated, {100, 100});
    EXPECT_EQ(Place(), Vector2());
}
