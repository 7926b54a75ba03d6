/*
 * Follows a request to watch an advert from the player's choice to the reward. A fake phone
 * records which native methods are called and does not end the advert itself; the test does that
 * by calling AdsRewardCallback. In between, an offer window, a running payment, a month card or a
 * change of player can delay, replace or cancel the advert.
 */
#include "Scripts/Game/SDK/AdsModel.h"

#include "Engine/Device/NativeHost.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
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
            // The log keeps the order of calls. Only readyAds gets a real answer; for other
            // methods an empty value is enough.
            test.calls += std::string(method) + " ";
            return method == "readyAds" ? Value(test.hasAdvert) : Value();
        }
        AdsModelTest& test;
    };
    AdsModelTest() { Engine::NativeHost::Install(std::make_unique<Phone>(*this)); }

    // Returns only the calls made during the choice itself. Later ones still collect in calls,
    // which is how tests see an advert that starts after a window closes.
    std::string Choose() {
        calls.clear();
        AdsModel::UserChoseToWatchAd([this] { rewards++; });
        return calls;
    }
    std::string calls;
    bool hasAdvert = true;
    int rewards = 0;
};

TEST_F(AdsModelTest, TheSecondChoiceOfADayLeadsOverAnOffer) {
    EXPECT_EQ(Choose(), "readyAds playAds ");
    EXPECT_FALSE(PurchaseMgr::CanStartPurchase());
    EXPECT_EQ(rewards, 0);
    // The first callback uses up the request, so the second finds nothing to pay.
    for (int i = 0; i < 2; i++) AdsModel::AdsRewardCallback();
    EXPECT_EQ(rewards, 1) << "paid once";
    EXPECT_TRUE(PurchaseMgr::CanStartPurchase());

    // The second choice opens the offer before the phone is asked anything. Hiding the window then
    // starts the advert without another choice.
    EXPECT_EQ(Choose(), "");
    EXPECT_EQ(CountOpened("MonthCardNewUI"), 1);
    OrbFramework::UIMgr::HideUI("MonthCardNewUI");
    EXPECT_EQ(calls, "readyAds playAds ");
    AdsModel::AdsRewardCallback();
    EXPECT_EQ(rewards, 2) << "what was asked for comes after the offer";
    EXPECT_EQ(Choose(), "readyAds playAds ");
    AdsModel::AdsRewardCallback();

    RecommendedGiftModel::PushGift(*OrbFramework::TableDataMgr::GetSingle<OrbFramework::RecommendGiftTableData>(2601));
    // Makes the next choice the second of the day again, which brings up an offer.
    Game().mutable_activitygiftpushcounter()->set_todaychoosewatchtime(1);
    EXPECT_EQ(Choose(), "");
    EXPECT_EQ(CountOpened("MonthCardNewUI"), 1) << "a gift with card days comes first";
    PurchaseMgr::Purchasing = true;
    OrbFramework::UIMgr::HideUI("RecommendGiftInfoUI");
    Run(5, .1f);
    // No calls and still three rewards: the request waits as long as the payment runs, even with
    // the window closed.
    EXPECT_EQ(calls + std::to_string(rewards), "3") << "the payment runs";
    // The card arrives before the payment flag is cleared, so the waiting request is paid
    // directly, without an advert.
    MonthCardNewModel::IncreaseMonthlyCardTime(7);
    PurchaseMgr::Purchasing = false;
    Run(2, .1f);
    EXPECT_EQ(calls + std::to_string(rewards), "4") << "the card skips the advert";
}

TEST_F(AdsModelTest, TheNextPlayerGetsNothingThatTheLastOneAskedFor) {
    Game().mutable_activitygiftpushcounter()->set_todaychoosewatchtime(1);
    Choose();
    // The payment flag keeps the request waiting while the windows close, so it is still pending
    // when the game restarts. The restart has to drop it.
    PurchaseMgr::Purchasing = true;
    OrbFramework::UIMgr::HideAllUI();
    Restart();
    PurchaseMgr::Purchasing = false;
    Run(2, .1f);
    EXPECT_EQ(calls, "");
}

TEST_F(AdsModelTest, WithoutAnAdvertNothingIsPaid) {
    hasAdvert = false;
    EXPECT_EQ(Choose(), "readyAds loadAds ");
    // No advert was played, so a callback that arrives anyway pays nothing.
    AdsModel::AdsRewardCallback();
    hasAdvert = true;
    // A count past the second choice avoids the offer, so this one goes straight to the advert.
    Game().mutable_activitygiftpushcounter()->set_todaychoosewatchtime(2);
    EXPECT_EQ(Choose(), "readyAds playAds ");
    // The callback now belongs to a different user id and pays nothing, yet it still ends the
    // advert, so purchases are possible again.
    Account().set_userid(8);  // another player has logged in
    AdsModel::AdsRewardCallback();
    EXPECT_EQ(rewards, 0);
    EXPECT_TRUE(PurchaseMgr::CanStartPurchase());
}

TEST_F(AdsModelTest, TheMonthCardSkipsAdverts) {
    MonthCardNewModel::IncreaseMonthlyCardTime(1);
    // With the card each choice pays at once. The phone is not asked, and the choices are not
    // counted, so the second one brings no offer.
    for (int i = 0; i < 3; i++) EXPECT_EQ(Choose(), "");
    EXPECT_EQ(rewards, 3);
    EXPECT_EQ(Game().activitygiftpushcounter().todaychoosewatchtime(), 0);
}
