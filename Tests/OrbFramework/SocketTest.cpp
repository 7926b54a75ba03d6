/*
 * Runs a client and a server socket against each other over the loopback address and checks which
 * events they raise, and in which order. Notes writes the events of a socket into one text, from
 * whatever thread they come, and Take hands the text over and empties it. Work on the sockets'
 * threads is awaited with WaitFor on the last event expected, since an earlier one would leave the
 * text unfinished. The getaddrinfo defined here precedes the system's, which lets one host name
 * answer slowly.
 */
#include "OrbFramework/Module/NetMgr/Socket/SocketClient.h"
#include "OrbFramework/Module/NetMgr/Toolbox/SocketServer.h"
#include "OrbFramework/Util/ToText.h"
#include "Support/NetworkTest.h"

#include <arpa/inet.h>
#include <dlfcn.h>
#include <netdb.h>
#include <sys/socket.h>
#include <thread>
#include <unistd.h>

using namespace OrbFramework;

// In the place of the system's: one name server takes its time.
static std::atomic<bool> isNameServerAsked = false;
constexpr auto slowAnswer = std::chrono::seconds(20);
extern "C" int getaddrinfo(const char* host, const char* service, const addrinfo* hints, addrinfo** found) {
    // RTLD_NEXT looks behind this definition for the system's; a plain call would end up here
    // again.
    static const auto ask = reinterpret_cast<decltype(&getaddrinfo)>(dlsym(RTLD_NEXT, "getaddrinfo"));
    if (!host || std::string_view(host) != "slow.invalid") return ask(host, service, hints, found);
    isNameServerAsked = true;
    std::this_thread::sleep_for(slowAnswer);
    return EAI_AGAIN;
}

// What a socket raises, in order, as one text.
class SocketTest : public NetworkTest {
protected:
    // Handlers run on the sockets' threads while the test reads, so the methods take the lock.
    struct Notes {
        void Watch(SocketBase& socket) {
            socket.StateChanged.Add([this](SocketState state) { Add(ToText(state)); });
            socket.Connected.Add([this](const std::string&) { Add("connected"); });
            socket.Disconnected.Add([this](const std::string& reason) { Add("end:" + reason); });
            // Messages of the system differ between machines, so only the sockets' own texts are
            // kept: those that start with "Cannot", and "Timeout".
            socket.ErrorReceived.Add([this](const std::string& operation, const std::string& message) {
                Add("error:" + operation +
                    (message.starts_with("Cannot") || message == "Timeout" ? ":" + message : ""));
            });
            // A stream doesn't keep the bounds of what was sent, so the pieces are joined and
            // compared as a whole.
            socket.DataArrived.Add([this](std::string_view bytes) {
                std::scoped_lock guard(lock);
                data += bytes;
            });
        }
        void Add(const std::string& event) {
            std::scoped_lock guard(lock);
            events += (events.empty() ? "" : " | ") + event;
        }
        std::string Take() {
            std::scoped_lock guard(lock);
            return std::exchange(events, "");
        }
        bool Has(const std::string& event) const {
            std::scoped_lock guard(lock);
            return events.find(event) != events.npos;
        }
        size_t Received() const {
            std::scoped_lock guard(lock);
            return data.size();
        }
        mutable std::mutex lock;
        std::string events, data;
    };

    SocketTest() {
        serverNotes.Watch(server);
        clientNotes.Watch(client);
        server.ConnectionRequested.Add([this](const auto& asking) { server.Accept(asking); });
        // Port 0 lets the system choose a free one, which can be read once the server listens.
        server.Listen(0);
        port = static_cast<uint16_t>(server.LocalPort());
    }
    void Connect() {
        client.Connect("127.0.0.1", port);
        // Both sides have to be ready: the server may accept later than the client connects, and
        // the client's event comes after its change of state.
        EXPECT_TRUE(
            WaitFor([this] { return server.State() == SocketState::Connected && clientNotes.Has("connected"); }));
        EXPECT_EQ(clientNotes.Take(), "Connecting | Connected | connected");
    }

    Notes serverNotes, clientNotes;  // outlive the sockets' threads
    SocketServer server;
    SocketClient client;
    uint16_t port = 0;
};

TEST_F(SocketTest, CarriesBytesInOrder) {
    EXPECT_EQ(client.LocalPort(), -1);
    // Without a connection the bytes are dropped and no error is raised, or Connect below would
    // find it in the notes.
    client.Send("lost");
    Connect();
    // Connecting while connected leaves no note either; the two errors below come from the two
    // empty sends.
    client.Connect("127.0.0.1", port);
    client.Send("");
    client.Send({});
    EXPECT_EQ(clientNotes.Take(), "error:Send | error:Send");

    std::string sent;
    // The blocks make 88,890 digits and 20,000 semicolons, so 108,890 bytes in many small sends,
    // which may arrive in pieces of other sizes.
    for (int i = 0; i < 20'000; i++) {
        std::string block = std::to_string(i) + ";";
        client.Send(block);
        sent += block;
    }
    server.Send("hello");
    EXPECT_TRUE(WaitFor([&] { return serverNotes.Received() == sent.size() && clientNotes.Received() == 5; }));
    EXPECT_EQ(serverNotes.data, sent);
    EXPECT_EQ(clientNotes.data, "hello");

    client.Close("done");
    // The first reason stands, and closing twice raises nothing more.
    client.Close("again");
    EXPECT_EQ(clientNotes.Take(), "Closing | Closed | end:done");
    EXPECT_TRUE(WaitFor([&] { return serverNotes.Has("end:"); }));
    // The server learns of the end by a receive of 0 bytes. Its notes still hold the events of
    // listening and accepting, so just their end is compared.
    EXPECT_TRUE(serverNotes.Take().ends_with("Closing | Closed | end:Receive 0 byte data"));
}

TEST_F(SocketTest, AFailingHandlerClosesTheConnection) {
    // The note comes before the throw, which shows that the handler ran. The exception must not
    // leave the socket's thread; it becomes the end of the connection.
    client.DataArrived.Add([this](std::string_view) { clientNotes.Add("broken"), throw std::runtime_error("broken"); });
    Connect();
    server.Send("x");
    EXPECT_TRUE(WaitFor([&] { return clientNotes.Has("error:"); }));
    EXPECT_EQ(clientNotes.Take(), "broken | Closing | Closed | end:Socket Receive Exception | error:Socket Receive");
}

TEST_F(SocketTest, ReportsConnectionsThatFail) {
    client.Connect("127.0.0.1", 1);
    // A refused connection raises its error after the end, so the error is awaited; for the
    // unusable address below the order is the other way round.
    EXPECT_TRUE(WaitFor([&] { return clientNotes.Has("error:"); }));
    EXPECT_EQ(clientNotes.Take(),
              "Connecting | Closing | Closed | end:Socket Connect Exception | error:Socket Connect");
    client.Connect("no address", 1);
    EXPECT_TRUE(WaitFor([&] { return clientNotes.Has("end:"); }));
    EXPECT_EQ(clientNotes.Take(), "Connecting | error:Connect | Closing | Closed | end:Connect Exception");

    // Whoever connects while connecting gives up both.
    client.StateChanged.Add([this](SocketState state) {
        if (state == SocketState::Connecting) client.Connect("127.0.0.1", port);
    });
    // The inner Connect fails and closes the socket before the outer one returns, so there is
    // nothing to wait for.
    client.Connect("127.0.0.1", port);
    EXPECT_EQ(clientNotes.Take(), "Connecting | error:Connect:Cannot connect socket is Connecting | Closing | Closed | "
                                  "end:Connect Exception");
    EXPECT_EQ(client.State(), SocketState::Closed);
}

TEST_F(SocketTest, ConnectingTakesNoLongerThanAllowed) {
    // A listener whose queue is full doesn't answer.
    int listener = socket(AF_INET, SOCK_STREAM, 0);
    sockaddr_in address{.sin_family = AF_INET, .sin_port = 0, .sin_addr = {htonl(INADDR_LOOPBACK)}, .sin_zero = {}};
    socklen_t size = sizeof address;
    auto* generic = reinterpret_cast<sockaddr*>(&address);
    // getsockname writes the chosen port into address, where the connections below find it.
    ASSERT_EQ(bind(listener, generic, size) | listen(listener, 0) | getsockname(listener, generic, &size), 0);
    int waiting = socket(AF_INET, SOCK_STREAM, 0);
    // Nobody accepts this connection, so it keeps its place in the queue and the next one gets no
    // answer.
    ASSERT_EQ(connect(waiting, generic, size), 0);

    Notes notes;
    // The argument is the time allowed for connecting. The notes are declared first, so they are
    // still there when the client's thread ends.
    SocketClient impatient(100);
    notes.Watch(impatient);
    impatient.Connect("127.0.0.1", ntohs(address.sin_port));
    EXPECT_EQ(notes.Take(), "Connecting") << "the game goes on meanwhile";
    EXPECT_TRUE(WaitFor([&] { return notes.Has("end:"); }));
    EXPECT_EQ(notes.Take(), "error:Connect:Timeout | Closing | Closed | end:Connect Timeout");
    close(waiting);
    close(listener);
}

// A peer that is gone shows itself to who only sends, too.
TEST_F(SocketTest, SendingIntoABrokenConnectionClosesIt) {
    Connect();
    std::string block(1 << 20, 'x');
    client.Send(block);
    server.Close("gone");
    // Sending to a peer that has just gone can still succeed, as the system merely takes the
    // bytes; so it is repeated until the failure shows.
    EXPECT_TRUE(WaitFor([&] {
        client.Send(block);
        return clientNotes.Has("end:");
    }));
    EXPECT_EQ(client.State(), SocketState::Closed);
    // Listens on the same port again to show that a client closed by a failure can connect anew.
    server.Listen(port);
    // Connect compares the notes from their beginning, so the old ones have to go.
    clientNotes.Take();
    Connect();
}

TEST_F(SocketTest, NobodyWaitsForANameServerInTheEnd) {
    const auto begin = std::chrono::steady_clock::now();
    {
        SocketClient quitting;
        quitting.Connect("slow.invalid", port);
        // Quitting before the lookup has begun would prove nothing, so the test waits until it is
        // under way.
        ASSERT_TRUE(WaitFor([] { return isNameServerAsked.load(); }));
    }
    // The lookup sleeps for 20 seconds. Less than 10 means that the client's destructor didn't
    // wait for it.
    EXPECT_LT(std::chrono::steady_clock::now() - begin, slowAnswer / 2);
}
