#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/NetMgr/Socket/SocketState.h"

#include <memory>
#include <string>
#include <string_view>

class WebSocket;

// A websocket connection in the shape of the TCP one. Main thread only. The peer's end of the connection raises Closed
// and changes no state: Close does.
class WebSocketBase {
public:
    WebSocketBase();
    ~WebSocketBase();

    Engine::Event<> Connected;
    Engine::Event<const std::string&> Disconnected;
    Engine::Event<SocketState> StateChanged;
    Engine::Event<const std::string&> ErrorReceived;
    Engine::Event<const std::string&> DataBinary;
    Engine::Event<const std::string&> DataMessage;
    Engine::Event<uint16_t, const std::string&> Closed;  // the code and why

    SocketState State() const { return state; }
    // "ws://host:port/path" or "wss://..."
    void Connect(const std::string& address);
    void Send(std::string_view text) { Send(text, true); }
    void SendBinary(std::string_view bytes) { Send(bytes, false); }
    void Close(const std::string& content);

private:
    void Send(std::string_view data, bool isText);
    void OnChangeState(SocketState newState);
    void OnOpened();
    void OnMessage(const std::string& text);
    void OnBinary(const std::string& bytes);

    SocketState state = SocketState::Closed;
    std::unique_ptr<WebSocket> socket;
};

class WebSocketClient : public WebSocketBase {};
