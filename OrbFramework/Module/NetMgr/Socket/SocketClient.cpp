#include "OrbFramework/Module/NetMgr/Socket/SocketClient.h"

#include "OrbFramework/Module/NetMgr/Socket/SocketConnection.h"
#include "OrbFramework/Util/ToText.h"

void SocketClient::Connect(const std::string& address, uint16_t port) {
    SocketState before = State();
    if (before == SocketState::Connected) return;
    try {
        if (!ChangeState(SocketState::Closed, SocketState::Connecting))
            throw std::runtime_error("Cannot connect socket is " + OrbFramework::ToText(State()));
        Establish(address, port);
    } catch (const std::exception& error) {
        OnErrorReceived("Connect", error.what());
        Close("Connect Exception");
    }
}

void SocketClient::Establish(const std::string& address, uint16_t port) {
    tcp::endpoint target(asio::ip::make_address(address), port);
    boost::system::error_code error = asio::error::would_block;  // until there is a result
    asio::io_context waiting;
    tcp::socket opening(waiting, target.protocol());
    opening.set_option(asio::socket_base::receive_buffer_size(20480));
    opening.async_connect(target, [&error](boost::system::error_code result) { error = result; });
    waiting.run_for(std::chrono::milliseconds(connectTimeout));

    if (error == asio::error::would_block) {
        OnErrorReceived("Connect", "Timeout");
        return Close("Connect Timeout");
    }
    try {
        if (error) throw boost::system::system_error(error);
        tcp::socket socket(IO().context, target.protocol(), opening.release());
        Begin(SocketState::Connecting, std::make_shared<Connection>(std::move(socket)));
    } catch (const std::exception& failure) {
        Close("Socket Connect Exception");
        OnErrorReceived("Socket Connect", failure.what());
    }
}
