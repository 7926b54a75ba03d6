#include "OrbFramework/Module/NetMgr/Toolbox/SocketServer.h"

#include "OrbFramework/Module/NetMgr/Socket/SocketConnection.h"
#include "OrbFramework/Util/ToText.h"

void SocketServer::Listen(uint16_t port) {
    CloseSliently();
    try {
        tcp::acceptor acceptor(IO().context);
        acceptor.open(tcp::v4());
        acceptor.set_option(asio::socket_base::reuse_address(true));
        acceptor.bind({tcp::v4(), port});
        acceptor.listen(1);
        auto listening = std::make_shared<Connection>(std::move(acceptor));
        if (!Hold(SocketState::Closed, SocketState::Listening, listening)) return;
        asio::post(IO().context, [this, listening] { AcceptNext(listening); });
    } catch (const std::exception& error) {
        OnErrorReceived("Listen", error.what());
    }
}

void SocketServer::AcceptNext(const ConnectionRef& listening) {
    listening->acceptor->async_accept([this, listening](boost::system::error_code error, tcp::socket client) {
        if (!IsCurrent(listening)) return;
        if (error) {
            if (CloseConnection(listening, "Listen Socket Exception"))
                OnErrorReceived("Listen Socket", error.message());
            return;
        }
        try {
            ConnectionRequested.Raise(std::make_shared<Connection>(std::move(client)));
        } catch (const std::exception& failure) {
            OnErrorReceived("Listen Socket", failure.what());
        }
        if (IsCurrent(listening)) AcceptNext(listening);
    });
}

void SocketServer::Accept(const std::shared_ptr<Connection>& client) {
    if (!Begin(SocketState::Listening, client))
        OnErrorReceived("Accept", "Cannot accept socket is " + OrbFramework::ToText(State()));
}
