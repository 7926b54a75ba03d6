/*
 * Builds widgets from JSON layouts, drives them with simulated taps, drags and typed text, and
 * checks both their state and what their listeners hear. Listeners collect calls in strings,
 * vectors or counters, which shows the order of the calls and also that a silent change stays
 * silent. Calls from code are mixed with input, since the two obey different rules: a disabled
 * button ignores taps but not Click, and a group lets code switch off its last toggle.
 */
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Dropdown.h"
#include "Engine/Widgets/EventTrigger.h"
#include "Engine/Widgets/InputField.h"
#include "Engine/Widgets/ScrollRect.h"
#include "Engine/Widgets/Slider.h"
#include "Engine/Widgets/Toggle.h"
#include "Engine/Widgets/ToggleGroup.h"
#include "Support/WidgetTest.h"

using namespace Engine;

namespace {

// The centre of a widget shown without a position; the tests press here and count their offsets
// from it.
constexpr Vector2 middle{375, 812};
using WidgetsTest = WidgetTest;

}

TEST_F(WidgetsTest, AButtonTellsItsListenersInOrder) {
    auto* button = Show(R"({"name": "button", "size": [200, 80], "TouchArea": {}, "Button": {}})")->Get<Button>();
    std::string calls;
    // The token is kept so that this one listener can be removed later while the other stays.
    EventToken first = button->Event_Clicked.Add([&] { calls += "a"; });
    button->Event_Clicked.Add([&] { calls += "b"; });
    Press(middle);
    EXPECT_LT(button->GetTransform().LocalScale().x, 1);
    Release(middle);
    EXPECT_EQ(button->GetTransform().LocalScale().x, 1);
    EXPECT_EQ(calls, "ab");
    // The button reaches 100 by 40 from its centre, so this point is just inside. The string still
    // holds the "ab" of the first press; this tap adds the second.
    Tap(middle + Vector2{99, 39});
    EXPECT_EQ(std::exchange(calls, ""), "abab") << "at its very edge, where it shrinks away from under the finger";
    Press(middle);
    // 200 is far beyond the half height of 40, so the button grows back while the finger is still
    // down and the release doesn't count.
    Move(middle + Vector2{0, 200});
    EXPECT_EQ(button->GetTransform().LocalScale().x, 1);
    Release(middle + Vector2{0, 200});
    EXPECT_EQ(calls, "") << "a finger that slid off clicks nothing";

    button->Event_Clicked.Remove(first);
    button->SetInteractable(false);
    Tap(middle);
    EXPECT_EQ(calls, "");
    // Being not interactable stops the tap above but not a click from code, and "a" is missing
    // because its listener was removed.
    button->Click();
    EXPECT_EQ(calls, "b");
    button->SetInteractable(true);
    // The button itself is interactable again; the group on the canvas above it is enough to stop
    // the tap.
    canvas->Add<CanvasGroup>()->SetInteractable(false);
    Tap(middle);
    EXPECT_EQ(calls, "b");
}

TEST_F(WidgetsTest, OfAGroupOneToggleIsOn) {
    SceneObject* row = Show(R"({"name": "row", "ToggleGroup": {}, "children": [
        {"name": "a", "position": [-200, 0], "size": [100, 100], "TouchArea": {}, "Toggle": {"isOn": true},
         "children": [{"name": "checkmark"}, {"name": "offmark"}]},
        {"name": "b", "position": [200, 0], "size": [100, 100], "TouchArea": {}, "Toggle": {}}]})");
    std::string calls;
    Toggle *a = row->Find("a")->Get<Toggle>(), *b = row->Find("b")->Get<Toggle>();
    for (Toggle* toggle : {a, b})
        toggle->Event_Changed.Add(
            [&calls, toggle](bool isOn) { calls += (isOn ? "+" : "-") + toggle->Owner().Name(); });
    Tap(&a->Owner());
    EXPECT_EQ(calls, "") << "a tap doesn't switch off the only one that is on";
    Tap(&b->Owner());
    // The toggle that goes off tells it before the one that goes on.
    EXPECT_EQ(std::exchange(calls, ""), "-a+b");
    EXPECT_FALSE(row->Find("a/checkmark")->IsActive());
    EXPECT_TRUE(row->Find("a/offmark")->IsActive());
    // b is on already, so this tells nothing. The silent switch of a still takes b off, which
    // keeps one toggle on without a call to either listener.
    b->SetOn(true);
    a->SetOnWithoutNotify(true);
    EXPECT_EQ(calls, "");
    EXPECT_EQ(std::pair(a->IsOn(), b->IsOn()), std::pair(true, false));
    a->SetOn(false);
    a->SetOn(true);
    EXPECT_EQ(calls, "-a+a") << "code may switch off the last one";
}

TEST_F(WidgetsTest, ASliderFollowsItsHandle) {
    auto* slider = Show(R"({"name": "slider", "size": [400, 40], "TouchArea": {},
        "Slider": {"maxValue": 10, "wholeNumbers": true, "value": 5}, "children": [
            {"name": "fill", "anchor": "fill"}, {"name": "handle", "anchor": "fill", "size": [40, 0], "TouchArea": {}}]})")
                       ->Get<Slider>();
    std::vector<float> values;
    slider->Event_Changed.Add([&](float value) { values.push_back(value); });
    SceneObject* handle = slider->Owner().Find("handle");
    // The value 5 is half of 10, which puts the handle in the middle.
    EXPECT_NEAR(PlaceOf(handle).x, middle.x, .01);
    // The handle is gripped 10 beside its centre and dragged by 80. A whole number is 40 of the
    // 400 wide slider, so the value goes up by 2, from 5 to 7.
    Drag(middle + Vector2{10, 0}, {80, 0}, 20);
    Release(middle + Vector2{90, 0});
    // With whole numbers the listeners hear a change of the value, not each movement of the
    // pointer: one call for 6 and one for 7.
    EXPECT_EQ(values, (std::vector<float>{6, 7}));
    EXPECT_NEAR(slider->Owner().Find("fill")->transform.Size().x, 280, .01);
    Tap(middle + Vector2{-200, 0});
    EXPECT_EQ(slider->Value(), 0);
    // -5 is held at the minimum 0, which is the value already, so no call follows. 4.4 is rounded
    // to 4 silently, and the third call remains the one from the tap.
    slider->SetValue(-5);
    slider->SetValueWithoutNotify(4.4f);
    EXPECT_EQ(slider->Value(), 4);
    EXPECT_EQ(values.size(), 3u);
}

namespace {

// The content is 1000 high in a view of 400, which leaves 600 to scroll and gives the scrollbar a
// handle of 400 / 1000 = 0.4.
constexpr const char* list = R"({"name": "list", "size": [200, 400], "TouchArea": {}, "Mask": {},
    "ScrollRect": {"horizontal": false}, "children": [
        {"name": "content", "anchor": "top", "size": [200, 1000], "children": [
            {"name": "item", "anchor": "top", "size": [200, 100], "TouchArea": {}, "Button": {}}]},
        {"name": "verticalScrollbar", "anchor": "rightEdge", "size": [20, 0],
         "Scrollbar": {"direction": "BottomToTop"}, "children": [{"name": "handle", "anchor": "fill"}]}]})";

}

TEST_F(WidgetsTest, AListScrollsGlidesAndSpringsBack) {
    auto* scroll = Show(list)->Get<ScrollRect>();
    SceneObject* content = scroll->Content();
    int clicks = 0, changes = 0;
    content->Find("item")->Get<Button>()->Event_Clicked.Add([&] { clicks++; });
    scroll->Event_Changed.Add([&](Vector2) { changes++; });
    // A normalized position of 1 is the top and 0 the bottom.
    EXPECT_NEAR(scroll->NormalizedPosition().y, 1, 1e-4);
    EXPECT_NEAR(scroll->VerticalScrollbar()->Size(), .4, 1e-4);

    Vector2 item = PlaceOf(content->Find("item"));
    // The drag starts on a button inside the list. The list takes it over, so the release is no
    // click, and the sideways 50 is ignored because horizontal scrolling is off.
    Drag(item, {50, 100});
    EXPECT_NEAR(content->transform.AnchoredPosition().y, 90, 1) << "less the threshold";
    EXPECT_EQ(content->transform.AnchoredPosition().x, 0);
    Release(item + Vector2{50, 100});
    float released = content->transform.AnchoredPosition().y;
    Run(.2);
    EXPECT_GT(content->transform.AnchoredPosition().y, released + 10) << "it glides on";
    EXPECT_EQ(clicks, 0);
    // Long enough for the glide to die out; from then on the count of changes must stand still.
    Run(5);
    int settled = changes;
    Run(1);
    EXPECT_EQ(changes, settled) << "a list at rest tells nothing";

    scroll->SetNormalizedPosition({0, 0});
    EXPECT_NEAR(content->transform.AnchoredPosition().y, 600, .01);
    // Following the finger freely, the content would get to about 600 + 290 = 890. The upper bound
    // of 850 shows that it is held back.
    Drag(middle, {0, 300});
    EXPECT_GT(content->transform.AnchoredPosition().y, 650);
    EXPECT_LT(content->transform.AnchoredPosition().y, 850) << "beyond its end it follows reluctantly";
    Release(middle + Vector2{0, 300});
    // After the release it springs back to its end at 600, and the scrollbar returns to 0 with it.
    Run(2);
    EXPECT_NEAR(content->transform.AnchoredPosition().y, 600, .1);
    EXPECT_NEAR(scroll->VerticalScrollbar()->Value(), 0, 1e-3);

    // Content of 100 in a view of 400 leaves nothing to scroll, so the old offset of 600 has to
    // shrink to 0.
    content->transform.SetSize({200, 100});
    Run(2);
    EXPECT_NEAR(content->transform.AnchoredPosition().y, 0, .1) << "what fits hangs at the top";
}

TEST_F(WidgetsTest, AnItemWithItsOwnTriggerCanPassTheDragOn) {
    auto* scroll = Show(list)->Get<ScrollRect>();
    auto* trigger = scroll->Content()->Find("item")->Add<EventTrigger>();
    // The phases of a drag on the item are bound straight to the list's own methods. The list then
    // moves by the same 90 as when it is dragged without a trigger.
    for (auto [kind, answer] :
         {std::pair{PointerKind::BeginDrag, &ScrollRect::BeginDrag}, std::pair{PointerKind::Drag, &ScrollRect::Drag},
          std::pair{PointerKind::EndDrag, &ScrollRect::EndDrag}})
        trigger->On(kind).Add(scroll, answer);
    Drag(PlaceOf(&trigger->Owner()), {0, 100});
    EXPECT_NEAR(scroll->Content()->transform.AnchoredPosition().y, 90, 1);
}

TEST_F(WidgetsTest, AnInputFieldTakesWhatIsTyped) {
    auto* field = Show(R"({"name": "field", "size": [300, 60], "TouchArea": {}, "InputField": {"characterLimit": 5},
        "children": [{"name": "label", "anchor": "fill", "Label": {"isTouchTarget": false}}, {"name": "placeholder"},
                     {"name": "caret"}]})")
                      ->Get<InputField>();
    std::vector<std::string> changes, ends;
    field->Event_Changed.Add([&](const std::string& text) { changes.push_back(text); });
    field->Event_EndEdit.Add([&](const std::string& text) { ends.push_back(text); });
    std::vector<int> places;
    // Runs for a character before it is inserted, with the place it would take. Setting the
    // character to 0 drops it.
    field->Event_Validate.Add([&](const std::string&, int place, char32_t& character) {
        places.push_back(place);
        if (character == 'x') character = 0;
    });
    // A frame follows the input, so the field has dealt with it before the next expectation.
    auto type = [&](std::string_view text) { Input::TextTyped(text), RunFrame(); };
    auto press = [&](Key key) { Input::KeyDown(key), Input::KeyUp(key), RunFrame(); };

    type("a");
    EXPECT_EQ(field->Text(), "") << "nobody is listening yet";
    Tap(middle);
    EXPECT_TRUE(field->IsEditing());
    type("灯x");
    type("😀");
    type("bcd");
    EXPECT_EQ(field->Text(), "灯😀bc");
    // Places and the limit count UTF-16 units: 灯 takes one and 😀 two. The x is refused at 1, so 😀
    // comes to the same place and b to 3. The d is still asked about at 5, but the limit of 5 is
    // reached.
    EXPECT_EQ(places, (std::vector<int>{0, 1, 1, 3, 4, 5}));
    EXPECT_EQ(field->Owner().Find("label")->Get<Label>()->Text(), "灯😀bc");
    EXPECT_FALSE(field->Owner().Find("placeholder")->IsActive());
    // The caret goes from 5 back to 3, right behind 😀. Backspace removes both units of it at once,
    // and Delete takes the b that follows.
    for (Key key : {Key::Left, Key::Left, Key::Backspace, Key::Delete}) press(key);
    EXPECT_EQ(field->Text(), "灯c");
    // Characters typed together make one change: "bcd" is told once, as the text with "bc" added.
    EXPECT_EQ(changes, (std::vector<std::string>{"灯", "灯😀", "灯😀bc", "灯bc", "灯c"}));
    press(Key::Enter);
    EXPECT_EQ(ends, std::vector<std::string>{"灯c"});
    EXPECT_FALSE(field->IsEditing());

    Tap(middle);
    Tap(middle + Vector2{0, 300});
    EXPECT_EQ(ends.size(), 2u) << "a press elsewhere ends it too";
    // The emoji needs two units and one is left, so it is dropped whole. This is the sixth change;
    // clearing the text below without notice adds none.
    field->SetText("1234😀");
    EXPECT_EQ(field->Text(), "1234") << "no character is cut in two";
    field->SetTextWithoutNotify("");
    EXPECT_EQ(changes.size(), 6u);
    EXPECT_TRUE(field->Owner().Find("placeholder")->IsActive());
}

TEST_F(WidgetsTest, ADropdownOpensAListToChooseFrom) {
    auto* dropdown =
        Show(R"({"name": "dropdown", "size": [300, 60], "TouchArea": {}, "Dropdown": {"options": ["a", "b", "c"]},
        "children": [{"name": "caption", "Label": {"isTouchTarget": false}},
            {"name": "list", "active": false, "position": [0, -200], "size": [300, 240], "ScrollRect": {}, "TouchArea": {},
             "children": [{"name": "Viewport", "anchor": "fill", "Mask": {}, "children": [
                {"name": "Content", "anchor": "topEdge", "Column": {}, "FitContent": {"width": false}, "children": [
                    {"name": "Item", "size": [300, 60], "TouchArea": {}, "children": [
                        {"name": "Item Label", "Label": {"isTouchTarget": false}}, {"name": "checkmark"}]}]}]}]}]})")
            ->Get<Dropdown>();
    std::vector<int> values;
    dropdown->Event_Changed.Add([&](int value) { values.push_back(value); });
    Tap(middle);
    SceneObject* content = dropdown->Owner().Find("Dropdown List/Viewport/Content");
    ASSERT_TRUE(content);
    // One item for each option; the "Item" of the layout isn't among the children as an extra one.
    ASSERT_EQ(content->ChildCount(), 3);
    EXPECT_EQ(content->Child(1)->Find("Item Label")->Get<Label>()->Text(), "b");
    // Nothing was chosen yet, so the first option carries the mark.
    EXPECT_TRUE(content->Child(0)->Find("checkmark")->IsActive());
    Tap(content->Child(1));
    EXPECT_EQ(values, std::vector<int>{1});
    EXPECT_EQ(dropdown->Caption()->Text(), "b");
    EXPECT_FALSE(dropdown->Owner().Find("Dropdown List"));
    Tap(middle);
    EXPECT_TRUE(dropdown->IsOpen());
    // Far from both the dropdown and its list; the value stays as it was.
    Tap(Vector2{10, 10});
    EXPECT_FALSE(dropdown->IsOpen()) << "a tap elsewhere closes it";
    // -1 stands for no choice and empties the caption. The second call changes nothing and isn't
    // told.
    dropdown->SetValue(-1);
    dropdown->SetValue(-1);
    EXPECT_EQ(dropdown->Caption()->Text(), "");
    EXPECT_EQ(values, (std::vector<int>{1, -1}));
}
