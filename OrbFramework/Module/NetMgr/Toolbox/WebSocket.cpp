#include "OrbFramework/Module/NetMgr/Toolbox/WebSocket.h"

#include "Engine/Core/Log.h"
#include "OrbFramework/Module/ThreadMgr/ThreadUtil.h"

#include <boost/asio.hpp>
#include <boost/asio/ssl.hpp>
#include <boost/beast/core.hpp>
#include <boost/beast/websocket.hpp>
#include <boost/beast/websocket/ssl.hpp>
#include <deque>
#include <regex>
#include <thread>

namespace asio = boost::asio;
namespace beast = boost::beast;
using boost::system::error_code;
using Plain = asio::ip::tcp::socket;
using Secure = asio::ssl::stream<Plain>;

class WebSocket::Session {
public:
    virtual ~Session() = default;
    virtual void Send(std::string data, bool isText) = 0;
};

// All but the constructor, the destructor and Send runs on its own thread.
template <class Carrier>
class WebSocket::SessionOver : public Session {
public:
    SessionOver(const std::string& address, Listener newListener)
        : listener(std::make_shared<Listener>(std::move(newListener))), thread([this, address] {
              Engine::Guarded("websocket", [&] {
                  Open(address);
                  context.run();
              });
          }) {}

    ~SessionOver() override {
        listener = nullptr;
        asio::post(context, [this] {
            // The farewell is written at once; nobody waits for the answer.
            if (stream.is_open()) stream.async_close(beast::websocket::close_code::normal, [](error_code) {});
            context.stop();
        });
        thread.join();
    }

    void Send(std::string data, bool isText) override {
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
        // An address of IPv6 stands in brackets.
        static const std::regex form(R"(wss?://((?:\[([^\]]+)\]|([^/:]+))(?::([0-9]+))?)(/.*)?)");
        std::smatch parts;
        if (!std::regex_match(address, parts, form)) return Tell(&Listener::error, "no websocket address: " + address);
        hostAndPort = parts[1];
        host = parts[2].matched ? parts[2] : parts[3];
        if (parts[5].matched) path = parts[5];
        std::string port = parts[4].matched ? parts[4].str() : isSecure ? "443" : "80";
        resolver.async_resolve(host, port, [this](error_code error, const auto& found) {
            if (error) return Tell(&Listener::error, error.message());
            asio::async_connect(beast::get_lowest_layer(stream), found, [this](error_code failure, const auto&) {
                if (failure) return Tell(&Listener::error, failure.message());
                if constexpr (isSecure)
                    Authenticate();
                else
                    Greet();
            });
        });
    }

    // The host needs a certificate of its own name from somebody whom this device trusts.
    void Authenticate() {
        SSL* ssl = stream.next_layer().native_handle();
        error_code noNumber, untold;
        asio::ip::make_address(host, noNumber);
        if (noNumber) SSL_set_tlsext_host_name(ssl, host.c_str());
        if (!SSL_set1_host(ssl, host.c_str())) return Tell(&Listener::error, "no host name: " + host);
        tls.set_default_verify_paths(untold);  // who can't be read isn't trusted
        stream.next_layer().set_verify_mode(asio::ssl::verify_peer);
        stream.next_layer().async_handshake(asio::ssl::stream_base::client, [this, ssl](error_code error) {
            if (!error) return Greet();
            const long doubt = SSL_get_verify_result(ssl);
            Tell(&Listener::error, doubt == X509_V_OK
                                       ? error.message()
                                       : "certificate of " + host + ": " + X509_verify_cert_error_string(doubt));
        });
    }

    void Greet() {
        stream.async_handshake(hostAndPort, path, [this](error_code error) {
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

    static constexpr bool isSecure = std::is_same_v<Carrier, Secure>;
    using Stream = beast::websocket::stream<Carrier>;

    Stream NewStream() {
        if constexpr (isSecure)
            return Stream(context, tls);
        else
            return Stream(context);
    }

    std::string hostAndPort, host, path = "/";
    std::shared_ptr<Listener> listener;
    const std::weak_ptr<Listener> audience = listener;
    asio::io_context context;
    asio::executor_work_guard<asio::io_context::executor_type> work{context.get_executor()};
    asio::ip::tcp::resolver resolver{context};
    asio::ssl::context tls{asio::ssl::context::tls_client};
    Stream stream = NewStream();
    beast::flat_buffer buffer;
    std::deque<std::pair<std::string, bool>> sending;
    std::thread thread;  // last: it uses all of the above
};

WebSocket::WebSocket(const std::string& address, Listener listener) {
    if (address.starts_with("wss:"))
        session = std::make_unique<SessionOver<Secure>>(address, std::move(listener));
    else
        session = std::make_unique<SessionOver<Plain>>(address, std::move(listener));
}

WebSocket::~WebSocket() = default;

void WebSocket::Send(std::string_view data, bool isText) { session->Send(std::string(data), isText); }
