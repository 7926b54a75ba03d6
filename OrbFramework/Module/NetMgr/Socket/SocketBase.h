#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/NetMgr/Socket/SocketState.h"

#include <functional>
#include <memory>
#include <mutex>
#include <string>
#include <string_view>
#include <vector>

// One TCP connection at a time. It never throws: failures are raised as ErrorReceived, and those that end the
// connection close it with a reason. What an earlier connection still reports after a new one has begun is dropped.
// Callable from all threads; whoever owns it must not destroy it in one of its events.
class SocketBase {
public:
    SocketBase();
    virtual ~SocketBase();

    Engine::LockedEvent<const std::string&> Connected;     // the peer: "127.0.0.1:9100"
    Engine::LockedEvent<const std::string&> Disconnected;  // the reason; raised on the thread that closed
    Engine::LockedEvent<SocketState> StateChanged;
    // These two on the socket's own thread, one call after the other: once before the first bytes of each connection,
    // then its bytes in their order. They live as long as the call. A handler that throws closes the connection.
    Engine::LockedEvent<> StreamBegins;
    Engine::LockedEvent<std::string_view> DataArrived;
    Engine::LockedEvent<const std::string&, const std::string&> ErrorReceived;  // the operation, what went wrong

    // Asked on the socket's own thread before it reads on; none: always. Set before the first connection.
    std::function<bool()> CanReceive;

    SocketState State() const;
    int LocalPort() const;  // -1 without a connection
    // Of this machine.
    static std::vector<std::string> LocalIP();

    // Bytes go out in the order of the calls. They wait for a connection that is being opened; without one they are
    // dropped.
    void Send(std::string_view data);
    void Close(const std::string& reason);
    // Without events.
    void CloseSliently();
    // Probes a silent peer.
    void SetKeepAlive();

    struct Connection;

protected:
    struct Worker;  // the thread on which all connections of this socket are read and written
    using ConnectionRef = std::shared_ptr<Connection>;

    void OnErrorReceived(const std::string& operation, const std::string& message);
    // Does so only if the socket is still in the state `from`.
    bool ChangeState(SocketState from, SocketState to);
    // The same with a new connection in the place of the old one.
    bool Hold(SocketState from, SocketState to, const ConnectionRef& connection);
    // The same to `Connected`, and begins to receive.
    bool Begin(SocketState from, const ConnectionRef& connection);
    bool IsCurrent(const ConnectionRef& connection) const;
    // Closes this connection alone; with none, whatever there is. Gives whether it was open.
    bool CloseConnection(const ConnectionRef& expected, const std::string& reason);
    Worker& IO();
    // Closes, and waits for the thread. First thing in the destructor of a class with events of its own.
    void End();

private:
    void Drop();
    void StartSending();
    void Receive(const ConnectionRef& connection);
    void ReceiveLater(const ConnectionRef& connection);
    bool Deliver(std::string_view data, std::string& failure) const;
    void SendNextQueued(const ConnectionRef& connection);

    mutable std::mutex lock;  // guards what follows
    SocketState state = SocketState::Closed;
    ConnectionRef socket;
    std::string sendBuffer;
    bool isSending = false;
    std::unique_ptr<Worker> worker;  // since the first connection
};
