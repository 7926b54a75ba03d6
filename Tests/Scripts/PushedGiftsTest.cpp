/*
 * Follows pushed gifts from the trigger that puts them on offer, through the windows that present
 * and sell them, to the goods granted after payment. The fixture either raises the player's level,
 * which lets the model pick gifts, or pushes a table row directly. Tests then read the ids on
 * offer, or click and tap in the recommendation windows, while the clock is moved to let offers
 * run out. The gift ids, prices and durations expected here come from the loaded tables, except
 * where a test replaces them.
 */
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Util/GameConfig.h"
#include "Scripts/Game/Adventure/GestureBaseMgr.h"
#include "Scripts/Game/PlayerData/MonthCardNewModel.h"
#include "Scripts/Game/PlayerData/PayMallModel.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"
#include "Scripts/Game/UI/RecommendGiftUI/RecommendedGiftModel.h"
#include "Scripts/Support/ScreenTest.h"

#include <gameNetworkData.pb.h>
#include <recharge.pb.h>

using namespace Game;
using namespace OrbFramework;
using gameNetworkData::Banknote, gameNetworkData::Box, gameNetworkData::Copper;

namespace {

constexpr const char *list = "RecommendGiftUI", *info = "RecommendGiftInfoUI";
constexpr int levelGift = 1, gemGift = 4;

// Purchases complete at once.
class PushedGiftsTest : public ScreenTest {
protected:
    // Set in the constructor so that the build type holds before a test body buys anything.
    PushedGiftsTest() { GameConfig::Config.buildType = GamePackageType::Dev; }

    // Skips the level trigger. The row is dereferenced, so the id must exist in the table.
    static void Push(int id) { RecommendedGiftModel::PushGift(*TableDataMgr::GetSingle<RecommendGiftTableData>(id)); }
    // Sets the exact threshold of the level, so the change takes the same route as earned
    // experience.
    static void ReachLevel(int level) {
        PlayerModel::SetPlayerAttribute(gameNetworkData::Experience, PlayerModel::GetExperienceForLevel(level));
    }
    // Each id is followed by a space, grouped by gift type, so an empty string means that nothing
    // is on offer.
    static std::string OnOffer() {
        std::string ids;
        for (const auto* type : RecommendedGiftModel::AvailableRecommendGiftTypes())
            for (const auto& gift : RecommendedGiftModel::GetRecommendedGifts(type->id))
                ids += std::to_string(gift->TableData.id) + " ";
        return ids;
    }
    // Reports a finished payment without a purchase having been started, as when the offer is gone
    // by the time the payment arrives. The order carries the purchase id, not the id of the gift.
    static void Pay(int purchaseId) {
        recharge::OrderItemInfo order;
        order.set_type(recharge::RecommendGift);
        order.set_value(static_cast<uint32_t>(purchaseId));
        PurchaseMgr::Event_PurchaseCompleted.Raise(order);
    }
    static void Close() { Click(info, "maskBtn"); }
};

}

TEST_F(PushedGiftsTest, GiftsAreOnOfferForATime) {
    ReachLevel(5);
    EXPECT_EQ(OnOffer(), "2105 ");
    EXPECT_TRUE(RecommendedGiftModel::HasNewGifts());
    ReachLevel(10);
    EXPECT_EQ(OnOffer(), "2105 2508 2601 ") << "the kind rests while its gift is there";
    // Gift 2105 lasts 7200 seconds: it is still there after 7199 and gone after 7201. The restart
    // in between shows that the end time survives saving.
    Restart(7200 - 1);
    EXPECT_EQ(OnOffer(), "2105 2508 2601 ");
    Wait(2);
    EXPECT_EQ(OnOffer(), "2508 2601 ");
    ReachLevel(32);
    EXPECT_EQ(OnOffer(), "2130 2508 2601 ") << "the highest of those that are reached";
    // By now 2130 has run out and is pushed again, since it is still the highest level gift
    // reached at 33. 2508 has ended too, but its kind still rests, so 2532 appears only after the
    // further four days.
    Restart(3 * 24 * 3600);
    ReachLevel(33);
    EXPECT_EQ(OnOffer(), "2130 2601 ");
    Restart(4 * 24 * 3600);
    ReachLevel(34);
    EXPECT_EQ(OnOffer(), "2130 2532 2601 ");
}

TEST_F(PushedGiftsTest, AnOldSaveBringsNoTrouble) {
    auto save = [&](int id, int64_t end) {
        auto* gift = Game().add_recommendedgiftdata();
        gift->set_recommendgiftid(id);
        gift->set_expirationtime(end);
    };
    const int64_t nextYear = TimerMgr::TimestampSecond() + 365 * 24 * 3600;
    // Id 99 is expected to vanish, and the end time of 2105, a year away, to be cut to its normal
    // duration. A last push time in the future must not keep the gem gifts away either.
    save(99, nextYear);
    save(2105, nextYear);
    (*Game().mutable_recommendedgifttypelastpushtime())[gemGift] = nextYear;
    Restart();
    EXPECT_EQ(OnOffer(), "2105 ");
    Wait(7201);
    EXPECT_EQ(OnOffer(), "") << "it ends as if it had been pushed now";
    Push(2401);
    EXPECT_EQ(OnOffer(), "2401 ");
}

TEST_F(PushedGiftsTest, GoodsAreSoldUntilTheLimit) {
    // At 60 a piece, 130 gems pay for two: 130 - 60 - 60 = 10. Each purchase brings 250 parcels.
    PlayerModel::SetPlayerAttribute(Banknote, 130);
    Push(2401);
    const int64_t parcels = Amount(Box);
    // Kept as a copy, because the last loop still uses the gift after it has left the offer.
    const auto gift = RecommendedGiftModel::GetRecommendedGifts(gemGift).front();
    for (int i = 0; i < 3; i++) RecommendedGiftModel::Buy(gift);
    EXPECT_EQ(Amount(Banknote), 10) << "not enough for a third";
    EXPECT_EQ(Amount(Box), parcels + 500);
    EXPECT_EQ(gift->LeftBuyCount(), 1);
    PlayerModel::SetPlayerAttribute(Banknote, 130);
    // The first purchase reaches the limit of three and ends the offer; the second try costs
    // nothing, leaving 130 - 60 = 70.
    for (int i = 0; i < 2; i++) RecommendedGiftModel::Buy(gift);
    EXPECT_EQ(Amount(Banknote), 70);
    EXPECT_EQ(OnOffer(), "");
}

TEST_F(PushedGiftsTest, WhatWasPaidForIsGranted) {
    int64_t gems = Amount(Banknote);
    Pay(2105);
    EXPECT_EQ(Amount(Banknote), gems + 51) << "the offer has ended while the payment ran";
    Push(2601);
    RecommendedGiftModel::Buy(RecommendedGiftModel::GetRecommendedGifts(6).front());
    EXPECT_EQ(MonthCardNewModel::GetRemainingDays(), 7);
    EXPECT_EQ(OnOffer(), "");

    // Both rows share purchase id 2105, and the trigger level 99 is not reached in this test, so
    // only Push puts one on offer. The different rewards show which row was granted.
    BeginWith("RecommendGiftTableData", R"([
        {"id": 1, "type": 1, "buyLimit": 1, "buyType": 1, "purchaseId": 2105, "pushTriggerParams": [99], "giftReward": [{"id": 101, "count": 1}]},
        {"id": 2, "type": 1, "buyLimit": 1, "buyType": 1, "purchaseId": 2105, "pushTriggerParams": [99], "giftReward": [{"id": 101, "count": 10}]}])");
    const int64_t copper = Amount(Copper);
    Push(2);
    Pay(2105);
    EXPECT_EQ(Amount(Copper), copper + 10) << "of two gifts with one price, the one on offer";
    // Gift 2 was used up by its limit of one. With neither gift on offer the payment still grants
    // something, now row 1 with its single copper: 10 + 1 = 11.
    Pay(2105);
    EXPECT_EQ(Amount(Copper), copper + 11);
}

TEST_F(PushedGiftsTest, TheyArePresentedOneAfterAnother) {
    for (int id : {2105, 2201, 2301}) Push(id);
    const auto hero = RecommendedGiftModel::GetRecommendedGifts(2).front();
    for (int type : {levelGift, 2, 3})
        RecommendedGiftModel::ShowGift(RecommendedGiftModel::GetRecommendedGifts(type)[0]);
    // The hero gift is shown a second time, which moves it to the front instead of queueing it
    // twice. The order is then type 2, 3, 1: the latest comes first. The panel index is the type
    // minus one.
    RecommendedGiftModel::ShowGift(hero);
    UIMgr::ShowUI(info);
    EXPECT_TRUE(IsShown(info, "recommendGiftInfoUIList_1"));
    Close();
    EXPECT_TRUE(IsShown(info, "recommendGiftInfoUIList_2"));
    // Buying moves on to the next gift just as closing does.
    Click(info, "recommendGiftInfoUIList_2/buyBtn");
    EXPECT_EQ(TextOf(info, "recommendGiftInfoUIList_0/titleText"), "5 级贺礼");
    EXPECT_FALSE(IsShown(info, "recommendGiftInfoUIList_0/awardLines_1"));
    Wait(7200);
    RunFrame();
    EXPECT_FALSE(UIMgr::IsOpen(info)) << "its time was up";
}

TEST_F(PushedGiftsTest, OneOfferGreetsThePlayerOnceHeHasSeenHisTown) {
    for (int id : {2201, 2532, 2601}) Push(id);
    Engine::Scene::Create("gestures")->Add<GestureBaseMgr>();
    UIMgr::ShowUI("MainSceneUI");
    // The offer waits for the town: nothing after two seconds, a window within four. Of the three
    // gifts only 2532 is presented, and closing it does not bring up the others.
    Run(2, .1f);
    EXPECT_FALSE(UIMgr::IsOpen(info));
    Run(2, .1f);
    EXPECT_EQ(TextOf(info, "recommendGiftInfoUIList_4/titleText"), "32 级限时礼");
    Close();
    EXPECT_FALSE(UIMgr::IsOpen(info));
}

TEST_F(PushedGiftsTest, AFingerThatIsStillTappingBuysNeitherThisGiftNorTheNext) {
    Push(2402);
    Wait(1801);
    Push(2401);
    for (const auto& gift : RecommendedGiftModel::GetRecommendedGifts(gemGift)) RecommendedGiftModel::ShowGift(gift);
    // Exactly enough for both gifts: 2401 costs 60 and leaves 100, which is the price of 2402.
    PlayerModel::SetPlayerAttribute(Banknote, 160);
    UIMgr::ShowUI(info);
    EXPECT_EQ(TextOf(info, "recommendGiftInfoUIList_3/titleText"), "纸包礼包") << "named after the goods";
    const auto tap = [this] { TapOn(Find(info, "recommendGiftInfoUIList_3/buyBtn")); };
    for (int64_t left : {100, 0}) {
        const int64_t before = Amount(Banknote);
        // Nine taps a tenth of a second apart must buy nothing. Only the tap after the 0.6 second
        // pause counts.
        for (int i = 0; i < 9; i++) {
            Run(.1);
            tap();
            ASSERT_EQ(Amount(Banknote), before);
        }
        Run(.6);
        tap();
        EXPECT_EQ(Amount(Banknote), left);
        Run(1);  // the reward's window covers the next gift; the next tap closes it
    }
    EXPECT_FALSE(UIMgr::IsOpen(info));
}

TEST_F(PushedGiftsTest, AFingerThatGoesOnTappingInTheListBuysOnce) {
    Push(2401);
    // Three rounds with one purchase each use up both the 180 gems and the limit of three, so a
    // second purchase within a round shows at once in the balance.
    PlayerModel::SetPlayerAttribute(Banknote, 180);
    UIMgr::ShowUI(list);
    Click(list, "categoryScrollView/itemBlueprint_0");
    const auto& button = Find(list, "giftItemScrollView/itemBlueprint_0/buyBtn");
    // At the slowest pace the eight taps stretch over 2.8 seconds, and still only the first may
    // buy. The full second before each round separates it from the taps of the last one.
    for (double pause : {.2, .3, .4}) {
        const int64_t before = Amount(Banknote);
        Run(1);
        for (int i = 0; i < 8; i++) {
            TapOn(button);
            Run(pause);
        }
        ASSERT_EQ(Amount(Banknote), before - 60) << "a tap every " << pause << " s";
    }
}

TEST_F(PushedGiftsTest, TheListSellsAndRewardsTopUps) {
    UIMgr::ShowUI(list);
    const std::string category = "categoryScrollView/itemBlueprint_",
                      tier = "cumulativeRechargeRewardsScrollView/itemBlueprint_";
    EXPECT_EQ(TextOf(list, category + "0/categoryNameTxt"), "充值礼");
    EXPECT_EQ(TextOf(list, tier + "0/rechargeCountText"), "进度 0/6");
    PayMallModel::ModifyRecharge(30);
    EXPECT_EQ(TextOf(list, tier + "0/rechargeCountText"), "进度 30/6");
    EXPECT_TRUE(IsShown(list, category + "0/redDot"));
    const int64_t tickets = Amount(110);
    // The second click must not pay the 15 tickets again; the button disappears once the tier is
    // claimed.
    for (int i = 0; i < 2; i++) Click(list, tier + "1/buyBtn");
    EXPECT_EQ(Amount(110), tickets + 15);
    EXPECT_FALSE(IsShown(list, tier + "1/buyBtn"));

    // The pushed kind now takes position 0, where the top-up category stood before.
    Push(2401);
    // One gem short of the price of 60, so the click leads to the shop instead of buying.
    PlayerModel::SetPlayerAttribute(Banknote, 59);
    Click(list, category + "0");
    const std::string gift = "giftItemScrollView/itemBlueprint_0/";
    Click(list, gift + "buyBtn");
    EXPECT_TRUE(UIMgr::IsOpen("PayMallUI")) << "not enough gems";
    PlayerModel::SetPlayerAttribute(Banknote, 60);
    Click(list, gift + "buyBtn");
    EXPECT_EQ(Amount(Banknote), 0);
    EXPECT_EQ(TextOf(list, gift + "giftBuyLimit"), "可购 2/3");
}

TEST_F(PushedGiftsTest, AHeroStandsBelowTheListWhileThereIsRoom) {
    Push(2401);
    UIMgr::ShowUI(list);
    EXPECT_FALSE(IsShown(list, "heroStage")) << "no hero is for sale";
    Click(list, "categoryScrollView/itemBlueprint_2");
    EXPECT_TRUE(IsShown(list, "heroStage")) << "the next top-up brings one";
    // Three hero gifts, pushed 61 seconds apart, fill the list so that no room is left for the
    // stage, although heroes are now for sale.
    for (int hero : {2200, 2201, 2202}) {
        Push(hero);
        Wait(61);
    }
    Click(list, "categoryScrollView/itemBlueprint_0");
    EXPECT_FALSE(IsShown(list, "heroStage"));
}
