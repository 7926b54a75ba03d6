/*
 * Matches the server's packets to waiting requests or registered pushes and runs their callbacks.
 * A request gets a number, enters a table and is sent; the socket's thread decodes what comes
 * back, finds its exchange and queues both under receivedLock. The main thread takes the queue
 * over in batches and works on them for a few milliseconds per frame. A heartbeat runs beside this
 * and closes the connection when its replies stay away. Closing reasons travel as text and are
 * turned back into a kind and a code for the disconnection event.
 */
#include "OrbFramework/Module/NetMgr/NetworkTransproter_Game.h"

#include "Engine/Core/Log.h"
#include "Engine/Run/Clock.h"
#include "Engine/Run/Time.h"
#include "OrbFramework/Module/NetMgr/NetMgrExpand.h"
#include "OrbFramework/Module/ThreadMgr/ThreadUtil.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/EnumText.h"
#include "Protocol/EnumNames.h"

#include <error.pb.h>

namespace OrbFramework {

// ---- sending ----

NetworkTransproter_Game::ExchangeRef NetworkTransproter_Game::Send(int32_t cmd, const Protocol::Record* message,
                                                                   ServerCallback callback, std::any paraml,
                                                                   std::string_view tag, bool canRepeated) {
    auto data = InteractiveData::GetInteractiveData(0, cmd, message, std::move(callback), std::move(paraml), tag);
    return Send(data, canRepeated) ? data : nullptr;
}

bool NetworkTransproter_Game::Send(const ExchangeRef& data, bool canRepeated) {
    // A refused request leaves before it takes a number or enters the table.
    if (!canRepeated && TheCmdIsInteracting(data->sendCMD)) {
        Debug::Log([&] {
            return Format("{0} 重复发送了消息Tag:<color=green>{1}</color>, CMD：{2}({3:x4}),的消息,已取消", name,
                          data->Tag(), data->sendCMD, data->sendCMD);
        });
        return false;
    }
    // Starting from 1 in steps of 2, requests get 1, 3, 5 and so on. The counter has no lock, so
    // numbers stay distinct only while one thread sends.
    data->flow = flow;
    flow += 2;
    clientSendDataDic.Add(data->flow, data);  // before its bytes leave: the reply may be quick
    Transmit(*data);
    return true;
}

void NetworkTransproter_Game::Transmit(const InteractiveData& data) {
    Debug::Log([&] {
        return Format("{0} 发送了Flow：{1} Tag:<color=green>{2}</color>, CMD：{3}({4:x4}),的消息, 消息内容：{5}", name,
                      data.flow, data.Tag(), data.sendCMD, data.sendCMD, data.GetSendDataContent());
    });
    Send(encoder.Encode(PackageHeader::GetMsgHeader(data.sendCMD, data.flow), data.sendBytes));
}

void NetworkTransproter_Game::RegisterServerPushMessage(int32_t receiveCmd, ServerCallback callback, std::any paraml,
                                                        std::string_view tag) {
    // The exchange is entered with the command one below the received one, so a push 1002 has 1001
    // as its sendCMD.
    auto data =
        InteractiveData::GetInteractiveData(0, receiveCmd - 1, nullptr, std::move(callback), std::move(paraml), tag);
    data->responseCMD = receiveCmd;
    serverPushDataDic.Add(receiveCmd, std::move(data));
}

// ---- receiving, on the socket's thread ----

void NetworkTransproter_Game::ClientDataArrivedHandler(std::string_view bytes) {
    // One arrival may complete several packets or none.
    for (PackageBody& package : decoder.Decode(bytes)) {
        ExchangeRef data = FindExchange(package);
        if (!data) {
            Debug::LogError([&] { return "收到未知的服务端数据：" + package.ToText(); });
            continue;
        }
        // Taken after the search, so that handlers of the unknown-package event don't run under
        // this lock.
        std::scoped_lock guard(receivedLock);
        // The exchange's own size is added so that packets with empty bodies count towards the
        // limit too. The body's size must be read before the package is moved away below.
        receivedSize += sizeof(InteractiveData) + package.data.size();
        receivedDatas.push_back({std::move(data), std::move(package)});
    }
}

bool NetworkTransproter_Game::CanReceive() {
    // Asked before a read, not during it, so the last read may carry the sum past the limit.
    // Taking the queue over sets it back to zero.
    std::scoped_lock guard(receivedLock);
    return receivedSize < largestBacklog;
}

NetworkTransproter_Game::ExchangeRef NetworkTransproter_Game::FindExchange(const PackageBody& package) const {
    // Pushes are searched first. Each packet gets a copy, because Process writes the reply into
    // the exchange and marks it answered; with a shared one the second push would be rejected as a
    // repeated reply.
    if (auto push = serverPushDataDic.Find(package.cmd)) return std::make_shared<InteractiveData>(*push);
    if (auto request = clientSendDataDic.Find(package.flow)) return request;
    return Event_OnUnknowPackageReceived.Raise(package);
}

// ---- processing, on the main thread ----

// Those that the last frame had no time for come first.
void NetworkTransproter_Game::TakeReceived() {
    // A new batch is taken only when the old one is used up, which keeps the order of arrival.
    if (processed < processing.size()) return;
    processing.clear();
    processed = 0;
    std::scoped_lock guard(receivedLock);
    // Swapping holds the lock just briefly, and the socket's thread goes on with the emptied
    // vector.
    processing.swap(receivedDatas);
    receivedSize = 0;
}

// Empties both the main thread's batch and the shared queue. It can run in the middle of
// ProcessRepliedMessage, through a callback that calls Clear or through a failed reply.
void NetworkTransproter_Game::DropReceived() {
    processing.clear();
    processed = 0;
    std::scoped_lock guard(receivedLock);
    receivedDatas.clear();
    receivedSize = 0;
}

bool NetworkTransproter_Game::ProcessRepliedMessage() {
    constexpr int64_t share = 5;  // milliseconds of a frame
    TakeReceived();
    // Noted before the loop, since a callback may empty the batch.
    bool hasAny = !processing.empty();
    const int64_t end = Engine::Clock::MonotonicMilliseconds() + share;
    // The time is checked between packets, so one slow callback can overrun the share. The rest
    // waits for the next frame.
    while (processed < processing.size() && Engine::Clock::MonotonicMilliseconds() < end) {
        // Moved out and counted first: a callback may clear the vector, and a reference into it
        // would then dangle.
        Received received = std::move(processing[processed++]);
        // Two replies to one request can both be queued before the first is processed, as the
        // request is still in the table then. The second one ends here.
        if (received.data->isAnswered)
            Debug::LogError([&] { return "收到未知的服务端数据：" + received.package.ToText(); });
        else if (!Process(received))
            break;
    }
    return hasAny;
}

// False when the server's failure ends the connection. What still comes of it is dropped with the disconnection.
bool NetworkTransproter_Game::Process(Received& received) {
    InteractiveData& data = *received.data;
    data.flow = received.package.flow;
    data.responseCMD = received.package.cmd;
    data.responseCode = received.package.responseCode;
    data.responseBytes = std::move(received.package.data);
    // A heartbeat's reply counts as successful whatever its code, so it never closes the
    // connection.
    data.successful = data.responseCode == 0 || data.sendCMD == heartbeatCmd;

    if (data.sendCMD == heartbeatCmd) {
        ResetHeartbeat();
        Debug::Log([&] {
            return Format("{0}收到了Flow：{1}的心跳{2}({3:x4})", name, data.flow, data.responseCMD, data.responseCMD);
        });
    } else {
        // Only a successful body is parsed; after a failure the callback runs with the code and
        // the raw bytes.
        if (data.successful && !Parse(data)) return true;
        // Set before the callback, so that code called from there already sees the exchange as
        // answered.
        data.isAnswered = true;
        Engine::Guarded("reply's callback", [&] { data.TriggerCallback(); });
        LogReply(data);
    }
    // The push check comes first, so that a push whose flow equals a waiting request's number
    // doesn't remove that request. Removal follows the callback: while it runs, the command still
    // counts as waiting, and sending it again with canRepeated false is refused.
    if (!serverPushDataDic.Contains(data.responseCMD) && !clientSendDataDic.Remove(data.flow))
        Event_OnUnknowInteractiveDataTrigger.Raise(received.data);
    if (data.successful) return true;
    // The status goes out as its name, which ClientDisconnectedHandler turns back into the number.
    CloseContent(Protocol::CodeName(static_cast<error::ErrorStatus>(data.responseCode)));
    DropReceived();
    return false;
}

// A reply that can't be read is none: its request goes on waiting.
bool NetworkTransproter_Game::Parse(InteractiveData& data) {
    try {
        data.ParseFrom(data.responseBytes);
        return true;
    } catch (const Protocol::DecodeError& error) {
        Debug::LogError([&] { return Format("Proto数据解包时出现异常{0}", error.what()); });
        return false;
    }
}

void NetworkTransproter_Game::LogReply(const InteractiveData& data) const {
    // Both texts share one argument list, and the success text simply leaves the last, the
    // timestamp, unused. The command is passed twice, for decimal and hexadecimal: 4097 appears as
    // 4097(1001).
    auto text = [&](std::string_view format, const std::string& content) {
        const auto& [code, meaning] = NetMgrExpand::GetRespondCodeDescription(data.responseCode);
        return Format(format, name, data.flow, data.Tag(), data.responseCMD, data.responseCMD, data.responseCode, code,
                      meaning, content, TimerMgr::TimestampMillisecond());
    };
    if (data.responseCode == 0)
        Debug::Log([&] {
            return text("{0}收到了Flow：{1}, Tag:<color=green>{2}</color>, CMD：{3}({4:x4})，ResponseCode：{5}，"
                        "Code说明：{6}--{7}，消息内容：{8}",
                        data.GetResponseDataContent());
        });
    else
        Debug::LogError([&] {
            return text("{0}收到了Flow：{1}, Tag:<color=green>{2}</color>, CMD：{3}({4:x4})，ResponseCode：{5}，"
                        "Code说明：{6}--{7}，消息内容：{8}，当前记录服务器时间戳：{9}",
                        Format("{0} bytes", data.responseBytes.size()));  // they may hold secrets
        });
}

// ---- heartbeat ----

void NetworkTransproter_Game::ProcessHeartbeat() {
    // Both timers stand still without a connection. They start at zero, so the first connected
    // frame sends a heartbeat at once.
    if (client->State() != SocketState::Connected) return;
    sendHeartbeatTimer -= Engine::Time::UnscaledDelta();
    if (sendHeartbeatTimer <= 0) {
        Send(heartbeatCmd, nullptr, {}, {}, name + "心跳");
        sendHeartbeatTimer = HeartbeatTimeInterval;
    }
    heartbeatTimeoutTimer -= Engine::Time::UnscaledDelta();
    if (heartbeatTimeoutTimer > 0) return;
    heartbeatTimeoutTimer = HeartbeatTimeInterval;
    // The third expiry closes the connection. After a heartbeat's reply that is about 90 seconds
    // of silence: counts 1 and 2 at 30 and 60 seconds pass, 3 exceeds the limit. Other replies
    // don't reset the count.
    if (++heartbeatTimeoutCount > HeartbeatTimeoutCount) CloseConnect(DisconnectionType::HeartbeatStopped);
}

void NetworkTransproter_Game::ResetHeartbeat() {
    sendHeartbeatTimer = heartbeatTimeoutTimer = HeartbeatTimeInterval;
    heartbeatTimeoutCount = 0;
}

// ---- closing ----

void NetworkTransproter_Game::CloseConnect(DisconnectionType type) { CloseContent(ToText(type)); }

// Callbacks of the forgotten requests don't run. As flow isn't set back, a later request can't be
// mistaken for one of them.
void NetworkTransproter_Game::Clear() {
    ResetHeartbeat();
    clientSendDataDic.Clear();
    DropReceived();
}

// On the thread that closed the socket. The reason names a kind, a status of the server, or neither.
void NetworkTransproter_Game::ClientDisconnectedHandler(const std::string& reason) {
    // Stays as it is for reasons that are no enumerator's name, such as the socket's "Receive 0
    // byte data".
    auto kind = DisconnectionType::SocketException;
    auto code = static_cast<int32_t>(kind);
    // Kinds are tried before statuses, so a name that both had would be read as a kind.
    if (boost::describe::enum_from_string(reason.c_str(), kind)) {
        code = static_cast<int32_t>(kind);
    } else if (auto status = Protocol::FromCodeName<error::ErrorStatus>(reason)) {
        kind = DisconnectionType::ServerReplyError;
        code = *status;
    }
    // Closing can happen on the socket's thread, while listeners are to hear of it on the main
    // one.
    ThreadUtil::QueueActionToMainThread([this, kind, code] { Event_OnClientDisconnected.Raise(kind, code); });
}

}
