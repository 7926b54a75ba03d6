/*
 * Runs PurchaseMgr against a phone and a web service that are both played by the tests. PhoneNotes
 * collects the calls the game makes to the phone and tells it the phone's messages, while
 * Http::standIn answers the requests. A purchase goes from Purchase over a PayOrder request to a
 * "purchase" call, then from the receipt over VerifyPay to Event_PurchaseCompleted, and ends with
 * "deleteTicket". TakeCalls empties the collection, so a test drops the calls of its preparation
 * before it checks the next step. The tests at the end hand replies of a game server straight to
 * the callbacks.
 */
#include "Scripts/Game/SDK/PurchaseMgr.h"

#include "Engine/Device/Files.h"
#include "Engine/Device/Http.h"
#include "OrbFramework/Module/NetMgr/GameNetMgr.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/ThreadMgr/FiberUtil.h"
#include "OrbFramework/Util/GameConfig.h"
#include "Scripts/Game/Manage/GameAnalysisMgr.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/Manage/LaunchMgr.h"
#include "Scripts/Support/NewPlayer.h"
#include "Scripts/Support/PhoneNotes.h"

#include <gameNetwork.pb.h>
#include <map>
#include <recharge.pb.h>

using namespace Game;
using namespace Engine;

namespace {

// Greater than 4,294,967,295, so an order number that is cut to 32 bits anywhere on the way no
// longer matches.
constexpr int64_t largeId = 5'000'000'000;

// A released build whose web service answers from a list, by the last word of the address.
class PurchaseMgrTest : public NewPlayer {
protected:
    PurchaseMgrTest() {
        OrbFramework::ResMgr::Initialize();
        OrbFramework::GameConfig::Config.buildType = OrbFramework::GamePackageType::Release;
        Http::standIn = [this](const HttpRequest& request) {
            HttpResponse response;
            response.result = HttpResult::Success;
            response.status = 200;
            // A word without a list gets an empty one here, and with it the plain success below.
            auto& answer = answers[request.url.substr(request.url.rfind('/') + 1)];
            response.body = answer.empty() ? R"({"Code":200})" : answer.front();
            // The last answer stays and is repeated. PayOrder gives 5000000000 to the first
            // request and 5000000001 to all later ones, unless a test sets another list.
            if (answer.size() > 1) answer.erase(answer.begin());
            return response;
        };
        answers["PayOrder"] = {R"({"Code":200,"Data":{"OrderId":5000000000}})",
                               R"({"Code":200,"Data":{"OrderId":5000000001}})"};
        PurchaseMgr::Event_PurchaseCompleted.Add(
            [this](const recharge::OrderItemInfo& item) { bought.push_back(static_cast<int>(item.value())); });
    }
    // The message alone only starts things. The time that runs afterwards lets the requests and
    // events it causes come to an end before the caller checks them.
    void Tell(std::string_view message, std::string_view text = {}) {
        phone.Tell(message, text);
        Run(.2);
    }
    void Buy(int purchase) {
        PurchaseMgr::Purchase(recharge::Diamond, purchase, 101);
        Run(.2);
    }
    void BuyOnce(recharge::RechargeItemType type, int purchase) {
        PurchaseMgr::Purchase(type, purchase);
        Run(.2);
    }
    // The receipt names player 7 even after LoginAs(8), so it can arrive while another account is
    // playing. Its text "paper" is what a test looks for in the log.
    void SendReceipt(int64_t order) {
        Tell("PurchaseVerifyOrder", R"({"orderID":")" + std::to_string(order) + R"(","userId":"7","receipt":"paper"})");
    }
    std::vector<std::string> TakeCalls() { return phone.TakeCalls(); }
    // Saving comes first, while the account still has its old id. Changed before that, the state
    // would be written as the new player's.
    void LoginAs(int userId) {
        GameMgr::SaveData();
        Account().set_userid(userId);
        RestartFromDisk();
    }

    PhoneNotes phone;
    // Assigning a list during a test replaces whatever answers were still unused.
    std::map<std::string, std::vector<std::string>> answers;
    // The values of the granted items in the order of granting, so a double grant shows as a
    // second entry.
    std::vector<int> bought;
};

using Calls = std::vector<std::string>;

}

// Two orders are open at once: 5000000000 for 101 and 5000000001 for 102. The first receipt comes
// after 102 was ordered and must still bring 101, so the item has to be found by the order number
// and not by the latest purchase.
TEST_F(PurchaseMgrTest, AReceiptBringsWhatItsOwnOrderWasFor) {
    Buy(101);
    EXPECT_EQ(TakeCalls(), Calls{"purchase 7 5000000000 lanterncity.101.60_gems"});
    EXPECT_TRUE(PurchaseMgr::Purchasing);
    Buy(102);  // refused: one at a time
    EXPECT_TRUE(TakeCalls().empty());

    // Lifts the block without delivering or forgetting the first order. Without this the second
    // Buy would be refused like the one above.
    PurchaseMgr::EndPurchase();
    Buy(102);
    TakeCalls();
    SendReceipt(largeId);
    EXPECT_EQ(bought, std::vector{101});
    EXPECT_EQ(TakeCalls(), Calls{"deleteTicket 5000000000"});
    EXPECT_EQ(Account().recharge(), 6);
    EXPECT_GT(Account().lastpurchasetime(), 0);

    // The second order was made before the restart, so its record has to outlast the running game.
    Restart();
    SendReceipt(largeId + 1);
    SendReceipt(largeId + 1);  // granted once
    EXPECT_EQ(bought, (std::vector{101, 102}));
    // Three receipts were sent by now, and none may leave its text in the log.
    EXPECT_EQ(CountLogged("paper"), 0);
}

// The handler that throws stands between the fixture's own, which notes 101, and a last one, which
// notes 0. Both entries must appear, and the exception must not leave the purchase block behind.
TEST_F(PurchaseMgrTest, AFailingFeatureTakesNothingFromTheOthers) {
    ExpectError("broken shop");
    PurchaseMgr::Event_PurchaseCompleted.Add([](const auto&) { throw std::runtime_error("broken shop"); });
    PurchaseMgr::Event_PurchaseCompleted.Add([this](const auto&) { bought.push_back(0); });
    Buy(101);
    SendReceipt(largeId);
    EXPECT_EQ(bought, (std::vector{101, 0}));
    EXPECT_TRUE(PurchaseMgr::CanStartPurchase());
}

// The ticket on the phone is the proof of payment. It may go only after the grant has reached the
// disk, because a kill before that would lose both the goods and the proof.
TEST_F(PurchaseMgrTest, APaidOrderWaitsForThePlayerAndTheDisk) {
    Buy(101);
    TakeCalls();
    // While LoginData is null there is no player to grant to. The receipt must then be left alone,
    // without a deleteTicket, so that the phone can report the order again.
    auto records = std::exchange(LaunchMgr::LoginData, nullptr);  // a relaunch runs
    SendReceipt(largeId);
    EXPECT_TRUE(bought.empty() && TakeCalls().empty());
    LaunchMgr::LoginData = records;

    // A plain file takes the place of the folder, so no save can be written into it.
    Files::Replace(folder / "Saves", "in the way");
    answers["QueryOrder"] = {R"({"Code":200,"Data":{"Status":9}})"};
    // The first message grants the order in memory. The second finds it granted already, and
    // neither deletes the ticket, as nothing is saved yet.
    Tell("CheckUnfinishedOrders", "5000000000");
    Tell("CheckUnfinishedOrders", "5000000000");
    EXPECT_EQ(bought, std::vector{101}) << "granted once";
    EXPECT_TRUE(TakeCalls().empty());
    Files::Delete(folder / "Saves");
    // The first save that succeeds is also what sends the delayed deleteTicket.
    GameMgr::SaveData();  // the next one that comes by itself
    EXPECT_EQ(TakeCalls(), Calls{"deleteTicket 5000000000"});
    // Now the grant is known from the disk alone, and the same order must still bring nothing
    // more.
    RestartFromDisk();
    Tell("CheckUnfinishedOrders", "5000000000");
    EXPECT_EQ(bought, std::vector{101});
}

TEST_F(PurchaseMgrTest, NothingIsPaidThatTheDiskDoesntRemember) {
    // A folder that isn't empty stands where the new preferences would be written, so the order
    // can't be recorded. The phone must then not be asked for payment, since a restart would know
    // nothing of that order, and the purchase block has to be lifted again.
    Files::EnsureFolder(folder / "preferences.json.new/in the way");
    Buy(101);
    EXPECT_TRUE(TakeCalls().empty());
    EXPECT_TRUE(PurchaseMgr::CanStartPurchase());
}

// Both ways in which a paid order can arrive are tried while player 8 is logged in: the phone's
// list and the receipt. Neither may grant it or delete its ticket, so that player 7 still gets it
// after coming back.
TEST_F(PurchaseMgrTest, AnOrderWaitsForItsOwnAccount) {
    answers["QueryOrder"] = {R"({"Code":200,"Data":{"Status":9}})"};
    Buy(101);
    TakeCalls();
    LoginAs(8);
    Tell("CheckUnfinishedOrders", "5000000000");
    SendReceipt(largeId);
    EXPECT_TRUE(bought.empty() && TakeCalls().empty());
    LoginAs(7);
    Tell("CheckUnfinishedOrders", "5000000000");
    EXPECT_EQ(bought, std::vector{101});
    EXPECT_EQ(TakeCalls(), Calls{"deleteTicket 5000000000"});
}

TEST_F(PurchaseMgrTest, ALoginEndsWhatWasUnderWay) {
    // Calls Purchase directly because Buy would let time run. The order is still on its way when
    // the other player logs in.
    PurchaseMgr::Purchase(recharge::Diamond, 101);
    LoginAs(8);
    Run(.2);
    EXPECT_TRUE(TakeCalls().empty()) << "another player is asked to pay";
    PurchaseMgr::CheckTickets({largeId});
    // Stops the lookup that CheckTickets has begun before it can finish and clean up after itself.
    // The restart has to make purchases possible all the same.
    OrbFramework::FiberUtil::DoStopAllFiber();  // a lost connection: no answer comes
    Restart();
    EXPECT_TRUE(PurchaseMgr::CanStartPurchase());
}

// An order this game never made, a message without user and receipt, and a text that isn't JSON.
// No deleteTicket may follow, or a payment nobody has delivered would lose its proof.
TEST_F(PurchaseMgrTest, AnUnknownOrderKeepsItsTicket) {
    SendReceipt(123);
    Tell("PurchaseVerifyOrder", R"({"orderID":"123"})");
    Tell("PurchaseVerifyOrder", "no object");
    EXPECT_TRUE(bought.empty() && TakeCalls().empty());
}

TEST_F(PurchaseMgrTest, ARefusedReceiptOrOrderBringsNothing) {
    answers["VerifyPay"] = {R"({"Code":500,"Message":"no"})"};
    Buy(101);
    SendReceipt(largeId);
    EXPECT_TRUE(bought.empty());
    answers["PayOrder"] = {R"({"Code":500})"};
    // Drops the calls of the refused receipt, so that the check below sees just the two purchases
    // for which no order comes about.
    TakeCalls();
    Buy(101);
    Buy(99999);  // in no table
    EXPECT_TRUE(TakeCalls().empty());
    EXPECT_TRUE(PurchaseMgr::CanStartPurchase() && !PurchaseMgr::IsPayBegin());
}

TEST_F(PurchaseMgrTest, AFailedPaymentLetsThePlayerGoOn) {
    int cancelled = 0;
    PurchaseMgr::Event_PurchaseCancel.Add([&] { cancelled++; });
    // The code comes as a number, as a string, and in a text that can't be read at all. Each must
    // end the purchase and raise the cancel event once, which makes 3.
    for (const char* failure : {R"({"Code":7,"Msg":"owned"})", R"({"Code":"2","Msg":""})", "broken"}) {
        Buy(101);
        Tell("PurchaseFailed", failure);
        EXPECT_TRUE(PurchaseMgr::CanStartPurchase());
    }
    EXPECT_EQ(cancelled, 3);
}

// Order 5000000000 is cancelled, so the second tap may ask for payment again, with 5000000001. Its
// receipt fails at the first VerifyPay answer. The third tap finds that order open, and Status 1
// from QueryOrder leads to "continueTicket" in place of a new payment. The second VerifyPay answer
// then grants 402 once.
TEST_F(PurchaseMgrTest, WhatIsSoldOnceIsPaidOnce) {
    answers["VerifyPay"] = {R"({"Code":500})", R"({"Code":200})"};
    answers["QueryOrder"] = {R"({"Code":200,"Data":{"Status":1}})"};
    BuyOnce(recharge::Pass, 402);
    Tell("PurchaseFailed", R"({"Code":"2","Msg":"changed my mind"})");
    TakeCalls();
    BuyOnce(recharge::Pass, 402);
    EXPECT_EQ(TakeCalls(), Calls{"purchase 7 5000000001 lanterncity.402.gilded_journal"});
    SendReceipt(largeId + 1);  // the web service is away

    BuyOnce(recharge::Pass, 402);
    EXPECT_EQ(TakeCalls(), Calls{"continueTicket 5000000001"}) << "another try to deliver it, no second payment";
    SendReceipt(largeId + 1);
    EXPECT_EQ(bought, std::vector{402});
}

// The phone reports what was paid when it comes to it, and sends a receipt when asked. The web service is away.
TEST_F(PurchaseMgrTest, WhoWasPayingWhenTheGameWasKilledIsntAskedAgain) {
    // Neither reply can be read, so the game has to decide from the phone's news alone.
    answers["VerifyPay"] = answers["QueryOrder"] = {"no answer"};
    enum News { None, Report, Receipt };
    // Each case buys, restarts from the disk and buys the same again. The news of the first
    // payment comes before the second tap, after it as a report or as a receipt, or not at all.
    // Only 704, which hears nothing, may be asked to pay a second time.
    const struct {
        int purchase;
        News beforeTheTap, afterIt;
        bool isAskedToPay;
    } cases[] = {
        {701, Report, None, false}, {702, None, Report, false}, {703, None, Receipt, false}, {704, None, None, true}};
    for (int64_t order = largeId; const auto& [purchase, beforeTheTap, afterIt, isAskedToPay] : cases) {
        SCOPED_TRACE(purchase);
        auto hear = [&](News news) {
            if (news == Report) Tell("CheckUnfinishedOrders", std::to_string(order));
            if (news == Receipt) SendReceipt(order);
        };
        // Every case has two numbers of its own, 5000000000 and 5000000001 for the first, so news
        // about one case can't match an order of another. Doubled braces are fmt's way to write a
        // single one.
        answers["PayOrder"] = {fmt::format(R"({{"Code":200,"Data":{{"OrderId":{}}}}})", order),
                               fmt::format(R"({{"Code":200,"Data":{{"OrderId":{}}}}})", order + 1)};
        BuyOnce(recharge::LevelPass, purchase);
        RestartFromDisk();
        hear(beforeTheTap);
        TakeCalls();
        BuyOnce(recharge::LevelPass, purchase);
        hear(afterIt);
        // Long enough for the game to give up waiting for the phone. Without that wait 704 would
        // not yet have got its second "purchase" call.
        Run(4);
        EXPECT_EQ(std::ranges::any_of(TakeCalls(), [](const auto& call) { return call.starts_with("purchase"); }),
                  isAskedToPay);
        order += 2;
    }
}

// The answers are used up in the order of the numbers. 5000000000 gets Status 9 and
// "deleteTicket", 2 gets Status 1 and "continueTicket", while Status 77, Code 500 and a reply
// without data lead to no call for 3, 4 and 5.
TEST_F(PurchaseMgrTest, UnfinishedOrdersAreLookedUpOneAfterTheOther) {
    answers["QueryOrder"] = {R"({"Code":200,"Data":{"Status":9}})", R"({"Code":200,"Data":{"Status":1}})",
                             R"({"Code":200,"Data":{"Status":77}})", R"({"Code":500})", R"({"Code":200})"};
    Tell("CheckUnfinishedOrders", "5000000000,2,3,4,5");
    Run(1);
    EXPECT_EQ(TakeCalls(), (Calls{"deleteTicket 5000000000", "continueTicket 2"}));
    EXPECT_FALSE(PurchaseMgr::IsRestoring());
    // An empty list, one with a word in it and one that ends with a comma.
    for (const char* broken : {"", "5,x", "5,"}) Tell("CheckUnfinishedOrders", broken);
    EXPECT_TRUE(TakeCalls().empty());
    // The unreadable answer for 2 must stop the walk. If 3 were still asked, it would get Status 9
    // and a call would show up.
    answers["QueryOrder"] = {"no answer", R"({"Code":200,"Data":{"Status":9}})"};
    Tell("CheckUnfinishedOrders", "2,3");
    EXPECT_TRUE(TakeCalls().empty()) << "the others wait for a better network";
    EXPECT_FALSE(PurchaseMgr::IsRestoring());
}

// Every message is tried with a whole object and with one that breaks off inside a string. The
// second takes the way of unreadable text, where a log line that quotes the input would give the
// token away.
TEST_F(PurchaseMgrTest, ThePhonesWordsShowNoSecret) {
    for (const char* message : {"LoginIntentCallback_Successful", "LoginIntentCallback_Failed", "PurchaseVerifyOrder",
                                "PurchaseFailed", "PurchaseSuccessed", "EndPurchase", "LogMessage"})
        for (const char* text :
             {R"({"id":"1","token":"hidden","receipt":"hidden","purchaseToken":"hidden"})", R"({"token":"hidden)"}) {
            Tell(message, text);
            ASSERT_EQ(CountLogged("hidden"), 0) << message;
        }
    // Plain words of the phone do reach the log, so the zeros above don't come from a log that is
    // silent.
    Tell("LogMessage", "words");
    EXPECT_EQ(CountLogged("android端发送日志：words"), 1);
}

TEST_F(PurchaseMgrTest, AnAdvertisementWithoutRewardOpensTheShopsAgain) {
    for (const char* end : {"OnAdsClosed", "OnAdsFailedToShow"}) {
        // Set by hand in place of showing an advertisement, as it is the same flag that blocks the
        // shops.
        PurchaseMgr::Purchasing = true;
        Tell(end);
        EXPECT_TRUE(PurchaseMgr::CanStartPurchase());
    }
}

// ---- with a game server ----

namespace {

// Builds a reply as it would come from the connection. A code other than 0 makes it unsuccessful,
// but the body is filled in either way.
template <class Reply>
OrbFramework::InteractiveData ReplyWith(const Reply& reply, int code = 0) {
    OrbFramework::InteractiveData data;
    data.responseCode = code;
    data.successful = code == 0;
    data.responseBytes = reply.SerializeAsString();
    return data;
}

}

// An item with the value 9999 is neither granted nor cleared away. Of the three replies after it,
// code 1 brings nothing, the first 0 grants 102 and the second 0 finds it granted. The ticket is
// deleted for both successful replies, in case the first call was lost, but the grant and the
// three counted events happen once.
TEST_F(PurchaseMgrTest, AGameServersReceiptIsGrantedAndReportedOnce) {
    GameAnalysisMgr::Initialize();
    std::string reported;
    GameAnalysisMgr::Event_Counted.Add([&](const gameNetwork::GameAnalysisDataEvent& event) {
        reported += event.analysisname() + " " + std::to_string(event.count()) + ", ";
    });
    recharge::VerificationResponse verified;
    verified.set_orderid("5000000000");
    verified.mutable_order()->set_type(recharge::Diamond);
    verified.mutable_order()->set_value(102);
    verified.mutable_order()->set_identifier(102);
    auto unknown = verified;
    unknown.mutable_order()->set_value(9999);
    auto later = ReplyWith(unknown);
    PurchaseMgr::VerifyOrderCallBack(later);
    EXPECT_TRUE(bought.empty() && TakeCalls().empty());
    for (int code : {1, 0, 0}) {
        // The callback takes the reply by reference and changes it, so each round needs a fresh
        // one. Code 1 comes in as unsuccessful and has to leave as successful.
        auto reply = ReplyWith(verified, code);
        PurchaseMgr::VerifyOrderCallBack(reply);
        EXPECT_TRUE(reply.successful) << "the connection stays";
    }
    EXPECT_EQ(bought, std::vector{102});
    EXPECT_EQ(Account().recharge(), 12);
    EXPECT_EQ(reported, "USD 1, purchase_verified 102, paid_12_yuan 1, ");
    EXPECT_EQ(TakeCalls(), (Calls{"deleteTicket 5000000000", "deleteTicket 5000000000"}));
}

// The reply carries just an order number. That the phone is asked for 101 comes from the purchase
// that Buy has left under way. A refused order has to end that purchase without a call to the
// phone.
TEST_F(PurchaseMgrTest, AGameServersOrderIsPaidOrEndsThePurchase) {
    recharge::CreateOrderResponse created;
    created.set_orderid("5000000007");
    Buy(101);
    TakeCalls();
    auto order = ReplyWith(created), refused = ReplyWith(created, 601);
    PurchaseMgr::CreateOrderCallBack(order);
    EXPECT_EQ(TakeCalls(), Calls{"purchase 7 5000000007 lanterncity.101.60_gems"});
    PurchaseMgr::CreateOrderCallBack(refused);
    EXPECT_TRUE(refused.successful && PurchaseMgr::CanStartPurchase() && TakeCalls().empty());
}
