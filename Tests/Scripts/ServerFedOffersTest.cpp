/*
 * Checks the offers whose state comes from the game server: activities, gift codes, the hunt list,
 * the forge festival and the wheel. A test first sets the reply with Answer or Refuse, then lets a
 * model or a click send the request, and waits for the model's event before it looks at screens
 * and holdings. Push plays news that the server sends unasked. The connection is watched as well,
 * since a refused request must normally leave it open.
 */
#include "Engine/Scene/Scene.h"
#include "Engine/Scene/Template.h"
#include "Engine/Widgets/InputField.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "Scripts/Game/PlayerData/ActivityNewModel.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/HeroPackModel.h"
#include "Scripts/Game/PlayerData/Rewards.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"
#include "Scripts/Game/UI/CumulativeRechargeLotteryUI/CumulativeRechargeLotteryModel.h"
#include "Scripts/Game/UI/ForgeActivityUI/ForgeActivityModel.h"
#include "Scripts/Game/UI/HuntListUI/HuntListModel.h"
#include "Scripts/Game/UI/SettingNewUI/SettingNewModel.h"
#include "Scripts/Support/ServerTest.h"

#include <cmd.pb.h>
#include <error.pb.h>
#include <gameNetwork.pb.h>
#include <limits>

using namespace Game;
using namespace OrbFramework;

// What only the game server knows.
using ServerFedOffersTest = ServerTest;

TEST_F(ServerFedOffersTest, ActivitiesTellWhenTheyEnd) {
    gameNetwork::ReceiveActivityOpenInfoResponese reply;
    auto* activity = reply.add_activityinfodata();
    activity->set_activityid("7");
    activity->set_time(1234);
    Answer(cmd::ReceiveActivityOpenInfo, reply);
    // Before the reply there is no end time at all, and later an activity the server didn't name,
    // like 8, has none either.
    EXPECT_FALSE(HeroPackModel::GetActivityEndTime(7));
    ActivityNewModel::RequestActivityOpenInfo();
    AwaitEvent(ActivityNewModel::Event_RequestActivityOpenInfoSucceed);
    EXPECT_EQ(HeroPackModel::GetActivityEndTime(7), 1234);
    EXPECT_FALSE(HeroPackModel::GetActivityEndTime(8));
    EXPECT_EQ(CountLogged("\"activityId\":\"7\""), 1) << "the log tells what the server said";
}

TEST_F(ServerFedOffersTest, ManyNewsAreOneQuestion) {
    Answer(cmd::ReceiveActivityOpenInfo, gameNetwork::ReceiveActivityOpenInfoResponese());
    gameNetwork::PushActivityOpenInfo news;
    int heard = 0;
    ActivityNewModel::Event_PushActivityOpenInfoSucceed.Add([&](int, int) { heard++; });
    for (int id = 0; id < 50; id++) {
        news.set_activityid(std::to_string(id));
        Push(cmd::PushActivityOpenInfo, news);
    }
    Await([&] { return heard == 50; });
    AwaitEvent(ActivityNewModel::Event_RequestActivityOpenInfoSucceed);
    // Every one of the 50 pieces of news is announced, but the questions they lead to have to be
    // gathered into a few.
    EXPECT_LT(CountRequests(cmd::ReceiveActivityOpenInfo), 10);
}

TEST_F(ServerFedOffersTest, NoNumberOfAServerIsTooLarge) {
    constexpr int newHero = 5010;
    gameNetworkData::GetRewardsSucceedData rewards;
    // Two entries of the largest number, because already their sum no longer fits into 64 bits.
    for (int i = 0; i < 2; i++) {
        auto* gems = rewards.add_addres();
        gems->set_id(gameNetworkData::Banknote);
        gems->set_count(std::numeric_limits<int64_t>::max());
    }
    auto* pieces = rewards.add_heropieces();
    pieces->set_cardid(newHero);
    // A negative number of pieces, and one that can't even be negated within an int.
    pieces->set_piecesnum(std::numeric_limits<int>::min());
    Rewards::Grant(rewards);
    Run(1);
    EXPECT_TRUE(UIMgr::IsOpen("CommonAwardUI"));

    gameNetwork::ServerTimeResponse time;
    time.set_timestamp(std::numeric_limits<int64_t>::max());
    Answer(cmd::GetTimeRequest, time);
    bool isAnswered = false;
    GameNetMgr::Send(cmd::GetTimeRequest, nullptr, [&](InteractiveData& reply) {
        GameMgr::TakeServerTime(reply);
        isAnswered = true;
    });
    Await([&] { return isAnswered; });
    // Such a time must not move the game's clock. Dividing by 100,000 milliseconds compares in
    // steps of 100 seconds, so the little time between the two readings hardly matters.
    EXPECT_EQ(TimerMgr::TimestampMillisecond() / 100'000, Engine::Clock::UtcMilliseconds() / 100'000);
}

TEST_F(ServerFedOffersTest, WhoClaimsWithoutAConnectionHearsOfIt) {
    GameNetMgr::GameNetwork->CloseConnect(DisconnectionType::NetworkConnectionChanged);
    // The plus turns the lambda into a plain function pointer. Without it the list would have no
    // single type.
    for (void (*claim)() :
         {&HeroPackModel::GetDrawFundDataReward, &ForgeActivityModel::RequestGetForgeActivityReward,
          &CumulativeRechargeLotteryModel::RequestBuy,
          +[] { HuntListModel::GetReward(*HuntListModel::handBookDataList.begin()->second[0].handbookTableData); }}) {
        // Emptied in each round, or the message of the claim before would satisfy the check.
        toast.clear();
        claim();
        EXPECT_EQ(toast, L10Mgr::GetText(Texts::connectionFailed));
    }
}

TEST_F(ServerFedOffersTest, AWrongGiftCodeCostsNothing) {
    Answer(cmd::SendExchangeCode, gameNetwork::SendExchangeCode(), error::StatusRedemptionCodeUsed);
    SettingNewModel::SendExchangeCode("LANTERN");
    Await([this] { return toast == L10Mgr::GetText(Texts::giftCodeUsed); });
    // Gives a connection that is being closed the time to show it.
    Run(.1);
    EXPECT_EQ(GameNetMgr::GameNetwork->client->State(), SocketState::Connected);
}

TEST_F(ServerFedOffersTest, TheNextGiftCodeIsTypedInPeace) {
    constexpr const char* screen = "SettingNewUI";
    // Opens the panel and fills in the code, but doesn't send it.
    const auto type = [&](const char* code) {
        Click(screen, "packageBtn_2");
        Find(screen, "codeInput").Get<Engine::InputField>()->SetText(code);
    };
    Answer(cmd::SendExchangeCode, gameNetwork::SendExchangeCode());
    UIMgr::ShowUI(screen);
    type("LANTERN");
    Click(screen, "exchangeCodePanel/confirmBtn");
    // Typed while the first code is still on its way. The answer to that one must neither close
    // the panel nor empty the field.
    type("MOTH");
    AwaitEvent(SettingNewModel::Event_ExchangeCodeFinish);
    EXPECT_TRUE(IsShown(screen, "codeInput"));
    EXPECT_EQ(Find(screen, "codeInput").Get<Engine::InputField>()->Text(), "MOTH");
}

TEST_F(ServerFedOffersTest, TheHomeScreenShowsTheWayToEventsWhileTheyRun) {
    const auto& home = ResMgr::Load<Engine::Template>("MainSceneUI")->Root();
    // Takes just the column of buttons out of the home screen's template, so the rest of the
    // screen isn't needed.
    Engine::SceneObject* column = Engine::Scene::Instantiate(*home.FindDescendant("activityCtrl"));
    const auto isShown = [&](const char* button) { return column->FindDescendant(button)->IsActive(); };
    EXPECT_FALSE(isShown("forgeActivityBtn") || isShown("cumulativeRechargeLotteryBtn"));

    gameNetwork::ReceiveActivityOpenInfoResponese open;
    auto* festival = open.add_activityinfodata();
    festival->set_activityid("8");
    // In milliseconds, so the festival lasts 100 seconds. The wheel's end further down is given in
    // seconds.
    festival->set_time(TimerMgr::TimestampMillisecond() + 100'000);
    Answer(cmd::ReceiveActivityOpenInfo, open);
    gameNetwork::PushActivityOpenInfo news;
    news.set_activityid("8");
    Push(cmd::PushActivityOpenInfo, news);  // while he plays
    AwaitEvent(ActivityNewModel::Event_RequestActivityOpenInfoSucceed);
    EXPECT_TRUE(isShown("forgeActivityBtn"));
    EXPECT_FALSE(isShown("cumulativeRechargeLotteryBtn")) << "nobody knows yet whether the wheel runs";

    gameNetwork::CumulativeRechargeLotteryStatesResponse wheel;
    wheel.set_activityendtime(TimerMgr::TimestampSecond() + 1000);
    Answer(cmd::CumulativeRechargeLotteryStates, wheel);
    // The same news again makes the game ask for the wheel, and this time there is a reply.
    Push(cmd::PushActivityOpenInfo, news);
    AwaitEvent(CumulativeRechargeLotteryModel::OnStatesReceived);
    EXPECT_TRUE(isShown("cumulativeRechargeLotteryBtn"));

    // The refusal arrives while the screen is open. It has to close the screen and hide the
    // wheel's button, but the festival's button belongs to another activity and stays.
    Refuse(cmd::CumulativeRechargeLotteryStates, error::StatusActivityNotOpen);
    UIMgr::ShowUI("CumulativeRechargeLotteryUI");
    AwaitEvent(CumulativeRechargeLotteryModel::OnNotOpen);
    EXPECT_FALSE(UIMgr::IsOpen("CumulativeRechargeLotteryUI"));
    EXPECT_TRUE(isShown("forgeActivityBtn") && !isShown("cumulativeRechargeLotteryBtn"));
    // One second past the festival's end. No message comes from the server, so the button has to
    // go by the clock alone.
    clock->Step(101);
    RunFrame();
    EXPECT_FALSE(isShown("forgeActivityBtn"));
}

TEST_F(ServerFedOffersTest, ARefusalEndsTheGameOnlyWhenItIsAboutTheLogin) {
    const auto state = [] { return GameNetMgr::GameNetwork->client->State(); };
    // Sends a request that is refused with the given status. The callback fails the test, as it
    // must not run for a refusal, and the short run at the end lets a closing connection be seen.
    const auto refuse = [this](error::ErrorStatus status) {
        toast.clear();
        Refuse(cmd::GetDrawFundData, status);
        HeroPackModel::GetDrawFundData([] { FAIL() << "there is no pack"; });
        Await([this] { return !toast.empty(); });
        Run(.1);
    };
    refuse(error::StatusActivityNotOpen);
    EXPECT_EQ(toast, L10Mgr::GetText(error::ActivityNotOpen));
    // This status has no text of its own here and gets the general one, unlike the one before.
    refuse(error::StatusFailed);
    EXPECT_EQ(toast, L10Mgr::GetText(Texts::requestRefused));
    EXPECT_EQ(state(), SocketState::Connected);
    // The one status of the three after which the connection is closed.
    refuse(error::StatusRepeatLogin);
    EXPECT_EQ(state(), SocketState::Closed);
}

TEST_F(ServerFedOffersTest, TheHuntListBringsScores) {
    constexpr const char* screen = "HuntListUI";
    const std::string card = "scrollView/itemBlueprint_0/", tile = card + "subItemContent/huntListSubItem_";
    gameNetwork::RequestHuntListGetDataResponse reply;
    auto* chapter = reply.add_huntlist();
    chapter->set_chapterid(1);
    // The entry with status 2 counts at once and gives the 5 points. 102 has status 1 and can be
    // claimed, which brings 10. 999 has status 1 too, but the red dot must go out once 102 is
    // claimed, so it may not count as something to collect.
    for (const auto& [target, status] : {std::pair{101, 2}, {102, 1}, {103, 7}, {999, 1}}) {
        auto* entry = chapter->add_huntlistdata();
        entry->set_templateid(target);
        entry->set_status(status);
    }
    // A chapter without entries, which must not disturb the first one.
    reply.add_huntlist()->set_chapterid(99);
    Answer(cmd::RequestHuntListGetData, reply);
    Answer(cmd::RequestHuntListGetReward, gameNetwork::RequestHuntListGetRewardResponse());

    const auto& home = ResMgr::Load<Engine::Template>("MainSceneUI")->Root();
    const auto* way =
        Engine::Scene::Instantiate(*home.FindDescendant("hunterHandBookBtn"))->FindDescendant("handbookButton");
    // The button on the home screen waits for the server's data, which first arrives when the hunt
    // list is opened.
    EXPECT_FALSE(way->IsActive()) << "nobody has counted yet";
    UIMgr::ShowUI(screen);
    EXPECT_EQ(TextOf(screen, card + "scoreTxt"), "积分 0/25");
    AwaitEvent(HuntListModel::Event_OnHuntListDataGet);
    EXPECT_EQ(TextOf(screen, card + "scoreTxt"), "积分 5/25");
    EXPECT_TRUE(way->IsActive());
    EXPECT_TRUE(HuntListModel::JudgesRedDot());
    Click(screen, card + "imgRectTransform");
    auto tiles = Find(screen, card + "subItemContent").GetAllInChildren<Engine::Button>();
    ASSERT_EQ(tiles.size(), 4u);
    // Claims the reward of the second tile, so no preview may open. The third tile has nothing to
    // claim, and the same click shows its monster.
    tiles[1]->Click();
    AwaitEvent(HuntListModel::Event_OnGetRewardCallBack);
    EXPECT_EQ(TextOf(screen, card + "scoreTxt"), "积分 10/25");
    EXPECT_FALSE(HuntListModel::JudgesRedDot());
    EXPECT_FALSE(IsShown(screen, "monsterPreview"));
    tiles[2]->Click();
    EXPECT_TRUE(IsShown(screen, "monsterPreview"));
}

TEST_F(ServerFedOffersTest, TheForgeFestivalPaysItsGradesInTurn) {
    constexpr const char* screen = "ForgeActivityUI";
    UIMgr::ShowUI(screen);
    // Before the server has sent the festival's data the game can't know what is left, so the
    // click gives a message and doesn't start a purchase.
    Click(screen, "giftItems_1/buyBtn");
    EXPECT_EQ(toast, L10Mgr::GetText(Texts::noPurchasesLeft)) << "nobody would deliver it";
    EXPECT_FALSE(PurchaseMgr::Purchasing);

    // Pack 1101 was bought 5 times and is sold out. Pack 1102 was bought twice and shows 3 left,
    // from a limit of 5.
    gameNetwork::RequestForgeActivityDataResponese reply;
    (*reply.mutable_buycount())[1101] = 5;
    (*reply.mutable_buycount())[1102] = 2;
    // The first grade is done with, so the text shows the goal of the second, 60/50. Claiming that
    // one moves on to the third with 60/100, and as 60 falls short of it, the next click gives
    // just a message.
    for (int state : {2, 1, 0}) reply.add_rewardstate(state);
    reply.set_curbox(60);
    reply.set_finishtime(TimerMgr::TimestampMillisecond() + 100'000);
    Answer(cmd::RequestForgeActivityData, reply);
    ForgeActivityModel::RequestForgeActivityData();
    AwaitEvent(ForgeActivityModel::Event_RequesForgeActivityDataSucceed);
    EXPECT_EQ(TextOf(screen, "expendText"), "60/50");
    EXPECT_TRUE(IsShown(screen, "giftItems_0/maskObj"));
    EXPECT_FALSE(IsShown(screen, "giftItems_0/buyCountText")) << "the stamp tells it";
    EXPECT_FALSE(IsShown(screen, "giftItems_1/maskObj"));
    EXPECT_EQ(TextOf(screen, "giftItems_1/buyCountText"), "剩余 3 次");

    gameNetwork::RequestGetForgeActivityRewardResponese claimed;
    auto* gems = claimed.mutable_reward()->add_addres();
    gems->set_id(gameNetworkData::Banknote);
    gems->set_count(30);
    Answer(cmd::RequestGetForgeActivityReward, claimed);
    const int64_t before = Amount(gameNetworkData::Banknote);
    Click(screen, "getBtn");
    AwaitEvent(ForgeActivityModel::Event_RequesGetActivityRewardSucceed);
    EXPECT_EQ(Amount(gameNetworkData::Banknote), before + 30);
    EXPECT_EQ(TextOf(screen, "expendText"), "60/100");
    Click(screen, "getBtn");
    EXPECT_EQ(toast, L10Mgr::GetText(Texts::forgeGoalNotReached));
    // The finish time is 100 seconds away, so this passes it and the open screen has to close by
    // itself.
    clock->Step(101);
    RunFrame();
    EXPECT_FALSE(UIMgr::IsOpen(screen)) << "the festival is over";
}

TEST_F(ServerFedOffersTest, TheWheelStopsAtThePrizeOfTheServer) {
    constexpr const char* screen = "CumulativeRechargeLotteryUI";
    gameNetwork::CumulativeRechargeLotteryStatesResponse states;
    // The server counts prizes from 1 and the screen from 0, so 2 and 5 are marked on
    // rewardItems_1 and rewardItems_4.
    for (int prize : {2, 5}) states.add_beendrawnids(prize);
    // With 38 paid and 30 still missing, the next turn comes at 68.
    states.set_cumulativerechargecount(38);
    states.set_remainlotterycount(1);
    states.set_activityendtime(TimerMgr::TimestampSecond() + 3600);
    Answer(cmd::CumulativeRechargeLotteryStates, states);
    UIMgr::ShowUI(screen);
    AwaitEvent(CumulativeRechargeLotteryModel::OnStatesReceived);
    EXPECT_EQ(TextOf(screen, "rechargeText"), "下次抽奖还差 30 元");
    EXPECT_TRUE(IsShown(screen, "rewardItems_1/maskGet") && IsShown(screen, "rewardItems_4/maskGet"));

    gameNetwork::CumulativeRechargeLotteryBuyResponse prize;
    prize.set_id(4);
    Answer(cmd::CumulativeRechargeLotteryBuy, prize);
    const Article won = CumulativeRechargeLotteryModel::PrizeOf(4).front();
    const int64_t before = Amount(won.id);
    // The second click comes before the first is answered. As there is one turn, it must not send
    // another request.
    for (int i = 0; i < 2; i++) Click(screen, "lotteryBtn");
    AwaitEvent(CumulativeRechargeLotteryModel::OnBuySuccess);
    EXPECT_EQ(CountRequests(cmd::CumulativeRechargeLotteryBuy), 1) << "there is one turn";
    EXPECT_EQ(TextOf(screen, "leftCount"), "剩余次数 0");
    // The prize is credited with the reply, while the wheel may still be turning. The award window
    // comes later, when it has stopped.
    EXPECT_EQ(Amount(won.id), before + won.count);
    Run(5);
    EXPECT_TRUE(UIMgr::IsOpen("CommonAwardUI"));
    // With sectors of 45 degrees, the middle of the fourth lies at 3.5 * 45 = 157.5. Turned the
    // other way that is -157.5, which is 202.5 - 360.
    EXPECT_NEAR(Find(screen, "lotterArrowImage").transform.Angle(), 202.5 - 360, .1)
        << "the middle of the fourth sector";
    Click(screen, "lotteryBtn");
    EXPECT_TRUE(IsShown(screen, "rechargeSliderVfx")) << "no turn is left";
}

TEST_F(ServerFedOffersTest, AHeroWonAtTheWheelIsCelebrated) {
    constexpr const char* screen = "CumulativeRechargeLotteryUI";
    constexpr int prize = 3;
    // The rest makes sense only if this prize is a hero the player doesn't own yet, so a changed
    // table stops the test here.
    ASSERT_TRUE(HeroModel::IsNewHero(CumulativeRechargeLotteryModel::PrizeOf(prize).front().id));
    gameNetwork::CumulativeRechargeLotteryStatesResponse states;
    states.set_remainlotterycount(1);
    states.set_activityendtime(TimerMgr::TimestampSecond() + 3600);
    Answer(cmd::CumulativeRechargeLotteryStates, states);
    gameNetwork::CumulativeRechargeLotteryBuyResponse drawn;
    drawn.set_id(prize);
    Answer(cmd::CumulativeRechargeLotteryBuy, drawn);
    UIMgr::ShowUI(screen);
    AwaitEvent(CumulativeRechargeLotteryModel::OnStatesReceived);
    Click(screen, "lotteryBtn");
    AwaitEvent(CumulativeRechargeLotteryModel::OnBuySuccess);
    UIMgr::HideUI(screen);  // before the wheel stands still
    // Closing the wheel must bring the award at once. The hero's own screen waits behind it and
    // opens after the award window is closed.
    Run(.5);
    EXPECT_TRUE(UIMgr::IsOpen("CommonAwardUI"));
    UIMgr::HideUI("CommonAwardUI");
    Run(.5);
    EXPECT_TRUE(UIMgr::IsOpen("GetHeroUI"));
}

TEST_F(ServerFedOffersTest, AWheelThatIsClosedTellsWhatWasWon) {
    constexpr const char* screen = "CumulativeRechargeLotteryUI";
    gameNetwork::CumulativeRechargeLotteryStatesResponse states;
    // No draw is left out for want of a turn, because each opening of the screen asks for the
    // states and gets 2 again.
    states.set_remainlotterycount(2);
    Answer(cmd::CumulativeRechargeLotteryStates, states);
    gameNetwork::CumulativeRechargeLotteryBuyResponse prize;
    prize.set_id(4);
    Answer(cmd::CumulativeRechargeLotteryBuy, prize);
    // First the screen is closed after the reply has come, then while the request is still on its
    // way. In both cases the prize has to be shown without the wheel.
    for (const bool isAnswered : {true, false}) {
        UIMgr::ShowUI(screen);
        AwaitEvent(CumulativeRechargeLotteryModel::OnStatesReceived);
        Click(screen, "lotteryBtn");
        if (isAnswered) AwaitEvent(CumulativeRechargeLotteryModel::OnBuySuccess);
        UIMgr::HideUI(screen);
        Await([] { return UIMgr::IsOpen("CommonAwardUI"); });
        UIMgr::HideUI("CommonAwardUI");
        Run(1);
    }
    UIMgr::ShowUI(screen);
    // Longer than the wheel needs to stop. Opening the screen without a draw must not show an
    // earlier prize again.
    Run(8);
    EXPECT_FALSE(UIMgr::IsOpen("CommonAwardUI")) << "once";
}
