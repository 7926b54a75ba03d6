/*
 * Builds small widgets from JSON and feeds them touches and time. A dragged panel glides on but
 * stops at its limits, touches at the screen's edges give a direction that depends on the game
 * state, and a cloud travels from a start point to an end point over and over.
 */
#include "Engine/Run/Time.h"
#include "Scripts/CommonComponent/Draggable.h"
#include "Scripts/Game/Adventure/BoundaryLimit.h"
#include "Scripts/Game/Adventure/CloudFlow.h"
#include "Scripts/Game/Adventure/ScreenGestureTool.h"
#include "Scripts/Game/Manage/GameMgr/GameState.h"
#include "Support/WidgetTest.h"

using namespace Engine;
using namespace Game;

using MapWidgetsTest = WidgetTest;

TEST_F(MapWidgetsTest, APanelGlidesOnAndStaysInItsLimits) {
    SceneObject* panel = Show(R"({"size": [950, 1824], "TouchArea": {}, "Draggable": {}})");
    auto place = [panel] { return panel->transform.AnchoredPosition(); };
    Drag({300, 800}, {40, 0}, 4);
    Release({340, 800});
    float released = place().x;
    EXPECT_NEAR(released, 40, 15);
    Run(3);
    EXPECT_GT(place().x, released);
    EXPECT_LE(place().x, 100);

    // No scaled time passes during this drag, so a speed got by dividing the distance by it would
    // not be finite and would spoil the position once time runs again.
    Time::SetScale(0);
    Drag({300, 800}, {-90, 0});
    Release({210, 800});
    Time::SetScale(1);
    Run(.1);
    EXPECT_TRUE(std::isfinite(place().x)) << "let go while the game stood still";
    panel->Get<Draggable>()->MoveTo(10, -500);
    // The target is negated and then limited: 10 becomes -10, and -500 becomes 500, which is cut
    // to 100.
    EXPECT_EQ(place(), Vector2(-10, 100));
}

TEST_F(MapWidgetsTest, TheEdgesAreFeltAtHome) {
    Scene::Find("camera")->SetName("UICamera");
    Scene::Create("gestures")->Add<ScreenGestureTool>();
    SceneObject* edges = Show(R"({"anchor": "fill", "BoundaryLimit": {"MainSence": [60, 60, 40, 40]}, "children": [
        {"name": "upBoxCollider2D", "layer": "BoundaryLimit", "anchor": "top", "BoxCollider": {}},
        {"name": "downBoxCollider2D", "layer": "BoundaryLimit", "anchor": "bottom", "BoxCollider": {}},
        {"name": "leftBoxCollider2D", "layer": "BoundaryLimit", "anchor": "left", "BoxCollider": {}},
        {"name": "rightBoxCollider2D", "layer": "BoundaryLimit", "anchor": "right", "BoxCollider": {}}]})");
    auto strip = [this](Vector2 place) {
        Press(place);
        // Asked while the finger is still down, since the answer depends on the current touch.
        auto found = BoundaryLimit::CheckCanMoveCamer();
        Release(place);
        return found;
    };
    // The middle of the screen belongs to no strip, so there is no direction at all.
    EXPECT_FALSE(strip({375, 800}));
    ASSERT_TRUE(strip({375, 1600}));
    EXPECT_GT(strip({375, 1600})->y, 0);
    EXPECT_LT(strip({10, 800})->x, 0);
    edges->Get<BoundaryLimit>()->ChangeBoundary(GameState::AdventureScene);
    // The widget was given margins for MainSence only, so in another state the same touch at the
    // top finds nothing.
    EXPECT_FALSE(strip({375, 1600}));
}

TEST_F(MapWidgetsTest, CloudsDriftAndBeginAnew) {
    SceneObject* sky = Show(
        R"({"CloudFlow": {"cloudBlueprints": ["cloud"], "cloudCount": 1, "speedSectionStart": 1, "speedSectionEnd": 1},
        "children": [{"name": "cloud", "active": false}, {"name": "cloudsParent"}, {"name": "startPoint", "position": [-500, 0]},
                     {"name": "endPoint", "position": [500, 0]}]})");
    // Both ends of the speed range are 1, which keeps the cloud's pace from varying between runs.
    sky->Get<CloudFlow>()->Init();
    RunFrame();
    SceneObject* cloud = sky->Find("cloudsParent")->Child(0);
    float before = cloud->transform.LocalPosition().x;
    float lowest = before, highest = before;
    for (int i = 0; i < 120; i++) {
        Run(.1, .1f);
        lowest = std::min(lowest, cloud->transform.LocalPosition().x);
        highest = std::max(highest, cloud->transform.LocalPosition().x);
    }
    // Over 120 steps of .1 the extremes lie within 20 of the two points, so the cloud covers the
    // whole way and doesn't drift on past its end.
    EXPECT_NEAR(lowest, -500, 20);
    EXPECT_NEAR(highest, 500, 20);
}
