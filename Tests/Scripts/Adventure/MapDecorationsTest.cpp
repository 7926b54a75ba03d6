/*
 * Builds small scenes from JSON around the map's decorations and edges, then checks where things
 * stand after some frames or a direct call. Place puts a template into the world, while Show,
 * inherited from the widget fixture, is used for what lives on the screen. Tests that depend on
 * the view move or resize the camera first and then run a frame, since the components react during
 * the update. Time is stepped by hand, so the expected positions are plain arithmetic.
 */
#include "Engine/Drawing/SpriteRenderer.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "Scripts/CommonComponent/PoolMgr/FloatingText.h"
#include "Scripts/CommonComponent/PoolMgr/WidgetPools.h"
#include "Scripts/CommonComponent/TipFly/TipFlyUI.h"
#include "Scripts/Game/Adventure/BoundaryLimit.h"
#include "Scripts/Game/Adventure/ScreenGestureTool.h"
#include "Scripts/Game/Adventure/Toolbox/Map/AdventureMap.h"
#include "Scripts/Game/Adventure/Toolbox/Map/CloudFlow.h"
#include "Scripts/Game/Adventure/Toolbox/Map/CustomRuleTile.h"
#include "Scripts/Game/Adventure/Toolbox/Map/ResourceOnGround.h"
#include "Scripts/Game/Manage/GameMgr/GameState.h"
#include "Support/WidgetTest.h"

using namespace Engine;
using namespace Game;

class MapDecorationsTest : public WidgetTest {
protected:
    MapDecorationsTest() {
        // The member camera below is initialised before this body runs, so it still finds the
        // object under its old name. The new name is in place before the gesture tool is added.
        Scene::Find("camera")->SetName("MapCamera");
        Scene::Create("gestures")->Add<ScreenGestureTool>();
    }
    // In the world.
    static SceneObject* Place(std::string_view json) {
        return Scene::Instantiate(Template::Parse(json, "test")->Root());
    }
    static Vector2 PlaceOf(std::string_view name) { return Scene::Find(name)->transform.Position(); }
    Camera& camera = *Scene::Find("camera")->Get<Camera>();
};

TEST_F(MapDecorationsTest, ATileShowsTheRuleThatFitsItsNeighbours) {
    // Bits of a neighbour mask. In the list of nine, entry 1 stands for the top and entry 7 for
    // the bottom.
    constexpr int top = 1 << 3, bottom = 1 << 1;
    SceneObject* tile = Place(R"({"CustomRuleTile": {"m_TilingRules": [
        {"m_SpriteRenderer": "edge", "m_Neighbors": ["DontCare", "This", "DontCare", "DontCare", "DontCare", "DontCare", "DontCare", "NotThis", "DontCare"]},
        {"m_SpriteRenderer": "bright", "m_SpriteRenderer_Dark": "dark", "m_openBD": true, "is_Important": true}]},
        "children": [{"name": "edge", "SpriteRenderer": {}}, {"name": "bright", "SpriteRenderer": {}}, {"name": "dark", "SpriteRenderer": {}}]})");
    // Gives the names of the enabled sprites in the order of the children, each followed by a
    // space.
    auto shown = [tile](const TileNeighbourhood& around, bool brightOrDark) {
        tile->Get<CustomRuleTile>()->Refresh(around, brightOrDark);
        std::string names;
        for (auto* sprite : tile->GetAllInChildren<SpriteRenderer>())
            if (sprite->IsEnabled()) names += sprite->Owner().Name() + " ";
        return names;
    };
    // The first number holds the neighbours of the same kind, the second those of another: top is
    // "This" and bottom is "NotThis", so the edge rule fits. The rule without neighbours fits as
    // well, and true picks its bright sprite.
    EXPECT_EQ(shown({top, bottom, 0, 0}, true), "edge bright ");
    // Differs in two ways: the bottom bit is missing, and false picks the dark sprite of the
    // second rule.
    EXPECT_EQ(shown({top, 0, 0, 0}, false), "dark ");
}

TEST_F(MapDecorationsTest, TheDistanceFollowsTheCameraSlowly) {
    Place(R"({"TerrianMindMove": {"allList": ["hills"], "cloudMoveList": ["clouds"]},
        "children": [{"name": "hills", "position": [5, 0]}, {"name": "clouds"}]})");
    camera.GetTransform().SetPosition({30, 40, -10});
    RunFrame();
    // The hills gain a third of the camera's way, 5 + 30 / 3 = 15; the clouds gain a tenth, 30 /
    // 10 = 3.
    EXPECT_FLOAT_EQ(PlaceOf("hills").x, 15);
    EXPECT_FLOAT_EQ(PlaceOf("clouds").x, 3);
}

TEST_F(MapDecorationsTest, CloudsMakeWayForACameraThatComesClose) {
    Place(R"({"CloudEffect": {}, "children": [{"name": "cloud", "position": [10, 4]}]})");
    camera.SetOrthographicSize(24);
    RunFrame();
    EXPECT_EQ(PlaceOf("cloud"), (Vector2{10, 4}));
    camera.SetOrthographicSize(9);
    // One long frame is enough to push the cloud to twice its distance from the origin, along the
    // same line. At size 24 it had stayed where it was.
    RunFrame(.1f);
    EXPECT_EQ(PlaceOf("cloud"), (Vector2{20, 8}));
}

TEST_F(MapDecorationsTest, CirclesAroundItsCentre) {
    Place(
        R"({"name": "centre", "position": [100, 0], "CircularMotion": {"target": "moon", "center": "."}, "children": [{"name": "moon"}]})");
    // Three steps of .1 s bring the moon straight above the centre, 30 units away. The centre
    // stands at x = 100, so a circle around the origin would fail here.
    Run(.3, .1f);
    EXPECT_NEAR(PlaceOf("moon").x, 100, .01);
    EXPECT_NEAR(PlaceOf("moon").y, 30, .01);
}

TEST_F(MapDecorationsTest, AResourceFliesAwayWhenItIsPutAway) {
    OrbFramework::ResMgr::Initialize();
    constexpr std::string_view resource = R"({"Animator": {}, "SpriteRenderer": {},
        "ResourceOnGround": {"animator": ".", "spriteRenderer": "."}})";
    // Deactivating is what sets the flight off, so a resource without data has to pass through it
    // silently.
    Place(resource)->SetActive(false);
    EXPECT_TRUE(PoolMgr_FloatingText::Out().empty()) << "it holds nothing";
    SceneObject* coins = Place(resource);
    coins->Get<ResourceOnGround>()->SetData({.article = {101, 1}, .count = 50, .endPosition = Vector3(1, 1)});
    coins->SetActive(false);
    EXPECT_EQ(PoolMgr_FloatingText::Out().size(), 1u);
    // Stops the test on an empty pool, because front() below needs an element.
    ASSERT_EQ(PoolMgr_TipFlyUI::Out().size(), 1u);
    EXPECT_EQ(PoolMgr_TipFlyUI::Out().front()->Data().count, 50);
}

TEST_F(MapDecorationsTest, AnAdventuresMapIsOpenWhereItsKindSays) {
    auto* map =
        Place(R"({"AdventureMap": {"mapWidth": 20, "mapHeight": 10, "mapType": "UpDownBounds"}})")->Get<AdventureMap>();
    map->Init();
    // The map lies around the origin, so a height of 10 puts its top at 5. This kind bounds only
    // up and down; the left side carries the value for "open".
    EXPECT_EQ(map->Boundary().top, 5);
    EXPECT_EQ(map->Boundary().left, -MapBoundary::open);
}

TEST_F(MapDecorationsTest, TheEdgesAreFeltAtHome) {
    camera.Owner().SetName("UICamera");
    SceneObject* edges = Show(R"({"anchor": "fill", "BoundaryLimit": {"MainSence": [60, 60, 40, 40]}, "children": [
        {"name": "upBoxCollider2D", "layer": "BoundaryLimit", "anchor": "top", "BoxCollider": {}},
        {"name": "downBoxCollider2D", "layer": "BoundaryLimit", "anchor": "bottom", "BoxCollider": {}},
        {"name": "leftBoxCollider2D", "layer": "BoundaryLimit", "anchor": "left", "BoxCollider": {}},
        {"name": "rightBoxCollider2D", "layer": "BoundaryLimit", "anchor": "right", "BoxCollider": {}}]})");
    // Presses, asks for the direction in which the camera may move, and releases, so that the next
    // call starts with a fresh press. The result is empty away from the edges and has to be
    // checked before it is dereferenced.
    auto strip = [this](Vector2 place) {
        Press(place);
        auto found = BoundaryLimit::CheckCanMoveCamer();
        Release(place);
        return found;
    };
    EXPECT_FALSE(strip({375, 800}));
    ASSERT_TRUE(strip({375, 1600}));
    EXPECT_GT(strip({375, 1600})->y, 0);
    EXPECT_LT(strip({10, 800})->x, 0);
    // The same touch near the top was felt a moment ago; in the adventure scene it no longer
    // counts.
    edges->Get<BoundaryLimit>()->ChangeBoundary(GameState::AdventureScene);
    EXPECT_FALSE(strip({375, 1600}));
}

TEST_F(MapDecorationsTest, CloudsDriftAndBeginAnew) {
    SceneObject* sky = Show(
        R"({"CloudFlow": {"cloudBlueprints": ["cloud"], "cloudCount": 1, "speedSectionStart": 1, "speedSectionEnd": 1},
        "children": [{"name": "cloud", "active": false}, {"name": "cloudsParent"}, {"name": "startPoint", "position": [-500, 0]},
                     {"name": "endPoint", "position": [500, 0]}]})");
    sky->Get<CloudFlow>()->Init();
    RunFrame();
    // The blueprint is inactive and stays outside cloudsParent; the copy in there is the one that
    // drifts.
    SceneObject* cloud = sky->Find("cloudsParent")->Child(0);
    float before = cloud->transform.LocalPosition().x;
    float lowest = before, highest = before;
    // Twelve seconds in steps of .1 s. Tracking both extremes makes the test independent of where
    // the cloud starts; the tolerance of 20 covers the way it makes between two samples.
    for (int i = 0; i < 120; i++) {
        Run(.1, .1f);
        lowest = std::min(lowest, cloud->transform.LocalPosition().x);
        highest = std::max(highest, cloud->transform.LocalPosition().x);
    }
    EXPECT_NEAR(lowest, -500, 20);
    EXPECT_NEAR(highest, 500, 20);
}
