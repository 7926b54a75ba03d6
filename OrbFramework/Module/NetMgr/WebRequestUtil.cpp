#include "OrbFramework/Module/NetMgr/WebRequestUtil.h"

#include "Engine/Core/Log.h"
#include "OrbFramework/Module/NetMgr/RequesterHttpWebRequest.h"
#include "OrbFramework/Module/NetMgr/RequesterKestrelWebRequest.h"
#include "Protocol/LogText.h"

#include <boost/json.hpp>

namespace OrbFramework {

namespace json = boost::json;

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
    for (const auto& [key, value] : query) address += std::exchange(separator, '&') + key + "=" + value.text;
    logger.I([&] { return "Get: " + AddressWithoutSecrets(address); });
    Send(address, "GET", {}, {}, std::move(callback));
}

void WebRequestUtil::Post(const std::string& url, std::string body, RequestCallback callback) {
    logger.I([&] { return "Post: " + AddressWithoutSecrets(url) + " 参数: " + WithoutSecrets(body); });
    Send(url, "POST", std::move(body), {}, std::move(callback));
}

void WebRequestUtil::PostBytes(const std::string& url, std::string body, RequestCallback callback) {
    logger.I([&] { return "Post: " + AddressWithoutSecrets(url); });
    Send(url, "POST", std::move(body), {}, std::move(callback));
}

static std::string HeaderText(const Engine::HttpHeaders& headers) {
    json::object shown;
    for (const auto& [name, value] : headers) shown[name] = value;
    return " Header:" + WebRequestUtil::WithoutSecrets(json::serialize(shown));
}

void WebRequestUtil::Post(const std::string& url, std::string body, const Engine::HttpHeaders& headers,
                          RequestCallback callback) {
    logger.I([&] {
        std::string shownHeaders = tool == RequestTool::KestrelWebRequest ? HeaderText(headers) : "";
        return "Post: " + AddressWithoutSecrets(url) + shownHeaders + " 参数: " + WithoutSecrets(body);
    });
    Send(url, "POST", std::move(body), headers, std::move(callback));
}

void WebRequestUtil::Send(const std::string& url, std::string_view method, std::string body,
                          const Engine::HttpHeaders& headers, RequestCallback callback) {
    Engine::HttpRequest request = basic;
    request.url = url;
    request.method = method;
    request.body = std::move(body);
    for (const auto& [name, value] : headers) request.SetHeader(name, value);
    OnBeforeSend.Raise();
    requester->Send(std::move(request), std::move(callback));
}

void WebRequestUtil::Deliver(const RequestCallback& callback, const ResponseData& data) {
    if (callback) Engine::Guarded("web request's callback", [&] { callback(data); });
    OnAfterReceived.Raise();
}

// Gives whether there was anything to mask.
static bool MaskSecrets(json::value& value) {
    bool isMasked = false;
    if (auto* list = value.if_array())
        for (json::value& element : *list) isMasked |= MaskSecrets(element);
    if (auto* object = value.if_object())
        for (auto& [name, member] : *object) {
            bool isSecret = Protocol::IsSecret(name);
            if (isSecret) member = Protocol::maskedSecret;
            isMasked |= isSecret || MaskSecrets(member);
        }
    if (auto* text = value.if_string()) {
        std::string shown = WebRequestUtil::WordsWithoutSecrets(*text);
        isMasked = shown != *text;
        *text = shown;
    }
    return isMasked;
}

std::string WebRequestUtil::WithoutSecrets(const std::string& text) {
    if (text.empty()) return text;
    boost::system::error_code error;
    json::value value = json::parse(text, error);
    if (error) return Format("({0} bytes)", text.size());
    return MaskSecrets(value) ? json::serialize(value) : text;
}

std::string WebRequestUtil::WordsWithoutSecrets(std::string_view words) {
    size_t begin = words.find_first_not_of(" \t\r\n");
    bool isJson = begin != words.npos && (words[begin] == '{' || words[begin] == '[');
    return isJson ? WithoutSecrets(std::string(words)) : std::string(words);
}

std::string WebRequestUtil::AddressWithoutSecrets(std::string_view url) {
    std::string shown(url.substr(0, url.find('?')));
    for (size_t mark = shown.size(); mark < url.size();) {
        size_t next = std::min(url.find('&', mark + 1), url.size());
        std::string_view pair = url.substr(mark + 1, next - mark - 1), name = pair.substr(0, pair.find('='));
        shown += url[mark];
        shown += Protocol::IsSecret(name) ? fmt::format("{}={}", name, Protocol::maskedSecret) : std::string(pair);
        mark = next;
    }
    return shown;
}

}
