/*
 * Lets the translator and the update service talk to a loopback server that returns whatever the
 * test has put into one string. The server keeps the last request, so that a test can check both
 * the address that was asked and what was made of the answer. An answer must be set before the
 * call that is to receive it.
 */
#include "OrbFramework/Module/NetMgr/ServerSettings.h"
#include "OrbFramework/Module/NetMgr/Toolbox/AndroidUtil.h"
#include "OrbFramework/Module/NetMgr/Toolbox/Translator.h"
#include "OrbFramework/Module/NetMgr/Toolbox/VersionHttpApi.h"
#include "OrbFramework/Util/ToText.h"
#include "Support/LoopbackServer.h"
#include "Support/NetworkTest.h"

#include <future>

using namespace OrbFramework;

class WebServicesTest : public NetworkTest {
protected:
    // Stands before the server, whose handler uses both strings: members go in reverse order, so
    // the strings outlive it.
    std::string answer, seen;
    LoopbackServer server{[this](const std::string& request) {
        seen = request;
        return answer;
    }};
};

TEST_F(WebServicesTest, TranslatorJoinsSegments) {
    ServerSettings::Get().translator = server.Url("/service.");
    // Blocks this thread until the callback has set the result, so the callback can't be one that
    // waits for this thread to run it.
    auto translate = [](const std::string& text) {
        std::promise<std::string> result;
        Translator::Translate(text, "en",
                              [&](bool isSuccess, const std::string& source, const std::string& translated) {
                                  result.set_value(isSuccess ? source + "=" + translated : "failed");
                              });
        return result.get_future().get();
    };
    // Of the three segments, the one that begins with null is skipped, and "Hello" and "World" are
    // joined.
    answer = LoopbackServer::Ok(R"([[["Hello","你",null],[null],["World"]],null,"zh"])");
    // Unescaped, the & would begin another parameter and the # would cut off the rest.
    EXPECT_EQ(translate("你&好#"), "你&好#=HelloWorld");
    EXPECT_TRUE(seen.starts_with("GET /service.com/translate_a/single?client=gtx&sl=auto&tl=en&dt=t&"
                                 "q=%E4%BD%A0%26%E5%A5%BD%23 HTTP"))
        << seen;
    // An object in place of the list, a segment that is a number, and an empty reply: the callback
    // must come for them too, or translate() would wait forever.
    for (const std::string& broken : {LoopbackServer::Ok("{}"), LoopbackServer::Ok("[[1]]"), std::string()}) {
        answer = broken;
        EXPECT_EQ(translate("x"), "failed") << broken;
    }
    Translator::Translate("", "en", [](bool, const std::string&, const std::string&) { ADD_FAILURE(); });
}

TEST_F(WebServicesTest, AsksTheUpdateServer) {
    VersionHttpApi api(server.Url("").substr(7), false);
    std::string events;
    // The space, the capital and the line break must not keep this from counting as yes.
    answer = LoopbackServer::Ok(" True\n", "onlineVersion: 2.0\r\n");
    api.CanPatchUpdate("1.0 b&c", [&](bool can) { events += can ? "can " : "can't "; });
    EXPECT_TRUE(WaitFor([&] { return !events.empty(); }));
    EXPECT_TRUE(seen.starts_with("GET /q8-hot-update/version/canPatchUpdate?oldVersion=1.0%20b%26c HTTP")) << seen;
    auto check = [&] {
        api.CheckVersion(
            "1.0",
            [&](const auto& result, const auto& version) {
                events += result.value_or("none") + "," + version.value_or("none");
            },
            [&](Engine::HttpResult result) { events += ToText(result); });
        // Taken after the call, so the callback has to come during the wait, not within
        // CheckVersion.
        std::string before = events;
        EXPECT_TRUE(WaitFor([&] { return events != before; }));
    };
    check();
    answer = "HTTP/1.1 404 Not Found\r\nContent-Length: 0\r\n\r\n";
    api.GetPatch("1.0", [](const std::string&) { ADD_FAILURE(); });
    check();
    // "can " is from the first question, "none,2.0" from the check that found only the
    // onlineVersion header, and "ProtocolError" from the one that met the 404. GetPatch adds
    // nothing on a 404.
    EXPECT_EQ(events, "can none,2.0ProtocolError");
    EXPECT_THROW(AndroidUtil::InstallApk("update.apk"), std::runtime_error);
}
