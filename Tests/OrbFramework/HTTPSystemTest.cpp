/*
 * Sends the account and payment requests to a local server and checks both directions: the path
 * and JSON that go out, and what the player and the caller get back. Screen hooks and result
 * callbacks write to the same text, events, so the tests also pin down their order. A test sets
 * the answer, makes the call and lets Finish run frames until a callback has come.
 */
#include "OrbFramework/Module/NetMgr/HTTPSystem.h"

#include "Engine/Device/Device.h"
#include "OrbFramework/Module/NetMgr/ServerSettings.h"
#include "OrbFramework/Util/Format.h"
#include "OrbFramework/Util/GameConfig.h"
#include "OrbFramework/Util/GameLink.h"
#include "Support/LoopbackServer.h"
#include "Support/NetworkTest.h"

#include <mutex>

using namespace OrbFramework;

// What the player sees and the callbacks get, in order, as one text.
class HTTPSystemTest : public NetworkTest {
protected:
    HTTPSystemTest() {
        Engine::Device::Install({.packageId = "com.lanternwatch.game"});
        ServerSettings::Get().webApi = server.Url("");
        GameLink::ShowWaiting = [this] { events += "wait "; };
        GameLink::HideWaiting = [this] { events += "answered "; };
        GameLink::ShowToast = [this](const std::string& text) { events += "toast:" + text + " "; };
        GameLink::SetUserId = [this](int id) { events += "user:" + std::to_string(id) + " "; };
        GameLink::GetDeviceTag = [] { return "|tag|"; };
        GameLink::GetUserId = [] { return 42; };
    }
    // Writes the values as "(True 3)": each is followed by a space, and the last space is turned
    // into the closing bracket. It therefore needs at least one value.
    template <class... Values>
    void Note(Values... values) {
        calls++;
        events += "(";
        ((events += ToText(values) + " "), ...);
        events.back() = ')';
    }
    std::function<void(bool)> Keep() {
        return [this](bool isSuccess) { Note(isSuccess); };
    }
    // Waits for at least one callback, then resets the count and empties the text, so several
    // calls can be checked one after the other in the same test.
    std::string Finish() {
        EXPECT_TRUE(WaitFor([this] { return calls > 0; }));
        calls = 0;
        return std::exchange(events, "");
    }

    // Both are declared before the server that uses them, so they exist before it starts and until
    // it has stopped.
    std::string answer, seen;
    LoopbackServer server{[this](const std::string& request) {
        seen = request;
        // An empty answer sends no HTTP response at all, which the caller must experience as a
        // failed transfer and not as a refusal.
        return answer.empty() ? "" : LoopbackServer::Ok(answer);
    }};
    std::string events;
    int calls = 0;
};

TEST_F(HTTPSystemTest, SendsWhatTheServerExpects) {
    answer = R"({"Code":200})";
    struct Case {
        std::function<void()> call;
        std::string path, body;
    };
    // Two cases go beyond the plain form: the order number given as text is sent as a JSON number
    // that needs more than 32 bits, and the quote inside the receipt has to be escaped.
    for (const Case& expected : {
             Case{[this] { HTTPSystem::RoleUserLogin(7, Keep()); }, "RoleUserLogin",
                  R"({"UserId":7,"PlantFormId":"","PlantFormType":1,"DeviceCode":"|tag|"})"},
             Case{[this] { HTTPSystem::RequestVersionVerify(Keep()); }, "VerifyVersion",
                  R"({"VersionCode":"","PackageName":"com.lanternwatch.game"})"},
             Case{[this] { HTTPSystem::RequestCreateOrder(4.99, 3, [this](bool s, int64_t id) { Note(s, id); }); },
                  "PayOrder", R"({"AccId":"","ServerId":"","RId":42,"Amount":4.99,"TransactionId":3,"PayType":2})"},
             Case{[this] { HTTPSystem::RequestPayVerify("9000000000", "r\"1", Keep()); }, "VerifyPay",
                  R"({"OrderId":9000000000,"PurchaseReceipt":"r\"1"})"},
             Case{[this] { HTTPSystem::RequestCheckOrder(5, [this](bool s, int status) { Note(s, status); }); },
                  "QueryOrder", R"({"OrderId":5})"},
             Case{[this] { HTTPSystem::RequestCancelOrder(5, Keep()); }, "CancelOrder", R"({"OrderId":5})"},
         }) {
        expected.call();
        // The answer proves that the request has arrived, so seen can be read afterwards.
        Finish();
        EXPECT_TRUE(seen.starts_with("POST /api/Member/" + expected.path + " HTTP")) << seen;
        EXPECT_TRUE(seen.ends_with("\r\n\r\n" + expected.body)) << seen;
        EXPECT_NE(seen.find("Content-Type: application/json; charset=utf-8\r\n"), seen.npos) << seen;
    }
}

TEST_F(HTTPSystemTest, TellsTheOutcome) {
    auto login = [this] { HTTPSystem::RoleUserLogin(7, Keep()); };
    auto version = [this] { HTTPSystem::RequestVersionVerify(Keep()); };
    auto create = [this] { HTTPSystem::RequestCreateOrder(1, 3, [this](bool s, int64_t id) { Note(s, id); }); };
    auto verify = [this] { HTTPSystem::RequestPayVerify("5", "receipt", Keep()); };
    auto check = [this] { HTTPSystem::RequestCheckOrder(5, [this](bool s, int status) { Note(s, status); }); };
    auto cancel = [this] { HTTPSystem::RequestCancelOrder(5, Keep()); };
    const std::string unseen, refused = R"({"Code":500,"Message":"no"})";
    // hasFailed tells a broken transfer from a refusal by the server, which leaves it false. The
    // default screen text is that of calls that show the waiting sign; order checks and
    // cancellations run without it and use an empty text.
    struct Case {
        std::function<void()> call;
        std::string answer, events;
        bool hasFailed = false;
        std::string screen = "wait answered ";
    };
    int number = 0;
    // User id 4294967297 is 2^32 + 1 and would be cut to 1 in 32 bits, so the login fails instead.
    // A refused version calls back before the toast, whereas login and payment show the toast
    // first. An answer that isn't JSON counts as a failed transfer. A status is passed on even
    // with code 500. Cancelling succeeds with any readable answer, even a refusal, and fails only
    // without one.
    for (const Case& expected : {
             Case{login, R"({"Code":200,"Message":null,"Data":{"UserId":12,"More":[1]}})", "user:12 (True)"},
             Case{login, refused, "toast:no (False)"},
             Case{login, R"({"Code":200,"Data":{"UserId":4294967297}})", "(False)"},
             Case{login, R"({"Code":200})", "(False)"},
             Case{login, R"({"Code":200,"Data":{}})", "(False)"},
             Case{login, "", "(False)", true},
             Case{version, R"({"Code":200})", "(True)"},
             Case{version, refused, "(False)toast:no "},
             Case{version, "", "(False)", true},
             Case{version, "<html>", "(False)", true},
             Case{create, R"({"Code":200,"Data":{"OrderId":9000000000}})", "(True 9000000000)"},
             Case{create, refused, "(False 0)"},
             Case{create, "", "(False 0)", true},
             Case{verify, R"({"Code":200})", "(True)"},
             Case{verify, refused, "toast:no (False)"},
             Case{check, R"({"Code":200,"Data":{"Status":3}})", "(True 3)", false, unseen},
             Case{check, R"({"Code":500,"Data":{"Status":4}})", "(False 4)", false, unseen},
             Case{check, refused, "(False 0)", false, unseen},
             Case{cancel, refused, "(True)", false, unseen},
             Case{cancel, "", "(False)", true, unseen},
         }) {
        answer = expected.answer;
        expected.call();
        EXPECT_EQ(Finish(), expected.screen + expected.events) << ++number;
        EXPECT_EQ(HTTPSystem::TransferFailed(), expected.hasFailed) << number;
    }
    HTTPSystem::RequestPayVerify("5a", "receipt", Keep());
    // An order number that isn't entirely numeric fails before anything is sent: not even the
    // waiting sign appears.
    EXPECT_EQ(Finish(), "(False)");
}

TEST_F(HTTPSystemTest, OverlappingCallsGetTheirOwnAnswers) {
    answer = R"({"Code":200,"Data":{"Status":1}})";
    // Both requests are under way together, and each callback holds its own name. Either may
    // finish first, so the checks look for both names and not for an order.
    for (std::string name : {"a", "b"}) HTTPSystem::RequestCheckOrder(5, [this, name](bool, int) { Note(name); });
    EXPECT_TRUE(WaitFor([this] { return calls == 2; }));
    EXPECT_NE(events.find("(a)"), events.npos) << events;
    EXPECT_NE(events.find("(b)"), events.npos) << events;
}

TEST_F(HTTPSystemTest, DevelopmentBuildsAskNobody) {
    // In this build type the calls answer themselves with fixed results, 111 as the order number
    // and 9 as the status. No frame runs before the comparison, so the callbacks must be called
    // within the calls.
    GameConfig::Config.buildType = GamePackageType::Dev;
    HTTPSystem::RoleUserLogin(7, Keep());
    HTTPSystem::RequestVersionVerify(Keep());
    HTTPSystem::RequestCreateOrder(1, 3, [this](bool s, int64_t id) { Note(s, id); });
    HTTPSystem::RequestPayVerify("5", "receipt", Keep());
    HTTPSystem::RequestCheckOrder(5, [this](bool s, int status) { Note(s, status); });
    // A missing callback has to be tolerated here, and it leaves no trace in the text.
    HTTPSystem::RequestCancelOrder(5, nullptr);
    EXPECT_EQ(events, "(True)(True)(True 111)(True)(True 9)");
}
