/*
 * Checks the short-lived messages of the game: toasts, banners, floating numbers and the clouds
 * between scenes. They come from pools, show themselves for a time and go back, and many tests
 * keep a pointer to see the same widget come out again without traces of its last use. Tables are
 * the real ones, loaded as text assets, so expected wording depends on them. Positions of floating
 * texts are read right after the call where placement is immediate, and after Run where an
 * animation matters.
 */
#include "Engine/Animation/SkeletonView.h"
#include "Engine/Assets/TextAsset.h"
#include "Engine/Drawing/Camera.h"
#include "Engine/Drawing/Canvas.h"
#include "Engine/Drawing/Screen.h"
#include "Engine/Run/Time.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/TextTableMgr.h"
#include "OrbFramework/Module/UIComponent/RisingText.h"
#include "Scripts/CommonComponent/AnimMgr/AnimMgr.h"
#include "Scripts/CommonComponent/PoolMgr/FloatingText.h"
#include "Scripts/CommonComponent/PoolMgr/OpenField.h"
#include "Scripts/CommonComponent/PoolMgr/WidgetPools.h"
#include "Scripts/CommonComponent/SpriteIconItem.h"
#include "Scripts/CommonComponent/Tips/ThirdLevelTip.h"
#include "Scripts/CommonComponent/Tips/TopTipUICtrl.h"
#include "Support/WidgetTest.h"

using namespace Engine;
using namespace Game;
using namespace OrbFramework;

namespace {

std::string LoadTable(const std::string& name) { return ResMgr::Load<TextAsset>(name)->Text(); }

class TipsTest : public WidgetTest {
protected:
    TipsTest() {
        // Comes first because LoadTable reads through ResMgr, and both table managers ask it for
        // their data.
        ResMgr::Initialize();
        TableDataMgr::Event_OnLoadOneTableData.Add(LoadTable);
        TextTableMgr::Event_OnLoadOneTableData.Add(LoadTable);
    }
    static std::vector<ThirdLevelTip*> Toasts() { return PoolMgr_ThirdLevelTip::Out(); }
    static std::string TextOf(const ThirdLevelTip* toast, std::string_view label = "text") {
        return toast->Owner().FindDescendant(label)->Get<Label>()->Text();
    }
    static float AlphaOf(const ThirdLevelTip* toast) { return toast->Owner().GetInChildren<CanvasGroup>()->Alpha(); }
};

}

TEST_F(TipsTest, WidgetsComeBackToTheirPool) {
    // The number names a group for RecycleAll, not a separate stock: b is taken under 1 and later
    // comes out of a plain Get().
    SpriteIconItem *a = PoolMgr_SpriteIconItem::Get(), *b = PoolMgr_SpriteIconItem::Get(1);
    EXPECT_TRUE(a->IsActive());
    EXPECT_TRUE(a->Owner().IsChildOf(PoolMgr::PoolRoot()));
    PoolMgr_SpriteIconItem::RecycleOne(a);
    // If this put a into the pool twice, the resting ones would be a, a, b, and the second Get()
    // below would give a again instead of b.
    PoolMgr_SpriteIconItem::RecycleOne(a);  // it isn't out any more
    PoolMgr_SpriteIconItem::RecycleAll(1);
    EXPECT_FALSE(b->IsActive());
    EXPECT_EQ(PoolMgr_SpriteIconItem::Get(), a) << "who has rested longest";
    EXPECT_EQ(PoolMgr_SpriteIconItem::Get(), b);
    EXPECT_NE(PoolMgr_SpriteIconItem::Get(), b);
    // Destroyed while it is still out, so RecycleAll(2) meets a widget that no longer exists and
    // has to get past it.
    Scene::DestroyNow(&PoolMgr_SpriteIconItem::Get(2)->Owner());  // with what it lay on
    PoolMgr_SpriteIconItem::RecycleAll(2);

    GlyphLabel* label = PoolMgr_GlyphLabel::Get();
    label->Init("+5", 0, 0);
    Run(1.6);
    EXPECT_FALSE(label->IsActive()) << "it comes back by itself";
}

TEST_F(TipsTest, ABannerThatWasCutShortStaysItsFullTimeTheNext) {
    TopTipUICtrl* banner = PoolMgr_TopTipUICtrl::Get();
    banner->Init("first");
    Run(3);
    PoolMgr_TopTipUICtrl::RecycleAll();
    ASSERT_EQ(PoolMgr_TopTipUICtrl::Get(), banner);
    // The first showing had run for 3 seconds. If its timer went on, the banner would vanish less
    // than 2 seconds into this one, but it must still be there after 4 and be gone after 4.7.
    banner->Init(2);
    Run(4);
    EXPECT_TRUE(banner->IsActive());
    Run(.7);
    EXPECT_FALSE(banner->IsActive());
}

TEST_F(TipsTest, FloatingTextsSwellAndGo) {
    PoolMgr::ShowDrop({1, 2, 0}, 1234);
    FloatingText* text = PoolMgr_FloatingText::Out().at(0);
    EXPECT_EQ(text->Owner().GetInChildren<Label>()->Text(), "1234");
    EXPECT_EQ(text->GetTransform().Position(), Vector3(1, 2, 0));
    Run(.6);
    EXPECT_TRUE(PoolMgr_FloatingText::Out().empty());

    // The text that has just gone comes out again. It grows to a scale of 3 after half a second
    // and has settled at 2 after 1.1, whatever scale the first showing left behind.
    PoolMgr_FloatingText::Get()->Show("again", {}, 2, 2);
    EXPECT_EQ(PoolMgr_FloatingText::Out().at(0), text);
    Run(.5);
    EXPECT_NEAR(text->GetTransform().LocalScale().x, 3, .05);
    Run(.6);
    EXPECT_NEAR(text->GetTransform().LocalScale().x, 2, .01);
    // Empty text with a last argument of zero is refused with an exception.
    EXPECT_THROW(text->Show("", {}, 1, 0), std::invalid_argument);
}

TEST_F(TipsTest, AFloatingTextCanStayOnTheScreen) {
    FloatingText* text = PoolMgr_FloatingText::Get();
    text->GetTransform().SetPosition({-1000, 2, 0});
    text->Show("Last words", {}, 1, 2).KeepInside(OpenField::SeenBy(*Camera::For(text->Owner())));
    // Checked at the largest size, since a text that fits when it starts could grow over the edge.
    Run(.5);                              // it is at its largest
    constexpr float pixelsPerUnit = 100;  // of texts in the world
    const float width = text->Owner().GetInChildren<Label>()->PreferredWidth() * text->GetTransform().LocalToWorld().a;
    // The position is the middle of the text, so half its width is taken off to get the left edge.
    // A text 300 pixels wide at a scale of 1 covers 3 units and has its middle 1.5 units right of
    // the screen's edge.
    EXPECT_NEAR(text->GetTransform().Position().x - width / pixelsPerUnit / 2,
                Camera::For(text->Owner())->ScreenToWorld({}).x, .05);
}

TEST_F(TipsTest, AFloatingTextStaysBelowABattlesDisplay) {
    const Camera& camera = *Camera::For(PoolMgr_FloatingText::Get()->Owner());
    SceneObject* display = Scene::Create("display");
    display->transform.SetSizeDelta({4, 2});
    // Set before SeenBy is called, so that the field leaves out the display. The text starts far
    // above and is brought below it at once, without a frame.
    OpenField::display = display;
    FloatingText* text = PoolMgr_FloatingText::Get();
    text->GetTransform().SetPosition({0, 1000, 0});
    text->Show("1234", {}, 1, 2).KeepInside(OpenField::SeenBy(camera));
    EXPECT_LT(text->Area().Max().y, display->transform.WorldRect().Min().y);
    display->SetActive(false);
    // Sent up again because KeepInside has moved it. With the display inactive the text may rise
    // above the middle, yet stays below the top of the screen.
    text->GetTransform().SetPosition({0, 1000, 0});
    text->KeepInside(OpenField::SeenBy(camera));
    EXPECT_GT(text->Area().Max().y, 0);
    EXPECT_LT(text->Area().Max().y, camera.ScreenToWorld(Screen::Size()).y);
}

TEST_F(TipsTest, NumbersOfACrowdCanBeRead) {
    std::vector<SceneObject*> crowd;
    for (int i = 0; i < 5; i++) {
        crowd.push_back(Scene::Create("unit"));
        // The units stand at -1, -.6, -.2, .2 and .6, closer together than four-digit numbers are
        // wide, and each takes four of the twenty hits.
        crowd.back()->transform.SetPosition({static_cast<float>(i) * .4f - 1, 0});
    }
    for (int hit = 0; hit < 20; hit++) PoolMgr::ShowDemage(*crowd[hit % 5], 1234, "ff3838", hit % 7 == 0);
    const auto numbers = PoolMgr_FloatingText::Out();
    // Without this, a crowd whose numbers were nearly all left out would pass the comparison of
    // pairs below.
    EXPECT_GT(numbers.size(), 10u);
    for (const FloatingText* number : numbers)
        for (const FloatingText* other : numbers)
            EXPECT_TRUE(number == other || !number->Area().Overlaps(other->Area()));
}

TEST_F(TipsTest, NumbersKeepClearOfWhatAHeroSays) {
    SceneObject *hero = Scene::Create("hero"), *bubble = Scene::Create("bubble");
    bubble->transform.SetSizeDelta({2.7f, 1.2f});
    bubble->transform.SetPosition({0, 2});
    OpenField::speech = bubble;
    // The silent round shows that the number would lie on the bubble if nothing kept it away.
    // Without it, the speaking round could pass by mere distance.
    for (bool speaks : {true, false}) {
        bubble->SetActive(speaks);
        PoolMgr::ShowDemage(*hero, 1234, "ff3838", false);
        EXPECT_NE(PoolMgr_FloatingText::Out().at(0)->Area().Overlaps(bubble->transform.WorldRect()), speaks);
        PoolMgr_FloatingText::RecycleAll();
    }
}

TEST_F(TipsTest, ANewToastSendsTheLastOneAway) {
    AnimMgr::ShowThirdLevelTip("a");
    AnimMgr::ShowThirdLevelTip("b");
    AnimMgr::ShowThirdLevelTip("c");
    // Out() lists toasts in the order they were taken, so a is the oldest and c the newest.
    ThirdLevelTip *a = Toasts().at(0), *c = Toasts().at(2);
    Run(.5);
    EXPECT_LT(AlphaOf(a), 1);
    EXPECT_EQ(AlphaOf(c), 1);
    Run(.4);
    ASSERT_EQ(Toasts().size(), 1u);
    EXPECT_EQ(TextOf(Toasts()[0]), "c");
    Time::SetScale(0);
    Run(3);
    EXPECT_EQ(Toasts().size(), 1u) << "it waits with the game";
    // Time has to run again before the next step, or the toast would wait there too. The 3 seconds
    // at a scale of 0 don't count towards its stay.
    Time::SetScale(1);
    Run(2);
    EXPECT_TRUE(Toasts().empty());

    AnimMgr::ShowThirdLevelTip("d");
    EXPECT_EQ(Toasts().at(0), a);
    // This toast had faded out before it went back, so showing it must restore its alpha.
    EXPECT_EQ(AlphaOf(a), 1);
    AnimMgr::Clear();
    EXPECT_TRUE(Toasts().empty());
}

TEST_F(TipsTest, TheBattleScoreCounts) {
    AnimMgr::ShowThirdLevelTip_Power(1000, 1200);
    ThirdLevelTip* toast = Toasts().at(0);
    EXPECT_EQ(TextOf(toast, "text3"), "1000(<color=#A5E280>+200</color>)");
    EXPECT_TRUE(toast->Owner().FindDescendant("vfx")->IsActive());
    Run(.5);
    // The count from 1000 to 1200 is still running. If it survived the recycling, it would go on
    // changing the reused toast that now says "next".
    AnimMgr::Clear();  // in the middle of all
    AnimMgr::ShowThirdLevelTip("next");
    ASSERT_EQ(Toasts().at(0), toast);
    Run(.7);
    EXPECT_EQ(TextOf(toast), "next");
    EXPECT_EQ(AlphaOf(toast), 1);
    AnimMgr::Clear();

    AnimMgr::ShowThirdLevelTip_Power(1200, 1150);
    EXPECT_EQ(TextOf(toast, "text3"), "1200(<color=#D36D69>-50</color>)");
    EXPECT_FALSE(toast->Owner().FindDescendant("vfx")->IsActive());
    Run(1.1);
    EXPECT_EQ(TextOf(toast, "text3"), "1150(<color=#D36D69>-50</color>)");
    Run(1.2);
    EXPECT_LT(AlphaOf(toast), 1);
    // Comes while the toast fades. It brings back the same toast and keeps the first starting
    // value: the gain shown is 1300 - 1200 = +100, not the +150 between the two arguments of this
    // call.
    AnimMgr::ShowThirdLevelTip_Power(1150, 1300);
    ASSERT_EQ(Toasts().size(), 1u) << "it goes on";
    Run(1.1);
    EXPECT_EQ(TextOf(toast, "text3"), "1300(<color=#A5E280>+100</color>)");
    EXPECT_EQ(AlphaOf(toast), 1);
}

TEST_F(TipsTest, FullStorageIsToldOnceInAWhile) {
    AnimMgr::ShowPackageFullTip(101);
    Run(1);
    AnimMgr::ShowPackageFullTip(101);
    EXPECT_EQ(Toasts().size(), 1u);
    Run(2.1);
    // The second call, after 1 second, was swallowed. At 3.1 seconds the first toast has gone, so
    // the one found here comes from this call.
    AnimMgr::ShowPackageFullTip(101);
    ASSERT_EQ(Toasts().size(), 1u);
    EXPECT_EQ(TextOf(Toasts()[0]), "铜币已经装满了");
}

TEST_F(TipsTest, CloudsThatAreCalledWhileOthersLeaveLoseNoAction) {
    std::string done;
    const auto call = [&done](const char* name, bool fromLowerLeft) {
        // Takes the name by value because it runs later, when the clouds cover the screen, long
        // after call has returned.
        const auto change = [&done, name] {
            done += name;
            AnimMgr::PlaySceneSwitchCloudExitAnimation();
        };
        AnimMgr::PlaySceneSwitchCloudEnterAnimation(change, fromLowerLeft);
    };
    call("up ", true);
    AnimMgr::RunAfterSceneSwitchAnimation([&done] { done += "gone"; });
    const auto& first = *PoolMgr::TipCanvas().Find("SwitchSceneCloudBL2TR")->Get<SkeletonView>();
    // Stops after 100 frames, so an animation that isn't reached fails the test instead of hanging
    // it.
    for (int i = 0; i < 100 && first.CurrentName(0) != "out2"; i++) RunFrame();
    Run(first.Duration("out2") - .1);
    ASSERT_TRUE(first.IsActive());
    // The first clouds have .1 seconds left. The new ones push them aside, and what waited for the
    // end of the switch must wait for these too, hence "gone" after "down".
    call("down ", false);
    EXPECT_FALSE(first.IsActive());
    Run(5);
    EXPECT_EQ(done, "up down gone");
    EXPECT_FALSE(AnimMgr::IsPlayingSceneSwitchAnimation());
}
