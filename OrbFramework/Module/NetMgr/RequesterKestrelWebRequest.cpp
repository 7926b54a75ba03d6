/*
 * Runs each request as a fiber that starts the call, waits until it is done and delivers the
 * result. An answer that arrived counts as a success whatever its HTTP status, so callers must
 * judge the body themselves.
 */
#include "OrbFramework/Module/NetMgr/RequesterKestrelWebRequest.h"

#include "OrbFramework/Module/NetMgr/WebRequestUtil.h"
#include "OrbFramework/Module/ThreadMgr/FiberUtil.h"
#include "OrbFramework/Util/WithoutSecrets.h"

namespace OrbFramework {

using Engine::HttpResult;

static ResponseData DataOf(const Engine::HttpResponse& response) {
    ResponseData data{.succeed = response.result == HttpResult::Success};
    if (data.succeed)
        data.bytes = data.text = response.body;
    else
        data.text = Format("请求发送成功，但返回失败！Result: {0} Error: {1}", response.result, response.error);
    // Only a body needs the filter for secrets; the failure text is made of the result and the
    // error.
    WebRequestUtil::logger.I([&] {
        return "收到回复: " + AddressWithoutSecrets(response.url) +
               " 参数: " + (data.succeed ? WithoutSecrets(data.text) : data.text);
    });
    return data;
}

// Parameters are taken by value, since the fiber outlives the call that made it and references
// could dangle after the first wait.
static Engine::Fiber Exchange(Engine::HttpRequest request, RequestCallback callback) {
    Engine::HttpCall call = Engine::Http::Start(std::move(request));
    co_await Engine::Until([&call] { return call.IsDone(); });
    WebRequestUtil::Deliver(callback, DataOf(call.Response()));
}

void RequesterKestrelWebRequest::Send(Engine::HttpRequest request, RequestCallback callback) {
    FiberUtil::DoFiber(Exchange(std::move(request), std::move(callback)));
}

}
