/*
 * Keeps one TCP connection with its state, a queue of outgoing bytes and a loop of reads. The lock
 * guards state, socket and queue, while the socket's reads, writes and closing run on the worker's
 * thread. Handlers hold their connection and check that it is still the current one, since it may
 * have been replaced while they waited. Events are raised outside the lock, so that listeners can
 * call back into this object.
 */
#include "OrbFramework/Module/NetMgr/Socket/SocketBase.h"

#include "OrbFramework/Module/NetMgr/Socket/SocketConnection.h"
#include "OrbFramework/Util/Debug.h"

#include <cstring>
#include <netinet/tcp.h>

using OrbFramework::Debug;

SocketBase::SocketBase() = default;

SocketBase::~SocketBase() { End(); }

// CloseSliently has released the lock before the worker goes, as tasks on the worker's thread take
// it too.
void SocketBase::End() {
    CloseSliently();
    worker = nullptr;
}

SocketBase::Worker& SocketBase::IO() {
    std::scoped_lock guard(lock);
    // Made at the first use, and again after End.
    if (!worker) worker = std::make_unique<Worker>();
    return *worker;
}

// ---- state ----

SocketState SocketBase::State() const {
    std::scoped_lock guard(lock);
    return state;
}

bool SocketBase::IsCurrent(const ConnectionRef& connection) const {
    std::scoped_lock guard(lock);
    return socket == connection;
}

int SocketBase::LocalPort() const {
    std::scoped_lock guard(lock);
    return socket && state != SocketState::Connecting ? socket->localPort : -1;
}

// Test and change happen under one lock, so of two threads that attempt the same step only one
// succeeds and raises the event.
bool SocketBase::ChangeState(SocketState from, SocketState to) {
    {
        std::scoped_lock guard(lock);
        if (state != from) return false;
        state = to;
    }
    StateChanged.Raise(to);
    return true;
}

void SocketBase::OnErrorReceived(const std::string& operation, const std::string& message) {
    ErrorReceived.Raise(operation, message);
}

std::vector<std::string> SocketBase::LocalIP() {
    // A context of its own makes this independent of the worker. The call blocks while the name is
    // resolved; a failure gives an empty list.
    asio::io_context context;
    boost::system::error_code error;
    std::vector<std::string> addresses;
    for (const auto& entry : tcp::resolver(context).resolve(asio::ip::host_name(), "", error))
        addresses.push_back(entry.endpoint().address().to_string());
    return addresses;
}

void SocketBase::SetKeepAlive() {
    std::scoped_lock guard(lock);
    if (!socket) return;
    // Done on the worker's thread, where the socket is used. The captured reference keeps the
    // connection alive until then.
    asio::post(worker->context, [this, connection = socket] {
        boost::system::error_code error;
        connection->socket.set_option(asio::socket_base::keep_alive(true), error);
        const int seconds = 1;  // the system counts no less, between probes neither
        // The keep_alive option only switches probing on; its times need the system's own call.
        int file = connection->socket.native_handle();
        if (error || setsockopt(file, IPPROTO_TCP, TCP_KEEPIDLE, &seconds, sizeof seconds) != 0 ||
            setsockopt(file, IPPROTO_TCP, TCP_KEEPINTVL, &seconds, sizeof seconds) != 0)
            OnErrorReceived("Keep Alive", std::strerror(errno));
    });
}

// ---- begin and end ----

bool SocketBase::Hold(SocketState from, SocketState to, const ConnectionRef& connection) {
    {
        std::scoped_lock guard(lock);
        if (state != from) return false;
        // Another connection replaces the old one and discards its queue. The same one, going from
        // Connecting to Connected, keeps what was queued meanwhile.
        if (socket != connection) Drop();
        state = to;
        socket = connection;
        // Must follow both assignments, because it checks the state and captures the socket.
        StartSending();
    }
    StateChanged.Raise(to);
    return true;
}

bool SocketBase::Begin(SocketState from, const ConnectionRef& connection) {
    if (!Hold(from, SocketState::Connected, connection)) return false;
    // Its handlers finish before the read loop is posted, so they run ahead of any data.
    Connected.Raise(connection->peer);
    asio::post(connection->socket.get_executor(), [this, connection] {  // the worker may be ending
        StreamBegins.Raise();
        Receive(connection);
    });
    return true;
}

// Under the lock. The connection is closed by its thread, after what that is doing with it.
void SocketBase::Drop() {
    // Bytes already being written are in the connection's own buffer and aren't touched by this.
    sendBuffer.clear();
    isSending = false;
    if (!socket) return;
    // The member becomes null at once, so handlers still under way no longer find their connection
    // current, even before it is closed.
    asio::post(worker->context, [dropped = std::exchange(socket, nullptr)] { dropped->Close(); });
}

// Null stands for whichever connection is current.
void SocketBase::Close(const std::string& reason) { CloseConnection(nullptr, reason); }

bool SocketBase::CloseConnection(const ConnectionRef& expected, const std::string& reason) {
    {
        std::scoped_lock guard(lock);
        // When a read and a write of one connection both fail, the first to come here empties
        // socket and the other gets false. So one loss gives one Disconnected.
        if (state < SocketState::Connected || (expected && expected != socket)) return false;
        state = SocketState::Closing;
        Drop();
    }
    StateChanged.Raise(SocketState::Closing);
    // Does nothing if a handler of the event before has already moved the state on, so a newer
    // state isn't overwritten.
    ChangeState(SocketState::Closing, SocketState::Closed);
    Disconnected.Raise(reason);
    return true;
}

// Raises no event, unlike Close.
void SocketBase::CloseSliently() {
    std::scoped_lock guard(lock);
    Drop();
    state = SocketState::Closed;
}

// ---- sending ----

void SocketBase::Send(std::string_view data) {
    std::unique_lock guard(lock);
    // Without a connection the bytes are dropped and no error is raised.
    if (!socket) return;
    if (data.empty()) {
        guard.unlock();  // who hears of it may ask this socket something
        return OnErrorReceived("Send", data.data() ? "data cannot be empty" : "data cannot be null");
    }
    // The bytes are copied, so the caller's buffer is free afterwards. While connecting they just
    // gather here until Hold starts the sending.
    sendBuffer += data;
    StartSending();
}

// Under the lock.
void SocketBase::StartSending() {
    // The exchange stands last so that isSending is set only when a write is really posted. It
    // keeps a second write from starting beside the first.
    if (state != SocketState::Connected || sendBuffer.empty() || std::exchange(isSending, true)) return;
    asio::post(worker->context, [this, connection = socket] { SendNextQueued(connection); });
}

// All that waits goes out in one piece; what comes meanwhile is the next one.
void SocketBase::SendNextQueued(const ConnectionRef& connection) {
    {
        std::scoped_lock guard(lock);
        // The flag now belongs to another connection, so it is left alone.
        if (socket != connection) return;
        connection->sending.clear();
        // The buffer must live until the write is done, so it belongs to the connection that the
        // handler holds. Three sends of 10 bytes during one write leave together as 30.
        connection->sending.swap(sendBuffer);
        // Cleared under the same lock that found the queue empty, so a Send right after this posts
        // a new write and no bytes are left lying.
        isSending = !connection->sending.empty();
        if (!isSending) return;
    }
    asio::async_write(connection->socket, asio::buffer(connection->sending),
                      [this, connection](boost::system::error_code error, size_t) {
                          if (!error) return SendNextQueued(connection);
                          // A reset by the other side is reported as a disconnection alone,
                          // without an error event.
                          bool isReset = error == asio::error::connection_reset;
                          if (CloseConnection(connection, isReset ? "Remote Socket Closed" : "Socket Send Exception") &&
                              !isReset)
                              OnErrorReceived("Socket Send", error.message());
                      });
}

// ---- receiving ----

void SocketBase::Receive(const ConnectionRef& connection) {
    // Bytes left unread fill the system's buffer, and TCP then slows the sender down.
    if (CanReceive && !CanReceive()) return ReceiveLater(connection);
    connection->socket.async_read_some(
        asio::buffer(connection->byteBuffer), [this, connection](boost::system::error_code error, size_t count) {
            // Dropping a connection ends its pending read with an error, which must not be
            // reported against its successor.
            if (!IsCurrent(connection)) return;
            if (error == asio::error::eof) return void(CloseConnection(connection, "Receive 0 byte data"));
            std::string failure = error.message();
            if (error) {
                const char* name = strerrorname_np(error.value());
                Debug::Log([&] {
                    return OrbFramework::Format("socket exception：errorCode:{0}；errorMessage:{1}", name, failure);
                });
            } else if (Deliver({connection->byteBuffer.data(), count}, failure)) {
                // The next read starts only after the handlers are done, as it writes into the
                // same buffer.
                return Receive(connection);
            }
            // The failure is the socket's message or that of an exception from a data handler;
            // both end the connection.
            if (CloseConnection(connection, "Socket Receive Exception")) OnErrorReceived("Socket Receive", failure);
        });
}

void SocketBase::ReceiveLater(const ConnectionRef& connection) {
    connection->pause.expires_after(std::chrono::milliseconds(5));
    // The error code isn't needed: whether the timer expired or was cancelled, the check for the
    // current connection decides.
    connection->pause.async_wait([this, connection](boost::system::error_code) {
        if (IsCurrent(connection)) Receive(connection);
    });
}

// Whether all handlers ended well.
bool SocketBase::Deliver(std::string_view data, std::string& failure) const {
    try {
        // The view points into the connection's read buffer, so a handler must copy what it wants
        // to keep.
        DataArrived.Raise(data);
        return true;
    } catch (const std::exception& error) {
        failure = error.what();
        return false;
    }
}
