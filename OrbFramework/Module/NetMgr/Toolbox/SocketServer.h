#pragma once

#include "OrbFramework/Module/NetMgr/Socket/SocketBase.h"

// A connection that the other side opens: listens until a handler accepts one who asks.
class SocketServer : public SocketBase {
public:
    ~SocketServer() override { End(); }

    // On the socket's own thread. Who isn't accepted inside the event is sent away.
    Engine::LockedEvent<const std::shared_ptr<Connection>&> ConnectionRequested;

    // Port 0: a free one, which LocalPort tells. Ends what was before, without events.
    void Listen(uint16_t port);
    void Accept(const std::shared_ptr<Connection>& client);

private:
    void AcceptNext(const ConnectionRef& listening);
};
