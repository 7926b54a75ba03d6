#pragma once

#include "Engine/Device/Http.h"

#include <functional>
#include <string>

namespace OrbFramework {

// One web request on the main thread.
class HttpUtils {
public:
    using Callback = std::function<void(const Engine::HttpResponse&)>;
    // The fallback gets the kind of a failure, which is also logged.
    static void GetRequest(const std::string& url, Callback callback,
                           std::function<void(Engine::HttpResult)> fallback = {});
};

}
