/*
 * Plays touches, mouse moves and keys into scenes built from JSON and compares which objects hear
 * which events, and in which order. Listener components write to the shared list heard, and Taken
 * hands that list over and empties it, so a check sees just what came since the last one. Calls to
 * Input itself need a frame before their events can be checked, hence the Run or RunFrame after
 * them. Gestures are watched through callbacks instead, which hold references to a test's locals
 * and so must be removed before it ends.
 */
#include "Engine/Drawing/Mask.h"
#include "Engine/Input/Gestures.h"
#include "Engine/Input/InputModule.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Graphic.h"
#include "Support/WidgetTest.h"

#include <set>

using namespace Engine;

namespace {

// Global because the listeners are made from JSON, where a test can't hand them a list of its own.
std::vector<std::string> heard;

// Notes what it hears, and uses the kinds that it is told to.
class Listener : public Component, public PointerHandler {
public:
    // The answer decides how far an event travels: true keeps it here, false lets it go on to the
    // parent. The event is noted first, so an object that passes it on stands in the list as well.
    bool OnPointer(PointerKind kind, PointerEvent&) override {
        std::string name = boost::describe::enum_to_string(kind, "");
        // Enter and Exit are left out, so the expected lists needn't name them.
        if (name != "Enter" && name != "Exit") heard.push_back(Owner().Name() + " " + name);
        return std::find(uses.begin(), uses.end(), kind) != uses.end();
    }
    std::vector<PointerKind> uses;
    // Describing uses is what lets the JSON key of that name fill it, with the kinds given by
    // their names.
    BOOST_DESCRIBE_CLASS(Listener, (Component), (uses), (), ())
};
REGISTER_COMPONENT(Listener)

class LeftHalf : public TouchArea {
public:
    // The place is measured from the object itself, not from the screen: for one centred at
    // middle, a touch 20 to the left arrives with x = -20.
    bool IsHit(Vector2 place) const override { return place.x < 0; }
    BOOST_DESCRIBE_CLASS(LeftHalf, (TouchArea), (), (), ())
};
REGISTER_COMPONENT(LeftHalf)

using Calls = std::vector<std::string>;

class InputTest : public WidgetTest {
public:
    Calls Taken() { return std::exchange(heard, {}); }
    // Lists the hits from the topmost down. A space follows each name, so expected strings end
    // with one too.
    std::string HitsAt(Vector2 place) {
        std::string names;
        for (Graphic* hit : Input::AllHits(place)) names += hit->Owner().Name() + " ";
        return names;
    }
};

// Widgets without a position are centred here, so one of 100 x 100 reaches 50 to each side.
constexpr Vector2 middle{375, 812};

}

TEST_F(InputTest, AnEventGoesUpToTheFirstThatUsesIt) {
    Show(R"({"name": "list", "size": [400, 400], "Listener": {"uses": ["Click", "BeginDrag"]}, "children": [
        {"name": "item", "size": [100, 100], "TouchArea": {}, "Listener": {"uses": ["Down"]}}]})");
    Tap(middle);
    // The item uses Down, so the list never hears it. PotentialDrag and Click find no user in the
    // item and go on to the list. Up goes to the item alone, as the one that took Down.
    EXPECT_EQ(Taken(),
              (Calls{"item Down", "item PotentialDrag", "list PotentialDrag", "item Up", "item Click", "list Click"}));

    // A move of 8 is still too short to begin a drag; the BeginDrag comes with the move to 20
    // below.
    Drag(middle, {8, 0}, 1);
    Taken();
    Move(middle + Vector2{20, 0});
    EXPECT_EQ(Taken(), (Calls{"item BeginDrag", "list BeginDrag", "list Drag", "item Up"})) << "the list takes over";
    Release(middle + Vector2{21, 0});
    EXPECT_EQ(Taken(), (Calls{"list Drag", "list EndDrag"})) << "and there is no click";

    Press(middle);
    // 300 to the right lies outside the list, which reaches only 200, yet the drag stays with it
    // until the finger is lifted.
    Move(middle + Vector2{300, 0});
    Taken();
    // Lifted where it already was, the finger brings an EndDrag without another Drag.
    Release(middle + Vector2{300, 0});
    EXPECT_EQ(Taken(), Calls{"list EndDrag"});
}

TEST_F(InputTest, ATapBetweenTwoFramesIsNotLost) {
    Show(R"({"name": "area", "size": [100, 100], "TouchArea": {}, "Listener": {"uses": ["Click"]}})");
    // Both taps are over before a frame runs. Keeping only the latest state of the finger would
    // lose them, so the phases must be kept and played in order.
    Input::Touch(0, TouchPhase::Began, middle);
    Input::Touch(0, TouchPhase::Ended, middle);
    Input::Touch(0, TouchPhase::Began, middle);
    Input::Touch(0, TouchPhase::Ended, middle);
    Run(.1);
    Calls calls = Taken();
    // Only the clicks are counted, since the other events of both taps stand in the list as well.
    EXPECT_EQ(std::count(calls.begin(), calls.end(), "area Click"), 2);
    EXPECT_TRUE(Input::Fingers().empty());

    Input::Mouse(middle, true);
    Input::Mouse(middle, false);
    Run(.1);
    calls = Taken();
    EXPECT_EQ(std::count(calls.begin(), calls.end(), "area Click"), 1);
}

TEST_F(InputTest, HitsWhatLiesOnTopAndCanBeTouched) {
    SceneObject* root = Show(R"({"name": "root", "anchor": "fill", "children": [
        {"name": "back", "size": [400, 400], "TouchArea": {}},
        {"name": "raised", "size": [100, 100], "TouchArea": {}, "Canvas": {"sortingOrder": 5}},
        {"name": "window", "size": [200, 200], "Mask": {}, "children": [
            {"name": "long", "size": [200, 1000], "TouchArea": {}}]},
        {"name": "ghost", "size": [400, 400], "CanvasGroup": {"blocksTouches": false}, "children": [
            {"name": "pale", "size": [400, 400], "TouchArea": {}}]},
        {"name": "half", "size": [400, 400], "LeftHalf": {}},
        {"name": "deaf", "size": [400, 400], "TouchArea": {"isTouchTarget": false}}]})");
    // "raised" comes first for its sortingOrder, though "back" is the only sibling before it. The
    // others follow from the last sibling to the first. "pale" is let through by the group above
    // it, "deaf" is no target, and "half" takes nothing right of its middle.
    EXPECT_EQ(HitsAt(middle + Vector2{20, 20}), "raised long back ");
    EXPECT_EQ(HitsAt(middle + Vector2{-20, 20}), "raised half long back ");
    // The window reaches 100 up from the middle and its child 500, so at 150 only the mask keeps
    // the child from being hit.
    EXPECT_EQ(HitsAt(middle + Vector2{20, 150}), "back ") << "the mask cuts the long one off";
    root->Find("raised")->SetActive(false);
    // Moved by 300, the window covers 200 to 400 right of the middle, away from the touch at 20.
    root->Find("window")->transform.SetAnchoredPosition({300, 0});
    EXPECT_EQ(HitsAt(middle + Vector2{20, 20}), "back ");
    root->Find("back")->transform.SetLocalScale({0, 0, 1});
    EXPECT_EQ(HitsAt(middle + Vector2{20, 20}), "") << "what is scaled to nothing catches no touch";
}

TEST_F(InputTest, KeysGoToTheSelectedWidget) {
    SceneObject* area = Show(R"({"name": "area", "size": [100, 100], "Listener": {}})");
    Input::Select(area);
    Input::KeyDown(Key::Enter);
    RunFrame();
    EXPECT_EQ(Taken(), (Calls{"area Select", "area UpdateSelected", "area Submit"}));
    // WentDown holds for the one frame in which the key was pressed, IsDown for as long as no
    // KeyUp comes.
    EXPECT_TRUE(Input::WentDown(Key::Enter));
    RunFrame();
    EXPECT_FALSE(Input::WentDown(Key::Enter));
    EXPECT_TRUE(Input::IsDown(Key::Enter));
    Taken();
    // 200 to the right is beyond the area's edge at 50, so the press hits nothing and takes the
    // selection away.
    Tap(middle + Vector2{200, 0});
    EXPECT_EQ(Taken().back(), "area Deselect") << "by a press elsewhere";
}

namespace {

// Lets the first finger alone reach the widgets.
class OneFinger : public InputModule {
public:
    void Process() override {
        // Looks at the first finger in the list only, and only if its index is 0. A second finger
        // is never passed on, even when it is the only one left.
        if (!Input::Fingers().empty() && Input::Fingers()[0].index == 0) ProcessFinger(Input::Fingers()[0]);
    }
    BOOST_DESCRIBE_CLASS(OneFinger, (InputModule), (), (), ())
};
REGISTER_COMPONENT(OneFinger)

}

TEST_F(InputTest, ASceneCanBringItsOwnModule) {
    Show(R"({"name": "area", "size": [100, 100], "TouchArea": {}, "Listener": {"uses": ["Down"]}})");
    // Finger 0 stays down beside the area through the whole test, so finger 1 is never the first
    // in the list while it presses.
    Touch(TouchPhase::Began, {10, 10}, 0);
    Touch(TouchPhase::Began, middle, 1);
    EXPECT_FALSE(Taken().empty()) << "the standard one serves all fingers";
    Touch(TouchPhase::Ended, middle, 1);
    Taken();
    SceneObject* module = Scene::Create("module");
    module->Add<OneFinger>();
    Touch(TouchPhase::Began, middle, 1);
    // The same touch was heard above, so silence shows that the module in the scene has taken the
    // place of the standard one.
    EXPECT_EQ(Taken(), Calls{});
    for (int finger : {0, 1}) Touch(TouchPhase::Ended, middle, finger);
}

TEST_F(InputTest, RecognisesGestures) {
    Calls seen;
    Gestures::Event_Tap.Add(
        [&](const TapGesture& tap) { seen.push_back("tap " + std::to_string(tap.fingers.size())); });
    Gestures::Event_LongPress.Add([&](const FingerGesture&) { seen.push_back("long press"); });
    Gestures::Event_FingerDown.Add([&](const FingerGesture& f) { seen.push_back("down " + std::to_string(f.index)); });
    Gestures::Event_Swipe.Add(
        [&](const SwipeGesture& swipe) { seen.push_back(swipe.direction.y < 0 ? "swipe down" : "swipe"); });
    DragGesture drag;
    Gestures::Event_Drag.Add([&](const DragGesture& gesture) {
        // Overwritten in every phase, so after the release it holds the gesture that ended the
        // drag.
        drag = gesture;
        if (gesture.phase != GesturePhase::Updated)
            seen.push_back(gesture.phase == GesturePhase::Started ? "drag" : "drop");
    });
    float gap = 0;
    Gestures::Event_Pinch.Add([&](const PinchGesture& pinch) { gap += pinch.gapDelta; });

    Tap(middle);
    EXPECT_EQ(std::exchange(seen, {}), (Calls{"down 0", "tap 1"}));
    Press(middle);
    // Held this long, the press becomes a long press, and lifting the finger then gives no tap.
    Run(.7);
    Release(middle);
    EXPECT_EQ(std::exchange(seen, {}), (Calls{"down 0", "long press"}));

    Drag(middle, {0, -150}, 5);
    Release(middle + Vector2{0, -150});
    EXPECT_EQ(std::exchange(seen, {}), (Calls{"down 0", "drag", "swipe down", "drop"}));
    // 150 down in 5 steps is 30 a step. The release adds no way of its own, but the last gesture
    // still carries the delta of the step before it.
    EXPECT_NEAR(drag.delta.y, -30, .01) << "as fast as it was let go";

    Touch(TouchPhase::Began, middle, 0);
    Touch(TouchPhase::Began, middle + Vector2{100, 0}, 1);
    Touch(TouchPhase::Moved, middle + Vector2{160, 0}, 1);
    // The fingers start 100 apart and end 160 apart; the deltas add up to the difference.
    EXPECT_NEAR(gap, 60, .01);

    for (int finger : {1, 0}) Touch(TouchPhase::Ended, middle, finger);
    seen.clear();
    Input::Mouse(middle, true);
    RunFrame();
    Input::Mouse(middle, false);
    RunFrame();
    EXPECT_EQ(seen, (Calls{"down 0", "tap 1"})) << "the mouse is a finger too";
    // The callbacks refer to seen, drag and gap on this stack, and the events outlive the test.
    // Left in place, they would write to dead variables at the next gesture. The checks above are
    // EXPECT and not ASSERT, so a failed one doesn't return before this point.
    Gestures::Event_Tap.Clear(), Gestures::Event_LongPress.Clear(), Gestures::Event_FingerDown.Clear();
    Gestures::Event_Drag.Clear(), Gestures::Event_Pinch.Clear(), Gestures::Event_Swipe.Clear();
}
