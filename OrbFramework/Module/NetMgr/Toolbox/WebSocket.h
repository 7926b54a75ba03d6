#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <string_view>

// One websocket connection, open from the beginning to its end: "ws://host:port/path", or "wss://..." with a host that
// proves by its certificate who it is. What happens is told on the main thread, from the next frame on, and never once
// this object is gone.
class WebSocket {
public:
    struct Listener {
        std::function<void()> opened;
        std::function<void(const std::string&)> text, binary, error;
        std::function<void(uint16_t code, const std::string& reason)> closed;
    };

    WebSocket(const std::string& address, Listener listener);
    ~WebSocket();
    void Send(std::string_view data, bool isText);

private:
    class Session;
    template <class Carrier>
    class SessionOver;
    std::unique_ptr<Session> session;
};
