/*
 * Carries web requests side by side on one thread of its own, through libcurl's multi interface.
 * Add queues a job and wakes the thread; there Run turns jobs into transfers, lets libcurl move
 * their data, completes what has ended and sleeps until something happens. The lock guards the
 * queue and the ending flag, which other threads touch too; the transfers belong to the worker
 * thread until the destructor has joined it. A cancelled job is dropped without a call of onDone.
 */
#include "Engine/Device/HttpWorker.h"

#include "Engine/Core/Log.h"

#include <curl/curl.h>
#include <strings.h>

namespace Engine {

// One request while libcurl works on it.
class HttpWorker::Transfer {
public:
    // libcurl keeps pointers to the body, the error text and this object, so a transfer must stay
    // at one address until its handle is cleaned up.
    explicit Transfer(Job newJob) : job(std::move(newJob)), easy(curl_easy_init()) {
        const HttpRequest& request = job.request;
        Set(CURLOPT_URL, request.url.c_str());
        Set(CURLOPT_PROTOCOLS_STR, "http,https");
        // Schemes ignore case, so "HTTPS:" counts as well. A request that began encrypted must not
        // be redirected to plain http.
        bool isSecure = strncasecmp(request.url.c_str(), "https:", 6) == 0;
        Set(CURLOPT_REDIR_PROTOCOLS_STR, isSecure ? "https" : "http,https");
        Set(CURLOPT_FOLLOWLOCATION, 1L);
        Set(CURLOPT_MAXREDIRS, 10L);
        Set(CURLOPT_NOSIGNAL, 1L);
        Set(CURLOPT_ACCEPT_ENCODING, "");  // all that libcurl can unpack
        Set(CURLOPT_TIMEOUT_MS, static_cast<long>(request.timeoutSeconds * 1000));
        // Setting the fields makes libcurl send a POST, so a plain GET must skip this. The size is
        // given because a body may hold zero bytes.
        if (request.method != "GET" || !request.body.empty()) {
            Set(CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(request.body.size()));
            Set(CURLOPT_POSTFIELDS, request.body.c_str());
        }
        if (request.method == "HEAD") Set(CURLOPT_NOBODY, 1L);
        if (request.method != "GET" && request.method != "POST") Set(CURLOPT_CUSTOMREQUEST, request.method.c_str());

        // libcurl takes "Name;" for a header with an empty value, while "Name:" would remove it,
        // as the Expect line below does.
        for (const auto& [name, value] : request.headers)
            headers = curl_slist_append(headers, (value.empty() ? name + ";" : name + ": " + value).c_str());
        headers = curl_slist_append(headers, "Expect:");  // no waiting for leave to send a body
        Set(CURLOPT_HTTPHEADER, headers);

        Set(CURLOPT_WRITEFUNCTION, &Transfer::TakeBody);
        Set(CURLOPT_WRITEDATA, this);
        Set(CURLOPT_HEADERFUNCTION, &Transfer::TakeHeader);
        Set(CURLOPT_HEADERDATA, this);
        Set(CURLOPT_ERRORBUFFER, errorText);
    }
    ~Transfer() {
        // The handle still refers to the header list, so it goes first.
        curl_easy_cleanup(easy);
        curl_slist_free_all(headers);
    }
    Transfer(const Transfer&) = delete;
    Transfer& operator=(const Transfer&) = delete;

    CURL* Easy() const { return easy; }
    bool IsCancelled() const { return job.isCancelled && job.isCancelled(); }

    void Complete(CURLcode code) {
        long status = 0;
        const char* url = nullptr;
        curl_easy_getinfo(easy, CURLINFO_RESPONSE_CODE, &status);
        curl_easy_getinfo(easy, CURLINFO_EFFECTIVE_URL, &url);
        response.status = static_cast<int>(status);
        response.url = url ? url : job.request.url;
        // ResultOf reads response.status, which must be set by now.
        response.result = ResultOf(code);
        if (code != CURLE_OK)
            response.error = *errorText ? errorText : curl_easy_strerror(code);
        else if (response.result == HttpResult::ProtocolError)
            response.error = "HTTP " + std::to_string(status) + " " + response.reason;
        Guarded("web request", [this] { job.onDone(response); });
    }

private:
    template <class T>
    void Set(CURLoption option, T value) {
        curl_easy_setopt(easy, option, value);
    }

    HttpResult ResultOf(CURLcode code) const {
        // A write error is what libcurl reports when TakeBody refuses a body that grew too large.
        if (code == CURLE_BAD_CONTENT_ENCODING || code == CURLE_WRITE_ERROR) return HttpResult::DataProcessingError;
        if (code != CURLE_OK) return HttpResult::ConnectionError;
        return response.status >= 400 ? HttpResult::ProtocolError : HttpResult::Success;
    }

    static size_t TakeBody(const char* data, size_t, size_t size, void* self) {
        auto& transfer = *static_cast<Transfer*>(self);
        // With a limit of 1000 and 900 bytes held, 100 more fit and 101 do not. Unpacked bytes
        // count.
        if (transfer.response.body.size() + size > transfer.job.request.largestBody) return 0;  // ends the transfer
        transfer.response.body.append(data, size);
        return size;
    }

    // Line by line: "HTTP/1.1 404 Not Found" begins a new answer (after a redirection), then "Name: value".
    static size_t TakeHeader(const char* data, size_t, size_t size, void* self) {
        HttpResponse& response = static_cast<Transfer*>(self)->response;
        std::string_view line(data, size);
        // The blank line that ends the headers becomes empty, since npos + 1 is 0, and matches
        // neither case below.
        line = line.substr(0, line.find_last_not_of("\r\n") + 1);
        size_t colon = line.find(':');
        if (line.starts_with("HTTP/")) {
            // In "HTTP/1.1 404 Not Found" the blanks are at 8 and 12, so the reason starts at 13;
            // "HTTP/2 200" has no second blank and gives an empty reason.
            size_t status = line.find(' '), reason = line.find(' ', status + 1);
            response.reason = status == line.npos || reason == line.npos ? "" : line.substr(reason + 1);
            response.headers.clear();
            response.body.clear();
        } else if (colon != line.npos) {
            size_t value = line.find_first_not_of(" \t", colon + 1);
            response.headers.emplace_back(line.substr(0, colon), value == line.npos ? "" : line.substr(value));
        }
        return size;
    }

    Job job;
    CURL* easy;
    curl_slist* headers = nullptr;
    char errorText[CURL_ERROR_SIZE] = {};
    HttpResponse response;
};

HttpWorker& HttpWorker::Get() {
    static HttpWorker worker;
    return worker;
}

HttpWorker::HttpWorker() {
    curl_global_init(CURL_GLOBAL_DEFAULT);
    multi = curl_multi_init();
    thread = std::thread([this] { Run(); });
}

HttpWorker::~HttpWorker() {
    {
        std::scoped_lock guard(lock);
        isEnding = true;
    }
    // The flag is set before the wakeup, or the thread could go back to sleep for a minute without
    // seeing it.
    curl_multi_wakeup(multi);
    thread.join();
    for (const auto& [easy, transfer] : transfers) curl_multi_remove_handle(multi, easy);
    transfers.clear();
    curl_multi_cleanup(multi);
}

void HttpWorker::Add(Job job) {
    {
        std::scoped_lock guard(lock);
        waiting.push_back(std::move(job));
    }
    curl_multi_wakeup(multi);
}

void HttpWorker::Run() {
    // Milliseconds. New jobs and data wake it earlier, a cancellation is seen at the next look.
    constexpr int idleSleep = 60'000, busySleep = 100;
    while (true) {
        {
            std::scoped_lock guard(lock);
            if (isEnding) return;
        }
        TakeJobs();
        int running = 0;
        curl_multi_perform(multi, &running);
        EndTransfers();
        // A wakeup sent before this call still ends it at once, so a job added meanwhile isn't
        // left waiting.
        curl_multi_poll(multi, nullptr, 0, transfers.empty() ? idleSleep : busySleep, nullptr);
    }
}

void HttpWorker::TakeJobs() {
    std::vector<Job> jobs;
    {
        std::scoped_lock guard(lock);
        jobs.swap(waiting);
    }
    for (Job& job : jobs) {
        auto transfer = std::make_unique<Transfer>(std::move(job));
        CURL* easy = transfer->Easy();
        transfers[easy] = std::move(transfer);
        curl_multi_add_handle(multi, easy);
    }
}

void HttpWorker::EndTransfers() {
    int left = 0;
    while (const CURLMsg* message = curl_multi_info_read(multi, &left)) {
        if (message->msg != CURLMSG_DONE) continue;
        // Both are copied first, because removing the handle makes the message invalid.
        CURL* easy = message->easy_handle;
        CURLcode code = message->data.result;
        curl_multi_remove_handle(multi, easy);
        // The extracted node keeps the transfer alive until Complete returns. No lock is held, so
        // onDone may add another job.
        if (auto ended = transfers.extract(easy); !ended.mapped()->IsCancelled()) ended.mapped()->Complete(code);
    }
    std::erase_if(transfers, [this](const auto& entry) {
        if (!entry.second->IsCancelled()) return false;
        curl_multi_remove_handle(multi, entry.first);
        return true;
    });
}

}
