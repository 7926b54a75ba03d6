#pragma once

// Only for the sources of the sockets: this library takes seconds to compile.
#include "Engine/Core/Log.h"
#include "OrbFramework/Module/NetMgr/Socket/SocketBase.h"

#include <array>
#include <boost/asio.hpp>
#include <memory>
#include <optional>
#include <thread>

namespace asio = boost::asio;
using asio::ip::tcp;

struct SocketBase::Worker {
    Worker() : thread([this] { Run(); }) {}
    ~Worker() {
        context.stop();
        thread.join();
        work.reset();
        // Whoever quits doesn't wait for a name server: the system can't be told to stop asking it.
        if (lookups > 0) std::thread([left = std::move(ownContext)] {}).detach();
    }
    void Run() {
        while (!context.stopped()) Engine::Guarded("socket", [this] { context.run(); });
    }
    std::unique_ptr<asio::io_context> ownContext = std::make_unique<asio::io_context>();
    asio::io_context& context = *ownContext;
    int lookups = 0;  // names that are being looked up; counted by the thread
    asio::executor_work_guard<asio::io_context::executor_type> work{context.get_executor()};
    std::thread thread;
};

// Touched only by the worker's thread once it has begun.
struct SocketBase::Connection {
    static constexpr int bufferSize = 8192;

    // The system's own buffers stay: with small ones both sides wait for acknowledgements.
    explicit Connection(tcp::socket newSocket) : socket(std::move(newSocket)) { Establish(); }
    // Not a connection yet: this side opens it, then calls Establish.
    explicit Connection(asio::io_context& context) : socket(context) {}
    // Nor is this one: it waits until the other side opens one.
    explicit Connection(tcp::acceptor newAcceptor)
        : socket(newAcceptor.get_executor()), acceptor(std::move(newAcceptor)),
          localPort(acceptor->local_endpoint().port()) {}

    void Establish() {
        socket.set_option(tcp::no_delay(true));  // small packets would wait for each other, 40 ms a time
        localPort = socket.local_endpoint().port();
        auto remote = socket.remote_endpoint();
        peer = remote.address().to_string() + ":" + std::to_string(remote.port());
    }
    void Close() {
        boost::system::error_code ignored;
        socket.close(ignored);
        if (acceptor) acceptor->close(ignored);
    }

    tcp::socket socket;
    std::optional<tcp::acceptor> acceptor;
    // While the connection is opened, until that has taken too long; then between two looks at whether more may be
    // read.
    asio::steady_timer pause{socket.get_executor()};
    int localPort = 0;
    std::string peer;
    std::array<char, bufferSize> byteBuffer{};
    std::string sending;
};
