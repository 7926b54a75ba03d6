#include "OrbFramework/Module/NetMgr/Socket/SocketClient.h"

#include "OrbFramework/Module/NetMgr/Socket/SocketConnection.h"
#include "OrbFramework/Util/Debug.h"

void SocketClient::Connect(const std::string& host, uint16_t port) {
    if (State() == SocketState::Connected) return;
    Worker& io = IO();
    auto opening = std::make_shared<Connection>(io.context);
    if (!Hold(SocketState::Closed, SocketState::Connecting, opening)) {
        OnErrorReceived("Connect", "Cannot connect socket is " + OrbFramework::ToText(State()));
        return Close("Connect Exception");
    }
    asio::post(io.context, [this, opening, host, port, &io] { Open(opening, host, port, io); });
}

// Whoever is given up meanwhile ends with the next step.
void SocketClient::Open(const ConnectionRef& opening, const std::string& host, uint16_t port, Worker& io) {
    opening->pause.expires_after(std::chrono::milliseconds(connectTimeout));
    opening->pause.async_wait([this, opening](boost::system::error_code cancelled) {
        if (!cancelled && State() == SocketState::Connecting) Fail(opening, "Timeout", "Connect Timeout");
    });
    auto names = std::make_shared<tcp::resolver>(opening->socket.get_executor());
    auto onAnswer = [this, opening, names, host, &io](auto error, const auto& addresses) {
        io.lookups--;
        if (!IsCurrent(opening)) return;
        if (error) {
            OrbFramework::Debug::LogError("域名" + host + "解析出错");
            return Fail(opening, error.message(), "Connect Exception");
        }
        asio::async_connect(opening->socket, addresses, [this, opening](auto result, const auto&) {
            if (IsCurrent(opening)) Finish(opening, result ? result.message() : "");
        });
    };
    io.lookups++;
    names->async_resolve(host, std::to_string(port), onAnswer);
}

void SocketClient::Fail(const ConnectionRef& opening, const std::string& failure, const std::string& reason) {
    if (!IsCurrent(opening)) return;
    OnErrorReceived("Connect", failure);
    CloseConnection(opening, reason);
}

void SocketClient::Finish(const ConnectionRef& opening, std::string failure) {
    opening->pause.cancel();
    try {
        if (!failure.empty()) throw std::runtime_error(failure);
        opening->Establish();
        Begin(SocketState::Connecting, opening);
    } catch (const std::exception& error) {
        if (CloseConnection(opening, "Socket Connect Exception")) OnErrorReceived("Socket Connect", error.what());
    }
}
