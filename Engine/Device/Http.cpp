/*
 * Starts web requests and passes their answers back from the worker. Start returns an HttpCall
 * that shares a State with the completion given to HttpWorker; destroying the call sets a flag
 * that the worker can query. Send passes on the caller's own completion, without such a flag. A
 * standIn answers both before they return, on the calling thread.
 */
#include "Engine/Device/Http.h"

#include "Engine/Device/HttpWorker.h"

#include <algorithm>
#include <atomic>
#include <stdexcept>
#include <strings.h>

namespace Engine {

static bool IsSameName(const std::string& a, std::string_view b) {
    return a.size() == b.size() && strncasecmp(a.data(), b.data(), b.size()) == 0;
}

void HttpRequest::SetHeader(std::string_view name, std::string_view value) {
    // A line break would begin another header.
    if (name.empty() || name.find_first_of(":\r\n") != name.npos || value.find_first_of("\r\n") != value.npos)
        throw std::invalid_argument("no valid header: " + std::string(name));
    // Names are compared without regard to case, so "content-type" replaces "Content-Type".
    std::erase_if(headers, [name](const auto& header) { return IsSameName(header.first, name); });
    headers.emplace_back(name, value);
}

std::optional<std::string> HttpResponse::Header(std::string_view name) const {
    auto found = std::find_if(headers.begin(), headers.end(),
                              [name](const auto& header) { return IsSameName(header.first, name); });
    return found == headers.end() ? std::nullopt : std::optional(found->second);
}

// Shared with the worker, which writes the response once and then says so.
struct HttpCall::State {
    HttpResponse response;
    std::atomic<bool> isDone = false;
    std::atomic<bool> isCancelled = false;
};

HttpCall::HttpCall() = default;
HttpCall::HttpCall(HttpCall&&) noexcept = default;

HttpCall& HttpCall::operator=(HttpCall&& other) noexcept {
    // Swapping hands the old request to `other`. When that is a temporary, as in call =
    // Http::Start(...), its destructor cancels the old request at once.
    std::swap(state, other.state);
    return *this;
}

HttpCall::~HttpCall() {
    if (state) state->isCancelled = true;
}

const HttpResponse& HttpCall::Response() const {
    static const HttpResponse inProgress;
    // isDone is read before the response is touched, since the worker may still be writing it. A
    // call that was never started has no state and reads as in progress.
    return state && state->isDone ? state->response : inProgress;
}

HttpCall Http::Start(HttpRequest request) {
    HttpCall call;
    call.state = std::make_shared<HttpCall::State>();
    // Holds the state by shared pointer, so an answer that comes after the HttpCall is gone still
    // has a place to go. The response is written before isDone, on which Response relies.
    auto complete = [state = call.state](const HttpResponse& response) {
        state->response = response;
        state->isDone = true;
    };
    if (standIn)
        complete(standIn(request));
    else
        HttpWorker::Get().Add(
            {std::move(request), complete, [state = call.state] { return state->isCancelled.load(); }});
    return call;
}

void Http::Send(HttpRequest request, Completion onDone) {
    if (standIn)
        onDone(standIn(request));
    else
        HttpWorker::Get().Add({std::move(request), std::move(onDone), {}});
}

}
