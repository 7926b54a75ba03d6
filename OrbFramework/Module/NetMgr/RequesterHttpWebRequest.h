#pragma once

#include "OrbFramework/Module/NetMgr/IRequester.h"

namespace OrbFramework {

// Hears of the answer on another thread and brings it to the main one. Only status 200 is a success.
class RequesterHttpWebRequest : public IRequester {
public:
    void Send(Engine::HttpRequest request, RequestCallback callback) override;
};

}
