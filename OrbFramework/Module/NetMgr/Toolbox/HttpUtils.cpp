#include "OrbFramework/Module/NetMgr/Toolbox/HttpUtils.h"

#include "Engine/Core/Log.h"
#include "OrbFramework/Module/ThreadMgr/FiberUtil.h"

namespace OrbFramework {

static Engine::Fiber Exchange(std::string url, HttpUtils::Callback callback,
                              std::function<void(Engine::HttpResult)> fallback) {
    Engine::HttpCall call = Engine::Http::Start({.url = url});
    co_await Engine::Until([&call] { return call.IsDone(); });
    const Engine::HttpResponse& response = call.Response();
    if (response.result == Engine::HttpResult::Success) {
        if (callback) callback(response);
        co_return;
    }
    Engine::Log::Error(response.error);
    if (fallback) fallback(response.result);
}

void HttpUtils::GetRequest(const std::string& url, Callback callback,
                           std::function<void(Engine::HttpResult)> fallback) {
    FiberUtil::DoFiber(Exchange(url, std::move(callback), std::move(fallback)));
}

}
