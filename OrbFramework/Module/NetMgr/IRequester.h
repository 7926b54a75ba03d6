#pragma once

#include "Engine/Device/Http.h"

#include <functional>
#include <optional>
#include <string>

namespace OrbFramework {

// How a web request ended.
struct ResponseData {
    bool succeed = false;
    std::string text = {};                  // the body, or what went wrong
    std::optional<std::string> bytes = {};  // the body of a success; the plain back end gives none
};

using RequestCallback = std::function<void(const ResponseData&)>;

// A way to carry out web requests.
class IRequester {
public:
    virtual ~IRequester() = default;
    // Calls back exactly once, on the main thread, whatever goes wrong.
    virtual void Send(Engine::HttpRequest request, RequestCallback callback) = 0;
};

}
