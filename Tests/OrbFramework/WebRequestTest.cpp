/*
 * Runs the same exchanges through two request tools, against a server on this machine. The fixture
 * picks the tool, then the two request events and the callback write their names into one string,
 * so that the order of an exchange can be compared as text. A test starts a request with Keep() as
 * its callback and calls Finish() before it looks at the response. What the log shows of secrets
 * is checked apart from what is sent.
 */
#include "OrbFramework/Module/NetMgr/WebRequestUtil.h"
#include "OrbFramework/Util/WithoutSecrets.h"
#include "Support/LoopbackServer.h"
#include "Support/NetworkTest.h"

using namespace OrbFramework;

class WebRequestTest : public NetworkTest, public testing::WithParamInterface<RequestTool> {
protected:
    WebRequestTest() {
        WebRequestUtil::ChangeRequestTool(GetParam());
        WebRequestUtil::OnBeforeSend.Add([this] { events += "before "; });
        WebRequestUtil::OnAfterReceived.Add([this] { events += "after "; });
    }
    bool IsPlain() const { return GetParam() == RequestTool::HttpWebRequest; }
    // Checks the thread first: events and response have no lock, so the callback must run on the
    // thread that made the fixture.
    RequestCallback Keep() {
        return [this](const ResponseData& data) {
            EXPECT_EQ(std::this_thread::get_id(), mainThread);
            events += "callback ";
            response = data;
        };
    }
    // The exchange that was just started.
    void Finish() {
        // Waits for the last of the three events, then compares the whole text, so a callback that
        // is doubled or out of order fails. The exchange empties the string for the next request;
        // without it the old "after " would end the next wait at once.
        EXPECT_TRUE(WaitFor([this] { return events.ends_with("after "); }));
        EXPECT_EQ(std::exchange(events, ""), "before callback after ");
    }

    std::thread::id mainThread = std::this_thread::get_id();
    std::string events;
    ResponseData response;
};

INSTANTIATE_TEST_SUITE_P(BackEnds, WebRequestTest,
                         testing::Values(RequestTool::HttpWebRequest, RequestTool::KestrelWebRequest));

TEST_P(WebRequestTest, SendsAndDelivers) {
    std::string seen;
    LoopbackServer server([&](const std::string& request) {
        seen = request;
        return LoopbackServer::Ok("好");
    });
    WebRequestUtil::SetBasicHeader("Content-Type", "application/json");
    WebRequestUtil::Get(server.Url("/list"), {{"a", 1}, {"b", "x"}}, Keep());
    Finish();
    EXPECT_TRUE(seen.starts_with("GET /list?a=1&b=x HTTP")) << seen;
    EXPECT_TRUE(response.succeed);
    EXPECT_EQ(response.text, "好");
    // Only the tool that isn't plain hands over the raw bytes beside the text.
    EXPECT_EQ(response.bytes.has_value(), !IsPlain());
    WebRequestUtil::Get(server.Url("/list"), {{"token", "hidden"}}, Keep());
    Finish();
    EXPECT_EQ(CountLogged("hidden"), 0);

    // The header differs from the basic one only in case and value, so it must replace
    // "application/json" and not stand beside it. The body has to arrive unchanged, while the log
    // shows its receipt as ***.
    WebRequestUtil::Post(server.Url("/order"), R"({"OrderId":5,"PurchaseReceipt":"abc"})",
                         {{"content-type", "text/x"}, {"Authorization", "secretKey"}}, Keep());
    Finish();
    EXPECT_TRUE(seen.ends_with(R"({"OrderId":5,"PurchaseReceipt":"abc"})")) << seen;
    EXPECT_NE(seen.find("text/x\r\n"), seen.npos) << seen;
    EXPECT_EQ(seen.find("application/json"), seen.npos) << seen;
    EXPECT_EQ(CountLogged(R"({"OrderId":5,"PurchaseReceipt":"***"})"), 1);
    EXPECT_EQ(CountLogged("abc") + CountLogged("secretKey"), 0);
}

TEST_P(WebRequestTest, EveryFailureIsDelivered) {
    LoopbackServer server([](const std::string& request) {
        return request.starts_with("GET /none") ? "HTTP/1.1 204 No Content\r\n\r\n"
                                                : "HTTP/1.1 404 Not Found\r\nContent-Length: 0\r\n\r\n";
    });
    // In turn: a refusal by the server, a port where no server is expected, and three texts that
    // are no usable address. Finish() demands the full row of events even for those that can't be
    // sent.
    for (const std::string& url : {server.Url("/missing"), std::string("http://127.0.0.1:1/"), std::string("no url"),
                                   std::string(), std::string("http://[broken")}) {
        WebRequestUtil::Post(url, "{}", Keep());
        Finish();
        EXPECT_FALSE(response.succeed) << url;
        EXPECT_EQ(response.text.starts_with("请求发送成功，但返回失败！Result: "), !IsPlain()) << response.text;
    }
    // An answer without content divides the tools: the plain one reports it as a failure with its
    // status, the other as a success with empty text.
    WebRequestUtil::Get(server.Url("/none"), {}, Keep());
    Finish();
    EXPECT_EQ(response.succeed, !IsPlain());
    EXPECT_EQ(response.text, IsPlain() ? "请求发送失败！StatusCode: NoContent StatusDescription: No Content" : "");
}

TEST(WebRequestLog, HidesSecretsInEveryForm) {
    // Keys match in any case, and a list under a secret key is hidden whole. JSON inside a string
    // is searched, too. What can't be parsed gives way to its length: {"token":"hid has 13 bytes.
    // Text without secrets keeps its spaces and figures as they were.
    const std::pair<std::string, std::string> texts[] = {
        {R"({"Token":"hidden","a":1})", R"({"Token":"***","a":1})"},
        {R"([{"authorization":"hidden"},{"COOKIE":["hidden"]}])", R"([{"authorization":"***"},{"COOKIE":"***"}])"},
        {R"({"DATA":"{\"PlantFormId\":\"hidden\"}"})", R"({"DATA":"{\"PlantFormId\":\"***\"}"})"},
        {R"({"DATA":"{\"token\":\"hid"})", R"#({"DATA":"(13 bytes)"})#"},
        {R"({"token":"hidden)", "(16 bytes)"},
        {R"({"price": 0.99})", R"({"price": 0.99})"},
        {"", ""}};
    for (const auto& [text, shown] : texts) EXPECT_EQ(WithoutSecrets(text), shown);
    EXPECT_EQ(AddressWithoutSecrets("http://host/x?Token=hidden&a=1&receipt=hidden&b"),
              "http://host/x?Token=***&a=1&receipt=***&b");
}

TEST_P(WebRequestTest, AnUnknownToolChangesNothing) {
    // The value 2 is logged as unhandled, and the tool chosen by the fixture stays: the request
    // below still gets its answer.
    WebRequestUtil::ChangeRequestTool(static_cast<RequestTool>(2));
    EXPECT_EQ(CountLogged("未处理的RequestTool: 2"), 1);
    LoopbackServer server([](const std::string&) { return LoopbackServer::Ok("still here"); });
    WebRequestUtil::Get(server.Url(), {}, Keep());
    Finish();
    EXPECT_EQ(response.text, "still here");
}
