#include "Engine/Widgets/Button.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "Scripts/CommonComponent/Bubbles/MessageDialogueWindow.h"
#include "Scripts/CommonComponent/Bubbles/MessageDialogueWindowInMap.h"
#include "Scripts/CommonComponent/PoolMgr/WidgetPools.h"
#include "Scripts/CommonComponent/Tips/MergeSceneAnimationTip.h"
#include "Scripts/CommonComponent/Tips/TopTipUICtrl.h"
#include "Scripts/CommonComponent/Tips/TutorialFingerDrag.h"
#include "Scripts/Support/NewPlayer.h"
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
    Run(1.4);
    auto* text = bubble->Owner().FindDescendant("dialogueUpAndDownText");
    EXPECT_TRUE(text->IsActive());
    EXPECT_GT(text->transform.Up().y, 0) << "upright in a bubble that hangs";
    Run(.2);
    EXPECT_TRUE(PoolMgr_MessageDialogueWindow::Out().empty());

    PoolMgr_TopTipUICtrl::Get()->Init(42);
    Run(4.5);
    EXPECT_EQ(PoolMgr_TopTipUICtrl::Out().size(), 1u);
    Run(.3);
    EXPECT_TRUE(PoolMgr_TopTipUICtrl::Out().empty());
}

TEST_F(BubblesTest, AreAsWideAsTheirText) {
    MessageDialogueWindow* bubble = PoolMgr_MessageDialogueWindow::Get();
    float last = 0;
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

TEST_F(BubblesTest, AFingerShowsOneWayAtATime) {
    TutorialFingerDrag* finger = PoolMgr_TutorialFingerDrag::Get();
    auto place = [finger] { return finger->Owner().FindDescendant("finger")->transform.Position(); };
    finger->Init({0, 0}, {4, 0});
    finger->Init({0, 0}, {0, 9});
    Run(1);
    EXPECT_EQ(place(), Vector3(4, 0));
    Run(1.5);
    EXPECT_LT(place().x, 4) << "it shows it again";
    PoolMgr_TutorialFingerDrag::RecycleOne(finger);
    PoolMgr_TutorialFingerDrag::Get()->Init({0, 0}, {0, 9});
    Run(1);
    EXPECT_EQ(place(), Vector3(0, 9));
}
