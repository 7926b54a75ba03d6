/*
 * Drives a draggable, scalable picture with simulated fingers and checks its place and scale. The
 * markers at -100 and 100 set how far its middle may go at scale 1.
 */
#include "Scripts/CommonComponent/Toolbox/UIGesture.h"

#include "Support/WidgetTest.h"

using namespace Engine;
using Game::UIGesture;

class UIGestureTest : public WidgetTest {
protected:
    // The picture's middle may go 100 units to each side, more when it is larger.
    SceneObject* picture = Show(R"({"children": [
        {"name": "leftBottom", "position": [-100, -100]}, {"name": "rightTop", "position": [100, 100]},
        {"name": "picture", "size": [2000, 2000], "TouchArea": {},
         "UIGesture": {"dragTransform": ".", "scaleTransform": ".", "leftBottom": "../leftBottom",
                       "rightTop": "../rightTop", "scaleRange": {"min": 0.5, "max": 2}}}]})")
                               ->Find("picture");
    Vector2 Place() const { return picture->transform.AnchoredPosition(); }
};

TEST_F(UIGestureTest, GlidesOnAndStaysInItsRoom) {
    Drag({300, 800}, {60, 0}, 3);
    Release({360, 800});
    float released = Place().x;
    // No finger is down during these two seconds, so further movement comes from the glide alone.
    Run(2);
    EXPECT_GT(Place().x, released);
    Drag({300, 800}, {400, 0});
    EXPECT_NEAR(Place().x, 100, .01);
}

TEST_F(UIGestureTest, TwoFingersScaleItAndWidenItsRoom) {
    Touch(TouchPhase::Began, {300, 800}, 0);
    Touch(TouchPhase::Began, {400, 800}, 1);
    // The first move only sets the starting spread, 200. The next one widens it to 520, and those
    // 320 more give a scale of 1.4, not the ratio 2.6.
    Touch(TouchPhase::Moved, {500, 800}, 1);
    EXPECT_EQ(picture->transform.LocalScale().x, 1) << "the spread begins here";
    Touch(TouchPhase::Moved, {820, 800}, 1);
    EXPECT_FLOAT_EQ(picture->transform.LocalScale().x, 1.4f);
    Touch(TouchPhase::Ended, {820, 800}, 1);
    Touch(TouchPhase::Ended, {300, 800}, 0);
    // Both fingers are up by now, so this is a plain drag, far enough to reach the edge.
    Drag({100, 800}, {600, 0});
    EXPECT_NEAR(Place().x, 120, .01);
}
