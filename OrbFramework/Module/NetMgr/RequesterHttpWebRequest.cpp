/*
 * Sends a request through the engine's HTTP client and turns the answer into a result for the
 * callback, delivered on the main thread. Failures of the network and unwelcome statuses both
 * arrive as an unsuccessful result whose text tells the problem.
 */
#include "OrbFramework/Module/NetMgr/RequesterHttpWebRequest.h"

#include "OrbFramework/Module/NetMgr/WebRequestUtil.h"
#include "OrbFramework/Module/ThreadMgr/ThreadUtil.h"
#include "OrbFramework/Util/WithoutSecrets.h"

namespace OrbFramework {

// "NoContent"
static std::string StatusName(const Engine::HttpResponse& response) {
    std::string name = response.reason;
    // "No Content" becomes "NoContent"; without a reason phrase the number stands in, such as
    // "204".
    std::erase(name, ' ');
    return name.empty() ? std::to_string(response.status) : name;
}

static ResponseData DataOf(const Engine::HttpResponse& response) {
    const Debug& logger = WebRequestUtil::logger;
    if (response.result != Engine::HttpResult::Success) {
        logger.E("网络异常: " + response.error);
        return {.text = response.error};
    }
    // An answer of 201 or 204 is a failure here too, and its body isn't passed on.
    if (response.status != 200) {
        std::string text =
            Format("请求发送失败！StatusCode: {0} StatusDescription: {1}", StatusName(response), response.reason);
        logger.E(text);
        return {.text = text};
    }
    logger.I([&] {
        return Format("收到回复: {0} 参数: {1}", AddressWithoutSecrets(response.url), WithoutSecrets(response.body));
    });
    return {.succeed = true, .text = response.body};
}

void RequesterHttpWebRequest::Send(Engine::HttpRequest request, RequestCallback callback) {
    Engine::Http::Send(std::move(request), [callback = std::move(callback)](const Engine::HttpResponse& response) {
        // The response is captured by copy, because the action runs after this handler has
        // returned. Without a callback the answer is neither examined nor logged.
        ThreadUtil::QueueActionToMainThread(
            [callback, response] { WebRequestUtil::Deliver(callback, callback ? DataOf(response) : ResponseData()); });
    });
}

}
