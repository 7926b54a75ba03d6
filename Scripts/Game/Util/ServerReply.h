#pragma once

#include "OrbFramework/Module/NetMgr/InteractiveData.h"
#include "Protocol/Encoding.h"

#include <functional>

namespace Game {

// The record that a successful reply or push brings. The exchange keeps it for the log.
template <class Reply>
const Reply& ReadReply(OrbFramework::InteractiveData& data) {
    auto reply = std::make_shared<Reply>(Protocol::Decode<Reply>(data.responseBytes));
    data.responseData = reply;
    return *reply;
}

// Whether the server agreed. What it refuses the player doesn't get, and that is all: only a refusal that is about the
// login ends the connection, and with it the game.
bool HasAgreed(OrbFramework::InteractiveData& data);
// Whether anybody can answer what the player asks for; if not, he is told.
bool CanAskServer();
// Tells the player that he doesn't get what he asked for.
void TellRefusal(int status);

// Hands on the record of a reply. A refusal goes unnoticed unless somebody wants to hear of it, as he should when the
// player has asked for something.
//     GameNetMgr::Send(cmd::GetDrawFundData, &request, OnReply<gameNetwork::GetDrawFundDataResponse>(&TakeState));
//     GameNetMgr::Send(cmd::SecretRoomUnLock, &request, OnReply<...>(&TakeRoom, &TellRefusal));
template <class Reply, class Handler>
OrbFramework::ServerCallback OnReply(Handler handler, std::function<void(int status)> onRefused = {}) {
    return [handler, onRefused](OrbFramework::InteractiveData& data) {
        if (HasAgreed(data)) return handler(ReadReply<Reply>(data));
        if (onRefused) onRefused(data.responseCode);
    };
}

}
