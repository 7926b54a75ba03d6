/*
 * Sends reward icons on their flights and checks how many leave, where they land and what is told
 * to the caller. A reward finds its bar through RewardTargets, TipFlyMgr or AnimMgr launches the
 * icons, and a pool's Out() lists those in use until they land or are cleared. Time moves by Run
 * and RunFrame, so what is read straight after a launch is the state before any icon has moved.
 */
#include "Engine/Drawing/Canvas.h"
#include "Engine/Drawing/SpriteRenderer.h"
#include "Engine/Widgets/Image.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/SoundMgr/SoundMgr.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "Scripts/CommonComponent/AnimMgr/AnimMgr.h"
#include "Scripts/CommonComponent/AnimMgr/RewardTargets.h"
#include "Scripts/CommonComponent/PoolMgr/WidgetPools.h"
#include "Scripts/CommonComponent/TipFly/TipFlyMgr.h"
#include "Scripts/CommonComponent/TipFly/TipFlyUI.h"
#include "Scripts/CommonComponent/TipFly/TipFlyWorld.h"
#include "Support/WidgetTest.h"

using namespace Engine;
using namespace Game;
using OrbFramework::Article;

namespace {

std::string EmptyTable(const std::string&) { return "[]"; }

class TipFlyTest : public WidgetTest {
protected:
    TipFlyTest() {
        OrbFramework::ResMgr::Initialize();
        OrbFramework::TableDataMgr::Event_OnLoadOneTableData.Add(EmptyTable);
        bar = Show(R"({"name": "bar", "position": [200, 700], "size": [40, 40]})");
        // landed and full are zero before this body runs, although they are declared below it. No
        // other id gets a bar here, so a reward of 106 has nowhere to fly.
        RewardTargets::Set(101, *bar, [this](bool isFull) { isFull ? full++ : landed++; });
    }
    SceneObject* bar;
    int landed = 0, full = 0;
};

}

TEST_F(TipFlyTest, RewardsFlyToTheirBar) {
    // The crowd is not simply cut at a maximum: 25 pieces give 25 icons, but 26 give 20. Nothing
    // flies for an amount of zero or for 106.
    struct {
        Article reward;
        size_t icons;
    } const cases[] = {{{101, 25}, 25}, {{101, 26}, 20}, {{101, 0}, 0}, {{106, 5}, 0}};
    for (const auto& [reward, icons] : cases) {
        landed = 0;
        AnimMgr::AddRewardDataAnimation(reward, {-10000, -10000, -1}, TipFlyType::UIToUI);
        // Taken before time runs, because icons that have landed drop out of Out().
        std::vector<TipFlyUI*> flying = PoolMgr_TipFlyUI::Out();
        ASSERT_EQ(flying.size(), icons);
        Run(.3);
        for (TipFlyUI* icon : flying)
            EXPECT_LT(icon->GetTransform().AnchoredPosition().Length(), 700) << "they start on the screen";
        Run(4);
        EXPECT_EQ(landed, static_cast<int>(icons));
        EXPECT_TRUE(PoolMgr_TipFlyUI::Out().empty());
    }
}

TEST_F(TipFlyTest, ManyThatLandTogetherClimbTheScale) {
    auto& sounds = OrbFramework::SoundMgr::Instance();
    sounds.Initialize({{.id = 6, .name = "sfx_ui_get_resource"}, {.id = 46, .name = "sfx_ui_get_resource_2"}});
    for (int note : {6, 46}) {
        // The landing callback is called directly, without flights. Five landings at one moment
        // share one sound, 6, and five more after .1 seconds share the next, 46. Ten landings thus
        // leave two sources.
        for (int i = 0; i < 5; i++) AnimMgr::TipFlyAnimeCompleteCallBack({.iconId = 101});
        EXPECT_EQ(sounds.SoundEffectAudioSource().back()->Data()->id, note);
        Run(.1);
    }
    EXPECT_EQ(sounds.SoundEffectAudioSource().size(), 2);
}

TEST_F(TipFlyTest, IconsTakenBackBeforeTheyLeaveFlyOnce) {
    for (int i = 0; i < 2; i++) {
        // In the second round this takes back three icons that haven't had a frame yet. If they
        // still flew, six would land instead of three.
        AnimMgr::Clear();
        AnimMgr::AddRewardDataAnimation({101, 3}, {}, TipFlyType::UIToUI);
    }
    Run(4);
    EXPECT_EQ(landed, 3);
}

TEST_F(TipFlyTest, OfSeveralBarsTheNewestOnTheScreenIsTheTarget) {
    SceneObject* above = Show(R"({"name": "above"})");
    // A second target for 101 is added to the first and doesn't replace it, so the bar is found
    // again once this one is inactive.
    RewardTargets::Set(101, *above);
    EXPECT_EQ(RewardTargets::Find(101), above);
    above->SetActive(false);
    EXPECT_EQ(RewardTargets::Find(101), bar);
}

TEST_F(TipFlyTest, IconsReachTheirEndThenFade) {
    int ended = 0;
    TipFlyMgr& flights = TipFlyMgr::Instance();
    flights.PlayFlyAnimation({103, 1}, {}, bar->transform.Position(), TipFlyType::UIToUI,
                             [&](const TipFlyMessage& flight) { ended += flight.iconId; });
    TipFlyUI* icon = PoolMgr_TipFlyUI::Out().at(0);
    Vector2 reached;
    // Runs on arrival, before the completion callback, so ended is still 0 and the icon still
    // stands at the bar. Later, ended is 103 because the callback ran once with that iconId.
    icon->Event_AnimationOver.Add([&](TipFly& fly) {
        EXPECT_EQ(ended, 0);
        reached = fly.GetTransform().AnchoredPosition();
    });
    Run(3);
    EXPECT_EQ(ended, 103);
    EXPECT_NEAR(reached.x, 200, .1);
    EXPECT_NEAR(reached.y, 700, .1);

    // The same icon, as it was before.
    flights.PlayFlyAnimation({102, 1}, {}, {}, TipFlyType::UIToUI, {});
    EXPECT_FALSE(icon->Owner().FindDescendant("image")->IsActive());
    TipFlyMgr::ClearAllTipFly();
    EXPECT_FALSE(icon->IsActive());
    ExpectError("10001");
    flights.PlayFlyAnimation("10001", {}, {}, TipFlyType::UIToUI, {});
    EXPECT_TRUE(icon->Owner().FindDescendant("image")->IsActive());
    EXPECT_FALSE(icon->Owner().FindDescendant("expVFX")->IsActive());
}

TEST_F(TipFlyTest, MapIconsFromOnePlaceLeaveInTurn) {
    for (int i = 0; i < 3; i++)
        TipFlyMgr::Instance().PlayFlyAnimation({101, 1}, {1, 1, 0}, {3, 1, 0}, TipFlyType::MapToMap, {});
    std::vector<TipFlyWorld*> icons = PoolMgr_TipFlyWorld::Out();
    auto alpha = [&](size_t i) { return icons.at(i)->Owner().GetInChildren<SpriteRenderer>()->Alpha(); };
    // One millisecond shows the first icon alone. At .071 seconds the second is visible and the
    // third still waits, so the delays add up for launches from one place.
    RunFrame(.001f);
    EXPECT_EQ(alpha(0), 1);
    EXPECT_EQ(alpha(1), 0);
    Run(.07);
    EXPECT_EQ(alpha(1), 1);
    EXPECT_EQ(alpha(2), 0);
    Run(1);
    EXPECT_TRUE(PoolMgr_TipFlyWorld::Out().empty());
    TipFlyMgr::Instance().PlayFlyAnimation({101, 1}, {1, 1, 0}, {3, 1, 0}, TipFlyType::MapToMap, {});
    // The same icon flies again and must have its full size, whatever its last flight did to it.
    EXPECT_EQ(icons[0]->GetTransform().LocalScale(), Vector3(1, 1, 1));
}

TEST_F(TipFlyTest, LargeAmountsStaySmallCrowds) {
    auto crowdOf = [](int64_t count) {
        size_t flying =
            TipFlyMgr::Instance().PlayFlyAnimationsBackTipFlys({101, count}, {}, {}, TipFlyType::UIToUI, {}).size();
        // Clears the crowd after its size was taken, so that the next amount starts with none in
        // the air.
        TipFlyMgr::ClearAllTipFly();
        return flying;
    };
    EXPECT_EQ(crowdOf(0), 5u);
    EXPECT_EQ(crowdOf(1), 6u);
    EXPECT_EQ(crowdOf(100), 12u);
}
