/*
 * Exercises three kinds of badge: one that follows a single event, one that sums its own count
 * with those of its slaves, and one that adds up named counts or calculator results. Each test
 * builds small widgets, raises events and reads the count or whether the badge is active. A total
 * of zero or less hides a badge.
 */
#include "Scripts/CommonComponent/Toolbox/RedDot.h"

#include "Engine/Widgets/Image.h"
#include "Engine/Widgets/Label.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "Scripts/CommonComponent/StatusDotComponent.h"
#include "Scripts/CommonComponent/Toolbox/RedDotComponent.h"
#include "Support/WidgetTest.h"

using namespace Engine;
using namespace Game;

class RedDotTest : public WidgetTest {
protected:
    // Resources have to be ready before a test loads a template.
    RedDotTest() { OrbFramework::ResMgr::Initialize(); }
    // Each call builds a separate widget, so master and slaves share nothing but the key they
    // register with.
    RedDotComponent* Counter() {
        return Show(R"({"RedDotComponent": {}, "children": [{"name": "tipBgImage", "Image": {}},
                                                            {"name": "tipCountText", "Label": {}}]})")
            ->Get<RedDotComponent>();
    }
};

TEST_F(RedDotTest, ABadgeFollowsItsCount) {
    auto* badge = Show(R"({"template": "StatusDot"})")->Get<StatusDotComponent>();
    Event<int> count;
    badge->Init(count);
    // Zero comes before one on purpose: a hidden badge must still hear its event and come back.
    for (int value : {3, 0, 1, -2}) {
        count.Raise(value);
        EXPECT_EQ(badge->Owner().IsActive(), value > 0) << value;
    }
    badge->SetIcon("5", nullptr);
    EXPECT_EQ(badge->GetTransform().SizeDelta(), (Vector2{28, 28})) << "at half its size";
}

TEST_F(RedDotTest, AMasterCountsItsSlaves) {
    Event<int> gifts, mails;
    RedDotComponent *master = Counter(), *giftDot = Counter(), *mailDot = Counter();
    master->RegisterMaster("shop", 1);
    giftDot->RegisterSlave("shop", 0, gifts);
    mailDot->RegisterSlave("shop", 2, mails);
    EXPECT_EQ(master->ShowCount(), 3);
    // A raised value replaces the slave's count. The master's own 1 stays in the sum: 1 + 4 + 0 =
    // 5.
    gifts.Raise(4);
    mails.Raise(0);
    EXPECT_EQ(master->ShowCount(), 5);
    EXPECT_FALSE(mailDot->Owner().IsActive());
    Counter()->RegisterMaster("shop", 9);
    EXPECT_EQ(CountLogged("已经是 master 不需要再次注册"), 1);

    Run(.6);
    EXPECT_EQ(master->Owner().FindDescendant("tipBgImage")->transform.LocalScale().x, 1) << "it has popped in";
}

TEST_F(RedDotTest, SeveralCountsAddUp) {
    RedDotComponent* badge = Counter();
    badge->RegisterMultiEvent({{"free", 1}, {"paid", 2}});
    badge->MultiEventHandler("paid", 5);
    // A name that was not registered is ignored, so the sum is 1 + 5 = 6.
    badge->MultiEventHandler("other", 7);
    EXPECT_EQ(badge->ShowCount(), 6);

    // Static, so the lambda can read it without a capture. It is assigned separately because it
    // keeps its value if the test is repeated.
    static int unread;
    unread = 2;
    Event<> changed;
    auto* sum = Show(R"({"RedDot": {}, "children": [{"name": "content", "Label": {}}]})")->Get<RedDot>();
    sum->RegisterTrigger(changed);
    sum->RegisterCalculator({[] { return unread; }, [] { return 1; }});
    EXPECT_EQ(sum->Owner().Find("content")->Get<Label>()->Text(), "3");
    // -1 + 1 = 0, so the trigger's recalculation hides the badge.
    unread = -1;
    changed.Raise();
    EXPECT_FALSE(sum->Owner().IsActive());
}
