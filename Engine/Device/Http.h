#pragma once

#include <boost/describe/enum.hpp>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace Engine {

using HttpHeaders = std::vector<std::pair<std::string, std::string>>;

struct HttpRequest {
    std::string url = {};  // http or https
    std::string method = "GET";
    HttpHeaders headers = {};
    std::string body = {};
    double timeoutSeconds = 30;
    size_t largestBody = 64 << 20;  // of the answer, in bytes, unpacked; a larger one fails

    void SetHeader(std::string_view name, std::string_view value);  // replaces the one of this name
};

// ProtocolError: the server answered with a status of 400 or more; its body is there all the same.
enum class HttpResult { InProgress, Success, ConnectionError, ProtocolError, DataProcessingError };
BOOST_DESCRIBE_ENUM(HttpResult, InProgress, Success, ConnectionError, ProtocolError, DataProcessingError)

struct HttpResponse {
    HttpResult result = HttpResult::InProgress;
    int status = 0;      // 0: there was no answer
    std::string reason;  // "Not Found"
    std::string error;   // what went wrong, for the log; empty after a success
    std::string url;     // where the answer came from, after redirections
    HttpHeaders headers;
    std::string body;  // unpacked

    std::optional<std::string> Header(std::string_view name) const;  // in any case of letters
};

// A request under way, asked once a frame. Destroying it cancels.
class HttpCall {
public:
    HttpCall();
    ~HttpCall();
    HttpCall(HttpCall&&) noexcept;
    HttpCall& operator=(HttpCall&&) noexcept;

    bool IsDone() const { return Response().result != HttpResult::InProgress; }
    const HttpResponse& Response() const;

private:
    friend class Http;
    struct State;
    std::shared_ptr<State> state;
};

// Web requests. They run on a thread of their own; nothing waits for them.
class Http {
public:
    using Completion = std::function<void(const HttpResponse&)>;

    static HttpCall Start(HttpRequest request);
    // For those who don't ask each frame: the completion runs on the worker's thread.
    static void Send(HttpRequest request, Completion onDone);

    // Answers instead of the network, at once: for tests and play scripts.
    static inline std::function<HttpResponse(const HttpRequest&)> standIn;
};

}
