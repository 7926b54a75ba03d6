/*
 * Plays short scripts against a small shop scene and checks how ScriptPlayer finds widgets by
 * partial paths, waits for them, presses them and words its failures. The fixture's Play parses a
 * script, runs its commands in order on the test's clock and returns the first failure as text, so
 * success and failure are compared in the same way.
 */
#include "App/Play/ScriptPlayer.h"

#include "Engine/Animation/Tween.h"
#include "Engine/Core/Log.h"
#include "Engine/Drawing/Screen.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Template.h"
#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "Support/EngineTest.h"

using namespace Engine;
using namespace Game;

// Three rows share one name, so that a path needs an index to tell them apart. Cover lies over the
// third row, Faded is fully transparent, Cut lies outside the frame of its list's mask, Aside is
// beyond the screen's edge, and Half is only partly on the screen.
constexpr std::string_view shop = R"({"name": "Shop", "children": [
  {"name": "Camera", "Camera": {}},
  {"name": "Screen", "Canvas": {}, "children": [
    {"name": "Row", "position": [0, 300], "size": [600, 100], "children": [
      {"name": "Buy", "size": [200, 90], "Image": {}, "Button": {}, "children": [
        {"name": "Text", "anchor": "fill", "Label": {"text": "<b>Buy</b> one"}}]}]},
    {"name": "Row", "position": [0, 100], "size": [600, 100], "children": [
      {"name": "Buy", "size": [200, 90], "Image": {}, "Button": {}}]},
    {"name": "Row", "position": [0, -100], "size": [600, 100], "children": [
      {"name": "Buy", "size": [200, 90], "Image": {}, "Button": {}}]},
    {"name": "Cover", "position": [0, -100], "size": [600, 100], "Image": {}},
    {"name": "Faded", "size": [50, 50], "Image": {"color": "#ffffff00"}},
    {"name": "List", "position": [0, -400], "size": [700, 200], "Mask": {"area": "Frame"}, "children": [
      {"name": "Frame", "position": [-300, 0], "size": [50, 50]},
      {"name": "Cut", "position": [200, 0], "size": [50, 50], "Image": {}}]},
    {"name": "Aside", "position": [2000, 0], "size": [50, 50], "Image": {}},
    {"name": "Half", "anchor": "left", "position": [-100, -600], "size": [200, 100], "Image": {}, "Button": {}}]}]})";

class ScriptPlayerTest : public EngineTest {
public:
    // The order of these members matters: the scene is made from the content, and the player works
    // on the stage, so each must be built after what it uses.
    std::unique_ptr<Template> content = Template::Parse(shop, "shop");
    SceneObject* scene = Scene::Instantiate(content->Root());
    PlayStage stage{*clock};
    ScriptPlayer player{stage};

    Button& ButtonOf(std::string_view path) const { return *scene->Find(path)->Get<Button>(); }
    // What the script's first failure says; empty when all went well.
    std::string Play(std::string_view script) {
        // Faults of parsing and of running both arrive as exceptions, and the first one ends the
        // script.
        try {
            for (const PlayCommand& command : ParsePlayScript(script)) player.Run(command);
        } catch (const std::exception& failure) {
            return failure.what();
        }
        return "";
    }
};

TEST_F(ScriptPlayerTest, TellsWhatIsWrong) {
    struct Case {
        std::string_view script, failure;
    };
    for (const Case& each : {
             Case{"expect Row[0]/Buy Buy one\nexpect Text\nabsent Aside\nabsent Cut\nabsent Faded\nabsent Row[3]", ""},
             Case{"tap Sell", "there is no Sell"},
             Case{"tap Buy", "Buy may mean Shop/Screen/Row[0]/Buy or Shop/Screen/Row[1]/Buy"},
             Case{"tap Row[2]/Buy", "Row[2]/Buy lies under Cover"},
             Case{"expect Row[0]/Buy Buy two", "Row[0]/Buy shows \"Buy one\""},
             Case{"absent Cover", "Cover is still there"},
             Case{"wait long", "expects seconds, not long"},
             Case{"give copper 1", "expects a number, not copper"},
             Case{"key Anykey", "there is no key Anykey"},
             Case{"# fine\n\nshout", "line 3: unknown command \"shout\""},
             Case{"hold Cover", "line 1: expects hold PLACE SECONDS"},
         })
        EXPECT_EQ(Play(each.script), each.failure) << each.script;
}

TEST_F(ScriptPlayerTest, WaitsForWidgetsAndPressesTheirVisibleMiddle) {
    int clicks = 0;
    // Buy counts 1 and Half counts 10, so that the sum tells which was pressed: three presses of
    // Buy and one of Half make 13.
    ButtonOf("Screen/Row/Buy").Event_Clicked.Add([&] { clicks++; });
    ButtonOf("Screen/Half").Event_Clicked.Add([&] { clicks += 10; });
    SceneObject* row = scene->Find("Screen/Row");
    // The row is away for three seconds, so the first tap has to wait for it.
    row->SetActive(false);
    Delay(3).OnComplete([row] { row->SetActive(true); });
    // Tapping the label Text presses the button around it. The last tap names a point: the middle
    // of a 750 by 1624 screen is 375,812, and the first row lies 300 above it.
    EXPECT_EQ(Play("tap Text\ntap Half\nhold \"Row[0]/Buy\" 2\ntap 375,1112"), "");
    EXPECT_EQ(clicks, 13);

    Screen::Set({2000, 3248});  // the same place on a wider screen with twice the pixels
    EXPECT_EQ(Play("tap 375,1112"), "");
    // The screen's middle is now at pixel 1000 across, not 375, yet the same line must press Buy
    // again: places in a script aren't pixels.
    EXPECT_EQ(clicks, 14);
}

TEST_F(ScriptPlayerTest, FailsForFaultsInTheLogAlone) {
    // An error that the game logs by itself lets the script go on. An exception out of a handler,
    // or a content error, makes it fail.
    ButtonOf("Screen/Row/Buy").Event_Clicked.Add([] { Log::Error("the shop is closed"); });
    ButtonOf("Screen/Half").Event_Clicked.Add([] { throw std::runtime_error("no money"); });
    EXPECT_EQ(Play("tap Text"), "");
    // Has to be announced before it happens, as an unexpected fault would fail the test itself.
    ExpectError("no money");
    EXPECT_NE(Play("tap Half").find("the game logged a fault: no money"), std::string::npos);
    ExpectError("shop.json");
    Log::ContentError("shop.json", "has no goods");
    // This fault was logged between two scripts; even a command that does nothing must report it.
    EXPECT_NE(Play("wait 0").find("shop.json: has no goods"), std::string::npos);
}

TEST_F(ScriptPlayerTest, PassesTimeInTheBackground) {
    int64_t start = Clock::UtcMilliseconds();
    EXPECT_EQ(Play("pause 3600\nwait 1"), "");
    // 3,600 seconds away and 1 second of waiting make 3,601,000 milliseconds; the tolerance leaves
    // room for whole frames.
    EXPECT_NEAR(static_cast<double>(Clock::UtcMilliseconds() - start), 3'601'000, 40);
}
