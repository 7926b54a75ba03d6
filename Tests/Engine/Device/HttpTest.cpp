/*
 * Sends requests to a small server inside the test process and checks what comes back. Most tests
 * start a call and poll it with Finish; the last one blocks on a promise that the completion
 * callback fulfils. The server's handler decides each answer, and captured variables carry data
 * between it and the test. Those variables are declared before the server, so they are still there
 * while it shuts down.
 */
#include "Engine/Device/Http.h"

#include "Support/EngineTest.h"
#include "Support/LoopbackServer.h"

#include <future>

using namespace Engine;
using namespace std::chrono_literals;

class HttpTest : public EngineTest {
public:
    // Waits in real time, frame by frame as the game does.
    static HttpResponse Finish(const HttpCall& call) {
        // It gives up after 1000 waits of 5 ms, about five seconds, so a call that hangs fails the
        // checks instead of blocking the run.
        for (int i = 0; i < 1000 && !call.IsDone(); i++) std::this_thread::sleep_for(5ms);
        return call.Response();
    }
};

TEST_F(HttpTest, PostsAndReadsTheAnswer) {
    std::string seen;
    LoopbackServer server([&](const std::string& request) {
        seen = request;
        return LoopbackServer::Ok("好", "X-Server: test\r\n");
    });
    HttpRequest request{.url = server.Url("/order?id=5"), .method = "POST", .body = "{\"a\":1}"};
    request.SetHeader("Content-Type", "text/plain");
    // Header names are compared without regard to case, so this replaces the value set before. The
    // request must carry application/json and no trace of text/plain.
    request.SetHeader("content-type", "application/json");
    HttpResponse response = Finish(Http::Start(request));

    EXPECT_EQ(response.result, HttpResult::Success);
    EXPECT_EQ(response.status, 200);
    EXPECT_EQ(response.reason, "OK");
    EXPECT_EQ(response.body, "好");
    EXPECT_EQ(response.Header("x-server"), "test");
    EXPECT_EQ(response.Header("missing"), std::nullopt);
    EXPECT_TRUE(seen.starts_with("POST /order?id=5 HTTP/1.1\r\n")) << seen;
    EXPECT_TRUE(seen.ends_with("\r\n\r\n{\"a\":1}")) << seen;
    EXPECT_NE(seen.find("application/json\r\n"), seen.npos) << seen;
    EXPECT_EQ(seen.find("text/plain"), seen.npos) << seen;
    // A line break in a value would start another header, so it is refused when it is set, before
    // anything is sent.
    EXPECT_THROW(request.SetHeader("X-Name", "a\r\nX-Other: b"), std::invalid_argument);
}

TEST_F(HttpTest, TellsFailuresApart) {
    std::string answer;
    // The handler captures answer by reference, so each round can change what one server sends. It
    // has to be set before the call starts.
    LoopbackServer server([&](const std::string&) { return answer; });
    struct Case {
        std::string answer;
        HttpResult result;
        int status;
        std::string body;
    };
    // The length is passed because the data contains zero bytes, which would otherwise end the
    // string early.
    const std::string gzipOfHello("\x1f\x8b\x08\0\0\0\0\0\x02\x03\xcb\x48\xcd\xc9\xc9\x07\0\x86\xa6\x10\x36\x05\0\0\0",
                                  25);
    // A 404 counts as a failure but keeps its body. Data that can't be unpacked keeps the status
    // 200 and loses the body. A connection that ends after 3 of 9 promised bytes keeps those 3,
    // and one without an answer has status 0. The error text is empty only on success.
    for (const Case& expected : {
             Case{"HTTP/1.1 404 Not Found\r\nContent-Length: 4\r\n\r\ngone", HttpResult::ProtocolError, 404, "gone"},
             Case{LoopbackServer::Ok(gzipOfHello, "Content-Encoding: gzip\r\n"), HttpResult::Success, 200, "hello"},
             Case{LoopbackServer::Ok("no gzip", "Content-Encoding: gzip\r\n"), HttpResult::DataProcessingError, 200,
                  ""},
             Case{"HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\ncut", HttpResult::ConnectionError, 200, "cut"},
             Case{"", HttpResult::ConnectionError, 0, ""},
         }) {
        answer = expected.answer;
        HttpResponse response = Finish(Http::Start({.url = server.Url()}));
        EXPECT_EQ(response.result, expected.result) << expected.answer;
        EXPECT_EQ(response.status, expected.status) << expected.answer;
        EXPECT_EQ(response.body, expected.body);
        EXPECT_EQ(response.error.empty(), expected.result == HttpResult::Success) << response.error;
    }
    EXPECT_EQ(Finish(Http::Start({.url = "file:///etc/passwd"})).result, HttpResult::ConnectionError);

    answer = LoopbackServer::Ok(gzipOfHello, "Content-Encoding: gzip\r\n");
    // The limit applies to the unpacked text too: "hello" has 5 bytes and only 4 are allowed.
    EXPECT_EQ(Finish(Http::Start({.url = server.Url(), .largestBody = 4})).result, HttpResult::DataProcessingError)
        << "unpacked it is larger";
}

TEST_F(HttpTest, TimesOut) {
    std::promise<void> release;
    LoopbackServer server([&](const std::string&) {
        // The handler holds the answer back until the test has seen the timeout. A promise gives
        // out its future only once, so this handler can serve a single request.
        release.get_future().wait();
        return LoopbackServer::Ok("late");
    });
    HttpResponse response = Finish(Http::Start({.url = server.Url(), .timeoutSeconds = .1}));
    // Without this the handler would still be waiting when the server is destroyed.
    release.set_value();
    EXPECT_EQ(response.result, HttpResult::ConnectionError);
}

TEST_F(HttpTest, CompletesOnTheWorkerAndCancelsWithTheCall) {
    std::promise<void> arrived;
    LoopbackServer server([&](const std::string& request) {
        if (request.starts_with("GET /slow")) {
            arrived.set_value();
            std::this_thread::sleep_for(50ms);
        }
        return LoopbackServer::Ok("done");
    });
    {
        // Leaving the block destroys the call while the server sleeps. Waiting for arrived first
        // makes sure that a request under way is cancelled, not one that never left.
        HttpCall cancelled = Http::Start({.url = server.Url("/slow")});
        arrived.get_future().wait();
    }
    std::promise<std::pair<std::thread::id, std::string>> completed;
    Http::Send({.url = server.Url()}, [&](const HttpResponse& response) {
        completed.set_value({std::this_thread::get_id(), response.body});
    });
    // The test's thread is blocked here and runs no frames, so a callback that needed a frame
    // would never come.
    auto [thread, body] = completed.get_future().get();
    EXPECT_NE(thread, std::this_thread::get_id());
    EXPECT_EQ(body, "done");
}
