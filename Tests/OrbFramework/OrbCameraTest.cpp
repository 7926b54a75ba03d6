/*
 * Moves and scales a camera over a map by passing gestures straight to it, then compares its place
 * or size. Changes during a gesture take effect at once, while the return after its end and the
 * move to an object take time, so those cases run some frames before they look.
 */
#include "OrbFramework/Module/OrbCamera/Toolbox/OrbCamera.h"

#include "Engine/Drawing/Camera.h"
#include "Engine/Drawing/SpriteRenderer.h"
#include "Engine/Scene/Scene.h"
#include "Support/EngineTest.h"

using namespace Engine;
using OrbFramework::OrbCamera;

// A map of 40 x 40 units around the origin, seen by a camera of size 10: 9.2 units wide, 20 high.
class OrbCameraTest : public EngineTest {
protected:
    OrbCameraTest() {
        SceneObject* object = Scene::Create("camera");
        object->Add<Camera>()->SetOrthographicSize(10);
        camera = object->Add<OrbCamera>();
        camera->Init(5, 0, {-20, -20, 40, 40});
    }
    Vector2 Place() const { return camera->GetTransform().Position(); }
    Ref<OrbCamera> camera;
};

TEST_F(OrbCameraTest, StaysOverTheMap) {
    // The size is half the height seen, so 20 shows all 40 units of the map's height.
    EXPECT_EQ(camera->maxOrthographicSize, 20);
    camera->MoveCamera(GesturePhase::Updated, {-75, 0});
    EXPECT_FLOAT_EQ(Place().x, 2);
    // However far the finger goes, the view stops at the map's edge: 20 less the 10 seen above the
    // centre leaves 10.
    camera->MoveCamera(GesturePhase::Updated, {0, -5000});
    EXPECT_FLOAT_EQ(Place().y, 10);
    camera->GetTransform().SetPosition({0, 50, -10});
    camera->MoveCamera(GesturePhase::Ended, {});
    Run(.4);
    // The limit here is the edge itself, 20, and not the 10 that holds while dragging.
    EXPECT_FLOAT_EQ(Place().y, 20) << "put elsewhere, it only comes back to the edge";
}

TEST_F(OrbCameraTest, APinchSpringsBackToTheRestingSize) {
    camera->ScaleCamera(GesturePhase::Updated, -5000, {});
    // During the pinch the size may pass the largest one of 20, but no further than 21.2. Letting
    // go brings it back.
    EXPECT_FLOAT_EQ(camera->MapCamera().OrthographicSize(), 21.2f);
    camera->ScaleCamera(GesturePhase::Ended, 0, {});
    Run(.3);
    EXPECT_EQ(camera->MapCamera().OrthographicSize(), 20);
}

TEST_F(OrbCameraTest, MovesJustFarEnoughToShowAnObject) {
    SceneObject* object = Scene::Create("tower");
    object->Add<SpriteRenderer>()->SetSize({2, 4});
    object->transform.SetPosition({8, 3});
    camera->MoveCameraToIncludePosition(*object, .1f);
    Run(.5);
    float halfWidth = 10 * 750 / 1624.f;
    // The tower is 2 wide around 8, so its right edge is at 9. Half the view is about 4.62 wide,
    // which puts the camera at about 4.38, with the edge of the tower on the edge of the view. In
    // height it spans 1 to 5, already in view, so y stays 0.
    EXPECT_NEAR(Place().x, 9 - halfWidth, .001f);
    EXPECT_EQ(Place().y, 0);
}
