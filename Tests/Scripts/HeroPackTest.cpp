/*
 * Plays the hero pack screen against prepared server replies, from opening it through claiming a
 * gift to buying the pack. Each test hands a reply to Answer before the step that makes the model
 * ask for it, then waits for Event_DrawFundDataChanged before it looks at the outcome. Model and
 * screen are checked side by side, because the screen shows what the model took from the reply.
 */
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "Scripts/Game/PlayerData/HeroPackModel.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"
#include "Scripts/Game/Util/RowOf.h"
#include "Scripts/Support/ServerTest.h"

#include <cmd.pb.h>
#include <gameNetwork.pb.h>
#include <recharge.pb.h>

using namespace Game;
using namespace OrbFramework;

namespace {

constexpr const char* screen = "HeroPackUI";

class HeroPackTest : public ServerTest {
protected:
    // Four entries with the states of both their gifts.
    template <class Reply>
    static Reply WithStates(std::initializer_list<std::array<int, 2>> states) {
        // The reply type is a parameter because asking and claiming are answered with different
        // messages that carry the same rows. Ids run on from 101, so the first pair becomes row 0.
        // In these tests 2 means claimed, 1 ready and 3 locked.
        Reply reply;
        int id = 101;
        for (const auto& [free, paid] : states) {
            auto* entry = reply.add_drawfunddata();
            entry->set_id(id++);
            entry->add_status(free);
            entry->add_status(paid);
        }
        return reply;
    }
    // The answer must be in place before the request goes out. The screen is shown from the
    // request's callback.
    void Open(bool isBought) {
        auto state = WithStates<gameNetwork::GetDrawFundDataResponse>({{2, 1}, {2, 1}, {1, 1}, {3, -1}});
        state.add_drawfunddata()->set_id(999);  // only a later version of the game knows it
        state.set_drawtype(1);
        state.set_isbuy(isBought);
        Answer(cmd::GetDrawFundData, state);
        HeroPackModel::GetDrawFundData([] { UIMgr::ShowUI(screen); });
        AwaitEvent(HeroPackModel::Event_DrawFundDataChanged);
    }
    // Both numbers count from 0: Gift(2, 1) is the paid gift of the third row.
    static std::string Gift(int row, int column) {
        return Format("scrollView/itemBlueprint_{0}/items_{1}", row, column);
    }
};

}

TEST_F(HeroPackTest, OpensWithTheServersReplyAndClaims) {
    // The event ends an hour after the test's clock begins, so the text tells one hour and the
    // step of 3600 seconds below reaches the end.
    HeroPackModel::GetActivityEndTime = [](int) { return int64_t{1767240000000} + 3600'000; };  // from 12:00 on
    Open(false);
    ASSERT_TRUE(UIMgr::IsOpen(screen));
    // Five entries were sent; the one with id 999 is left out.
    EXPECT_EQ(HeroPackModel::drawFundDataList.size(), 4);
    EXPECT_EQ(TextOf(screen, "buyBtnPrice"), L10Mgr::GetText(RowOf<PurchaseTableData>(1001).priceText));
    // The length is in bytes of UTF-8: 6 for the first two characters, 1 for the space, 1 for the
    // digit and 3 for the last character make 11.
    EXPECT_EQ(TextOf(screen, "timeText").substr(0, 11), "剩余 1时");
    // Rows 0 and 1 are claimed, which gives 1; once row 2 is claimed as well, the same call gives
    // 2.
    EXPECT_EQ(HeroPackModel::GetMinCanGetRewardItem(), 1);
    EXPECT_EQ(TextOf(screen, "itemBlueprint_2/countText"), "40");
    EXPECT_TRUE(IsShown(screen, "itemBlueprint_2/redDots_0"));
    EXPECT_FALSE(IsShown(screen, "itemBlueprint_3/redDots_0"));
    // One gift for each reason to refuse: claimed already, still locked, and ready but part of a
    // pack that isn't bought.
    for (const auto& [row, column, text] :
         {std::tuple{0, 0, Texts::giftClaimed}, {3, 0, Texts::giftLocked}, {2, 1, Texts::buyPackFirst}}) {
        Click(screen, Gift(row, column));
        EXPECT_EQ(toast, L10Mgr::GetText(text));
    }

    auto claimed = WithStates<gameNetwork::GetDrawFundDataRewardResponse>({{2, 1}, {2, 1}, {2, 1}});
    auto* gems = claimed.mutable_reward()->add_addres();
    gems->set_id(gameNetworkData::Banknote);
    gems->set_count(40);
    Answer(cmd::GetDrawFundDataReward, claimed);
    // Taken before the click, so that only the 40 of the reply can make the difference.
    const int64_t before = Amount(gameNetworkData::Banknote);
    Click(screen, Gift(2, 0));
    AwaitEvent(HeroPackModel::Event_DrawFundDataChanged);
    EXPECT_EQ(Amount(gameNetworkData::Banknote), before + 40);
    EXPECT_TRUE(UIMgr::IsOpen("CommonAwardUI"));
    EXPECT_FALSE(IsShown(screen, "itemBlueprint_2/redDots_0"));
    EXPECT_EQ(HeroPackModel::GetMinCanGetRewardItem(), 2);
    clock->Step(3600);
    RunFrame();
    EXPECT_FALSE(UIMgr::IsOpen(screen)) << "the event is over";
}

TEST_F(HeroPackTest, ABoughtPackAsksAgain) {
    Open(false);
    EXPECT_TRUE(IsShown(screen, "buyBtn"));
    // This reply has no rows, only the news that the pack is bought.
    gameNetwork::GetDrawFundDataResponse bought;
    bought.set_isbuy(true);
    Answer(cmd::GetDrawFundData, bought);
    recharge::OrderItemInfo order;
    // The same purchase row whose price the buy button shows.
    order.set_value(1001);
    PurchaseMgr::Event_PurchaseCompleted.Raise(order);
    // Checked before the reply is awaited: the completed purchase alone has to hide the button,
    // and the reply must not bring it back.
    EXPECT_FALSE(IsShown(screen, "buyBtn")) << "the server may take its time";
    AwaitEvent(HeroPackModel::Event_DrawFundDataChanged);
    EXPECT_FALSE(IsShown(screen, "buyBtn"));
}
