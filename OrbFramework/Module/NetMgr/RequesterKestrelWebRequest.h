#pragma once

#include "OrbFramework/Module/NetMgr/IRequester.h"

namespace OrbFramework {

// Asks each frame whether the answer is there. Ends without a callback when all fibers are stopped.
class RequesterKestrelWebRequest : public IRequester {
public:
    void Send(Engine::HttpRequest request, RequestCallback callback) override;
};

}
