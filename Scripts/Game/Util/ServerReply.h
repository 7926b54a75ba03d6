#pragma once

#include "OrbFramework/Module/NetMgr/InteractiveData.h"
#include "Protocol/Encoding.h"

namespace Game {

// For requests whose failure changes nothing: hands on the record of a successful reply.
//     GameNetMgr::Send(cmd::GetDrawFundData, &request, OnReply<gameNetwork::GetDrawFundDataResponse>(&TakeState));
template <class Reply, class Handler>
OrbFramework::ServerCallback OnReply(Handler handler) {
    return [handler](OrbFramework::InteractiveData& data) {
        if (data.successful) handler(Protocol::Decode<Reply>(data.responseBytes));
    };
}

}
