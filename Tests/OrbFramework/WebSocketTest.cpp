#include "OrbFramework/Module/NetMgr/Toolbox/WebSocketBase.h"
#include "OrbFramework/Util/ToText.h"
#include "Support/NetworkTest.h"

#include <boost/asio.hpp>
#include <boost/beast/core.hpp>
#include <boost/beast/websocket.hpp>

namespace asio = boost::asio;
namespace beast = boost::beast;

// Sends back whatever comes, once for each connection.
class EchoServer {
public:
    ~EchoServer() { thread.join(); }
    std::string Address() const { return "ws://127.0.0.1:" + std::to_string(acceptor.local_endpoint().port()) + "/x"; }

private:
    void Serve() {
        beast::websocket::stream<asio::ip::tcp::socket> stream(acceptor.accept());
        boost::system::error_code error;
        stream.accept(error);
        while (!error) {
            beast::flat_buffer buffer;
            stream.read(buffer, error);
            if (error) return;
            stream.text(stream.got_text());
            stream.write(buffer.data(), error);
        }
    }
    asio::io_context context;
    asio::ip::tcp::acceptor acceptor{context, {asio::ip::address_v4::loopback(), 0}};
    std::thread thread{[this] { Serve(); }};
};

using WebSocketTest = NetworkTest;

TEST_F(WebSocketTest, CarriesMessagesAndClosesWithEvents) {
    std::string events;
    auto note = [&events](const std::string& event) { events += event + " "; };
    EchoServer server;
    WebSocketClient client;
    client.StateChanged.Add([&](SocketState state) { note(OrbFramework::ToText(state)); });
    client.DataMessage.Add([&](const std::string& text) { note("text:" + text); });
    client.DataBinary.Add([&](const std::string& bytes) { note("binary:" + bytes); });
    client.Disconnected.Add([&](const std::string& content) { note("end:" + content); });
    client.ErrorReceived.Add([&](const std::string& text) { note("error:" + text); });

    client.Send("early");
    EXPECT_EQ(std::exchange(events, ""), "error:Send:there is no connection ");
    client.Connect(server.Address());
    client.Connect("ignored");
    client.Send("hello");
    client.SendBinary("bytes");
    client.Send("");
    EXPECT_TRUE(WaitFor([&] { return events.ends_with("binary:bytes "); })) << events;
    EXPECT_EQ(std::exchange(events, ""), "error:Send:data cannot be empty Connected text:hello binary:bytes ");
    client.Close("done");
    client.Close("again");
    Run(.1);
    EXPECT_EQ(std::exchange(events, ""), "Closing Closed end:done ");

    client.Connect("http://wrong");
    EXPECT_TRUE(WaitFor([&] { return !events.empty(); }));
    EXPECT_EQ(events, "error:no websocket address: http://wrong ");
    EXPECT_EQ(client.State(), SocketState::Connecting);
}
