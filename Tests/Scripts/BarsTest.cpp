/*
 * Checks the two kinds of bar: one that stretches a sprite, by value or by a running timer, and
 * one that lights a row of lamps. The fixture needs the resources first, then the managers, and
 * sets the server time from the local clock.
 */
#include "Engine/Drawing/SpriteRenderer.h"
#include "OrbFramework/Module/Managers.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "Scripts/CommonComponent/Bars/MSSlider.h"
#include "Scripts/CommonComponent/Bars/SpriteSlider.h"
#include "Scripts/CommonComponent/PoolMgr/WidgetPools.h"
#include "Support/EngineTest.h"

using namespace Engine;
using namespace Game;
using namespace OrbFramework;

class BarsTest : public EngineTest {
protected:
    BarsTest() {
        ResMgr::Initialize();
        CreateManagers();
        TimerMgr::ResetSeverTimestamp(Clock::UtcMilliseconds());
    }
};

TEST_F(BarsTest, ABarFollowsItsTimerBothWays) {
    SpriteSlider* bar = PoolMgr_SpriteSlider::Get();
    auto width = [bar] { return bar->Owner().FindDescendant("spriteRenderer")->Get<SpriteRenderer>()->Size().x; };
    float full = width();
    // A value of 2 must not stretch the bar past its full width.
    bar->Init(true, 1).SetValue(2, 1);
    EXPECT_EQ(width(), full);
    for (int direction : {1, -1}) {
        // After 2 of 10 seconds a bar that fills stands at .2 and one that empties at .8.
        bar->SetTimer(TimerMgr::StartTimerWithTimeInterval(10), 10, direction);
        Run(2);
        EXPECT_NEAR(width() / full, direction == 1 ? .2 : .8, .01);
    }
}

TEST_F(BarsTest, LampsAreHiddenNotEnded) {
    auto* lamps = Instantiate(*ResMgr::Load<MSSlider>("MSSlider"));
    auto lit = [lamps] {
        int count = 0;
        for (int i = 0; i < lamps->Owner().ChildCount(); i++) {
            SceneObject* light = lamps->Owner().Child(i)->FindDescendant("fImage");
            count += light->IsActive();
        }
        return count;
    };
    lamps->Init(3, 5);
    EXPECT_EQ(lit(), 3);
    int made = lamps->Owner().ChildCount();
    // Two lamps and then five again leave the child count as Init(3, 5) made it, so spare lamps
    // are kept and shown again.
    lamps->Init(2, 2);
    EXPECT_EQ(lit(), 2);
    lamps->Init(5, 5);
    EXPECT_EQ(lit(), 5);
    EXPECT_EQ(lamps->Owner().ChildCount(), made);
}
