/*
 * Checks the two shops whose stock is kept in the player's own data: buying up to the limit,
 * paying, restocking by the clock and telling what was received. A test reads an offer from the
 * shop model, hands it back to RequestBuyItem and compares the currencies before and after. Wait
 * moves the time, and the restock events are counted to see which periods have ended. Some tests
 * write into the saved data directly, to bring about offers that changed or no longer fit the
 * tables.
 */
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/Rewards.h"
#include "Scripts/Game/UI/FairShopUI/FairShopModel.h"
#include "Scripts/Game/UI/ScoreShopUI/ScoreShopModel.h"
#include "Scripts/Game/Util/ComUtil.h"
#include "Scripts/Support/NewPlayer.h"

#include <algorithm>
#include <gameNetworkData.pb.h>

using namespace Game;
using gameNetworkData::Banknote, gameNetworkData::Copper, gameNetworkData::ScoreShop;

// Shops whose goods are drawn on the device. It is noon.
class LocalShopsTest : public NewPlayer {};

TEST_F(LocalShopsTest, TheMarketSellsWhatItShowed) {
    // One row per refresh group, so the stock is certain: first goods for 10 Banknote, at most
    // twice, then goods for an advert.
    BeginWith("FairShopTableData", R"([
        {"id": 1, "refreshGroup": 1, "goods": {"id": 101, "count": 7}, "buyLimit": 2, "price": {"id": 103, "count": 10}},
        {"id": 2, "refreshGroup": 2, "goods": {"id": 101, "count": 100}, "adBuy": true, "buyLimit": 1}])");
    // Enough for two purchases at 10 and one paid refresh, with nothing left over.
    PlayerModel::SetPlayerAttribute(Banknote, 20 + FairShopModel::refreshPrice());
    const int64_t copper = Amount(Copper);
    // Copies, not references: they keep the offer as the player saw it while the shop's own list
    // changes below.
    const auto paid = FairShopModel::shopData().list(0), forAdvert = FairShopModel::shopData().list(1);
    for (int i = 0; i < 3; i++) FairShopModel::RequestBuyItem(paid);
    // Three requests, two served: 2 * 7 = 14 Copper.
    EXPECT_EQ(Amount(Copper), copper + 14) << "sold out after two";
    EXPECT_TRUE(FairShopModel::IsSoldOut(FairShopModel::shopData().list(0)));

    FairShopModel::RefreshtFairShopData(FairShopModel::refreshPrice());
    EXPECT_EQ(Amount(Banknote), 0);
    EXPECT_FALSE(FairShopModel::IsSoldOut(FairShopModel::shopData().list(0)));

    // New goods came while the player decided, or watched the advert.
    PlayerModel::SetPlayerAttribute(Banknote, 10);
    // The live offers now carry other goods than the two copies.
    Game().mutable_fairshopdata()->mutable_list(0)->set_itemid(104);
    Game().mutable_fairshopdata()->mutable_list(1)->set_itemid(104);
    // The copy no longer matches what is on sale, so nothing is bought and the 10 Banknote stay.
    FairShopModel::RequestBuyItem(paid);
    EXPECT_EQ(Amount(Banknote), 10);
    FairShopModel::RequestBuyItem(forAdvert);
    // The advert has been watched already, so the goods that were promised are given all the same:
    // 14 + 100 = 114.
    EXPECT_EQ(Amount(Copper), copper + 114);
    // The new goods in that place were not bought and must not count as sold.
    EXPECT_FALSE(FairShopModel::IsSoldOut(FairShopModel::shopData().list(1)));
}

TEST_F(LocalShopsTest, TheMarketIsRestockedEachHalfHour) {
    int restocked = 0;
    FairShopModel::Event_RefrshtFairShopGoodsDataSucceed.Add([&] { restocked++; });
    EXPECT_EQ(FairShopModel::shopData().list_size(), 9);
    // One second short of the half hour, so nothing may have happened yet.
    Wait(1799);
    EXPECT_EQ(restocked, 0);
    // Brings the time to 3599 s and then to 5399 s after noon. The marks at 1800 and 3600 have
    // been passed, the one at 5400 has not, which makes two.
    for (int i = 0; i < 2; i++) Wait(1800);
    EXPECT_EQ(restocked, 2);

    Game().mutable_fairshopdata()->mutable_list(3)->set_tableid(99999);
    // A refresh time far in the future, as a wrongly set clock would leave behind. It must not
    // keep the shop from restocking.
    Game().mutable_fairshopdata()->set_refreshtime(int64_t{1} << 40);
    Restart();
    EXPECT_EQ(FairShopModel::shopData().list_size(), 8) << "goods that the tables no longer know";
    // 5399 + 1801 = 7200, a full half hour again. The restock also fills the place of the goods
    // that were dropped.
    Wait(1801);
    EXPECT_EQ(FairShopModel::shopData().list_size(), 9) << "after a clock that was ahead";
}

TEST_F(LocalShopsTest, TheScoreShopSellsForPointsAndRestocksEachGroup) {
    EXPECT_EQ(ScoreShopModel::GroupData(1).shopdatalist_size(), 6);
    EXPECT_EQ(ScoreShopModel::GroupData(2).shopdatalist_size(), 3);
    const auto& offers = ScoreShopModel::GroupData(1).shopdatalist();
    // A copy of the first offer that hands out plain supplies, whose amount can be compared
    // directly.
    const auto offer =
        *std::ranges::find_if(offers, [](const auto& each) { return ComUtil::IsSupplies(each.itemid()); });
    const auto& row = ScoreShopModel::Row(offer);
    // Ten times the price. With a limit below ten the last request is refused because of the limit
    // and not for want of points.
    PlayerModel::SetPlayerAttribute(ScoreShop, 10 * row.price->count);
    const int64_t before = Amount(offer.itemid());
    for (int i = 0; i < row.buyLimit + 1; i++) ScoreShopModel::RequestBuyItem(offer);
    EXPECT_EQ(Amount(ScoreShop), (10 - row.buyLimit) * row.price->count);
    EXPECT_EQ(Amount(offer.itemid()), before + row.buyLimit * row.goods->count);

    std::string restocked;
    // Notes the groups in the order of their restocks, one digit for each.
    ScoreShopModel::Event_RefreshScoreShopList.Add([&](int group) { restocked += std::to_string(group); });
    // Four steps of six hours and one second come to 86404 s, just over a day. Group 1 is
    // restocked four times in that span and group 2 once.
    for (int i = 0; i < 4; i++) Wait(21601);
    EXPECT_EQ(restocked, "11121");
    // A restock also sets the number of purchases back, so the offers can be bought again.
    EXPECT_EQ(ScoreShopModel::GroupData(1).shopdatalist(0).purchasesnum(), 0);
}

TEST_F(LocalShopsTest, PiecesFromTheScoreShopAreShown) {
    std::string shown;
    // Writes down the first goods of each announcement, so the string tells what was shown and how
    // often.
    Rewards::Event_Granted.Add([&](const auto& goods) { shown += fmt::format("{} ", goods.at(0).id); });
    const int owned = HeroModel::GetAllOwnedHeros().front()->templateid();
    const auto stranger =
        std::ranges::find_if(Game().heros(), [](const auto& hero) { return !HeroModel::IsOwned(hero); });
    // A reference into the saved data of group 1, so the changes below alter the stock itself and
    // not a copy.
    auto& offer = *(*Game().mutable_bonushopdata())[1].mutable_shopdatalist(0);
    for (int goods : {int{Copper}, stranger->templateid(), owned}) {
        offer.set_itemid(goods);
        // Without this the limit could stop the later purchases, as the same offer is bought three
        // times.
        offer.set_purchasesnum(0);
        ScoreShopModel::RequestBuyItem(offer);
    }
    EXPECT_TRUE(HeroModel::IsOwned(*stranger)) << "who has a screen of its own";
    // Copper is given without a screen, and so is the new hero here. Only the hero who was owned
    // already turns into pieces that are announced.
    EXPECT_EQ(shown, fmt::format("{} ", owned));
}
