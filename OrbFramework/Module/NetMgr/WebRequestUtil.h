#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/NetMgr/IRequester.h"
#include "OrbFramework/Util/Debug.h"

#include <memory>
#include <utility>
#include <vector>

namespace OrbFramework {

enum class RequestTool : int32_t { HttpWebRequest = 0, KestrelWebRequest = 1 };

// Web requests of the game. Each ends in exactly one callback on the main thread, also when its address is no address.
//     WebRequestUtil::Get(url, {{"id", 5}, {"name", "x"}}, [](const ResponseData& response) {...});
class WebRequestUtil {
public:
    struct QueryValue {
        template <class T>
        QueryValue(const T& value) : text(ToText(value)) {}
        std::string text;
    };
    // Keys and values go into the address as they are.
    using Query = std::vector<std::pair<std::string, QueryValue>>;

    static void Get(const std::string& url, const Query& query, RequestCallback callback);
    static void Post(const std::string& url, std::string body, RequestCallback callback);
    // For bodies that are no text: they stay out of the log.
    static void PostBytes(const std::string& url, std::string body, RequestCallback callback);
    // These headers replace basic ones of the same name.
    static void Post(const std::string& url, std::string body, const Engine::HttpHeaders& headers,
                     RequestCallback callback);

    // Goes with every request from now on.
    static void SetBasicHeader(std::string_view name, std::string_view value) { basic.SetHeader(name, value); }
    // Requests under way end as they began.
    static void ChangeRequestTool(RequestTool newTool);

    static inline Engine::LockedEvent<> OnBeforeSend;
    static inline Engine::LockedEvent<> OnAfterReceived;  // after the callback

    // ---- for the back ends ----
    static void Deliver(const RequestCallback& callback, const ResponseData& data);
    static inline const Debug logger{"WebRequestUtil"};

private:
    static void Send(const std::string& url, std::string_view method, std::string body,
                     const Engine::HttpHeaders& headers, RequestCallback callback);

    static inline Engine::HttpRequest basic;
    static inline RequestTool tool = RequestTool::KestrelWebRequest;
    static std::unique_ptr<IRequester> requester;
};

}
