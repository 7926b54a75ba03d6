/*
 * Checks the privilege page of the pay mall: its daily gift, its gift for gems and the level it
 * shows. Tests set the recharge and gems of the player, open page 2 and tap its buttons; a restart
 * shows whether the page follows the account and the day.
 */
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "Scripts/Game/PlayerData/PayMallModel.h"
#include "Scripts/Support/ScreenTest.h"

#include <gameNetworkData.pb.h>

using namespace Game;
using OrbFramework::UIMgr;

using PayMallTest = ScreenTest;

TEST_F(PayMallTest, ThePrivilegesAreThoseOfNow) {
    constexpr const char *mall = "PayMallUI", *claim = "vipReward_0/freeGiftClaimButton", *dot = "privilegeToggle/dot";
    constexpr int privilegePage = 2;
    const auto show = [&] {
        UIMgr::ShowUI(mall, {privilegePage});
        RunFrame();
    };
    // A recharge of 6 is enough for level 1, which brings the daily gift.
    PayMallModel::ModifyRecharge(6);
    UIMgr::HideAllUI();
    show();
    Click(mall, claim);
    EXPECT_FALSE(IsShown(mall, claim) || IsShown(mall, dot));
    EXPECT_EQ(TextOf(mall, "vipLevel/level"), "1");

    UIMgr::HideAllUI();
    // Starts again a day later, when the gift claimed above must be on offer once more.
    Restart(24 * 3600);
    show();
    EXPECT_TRUE(IsShown(mall, claim) && IsShown(mall, dot)) << "a day began while nobody played";

    UIMgr::HideAllUI();
    Account().set_recharge(0);
    Restart();
    show();
    EXPECT_FALSE(IsShown(mall, claim) || IsShown(mall, dot)) << "another player came";
    EXPECT_EQ(TextOf(mall, "vipLevel/level"), "0");
}

TEST_F(PayMallTest, AGiftForGemsTakesOneTap) {
    constexpr const char* mall = "PayMallUI";
    PayMallModel::ModifyRecharge(6);
    // Exactly the price, so a balance of 0 proves a single purchase.
    PlayerModel::SetPlayerAttribute(gameNetworkData::Banknote, PayMallModel::Row(1).vipGiftPrice->count);
    UIMgr::ShowUI(mall, {2});
    RunFrame();
    Click(mall, "vipReward_1/buyBtn");
    EXPECT_EQ(Amount(gameNetworkData::Banknote), 0);
    EXPECT_TRUE(IsShown(mall, "vipReward_1/soldOutGo"));
}

TEST_F(PayMallTest, ADoubleTapThatClosesTheDailyGiftBuysNothing) {
    constexpr const char* mall = "PayMallUI";
    const int64_t price = PayMallModel::Row(1).vipGiftPrice->count;
    Account().set_recharge(6);
    Restart();
    PlayerModel::SetPlayerAttribute(gameNetworkData::Banknote, price);
    UIMgr::ShowUI(mall, {2});
    Run(1);
    TapOn(Find(mall, "vipReward_0/freeGiftClaimButton"));
    Run(2);
    // The claim has opened another screen over the mall, which the next tap will close.
    ASSERT_NE(UIMgr::CurrentUI(), UIMgr::GetUI(mall));
    // Read after the claim, since the gift itself may have changed the balance.
    const int64_t gems = Amount(gameNetworkData::Banknote);
    for (int i = 0; i < 2; i++) {
        TapOn(Find(mall, "vipReward_1/buyBtn"));
        Run(.2);
    }
    EXPECT_EQ(Amount(gameNetworkData::Banknote), gems);
    // After a short wait the same tap does buy, which proves that the earlier ones were aimed at
    // the button and were held back.
    Run(.5);
    TapOn(Find(mall, "vipReward_1/buyBtn"));
    EXPECT_EQ(Amount(gameNetworkData::Banknote), gems - price);
}
