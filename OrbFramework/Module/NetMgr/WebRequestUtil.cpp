/*
 * Builds web requests, logs them with their secrets taken out and hands them to the back end in
 * use. Get and the Post variants end in Send, which lays the call's headers over a copy of the
 * basic request. The answer comes back through Deliver, which runs the callback and then raises
 * OnAfterReceived.
 */
#include "OrbFramework/Module/NetMgr/WebRequestUtil.h"

#include "Engine/Core/Log.h"
#include "OrbFramework/Module/NetMgr/RequesterHttpWebRequest.h"
#include "OrbFramework/Module/NetMgr/RequesterKestrelWebRequest.h"
#include "OrbFramework/Util/WithoutSecrets.h"

#include <boost/json.hpp>

namespace OrbFramework {

namespace json = boost::json;

// Has to match the initial value of tool, by which Post decides what it logs.
std::unique_ptr<IRequester> WebRequestUtil::requester = std::make_unique<RequesterKestrelWebRequest>();

void WebRequestUtil::ChangeRequestTool(RequestTool newTool) {
    if (newTool == RequestTool::HttpWebRequest)
        requester = std::make_unique<RequesterHttpWebRequest>();
    else if (newTool == RequestTool::KestrelWebRequest)
        requester = std::make_unique<RequesterKestrelWebRequest>();
    else
        return logger.E("未处理的RequestTool: " + ToText(newTool));
    tool = newTool;
}

void WebRequestUtil::Get(const std::string& url, const Query& query, RequestCallback callback) {
    std::string address = url;
    char separator = '?';
    // The first pair gets '?', later ones '&': "a" with id 5 and name x becomes "a?id=5&name=x".
    // So the url should bring no query of its own; without pairs it stays unchanged.
    for (const auto& [key, value] : query) address += std::exchange(separator, '&') + key + "=" + value.text;
    logger.I([&] { return "Get: " + AddressWithoutSecrets(address); });
    Send(address, "GET", {}, {}, std::move(callback));
}

void WebRequestUtil::Post(const std::string& url, std::string body, RequestCallback callback) {
    // Logged before the next line moves the body away.
    logger.I([&] { return "Post: " + AddressWithoutSecrets(url) + " 参数: " + WithoutSecrets(body); });
    Send(url, "POST", std::move(body), {}, std::move(callback));
}

void WebRequestUtil::PostBytes(const std::string& url, std::string body, RequestCallback callback) {
    logger.I([&] { return "Post: " + AddressWithoutSecrets(url); });
    Send(url, "POST", std::move(body), {}, std::move(callback));
}

static std::string HeaderText(const Engine::HttpHeaders& headers) {
    json::object shown;
    // Of headers with the same name the last one is shown.
    for (const auto& [name, value] : headers) shown[name] = value;
    return " Header:" + WithoutSecrets(json::serialize(shown));
}

void WebRequestUtil::Post(const std::string& url, std::string body, const Engine::HttpHeaders& headers,
                          RequestCallback callback) {
    logger.I([&] {
        // The choice of tool affects just the log here; the headers are sent either way.
        std::string shownHeaders = tool == RequestTool::KestrelWebRequest ? HeaderText(headers) : "";
        return "Post: " + AddressWithoutSecrets(url) + shownHeaders + " 参数: " + WithoutSecrets(body);
    });
    Send(url, "POST", std::move(body), headers, std::move(callback));
}

void WebRequestUtil::Send(const std::string& url, std::string_view method, std::string body,
                          const Engine::HttpHeaders& headers, RequestCallback callback) {
    // A copy, so that the headers of this call don't stay for later ones.
    Engine::HttpRequest request = basic;
    request.url = url;
    request.method = method;
    request.body = std::move(body);
    for (const auto& [name, value] : headers) request.SetHeader(name, value);
    // The request is complete by now: a basic header set by a handler goes with the next request,
    // not with this one.
    OnBeforeSend.Raise();
    requester->Send(std::move(request), std::move(callback));
}

void WebRequestUtil::Deliver(const RequestCallback& callback, const ResponseData& data) {
    // The callback may be empty; OnAfterReceived is raised then too.
    if (callback) Engine::Guarded("web request's callback", [&] { callback(data); });
    OnAfterReceived.Raise();
}

}
