/*
 * Checks the life of scene objects: the order of component calls, destruction, copying, templates,
 * search, placement and fibers. Small components write to the shared list calls; Taken empties it,
 * and the constructor of SceneTest clears what an earlier test left there. Objects are made
 * directly or from a parsed template, frames are run, and the list or the objects are compared.
 */
#include "Engine/Scene/Scene.h"

#include "Engine/Run/Fiber.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/Template.h"
#include "Support/EngineTest.h"

#include <fstream>

using namespace Engine;

namespace {

std::vector<std::string> calls;

class Recorder : public Component {
public:
    void OnCreated() override { Note("created"); }
    void OnEnabled() override { Note("enabled"); }
    void OnStart() override { Note("start"); }
    void OnStep() override { Note("step"); }
    void OnLateStep() override { Note("late"); }
    void OnDisabled() override { Note("disabled"); }
    void OnDestroyed() override { Note("destroyed"); }

private:
    void Note(const char* call) { calls.push_back(Owner().Name() + " " + call); }
    BOOST_DESCRIBE_CLASS(Recorder, (Component), (), (), ())
};
REGISTER_COMPONENT(Recorder)

class EarlyRecorder : public Component {
public:
    // A lower order steps earlier, whatever the order in which the components were added.
    static constexpr int stepOrder = -1;

private:
    void OnStep() override { calls.push_back("early step"); }
    BOOST_DESCRIBE_CLASS(EarlyRecorder, (Component), (), (), ())
};
REGISTER_COMPONENT(EarlyRecorder)

class Thrower : public Component {
public:
    void OnStep() override { throw std::runtime_error("thrown in a step"); }
    BOOST_DESCRIBE_CLASS(Thrower, (Component), (), (), ())
};
REGISTER_COMPONENT(Thrower)

// Takes its object along when it is switched off.
class Leaver : public Component {
public:
    // The object is often being destroyed already when this runs, so the call comes back into a
    // destruction that has begun. It must not lead to a second OnDestroyed.
    void OnDisabled() override { Scene::DestroyNow(&Owner()); }
    void OnDestroyed() override { calls.push_back("left"); }
    BOOST_DESCRIBE_CLASS(Leaver, (Component), (), (), ())
};
REGISTER_COMPONENT(Leaver)

class Panel : public Component {
public:
    int number = 0;
    Vector2 place;
    Ref<SceneObject> title;
    Ref<Recorder> recorder;
    Ref<SceneObject> chosen;
    std::vector<Ref<SceneObject>> rows;
    int fresh = 7;
    // Only described fields can be filled from a template. References that it doesn't mention are
    // looked up among the objects below by the field's name: title finds "title", recorder the
    // component on "recorder", and rows collects "rows_0", "rows_1" and so on.
    BOOST_DESCRIBE_CLASS(Panel, (Component), (number, place, title, recorder, chosen, rows), (), ())
};
REGISTER_COMPONENT(Panel)

using Calls = std::vector<std::string>;

class SceneTest : public EngineTest {
public:
    SceneTest() { calls.clear(); }
    Calls Taken() { return std::exchange(calls, {}); }
};

}

TEST_F(SceneTest, CallsComponentsInTheirOrder) {
    SceneObject* parent = Scene::Create("parent");
    parent->SetActive(false);
    SceneObject* child = Scene::Create("child", parent);
    child->Add<Recorder>();
    EXPECT_EQ(Taken(), Calls{}) << "below an inactive parent nothing is created";
    // Creation is put off until the object is active in the whole tree, and then comes directly
    // with this call, without a frame.
    parent->SetActive(true);
    EXPECT_EQ(Taken(), (Calls{"child created", "child enabled"}));
    child->Add<EarlyRecorder>();
    RunFrame();
    // Start waits for the first frame and comes before the steps. The late step follows after all
    // steps.
    EXPECT_EQ(Taken(), (Calls{"child start", "early step", "child step", "child late"}));

    Ref<SceneObject> ref = child;
    // Destroy only marks the object. It still takes part in the next frame and goes at its end,
    // which is why the reference holds until then and the list below has a full round of steps.
    Scene::Destroy(child);
    EXPECT_TRUE(ref);
    RunFrame();
    EXPECT_FALSE(ref);
    EXPECT_EQ(Taken(), (Calls{"early step", "child step", "child late", "child disabled", "child destroyed"}));
    // A reference to a destroyed object turns empty instead of dangling, and using it throws.
    EXPECT_THROW(ref->Name(), AbsentReference);
}

TEST_F(SceneTest, AComponentThatEndsItsObjectHearsOfItOnce) {
    // The first call is given the component itself, the second the parent of its object, so the
    // end comes from two directions. Each must give one "left".
    Scene::Destroy(Scene::Create("a")->Add<Leaver>());
    Scene::Destroy(Scene::Create("b", Scene::Create("parent"))->Add<Leaver>()->Owner().Parent());
    RunFrame();
    EXPECT_EQ(Taken(), (Calls{"left", "left"}));
}

TEST_F(SceneTest, AnExceptionInAStepStopsNobodyElse) {
    ExpectError("thrown in a step");
    // Created first, so it throws before the recorder has had its step.
    Scene::Create("thrower")->Add<Thrower>();
    Scene::Create("next")->Add<Recorder>();
    RunFrame();
    EXPECT_EQ(Taken().back(), "next late");
}

TEST_F(SceneTest, CopiesPointInsideThemselves) {
    auto content = Template::Parse(R"({"name": "panel", "size": [100, 50],
        "Panel": {"number": 3, "place": [1, 2], "chosen": "rows_1"},
        "children": [{"name": "title"}, {"name": "box", "children": [{"name": "recorder", "Recorder": {}}]},
                     {"name": "rows_0", "active": false}, {"name": "rows_1"}]})",
                                   "test");
    SceneObject* first = Scene::Instantiate(content->Root());
    // Copies the instance and not the template, so its references already point to objects in
    // first. All checks compare with objects found in copy, since a plain copy of the fields would
    // still point into first.
    SceneObject* copy = Scene::Instantiate(*first);
    auto* panel = copy->Get<Panel>();
    EXPECT_EQ(copy->Name(), "panel");
    EXPECT_EQ(panel->number, 3);
    EXPECT_EQ(panel->title.Get(), copy->Find("title"));
    EXPECT_EQ(&panel->recorder->Owner(), copy->Find("box/recorder"));
    EXPECT_EQ(panel->chosen.Get(), copy->Find("rows_1"));
    ASSERT_EQ(panel->rows.size(), 2u);
    // An inactive object counts as a row as well.
    EXPECT_EQ(panel->rows[0].Get(), copy->Find("rows_0"));
}

TEST_F(SceneTest, ReportsWhatATemplateGetsWrong) {
    // All errors are announced up front: one parse reports four of them and goes on, and the last
    // belongs to the second template.
    ExpectError("unknown component \"Nonsense\"");
    ExpectError("panel: Panel.numbr is no such field");
    ExpectError("panel: Panel.place expects a list of 2 numbers");
    ExpectError("unknown key \"\"");
    ExpectError("test:2: ");
    auto content = Template::Parse(
        R"({"name": "panel", "": 1, "Nonsense": {}, "Panel": {"numbr": 1, "place": 5, "number": 4}})", "test");
    // A wrong field is skipped alone; the right one after it is still set.
    EXPECT_EQ(content->Get<Panel>()->number, 4);
    // The colon is missing in the second line, hence "test:2:". Broken JSON gives no template at
    // all, unlike wrong keys.
    EXPECT_FALSE(Template::Parse("{\n\"name\" 5}", "test"));
}

TEST_F(SceneTest, ATemplateThatNamesItselfIsAContentError) {
    std::filesystem::create_directories(folder / "content");
    std::ofstream(folder / "content" / "Endless.json")
        << R"({"name": "endless", "children": [{"template": "Endless"}]})";
    Assets::SetFolders({folder / "content"});
    ExpectError("names a missing template \"Endless\"");
    // While it is being loaded, the template counts as missing to its own children. That ends the
    // recursion, and the outer template is still usable.
    EXPECT_TRUE(Assets::Load<Template>("Endless"));
}

TEST_F(SceneTest, FindsWhatIsActive) {
    SceneObject* hidden = Scene::Create("bar", Scene::Create("first"));
    hidden->SetActive(false);
    SceneObject* shown = Scene::Create("bar", Scene::Create("inner", hidden->Parent()));
    // The hidden object comes first and lies higher in the tree, but only active ones are found.
    EXPECT_EQ(Scene::Find("bar"), shown);
}

TEST_F(SceneTest, PlacesRectanglesInTheirParents) {
    auto content = Template::Parse(R"({"name": "screen", "size": [750, 1624], "children": [
        {"name": "corner", "anchor": "topRight", "position": [-10, -20], "size": [100, 50]},
        {"name": "filled", "anchor": "fill", "margins": [10, 20, 30, 40]}]})",
                                   "test");
    SceneObject* screen = Scene::Instantiate(content->Root());
    // The screen is centred on the origin, so its upper right corner is (375, 812). The object's
    // right edge lies 10 inside and its top 20 below: 375 - 10 - 100 = 265 and 812 - 20 - 50 =
    // 742.
    EXPECT_EQ(screen->Find("corner")->transform.WorldRect(), (Rect{265, 742, 100, 50}));
    // Margins go left, bottom, right, top: the corner is -375 + 10 and -812 + 20, the size 750 -
    // 40 and 1624 - 60.
    EXPECT_EQ(screen->Find("filled")->transform.WorldRect(), (Rect{-365, -792, 710, 1564}));

    SceneObject* corner = screen->Find("corner");
    Vector3 before = corner->transform.Position();
    screen->transform.SetLocalScale({2, 2, 1});
    screen->transform.SetAngle(90);
    // Leaving the parent keeps the place in the world, so the parent's angle and scale move into
    // the object's own values.
    corner->SetParent(nullptr);
    EXPECT_NEAR(corner->transform.Angle(), 90, 1e-3);
    EXPECT_NEAR(corner->transform.LocalScale().x, 2, 1e-3);
    corner->transform.SetPosition(before);
    EXPECT_EQ(corner->transform.Position(), before);
}

TEST_F(SceneTest, FibersWaitAndEndWithTheirOwner) {
    // Static, because the functions of a local class can't reach ordinary locals of the test.
    static int steps = 0;
    struct Counted {
        static Fiber Inner() {
            co_await NextFrame();
            steps += 10;
        }
        static Fiber Outer() {
            steps++;
            co_await Inner();
            co_await Seconds(1);
            steps += 100;
            while (true) co_await NextFrame();
        }
    };
    auto* owner = Scene::Create("owner")->Add<Recorder>();
    uint64_t fiber = Fibers::Start(*owner, Counted::Outer());
    // Start runs the fiber at once up to its first wait, which is the one inside Inner.
    EXPECT_EQ(steps, 1);
    RunFrame();
    // Inner ends in this frame, and Outer goes straight on to its wait of one second.
    EXPECT_EQ(steps, 11);
    Run(1.1);
    EXPECT_EQ(steps, 111);
    EXPECT_TRUE(Fibers::IsRunning(fiber));
    // The fiber loops for ever, so only the switched off owner can end it. The number returned by
    // Start can still be asked about afterwards.
    owner->Owner().SetActive(false);
    RunFrame();
    EXPECT_FALSE(Fibers::IsRunning(fiber));
}

TEST_F(SceneTest, FindsAWidgetByTheEndOfItsPath) {
    auto shop = Template::Parse(R"({"name": "Shop", "children": [
        {"name": "Item", "active": false, "children": [{"name": "Buy"}]},
        {"name": "Item", "children": [{"name": "Buy"}]},
        {"name": "Item", "children": [{"name": "Price"}, {"name": "Buy"}]}]})",
                                "Shop");
    SceneObject* object = Scene::Instantiate(shop->Root(), Scene::Create("root"));
    struct {
        const char* path;
        SceneObject* found;
    } cases[] = {
        {"Shop/Item[1]/Buy", object->Child(2)->Child(1)},  // what is hidden doesn't count
        {"root/Shop/Item[0]/Buy", object->Child(1)->Child(0)},
        {"Item/Price", object->Child(2)->Child(0)},
        {"Shop/Item[2]/Buy", nullptr},
        {"", nullptr},
    };
    for (const auto& each : cases) EXPECT_EQ(Scene::FindPath(each.path), each.found) << each.path;
}
