/*
 * Wraps one WebSocket and turns its callbacks into events and a state. Connect makes the socket,
 * its opening leads to Connected, and Close drops it and reports the end. An exception thrown by a
 * handler of incoming data is caught here and becomes an ErrorReceived.
 */
#include "OrbFramework/Module/NetMgr/Toolbox/WebSocketBase.h"

#include "OrbFramework/Module/NetMgr/Toolbox/WebSocket.h"
#include "OrbFramework/Util/Debug.h"

using OrbFramework::Debug;
using OrbFramework::Format;

// Defined here and not in the header, because the unique_ptr needs the complete WebSocket to
// delete it.
WebSocketBase::WebSocketBase() = default;
WebSocketBase::~WebSocketBase() = default;

void WebSocketBase::OnChangeState(SocketState newState) {
    // Set before the event, so that a handler asking State() gets the new value.
    state = newState;
    StateChanged.Raise(newState);
}

void WebSocketBase::Connect(const std::string& address) {
    // The peer's end leaves the state at Connected, so Close has to come before a new Connect.
    if (socket && state >= SocketState::Connected) return;
    WebSocket::Listener listener;
    // The callbacks may hold this: the socket belongs to this object and tells nothing once it is
    // gone.
    listener.opened = [this] { OnOpened(); };
    listener.text = [this](const std::string& text) { OnMessage(text); };
    listener.binary = [this](const std::string& bytes) { OnBinary(bytes); };
    listener.error = [this](const std::string& reason) { ErrorReceived.Raise(reason); };
    listener.closed = [this](uint16_t code, const std::string& reason) { Closed.Raise(code, reason); };
    socket = std::make_unique<WebSocket>(address, std::move(listener));
    state = SocketState::Connecting;
}

void WebSocketBase::OnOpened() {
    OnChangeState(SocketState::Connected);
    Connected.Raise();
}

void WebSocketBase::OnMessage(const std::string& text) {
    try {
        DataMessage.Raise(text);
    } catch (const std::exception& error) {
        Debug::Log([&] { return Format("socket exception：Source:{0}；errorMessage:{1}", "DataMessage", error); });
        std::string content = Format("Socket Receive:{0}", error);
        // A failing text handler ends the connection, so Disconnected comes before ErrorReceived.
        // A failing binary handler, in OnBinary, only reports.
        Close(content);
        ErrorReceived.Raise(content);
    }
}

void WebSocketBase::OnBinary(const std::string& bytes) {
    try {
        DataBinary.Raise(bytes);
    } catch (const std::exception& error) {
        ErrorReceived.Raise(Format("OnBinary WebSocket:{0}", error));
    }
}

void WebSocketBase::Send(std::string_view data, bool isText) {
    const char* problem = !data.data()   ? "data cannot be null"
                          : data.empty() ? "data cannot be empty"
                          : !socket      ? "there is no connection"
                                         : nullptr;
    if (problem) return ErrorReceived.Raise(Format("Send:{0}", problem));
    socket->Send(data, isText);
}

void WebSocketBase::Close(const std::string& content) {
    // Dropped first, so no callback of the old socket arrives any more and a handler of
    // Disconnected can connect anew. Below Connected nothing is raised and the state stays.
    socket = nullptr;
    if (state < SocketState::Connected) return;
    OnChangeState(SocketState::Closing);
    OnChangeState(SocketState::Closed);
    Disconnected.Raise(content);
}
