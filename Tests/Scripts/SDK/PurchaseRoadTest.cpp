/*
 * Compares what a player owns before and after a purchase, also when the game is killed on the
 * way. PurchaseTest turns the difference into text and uses a build that delivers at once.
 * PurchaseRoadTest plays the web service and the store, and copies the saved files whenever the
 * game talks to one of them. Each copy is later put back and played to its end, and must lead to
 * the same gain. The ticket and the order's status live outside the game, so they are kept with
 * each copy and return with it.
 */
#include "Engine/Device/Files.h"
#include "Engine/Device/Http.h"
#include "Engine/Device/Preferences.h"
#include "OrbFramework/Util/GameConfig.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/MonthCardNewModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"
#include "Scripts/Game/UI/LevelPassUI/LevelPassModel.h"
#include "Scripts/Game/UI/PassUI/PassModel.h"
#include "Scripts/Support/NewPlayer.h"
#include "Scripts/Support/PhoneNotes.h"

#include <gameNetworkData.pb.h>
#include <recharge.pb.h>

using namespace Game;
using namespace Engine;

namespace {

// What each kind of purchase delivers, to one player in this order.
constexpr struct {
    recharge::RechargeItemType type;
    int purchase;
    // Written as GainedSince writes it. The rows build on each other: 101 brings 120 gems the
    // first time and 60 the second, so moving a row can change what others gain.
    const char* gained;
} kinds[] = {
    {recharge::Diamond, 101, "gems 120, VIP points 6"},  // the first time
    {recharge::Diamond, 101, "gems 60, VIP points 6"},
    {recharge::MonthCard, 301, "gems 300, card days 30, VIP points 30"},
    {recharge::MonthCard, 301, "gems 300, card days 30, VIP points 30"},
    {recharge::Pass, 401, "growth columns 1, VIP points 30"},
    {recharge::LevelPass, 704, "level columns 1, seats 1, VIP points 68"},  // the seat is that of VIP 3
    {recharge::PurchaseGift, 501, "top-ups 1, VIP points 6"},
    {recharge::FirstGift, 901, "gems 60, parcels 100, first gifts 1, seats 1, VIP points 6"},
    {recharge::RecommendGift, 2105, "gems 51, recruit tokens 13, VIP points 6"},
    {recharge::RecommendGift, 2601, "card days 7, VIP points 12"},
    {recharge::RecommendGift, 1101, "parcels 380, VIP points 6"},  // of the chest fest
};

// What changes hands, as "gems 60, VIP points 6".
class PurchaseTest : public NewPlayer {
protected:
    using Holdings = std::vector<std::pair<std::string, int64_t>>;

    // In this build Purchase delivers before it returns, without a phone or a web service, so a
    // test can compare right after the call.
    PurchaseTest() { OrbFramework::GameConfig::Config.buildType = OrbFramework::GamePackageType::Dev; }

    // The entries must come in the same order at every call, because GainedSince compares them by
    // position.
    Holdings Held() {
        auto attribute = [](int type) { return PlayerModel::GetPlayerAttribute(type); };
        return {{"gems", attribute(gameNetworkData::Banknote)},
                {"parcels", attribute(gameNetworkData::Box)},
                {"recruit tokens", attribute(gameNetworkData::RecruitTicket)},
                {"card days", MonthCardNewModel::GetRemainingDays()},
                {"growth columns", Game().purchasedpasstype_size()},
                {"level columns", Game().purchasedlevelpass_size()},
                {"top-ups", static_cast<int64_t>(Game().firstgiftbuytime().size())},
                {"first gifts", Game().isfirstgiftpurchased()},
                {"seats", HeroModel::CurrentMaxSeatCount},
                {"VIP points", Account().recharge()}};
    }
    // Names just what has changed, as now minus before. Gems that go from 0 to 120 and VIP points
    // from 0 to 6 give "gems 120, VIP points 6", and a loss would show as a negative number.
    std::string GainedSince(const Holdings& before) {
        std::string gained;
        const Holdings now = Held();
        for (size_t i = 0; i < now.size(); i++)
            if (now[i].second != before[i].second)
                gained +=
                    fmt::format("{}{} {}", gained.empty() ? "" : ", ", now[i].first, now[i].second - before[i].second);
        return gained;
    }
};

// A released build with a web service and a store. The game may be killed wherever it talks to them.
class PurchaseRoadTest : public PurchaseTest {
protected:
    // A state to go back to: the folder with the copied files, and what the store and the web
    // service knew at that time.
    struct Moment {
        std::string name;
        std::filesystem::path disk;
        bool hasTicket;
        int status;
    };

    // The base constructor has already set the Dev build, so this has to replace it.
    PurchaseRoadTest() {
        OrbFramework::GameConfig::Config.buildType = OrbFramework::GamePackageType::Release;
        Http::standIn = [this](const HttpRequest& request) {
            HttpResponse response;
            response.result = HttpResult::Success;
            response.status = 200;
            response.body = Answer(request.url.substr(request.url.rfind('/') + 1));
            return response;
        };
        // The event comes after the grant and before the save, which makes it the one place to
        // catch that state.
        PurchaseMgr::Event_PurchaseCompleted.Add([this](const auto&) { Remember("granted, not saved"); });
    }

    // The status changes before the moment is taken. A kill there leaves a service that has
    // accepted the receipt and a game that never heard of it, and the replay has to learn it from
    // a later question.
    std::string Answer(const std::string& call) {
        if (call == "VerifyPay") {
            status = recharge::Finish;
            Remember("the receipt is accepted");
        }
        if (call == "PayOrder") return fmt::format(R"({{"Code":200,"Data":{{"OrderId":{}}}}})", order);
        return fmt::format(R"({{"Code":200,"Data":{{"Status":{}}}}})", status);
    }

    void Remember(const std::string& name) {
        // While the moments are replayed, LetStoreAnswer comes through here again. Adding to the
        // vector then would break the loop that is walking over it.
        if (!isRecording) return;
        // The order is part of the folder's name because the list is emptied for each kind and its
        // numbers start at 0 again.
        moments.push_back({name, folder / fmt::format("moment{}-{}", order, moments.size()), hasTicket, status});
        std::filesystem::create_directories(moments.back().disk);
        for (const char* part : {"Saves", "preferences.json"})
            std::filesystem::copy(folder / part, moments.back().disk / part, std::filesystem::copy_options::recursive);
    }
    void GoBackTo(const Moment& moment) {
        for (const char* part : {"Saves", "preferences.json"}) {
            // Removed first, since files written after the moment would otherwise survive beside
            // the copied ones.
            std::filesystem::remove_all(folder / part);
            std::filesystem::copy(moment.disk / part, folder / part, std::filesystem::copy_options::recursive);
        }
        hasTicket = moment.hasTicket;
        status = moment.status;
        // Comes last, so that the game loads the files that were just put back.
        RestartFromDisk();
    }

    // The files are written one after the other.
    void AddHalfSavedMoments() {
        // In the order in which they are saved. The 7 is the id of the player.
        const std::array files = {"Saves/GameData_7.sv", "Saves/AccountData_7.sv"};
        for (size_t count : {1, 2}) {
            Moment moment{fmt::format("{} files are saved", count), folder / fmt::format("half{}-{}", order, count),
                          true, recharge::Finish};
            // Starts from moment 2, granted but not saved, and takes the first files from moment
            // 3, where all is saved. With a count of 1 the game data is new and the account old.
            // With 2 both are new, and just preferences.json is still old.
            std::filesystem::copy(moments[2].disk, moment.disk, std::filesystem::copy_options::recursive);
            for (size_t i = 0; i < count; i++)
                std::filesystem::copy(moments[3].disk / files[i], moment.disk / files[i],
                                      std::filesystem::copy_options::overwrite_existing);
            moments.push_back(moment);
        }
    }

    // The store takes the money and keeps a ticket until the goods are delivered.
    void LetStoreAnswer() {
        // Goes on until a round brings no call, because each answer can lead the game to call
        // again.
        for (bool isBusy = true; isBusy;) {
            Run(.3);
            isBusy = false;
            for (const std::string& call : phone.TakeCalls()) {
                isBusy = true;
                if (call.starts_with("deleteTicket")) {
                    // Taken while the ticket still exists, as if the game were killed before the
                    // phone could act on the call.
                    Remember("saved, with its ticket");
                    hasTicket = false;
                    continue;
                }
                // The space keeps other calls out. "continueTicket" also gets a receipt below, but
                // it takes no new money and so makes no ticket.
                if (call.starts_with("purchase ")) hasTicket = true;
                // Taken before the receipt is told, so this state has a payment of which the game
                // knows nothing.
                Remember("paid");
                phone.Tell("PurchaseVerifyOrder",
                           fmt::format(R"({{"orderID":"{}","userId":"7","receipt":"paper"}})", order));
            }
        }
    }

    PhoneNotes phone;
    int64_t order = 5'000'000'000;
    bool isRecording = true, hasTicket = false;
    // Stays at Wait until VerifyPay is called, and is what every question except PayOrder is
    // answered with.
    int status = recharge::Wait;
    std::vector<Moment> moments;
};

}

TEST_F(PurchaseTest, EachKindDeliversWhatWasPaidFor) {
    for (const auto& [type, purchase, gained] : kinds) {
        SCOPED_TRACE(purchase);
        const Holdings before = Held();
        PurchaseMgr::Purchase(type, purchase);
        EXPECT_EQ(GainedSince(before), gained);
        EXPECT_TRUE(PurchaseMgr::CanStartPurchase());
    }
}

TEST_F(PurchaseTest, AKillBetweenTheTwoSavesIsMadeUpForWithoutAPaymentToo) {
    GameMgr::SaveData();
    const Holdings before = Held();
    const std::filesystem::path account = folder / "Saves/AccountData_7.sv", orders = folder / "preferences.json";
    std::string oldAccount = Files::Read(account).value(), oldOrders;
    // Reads the orders at the moment of the grant, when the file doesn't yet say that this one is
    // delivered.
    PurchaseMgr::Event_PurchaseCompleted.Add([&](const auto&) { oldOrders = Files::Read(orders).value(); });
    PurchaseMgr::Purchase(recharge::Diamond, 101);
    // Writes out what is still pending, so that no later write covers the old text that is put
    // back below.
    Engine::Preferences::Flush();

    // The account and the orders become old again while the game data stays new. That is a kill
    // after the first save: the 120 gems are on the disk, but the VIP points are not.
    Files::Replace(account, oldAccount);
    Files::Replace(orders, oldOrders);
    RestartFromDisk();
    EXPECT_EQ(GainedSince(before), "gems 120");
    // Finds the open order and has to add just the missing part. Granting all of it again would
    // bring more gems too.
    PurchaseMgr::InitPurchaseModel();
    Run(.1);
    EXPECT_EQ(GainedSince(before), "gems 120, VIP points 6");
}

TEST_F(PurchaseTest, AnOrderThatTheDiskDoesntForgetIsDeliveredOnce) {
    GameMgr::SaveData();
    const Holdings before = Held();
    // From the grant on, the preferences can't be written, but the saves can. After the restart
    // the order still looks open, so the saves themselves must tell that it was delivered.
    PurchaseMgr::Event_PurchaseCompleted.Add(
        [this](const auto&) { Files::EnsureFolder(folder / "preferences.json.new/in the way"); });
    PurchaseMgr::Purchase(recharge::Diamond, 101);
    GameMgr::SaveData();
    RestartFromDisk();
    PurchaseMgr::InitPurchaseModel();
    Run(.1);
    EXPECT_EQ(GainedSince(before), "gems 120, VIP points 6");
}

TEST_F(PurchaseTest, AColumnOfAPassIsSoldOnce) {
    const Holdings before = Held();
    // The second round comes after a restart and must sell nothing. Another sale would raise the
    // columns above 1 and the points above 60.
    for (int i = 0; i < 2; i++) {
        PassModel::Purchase(PassPurchaseType::First);
        LevelPassModel::Purchase(LevelPassType::HeroPass, PassPurchaseType::First);
        Restart();
    }
    EXPECT_EQ(GainedSince(before), "growth columns 1, level columns 1, VIP points 60");
}

TEST_F(PurchaseRoadTest, ACancelledOrderLeavesAnEarlierOneThatMayBePaid) {
    GameMgr::SaveData();
    PurchaseMgr::Purchase(recharge::Pass, 401);
    Run(.3);
    RestartFromDisk();  // while he paid
    // Keeps 5000000000 as the first order, while the web service gives 5000000001 to the next one.
    const std::string paid = std::to_string(order++);
    PurchaseMgr::Purchase(recharge::Pass, 401);
    Run(4);  // the phone says nothing of the first one, so there is a second
    phone.Tell("PurchaseFailed", R"({"Code":"2","Msg":"changed my mind"})");
    Run(.5);
    phone.TakeCalls();
    // The cancellation was about the second order. The first may still have been paid, so this tap
    // has to ask the phone for its ticket and must not forget it together with the other.
    PurchaseMgr::Purchase(recharge::Pass, 401);
    Run(.3);
    EXPECT_TRUE(std::ranges::count(phone.TakeCalls(), "continueTicket " + paid));
}

TEST_F(PurchaseRoadTest, AKillAtAnyStepCostsNothing) {
    for (const auto& [type, purchase, gained] : kinds) {
        SCOPED_TRACE(purchase);
        const Holdings before = Held();
        // The copies are made from the files, so the state before the purchase must be in them.
        GameMgr::SaveData();
        moments.clear();
        isRecording = true;
        status = recharge::Wait;
        order++;
        PurchaseMgr::Purchase(type, purchase);
        LetStoreAnswer();
        EXPECT_EQ(GainedSince(before), gained);
        EXPECT_FALSE(hasTicket);

        isRecording = false;
        // Paid, accepted, granted and saved, in this order. AddHalfSavedMoments picks the last two
        // by their position.
        EXPECT_EQ(moments.size(), 4u);
        AddHalfSavedMoments();
        // Six replays for each kind, four recorded and two put together. Each ends with the goods
        // delivered once, so the next kind starts from the same holdings as without a kill.
        for (const Moment& moment : moments) {
            SCOPED_TRACE(moment.name);
            GoBackTo(moment);
            // In all six states the ticket still exists, so the phone would report this order at
            // the next start.
            phone.Tell("CheckUnfinishedOrders", std::to_string(order));
            LetStoreAnswer();
            EXPECT_EQ(GainedSince(before), gained);
            EXPECT_FALSE(hasTicket);
        }
    }
}
