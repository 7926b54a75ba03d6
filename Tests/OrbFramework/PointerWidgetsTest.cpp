/*
 * Presses, moves and drags at the middle of the screen and checks which events the widgets there
 * report. The cases cover a button that can be held, listeners that pass clicks to what lies below
 * them, and a list item that shares its drags with the list. Time passes only while frames run, so
 * a test decides how long a press lasts.
 */
#include "Engine/Widgets/ScrollRect.h"
#include "OrbFramework/Module/UIComponent/ButtonEvent.h"
#include "OrbFramework/Module/UIComponent/Toolbox/EventTriggerListener.h"
#include "OrbFramework/Module/UIComponent/Toolbox/PropogateDrag.h"
#include "Support/WidgetTest.h"

using namespace Engine;
using namespace OrbFramework;

namespace {

constexpr Vector2 middle{375, 812};
using PointerWidgetsTest = WidgetTest;

}

TEST_F(PointerWidgetsTest, AHeldButtonSaysSoOnce) {
    auto* button = Show(R"({"size": [200, 80], "TouchArea": {}, "ButtonEvent": {}})")->Get<ButtonEvent>();
    std::string calls;
    button->Event_Clicked.Add([&] { calls += "click "; });
    button->OnLongPress.Add([&] { calls += "long "; });
    button->EndLongPressEvent.Add([&] { calls += "end "; });

    // 1.1 seconds are too short for a long press. The end is still reported, and it comes before
    // the click.
    Press(middle);
    Run(1.1);
    Release(middle);
    EXPECT_EQ(calls.find("long"), calls.npos);
    EXPECT_TRUE(calls.starts_with("end click"));
    calls = "";

    Press(middle);
    // The button reports the long press once, however long the finger stays down after that.
    // Letting go still counts as a click.
    Run(3);
    EXPECT_EQ(calls, "long ");
    Release(middle);
    EXPECT_TRUE(calls.starts_with("long end click"));
    calls = "";

    Press(middle);
    // The button is 80 high, so 200 upwards is well outside. That ends the press at once, and
    // holding on no longer leads to a long press.
    Move(middle + Vector2{0, 200});
    EXPECT_EQ(calls, "end ");
    Run(3);
    EXPECT_EQ(calls, "end ") << "the finger has left";
    Release(middle);
    calls = "";

    Press(middle);
    // No release follows here, so the end has to come from switching the button off.
    button->Owner().SetActive(false);
    EXPECT_EQ(calls, "end ") << "whoever repeats an action must stop";
}

TEST_F(PointerWidgetsTest, AnOpenListenerPassesClicksOnceToAllBelow) {
    Show(R"({"children": [{"name": "low", "size": [200, 200], "TouchArea": {}},
                          {"name": "middle", "size": [200, 200], "TouchArea": {}},
                          {"name": "top", "size": [200, 200], "TouchArea": {}}]})");
    std::map<std::string, int> clicks;
    for (const char* name : {"low", "middle", "top"}) {
        auto& listener = EventTriggerListener::Get(*canvas->FindDescendant(name));
        // Asking again for the same object returns the listener it already has; a second one would
        // count clicks twice.
        EXPECT_EQ(&listener, &EventTriggerListener::Get(listener.Owner()));
        listener.onClick.Add([&](SceneObject& object) { clicks[object.Name()]++; });
        // The three areas lie exactly over each other, with "top" receiving the tap first. All of
        // them pass it on, and still each may count it only once, not again for every listener
        // above it.
        listener.openPass = true;
    }
    Tap(middle);
    EXPECT_EQ(clicks, (std::map<std::string, int>{{"low", 1}, {"middle", 1}, {"top", 1}}));
    // Now the tap stops at "top": its count goes to 2 while the two below stay at 1.
    EventTriggerListener::Get(*canvas->FindDescendant("top")).openPass = false;
    Tap(middle);
    EXPECT_EQ(clicks, (std::map<std::string, int>{{"low", 1}, {"middle", 1}, {"top", 2}}));
}

TEST_F(PointerWidgetsTest, AnItemWithItsOwnTriggerStillScrollsItsList) {
    auto* list = Show(R"({"size": [200, 200], "TouchArea": {}, "ScrollRect": {"content": "content"}, "children": [
        {"name": "content", "anchor": "topEdge", "size": [0, 900], "children": [
            {"name": "item", "anchor": "top", "size": [200, 200], "TouchArea": {}, "EventTrigger": {}}]}]})");
    auto* trigger = list->FindDescendant("item")->Get<EventTrigger>();
    int drags = 0;
    trigger->On(PointerKind::Drag).Add([&](PointerEvent&) { drags++; });
    // The item's own trigger takes the drags that begin on it, so the list would stand still. This
    // passes them on to the scroll view as well, and the handler added above goes on counting
    // them.
    PropogateDrag::AddScrollViewSupport(*trigger, *list->Get<ScrollRect>());
    const float before = list->Find("content")->transform.LocalPosition().y;
    Drag(middle, {0, 80});
    EXPECT_GT(drags, 0);
    // The content is 900 high in a list of 200 and so has room to move. It must follow for more
    // than 50 of the 80 dragged.
    EXPECT_GT(list->Find("content")->transform.LocalPosition().y, before + 50);
}
