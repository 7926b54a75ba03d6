#include "OrbFramework/Module/NetMgr/Toolbox/WebSocket.h"

#include "Engine/Core/Log.h"
#include "OrbFramework/Module/ThreadMgr/ThreadUtil.h"

#include <boost/asio.hpp>
#include <boost/beast/core.hpp>
#include <boost/beast/websocket.hpp>
#include <deque>
#include <regex>
#include <thread>

namespace asio = boost::asio;
namespace beast = boost::beast;
using boost::system::error_code;

// All but the constructor, the destructor and Send runs on its own thread.
class WebSocket::Session {
public:
    Session(const std::string& address, Listener newListener)
        : listener(std::make_shared<Listener>(std::move(newListener))), thread([this, address] {
              Engine::Guarded("websocket", [&] {
                  Open(address);
                  context.run();
              });
          }) {}

    ~Session() {
        listener = nullptr;
        asio::post(context, [this] {
            // The farewell is written at once; nobody waits for the answer.
            if (stream.is_open()) stream.async_close(beast::websocket::close_code::normal, [](error_code) {});
            context.stop();
        });
        thread.join();
    }

    void Send(std::string data, bool isText) {
        asio::post(context, [this, data = std::move(data), isText]() mutable {
            sending.emplace_back(std::move(data), isText);
            if (sending.size() == 1) SendNext();
        });
    }

private:
    // Later, on the main thread, if anybody still listens there.
    template <class Function, class... Arguments>
    void Tell(Function Listener::*function, Arguments... arguments) {
        OrbFramework::ThreadUtil::QueueActionToMainThread([weak = audience, function, arguments...] {
            if (auto listening = weak.lock()) ((*listening).*function)(arguments...);
        });
    }

    void Open(const std::string& address) {
        static const std::regex form("ws://([^/:]+)(?::([0-9]+))?(/.*)?");
        std::smatch parts;
        if (!std::regex_match(address, parts, form)) return Tell(&Listener::error, "no websocket address: " + address);
        std::string host = parts[1], port = parts[2].matched ? parts[2].str() : "80";
        std::string path = parts[3].matched ? parts[3].str() : "/";
        resolver.async_resolve(host, port, [this, host, path](error_code error, const auto& found) {
            if (error) return Tell(&Listener::error, error.message());
            asio::async_connect(stream.next_layer(), found, [this, host, path](error_code failure, const auto&) {
                if (failure) return Tell(&Listener::error, failure.message());
                Greet(host, path);
            });
        });
    }

    void Greet(const std::string& host, const std::string& path) {
        stream.async_handshake(host, path, [this](error_code error) {
            if (error) return Tell(&Listener::error, error.message());
            Tell(&Listener::opened);
            if (!sending.empty()) SendNext();
            Receive();
        });
    }

    void SendNext() {
        if (!stream.is_open()) return;
        stream.text(sending.front().second);
        stream.async_write(asio::buffer(sending.front().first), [this](error_code error, size_t) {
            if (error) return Tell(&Listener::error, error.message());
            sending.pop_front();
            if (!sending.empty()) SendNext();
        });
    }

    void Receive() {
        stream.async_read(buffer, [this](error_code error, size_t) {
            if (error) {
                if (error != beast::websocket::error::closed) Tell(&Listener::error, error.message());
                const auto& reason = stream.reason();
                return Tell(&Listener::closed, static_cast<uint16_t>(reason.code), std::string(reason.reason.c_str()));
            }
            std::string data = beast::buffers_to_string(buffer.data());
            buffer.consume(buffer.size());
            Tell(stream.got_text() ? &Listener::text : &Listener::binary, std::move(data));
            Receive();
        });
    }

    std::shared_ptr<Listener> listener;
    const std::weak_ptr<Listener> audience = listener;
    asio::io_context context;
    asio::executor_work_guard<asio::io_context::executor_type> work{context.get_executor()};
    asio::ip::tcp::resolver resolver{context};
    beast::websocket::stream<asio::ip::tcp::socket> stream{context};
    beast::flat_buffer buffer;
    std::deque<std::pair<std::string, bool>> sending;
    std::thread thread;  // last: it uses all of the above
};

WebSocket::WebSocket(const std::string& address, Listener listener)
    : session(std::make_unique<Session>(address, std::move(listener))) {}

WebSocket::~WebSocket() = default;

void WebSocket::Send(std::string_view data, bool isText) { session->Send(std::string(data), isText); }
