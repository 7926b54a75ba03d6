/*
 * Taps two buttons with two fingers at once and collects the names of those that click. The same
 * tap is repeated under different settings, so a change in the result comes from the setting
 * alone.
 */
#include "Engine/Input/Input.h"
#include "Engine/Widgets/Button.h"
#include "OrbFramework/Module/InputMgr/VXStandaloneInputModule.h"
#include "Support/WidgetTest.h"

using namespace Engine;
using OrbFramework::VXStandaloneInputModule;

class InputModuleTest : public WidgetTest {};

TEST_F(InputModuleTest, OnlyTheFirstFingerReachesTheWidgets) {
    Show(R"({"name": "input", "VXStandaloneInputModule": {}, "children": [
        {"name": "left", "position": [-100, 0], "size": [100, 100], "TouchArea": {}, "Button": {}},
        {"name": "right", "position": [100, 0], "size": [100, 100], "TouchArea": {}, "Button": {}}]})");
    std::string clicked;
    for (const char* name : {"left", "right"})
        Scene::Find(name)->Get<Button>()->Event_Clicked.Add([&clicked, name] { clicked += name; });
    // The buttons sit 100 to either side of the screen's middle at 375, hence 275 and 475.
    constexpr Vector2 left{275, 812}, right{475, 812};
    auto tapBoth = [&] {
        clicked.clear();
        // Both fingers go down in one frame and up in the next, so that the module sees a press
        // and a release as separate steps.
        for (TouchPhase phase : {TouchPhase::Began, TouchPhase::Ended}) {
            Input::Touch(0, phase, left);
            Input::Touch(1, phase, right);
            RunFrame();
        }
        return clicked;
    };
    EXPECT_EQ(tapBoth(), "left");
    VXStandaloneInputModule::PinchDisableUIOperating = true;
    EXPECT_EQ(tapBoth(), "");
    // The switch is static and outlasts the module. Left on, it would also silence the next check,
    // which is about focus.
    VXStandaloneInputModule::PinchDisableUIOperating = false;
    Input::SetFocus(false);
    EXPECT_EQ(tapBoth(), "");
}
