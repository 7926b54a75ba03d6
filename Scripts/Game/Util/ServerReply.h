#pragma once

#include "OrbFramework/Module/NetMgr/InteractiveData.h"
#include "Protocol/Encoding.h"

namespace Game {

// The record that a successful reply or push brings. The exchange keeps it for the log.
template <class Reply>
const Reply& ReadReply(OrbFramework::InteractiveData& data) {
    auto reply = std::make_shared<Reply>(Protocol::Decode<Reply>(data.responseBytes));
    data.responseData = reply;
    return *reply;
}

// For requests whose failure changes nothing: hands on the record of a successful reply.
//     GameNetMgr::Send(cmd::GetDrawFundData, &request, OnReply<gameNetwork::GetDrawFundDataResponse>(&TakeState));
template <class Reply, class Handler>
OrbFramework::ServerCallback OnReply(Handler handler) {
    return [handler](OrbFramework::InteractiveData& data) {
        if (data.successful) handler(ReadReply<Reply>(data));
    };
}

}
