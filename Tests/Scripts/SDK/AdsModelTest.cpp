#include "Scripts/Game/SDK/AdsModel.h"

#include "Engine/Device/NativeHost.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "Scripts/Game/PlayerData/MonthCardNewModel.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"
#include "Scripts/Game/UI/RecommendGiftUI/RecommendedGiftModel.h"
#include "Scripts/Support/NewPlayer.h"

#include <gameNetworkData.pb.h>

using namespace Game;

// A phone that has an advert, or none, and plays it until the test says how it ends.
class AdsModelTest : public NewPlayer {
protected:
    struct Phone : Engine::NativeHost {
        explicit Phone(AdsModelTest& test) : test(test) {}
        Value Answer(std::string_view method, std::span<const Value>) override {
            test.calls += std::string(method) + " ";
            return method == "readyAds" ? Value(test.hasAdvert) : Value();
        }
        AdsModelTest& test;
    };
    AdsModelTest() { Engine::NativeHost::Install(std::make_unique<Phone>(*this)); }

    std::string Choose() {
        calls.clear();
        AdsModel::UserChoseToWatchAd([this] { rewards++; });
        return calls;
    }
    std::string calls;
    bool hasAdvert = true;
    int rewards = 0;
};

TEST_F(AdsModelTest, TheSecondChoiceOfADayLeadsToAnOffer) {
    EXPECT_EQ(Choose(), "readyAds playAds ");
    EXPECT_FALSE(PurchaseMgr::CanStartPurchase());
    EXPECT_EQ(rewards, 0);
    for (int i = 0; i < 2; i++) AdsModel::AdsRewardCallback();
    EXPECT_EQ(rewards, 1) << "paid once";
    EXPECT_TRUE(PurchaseMgr::CanStartPurchase());

    EXPECT_EQ(Choose(), "");
    EXPECT_EQ(CountOpened("MonthCardNewUI"), 1);
    RecommendedGiftModel::PushGift(*OrbFramework::TableDataMgr::GetSingle<OrbFramework::RecommendGiftTableData>(2601));
    Game().mutable_activitygiftpushcounter()->set_todaychoosewatchtime(1);
    Choose();
    EXPECT_EQ(CountOpened("MonthCardNewUI"), 1) << "a gift with card days comes first";
    EXPECT_EQ(Choose(), "readyAds playAds ");
}

TEST_F(AdsModelTest, WithoutAnAdvertNothingIsPaid) {
    hasAdvert = false;
    EXPECT_EQ(Choose(), "readyAds loadAds ");
    AdsModel::AdsRewardCallback();
    hasAdvert = true;
    Game().mutable_activitygiftpushcounter()->set_todaychoosewatchtime(2);
    EXPECT_EQ(Choose(), "readyAds playAds ");
    Account().set_userid(8);  // another player has logged in
    AdsModel::AdsRewardCallback();
    EXPECT_EQ(rewards, 0);
    EXPECT_TRUE(PurchaseMgr::CanStartPurchase());
}

TEST_F(AdsModelTest, TheMonthCardSkipsAdverts) {
    MonthCardNewModel::IncreaseMonthlyCardTime(1);
    for (int i = 0; i < 3; i++) EXPECT_EQ(Choose(), "");
    EXPECT_EQ(rewards, 3);
    EXPECT_EQ(Game().activitygiftpushcounter().todaychoosewatchtime(), 0);
}
