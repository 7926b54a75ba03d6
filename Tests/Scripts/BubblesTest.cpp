/*
 * Exercises short-lived hints: speech bubbles, tips, flying lights and the tutorial finger.
 * Widgets come from pools or are instantiated from templates, and the tests run time forward to
 * just before and just after a change. The Out() list of a pool tells whether a widget has gone
 * back without being recycled by hand.
 */
#include "Engine/Drawing/SpriteRenderer.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "Scripts/CommonComponent/Bubbles/MessageDialogueWindow.h"
#include "Scripts/CommonComponent/Bubbles/MessageDialogueWindowInMap.h"
#include "Scripts/CommonComponent/Bubbles/SpriteDialog_NPC.h"
#include "Scripts/CommonComponent/PoolMgr/WidgetPools.h"
#include "Scripts/CommonComponent/TipFly/ParticlesFlyItem.h"
#include "Scripts/CommonComponent/Tips/TopTipUICtrl.h"
#include "Scripts/CommonComponent/Tips/TutorialFingerDrag.h"
#include "Scripts/Game/GlobalInterface/SpriteAtlasMgr.h"
#include "Support/WidgetTest.h"

using namespace Engine;
using namespace Game;
using namespace OrbFramework;

class BubblesTest : public WidgetTest {
protected:
    BubblesTest() { ResMgr::Initialize(); }
};

TEST_F(BubblesTest, GoBackByThemselves) {
    MessageDialogueWindow* bubble = PoolMgr_MessageDialogueWindow::Get();
    bubble->InitUpAndDown({0, 0}, -1, "生命值", 200, true);
    // The bubble is still there at 1.4 seconds and back in its pool by 1.6.
    Run(1.4);
    auto* text = bubble->Owner().FindDescendant("dialogueUpAndDownText");
    EXPECT_TRUE(text->IsActive());
    EXPECT_GT(text->transform.Up().y, 0) << "upright in a bubble that hangs";
    Run(.2);
    EXPECT_TRUE(PoolMgr_MessageDialogueWindow::Out().empty());

    PoolMgr_TopTipUICtrl::Get()->Init(42);
    // The same for the tip, which leaves between 4.5 and 4.8 seconds.
    Run(4.5);
    EXPECT_EQ(PoolMgr_TopTipUICtrl::Out().size(), 1u);
    Run(.3);
    EXPECT_TRUE(PoolMgr_TopTipUICtrl::Out().empty());
}

TEST_F(BubblesTest, AreAsWideAsTheirText) {
    MessageDialogueWindow* bubble = PoolMgr_MessageDialogueWindow::Get();
    float last = 0;
    // The widths must rise strictly, so the first two texts have to stay under the limit of 300.
    // The longest may reach it and then has to wrap, which the height above 80 shows at the end.
    for (const char* text :
         {"灯", "灯灯灯灯灯灯", "灯灯灯灯灯灯灯灯灯灯灯灯灯灯灯灯灯灯灯灯灯灯灯灯灯灯灯灯灯灯灯灯灯灯灯灯"}) {
        bubble->InitLeftAndRight({0, 0}, 1, text, 300, true);
        Vector2 size = bubble->GetTransform().Size();
        EXPECT_GT(size.x, last);
        EXPECT_LE(size.x, 300);
        EXPECT_GE(size.y, 80);
        last = size.x;
    }
    EXPECT_GT(bubble->GetTransform().Size().y, 80);
}

TEST_F(BubblesTest, InTheWorldTheyStandOverWhoSpeaks) {
    auto* bubble = Instantiate(*ResMgr::Load<MessageDialogueWindowInMap>("MessageDialogueWindowInMap"));
    SceneObject* panel = bubble->Owner().FindDescendant("dialoguePanelUpAndDown");
    bubble->Show("灯", 3, true);
    float low = panel->transform.LocalPosition().y;
    bubble->Show("灯", 3, false);
    // The last argument alone moves the panel, by .7 units; the text is the same in both calls.
    EXPECT_NEAR(panel->transform.LocalPosition().y - low, .7, .001);
    Run(5.1);
    EXPECT_FALSE(panel->IsActive());

    auto* speaker = Instantiate(*ResMgr::Load<SpriteDialog_NPC>("SpriteDialog_NPC"));
    // Measured on the background sprite, since that is what has to grow when a long sentence
    // wraps.
    auto height = [speaker] { return speaker->Owner().FindDescendant("background")->Get<SpriteRenderer>()->Size().y; };
    speaker->Show("灯", SpriteAtlasMgr::GetPlayerHead(1));
    float one = height();
    speaker->Show("今晚的灯特别亮，你也是来守夜的吗？快上城墙来，我给你留了位置。", SpriteAtlasMgr::GetPlayerHead(1));
    EXPECT_GT(height(), one + .3);
}

TEST_F(BubblesTest, ALightFliesToItsPlace) {
    auto* light = Instantiate(*ResMgr::Load<ParticlesFlyItem>("ParticlesFlyItem"));
    int arrived = 0;
    // MoveTo returns the length of the flight, so the test waits for just that and a little more.
    // The callback must come once, and the light hides itself afterwards.
    float seconds = light->MoveTo(Vector3{7, 0}, [&](auto&) { arrived++; });
    EXPECT_GE(seconds, 1.5);
    EXPECT_LE(seconds, 2);
    Run(seconds + .1);
    EXPECT_EQ(arrived, 1);
    EXPECT_FALSE(light->IsActive());
}

TEST_F(BubblesTest, AFingerShowsOneWayAtATime) {
    TutorialFingerDrag* finger = PoolMgr_TutorialFingerDrag::Get();
    auto place = [finger] { return finger->Owner().FindDescendant("finger")->transform.Position(); };
    finger->Init({0, 0}, {4, 0});
    // The first path is still being shown, so this one is ignored: after a second the finger is at
    // (4, 0), not (0, 9).
    finger->Init({0, 0}, {0, 9});
    Run(1);
    EXPECT_EQ(place(), Vector3(4, 0));
    Run(1.5);
    EXPECT_LT(place().x, 4) << "it shows it again";
    // Recycling must end the old path, or the next Init would be ignored like the second one
    // above.
    PoolMgr_TutorialFingerDrag::RecycleOne(finger);
    PoolMgr_TutorialFingerDrag::Get()->Init({0, 0}, {0, 9});
    Run(1);
    EXPECT_EQ(place(), Vector3(0, 9));
}
