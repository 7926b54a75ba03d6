/*
 * Runs the view manager against small screens that exist only for these tests. The fixture writes
 * a resource list and JSON templates to a folder, points the assets there and then starts ResMgr,
 * so a screen can be asked for by name. The templates name the controllers registered here, which
 * either note the calls they get or animate a panel. The tests show, raise and hide screens
 * through UIMgr's static functions and read back sorting orders, neighbours, alphas and logged
 * messages.
 */
#include "OrbFramework/Module/UIMgr/UIMgr.h"

#include "Engine/Assets/Assets.h"
#include "Engine/Drawing/Canvas.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/UIAnimation/TransformExpansion.h"
#include "Support/EngineTest.h"

#include <fstream>

using namespace OrbFramework;
using Engine::Assets, Engine::Canvas, Engine::Image, Engine::SceneObject;

namespace {

enum class Page { Offers, TopUp };

// Notes what the manager does to it.
class NotingUICtrl : public UIBase {
public:
    void OnCreate() override { notes += "create "; }
    void OnShow(const UIArgs& args) override {
        // Only the first argument is noted, and it is read as an int: an enum value works too, so
        // Page::TopUp leaves "show(1) ".
        notes += args.IsEmpty() ? "show " : "show(" + std::to_string(args.Get<int>(0)) + ") ";
    }
    void OnHide() override { notes += "hide "; }
    // The sorting layer is a pair of layer name and order; most tests need only the number.
    int Order() const { return GetSortingLayer().second; }
    std::string notes;
    BOOST_DESCRIBE_CLASS(NotingUICtrl, (UIBase), (), (), ())
};
REGISTER_COMPONENT(NotingUICtrl)

class HalfUICtrl : public UIBase {
    // HalfUI.json has a child for title but none for button or badge. As a Ref, button is reported
    // when it stays empty; badge is a Maybe, and no message is expected for it.
    Engine::Ref<Engine::SceneObject> title, button;
    Engine::Maybe<Engine::SceneObject> badge;
    BOOST_DESCRIBE_CLASS(HalfUICtrl, (UIBase), (), (), (title, button, badge))
};
REGISTER_COMPONENT(HalfUICtrl)

class DialogUICtrl : public UIBase {
public:
    // The animation plays on the panel, while Alpha() reads the CanvasGroup of the view's root.
    // The tests look at the root because that is where a covered view is made invisible, apart
    // from any fading of its panel.
    void OnShow(const UIArgs&) override { TransformExpansion::PlayUIAnimation(*panel, UIAnimationEnum::Appear); }
    float Alpha() const { return Owner().Get<Engine::CanvasGroup>()->Alpha(); }

protected:
    Engine::Ref<Engine::SceneObject> panel;
    BOOST_DESCRIBE_CLASS(DialogUICtrl, (UIBase), (), (panel), ())
};
REGISTER_COMPONENT(DialogUICtrl)

class PageUICtrl : public DialogUICtrl {
public:
    // Differs from the dialog only in switching the mask off. With that, the views below stay
    // visible while the panel appears and vanish once it stands.
    void OnShow(const UIArgs&) override {
        TransformExpansion::PlayUIAnimation(*panel, UIAnimationEnum::Appear).SetMaskEnable(false);
    }
    BOOST_DESCRIBE_CLASS(PageUICtrl, (DialogUICtrl), (), (), ())
};
REGISTER_COMPONENT(PageUICtrl)

}

class UIMgrTest : public EngineTest {
public:
    UIMgrTest() {
        std::filesystem::create_directories(folder / "Views");
        std::ofstream list(folder / "resIni.txt");
        for (std::string name : {"NotingUI", "AUI", "BUI", "CUI", "MainSceneUI"}) {
            list << name << "|Views\n";
            std::ofstream(folder / "Views" / (name + ".json")) << R"({"Canvas": {}, "NotingUICtrl": {}})";
        }
        // These are listed like the others, but each needs a template of its own, written further
        // down.
        list << "HalfUI|Views\nLayeredUI|Views\nBrokenUI|Views\n";
        for (std::string name : {"OfferUI", "AwardUI"}) {
            list << name << "|Views\n";
            std::ofstream(folder / "Views" / (name + ".json"))
                << R"({"Canvas": {}, "DialogUICtrl": {}, "children": [{"name": "panel"}]})";
        }
        list << "PageUI|Views\n";
        std::ofstream(folder / "Views" / "PageUI.json")
            << R"({"Canvas": {}, "PageUICtrl": {}, "children": [{"name": "panel"}]})";
        // Three kinds of parts with an order relative to the view: a canvas that adds 2, an effect
        // image on "sparks" itself, and "glow", which is named as a bottom renderer and so has to
        // stay below "sparks".
        std::ofstream(folder / "Views" / "LayeredUI.json") << R"({"Canvas": {}, "NotingUICtrl": {}, "children": [
            {"name": "top", "Canvas": {}, "SetOrder": {"orderAdd": 2, "canvas": "."}},
            {"name": "sparks", "Image": {}, "EffectUIRenderOrder": {"renderers": ["."], "renderersBottom": ["glow"]},
             "children": [{"name": "glow", "Image": {}}]}]})";
        std::ofstream(folder / "Views" / "HalfUI.json")
            << R"({"Canvas": {}, "HalfUICtrl": {}, "children": [{"name": "title"}]})";
        // The JSON stops before its value, so the view is listed and its file exists, yet it can't
        // be parsed. That is a different failure from a name that isn't listed at all.
        std::ofstream(folder / "Views" / "BrokenUI.json") << R"({"Canvas": )";
        // Closing writes out what the stream still buffers. Without it, ResMgr could start while
        // the end of the list is not yet on disk.
        list.close();
        Assets::SetFolders({folder});
        ResMgr::Initialize();
    }
    // Gives null both when no view came up and when its controller isn't a NotingUICtrl. The tests
    // use the result unchecked, so ask only for views whose template names that controller.
    static NotingUICtrl* Show(std::string_view name, const UIArgs& args = {}) {
        return dynamic_cast<NotingUICtrl*>(UIMgr::ShowUI(name, args));
    }
};

TEST_F(UIMgrTest, StacksViewsAboveEachOther) {
    // The declarators are evaluated from left to right, so a is the lowest view and c the highest,
    // 200 apart.
    auto *a = Show("AUI"), *b = Show("BUI"), *c = Show("CUI");
    EXPECT_EQ(a->Order(), 1200);
    EXPECT_EQ(b->Order(), 1400);
    EXPECT_EQ(c->Order(), 1600);
    EXPECT_EQ(b->PreviousUI(), a);
    EXPECT_EQ(b->NextUI(), c);

    UIMgr::HideUI("BUI");
    EXPECT_EQ(a->NextUI(), c);
    EXPECT_EQ(b->NextUI(), nullptr);
    EXPECT_FALSE(UIMgr::IsOpen("BUI"));
    // The new order counts from the top view, c at 1600, and not from b's former 1400. The notes
    // then hold a single "create": hiding keeps the instance for the next show.
    EXPECT_EQ(Show("BUI")->Order(), 1800);
    EXPECT_EQ(b->notes, "create show hide show ");

    Show("AUI");  // from the bottom to the top
    EXPECT_EQ(UIMgr::CurrentUI(), a);
    // The stack is now c, b, a. With a gone from the bottom, c has nothing below it, and a gets
    // b's 1800 plus 200.
    EXPECT_EQ(c->PreviousUI(), nullptr);
    EXPECT_EQ(a->Order(), 2000);
}

TEST_F(UIMgrTest, OfDialogsOnlyTheUppermostIsSeen) {
    const auto* offer = dynamic_cast<DialogUICtrl*>(UIMgr::ShowUI("OfferUI"));
    const auto* award = dynamic_cast<DialogUICtrl*>(UIMgr::ShowUI("AwardUI"));
    Run(.5f);
    EXPECT_EQ(offer->Alpha(), 0);
    EXPECT_EQ(award->Alpha(), 1);
    Show("AUI");  // a page over both
    UIMgr::HideUI("AUI");
    UIMgr::HideUI("AwardUI");
    // No frame has run since the award was hidden, so the offer has to be visible again at once
    // and not after a fade.
    EXPECT_EQ(offer->Alpha(), 1);
}

TEST_F(UIMgrTest, APageComesOverWhatWasThereAndHidesItOnceItStands) {
    const auto alphaOf = [](const UIBase* view) { return view->Owner().Get<Engine::CanvasGroup>()->Alpha(); };
    const UIBase *home = UIMgr::ShowUI("AUI"), *dialog = UIMgr::ShowUI("OfferUI");
    // The first round lets the page finish before the award opens. The second opens the award only
    // .05 seconds into the page's animation; the page must still reach full alpha and the views
    // below it must still vanish.
    for (bool isHasty : {false, true}) {
        const UIBase* page = UIMgr::ShowUI("PageUI");
        Run(.05);
        EXPECT_EQ(alphaOf(home), 1);
        EXPECT_LT(alphaOf(page), 1);
        if (!isHasty) Run(.2);
        UIMgr::ShowUI("AwardUI");
        Run(.2);
        EXPECT_EQ(alphaOf(page), 1);
        for (const UIBase* covered : {home, dialog}) EXPECT_EQ(alphaOf(covered), 0);
        UIMgr::HideUI("AwardUI");
        UIMgr::HideUI("PageUI");
        for (const UIBase* seen : {home, dialog}) EXPECT_EQ(alphaOf(seen), 1);
    }
}

TEST_F(UIMgrTest, PartsKeepTheirOrderInsideAView) {
    Show("AUI");
    // AUI holds 1200, so the view comes to 1400 and BUI to 1600. BUI stays open, which puts the
    // reused view at 1800 in the second round; its parts must move along instead of keeping the
    // offsets from 1400.
    for (int order : {1400, 1800}) {
        SceneObject& view = Show("LayeredUI")->Owner();
        RunFrame();
        EXPECT_EQ(view.Find("top")->Get<Canvas>()->SortingOrder(), order + 2);
        EXPECT_EQ(view.Find("sparks")->Get<Image>()->SortingOrder(), order + 10);
        EXPECT_EQ(view.Find("sparks/glow")->Get<Image>()->SortingOrder(), order + 5);
        Show("BUI");
        UIMgr::HideUI("LayeredUI");
    }
    Show("LayeredUI");
    Show("BUI");
    const NotingUICtrl* raised = Show("LayeredUI");  // from below, without having been hidden
    // No frame runs between raising the view and this check, so the part has to follow at once.
    EXPECT_EQ(raised->Owner().Find("top")->Get<Canvas>()->SortingOrder(), raised->Order() + 2);
}

TEST_F(UIMgrTest, ShowsTheTopViewAgainOnlyWithoutArguments) {
    auto* view = UIMgr::ShowUI<NotingUICtrl>({Page::TopUp});
    // With arguments, a view that is already on top is returned as it is: the 7 reaches no OnShow
    // and the notes stay the same.
    EXPECT_EQ(Show("NotingUI", {7}), view);
    EXPECT_EQ(view->notes, "create show(1) ");
    // The controller's class name leads to the same view as "NotingUI". Without arguments OnShow
    // runs again, with no hide before it.
    EXPECT_EQ(Show("NotingUICtrl"), view);
    EXPECT_EQ(view->notes, "create show(1) show ");
    EXPECT_EQ(view->Order(), 1400);
    UIMgr::HideUI<NotingUICtrl>();
    EXPECT_EQ(UIMgr::CurrentUI(), nullptr);
}

TEST_F(UIMgrTest, HidesFromTheTopDown) {
    std::string hidden;
    // Collects the names in the order of hiding, so the final string proves the direction as well
    // as the number of views hidden.
    UIMgr::Event_UIHide.Add([&](UIBase& view) { hidden += view.Name() + " "; });
    auto* main = Show("MainSceneUI");
    auto* a = Show("AUI");
    Show("BUI"), Show("CUI");
    UIMgr::BackwardToUI("AUI");
    EXPECT_EQ(UIMgr::CurrentUI(), a);
    UIMgr::HideAllUIButMain();
    EXPECT_EQ(UIMgr::CurrentUI(), main);
    EXPECT_EQ(hidden, "CUI BUI AUI ");
    // AUI was hidden by the call before, so it is no longer a place to go back to; that is logged.
    UIMgr::BackwardToUI(*a);
    EXPECT_EQ(CountLogged("回退目标不存在: AUI"), 1);
}

TEST_F(UIMgrTest, ReportsScreensThatAreMissingOrBroken) {
    ExpectError("MisspeltUI: there is no such view");
    EXPECT_EQ(UIMgr::ShowUI("MisspeltUI"), nullptr);
    ExpectError("BrokenUI.json");
    EXPECT_EQ(UIMgr::ShowUI("BrokenUI"), nullptr);
    EXPECT_EQ(CountLogged("要创建的UI不存在: BrokenUI"), 1);
}

TEST_F(UIMgrTest, NamesAFieldThatFoundNoWidget) {
    ExpectError("HalfUI: HalfUICtrl.button finds no widget");
    EXPECT_TRUE(UIMgr::ShowUI("HalfUI"));
}

TEST_F(UIMgrTest, ForgetsViewsThatASceneChangeTookAway) {
    auto* a = Show("AUI");
    // Destroys the object behind the manager's back. The manager must not hand out the dead view,
    // and the next one starts at 1200 again as in an empty stack.
    Engine::Scene::DestroyNow(&a->Owner());
    EXPECT_EQ(UIMgr::CurrentUI(), nullptr);
    EXPECT_EQ(Show("AUI")->Order(), 1200);
    UIMgr::HideUI("AUI");
    // Unlike hiding, this drops the instance: the next show makes a new one, whose notes start
    // over with "create" and hold no "hide".
    UIMgr::DestoryUI("AUI");
    EXPECT_EQ(Show("AUI")->notes, "create show ");
}

TEST_F(UIMgrTest, PutsNamedViewsIntoTheirOwnLayer) {
    UIMgr::PredefindeSortingLayer("AUI", SortingLayerName::UITip);
    EXPECT_EQ(Show("AUI")->GetSortingLayer(), std::pair(std::string("UITip"), 1200));
    // Layers differ but the count is shared: BUI gets 1400 although it is the first view in its
    // layer.
    EXPECT_EQ(Show("BUI")->GetSortingLayer(), std::pair(std::string("UI"), 1400));
    UIMgr::PredefindeSortingLayer("AUI", SortingLayerName::Quit);
    EXPECT_EQ(CountLogged("重复的预定义-Quit-层级"), 1);
}

TEST(UIArgsTest, GivesValuesByKind) {
    int hero = 5;
    UIArgs args{&hero, Page::TopUp, "text", 2.5f};
    EXPECT_EQ(args.Get<const int*>(0), &hero);
    // An enum goes in as Page and comes out as its number or as Page again; TopUp is the second
    // enumerator, hence 1.
    EXPECT_EQ(args.Get<int>(1), 1);
    EXPECT_EQ(args.Get<Page>(1), Page::TopUp);
    EXPECT_EQ(args.Get<std::string>(2), "text");
    // A float isn't turned into a string, and index 4 lies past the four values; both end in the
    // same exception.
    EXPECT_THROW(args.Get<std::string>(3), std::invalid_argument);
    EXPECT_THROW(args.Get<int>(4), std::invalid_argument);
}
