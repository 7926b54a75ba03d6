/*
 * Tests the websocket client against a small echo server that runs on its own thread, plain or
 * with TLS. The tests compare the client's events as text, or the single answer to "hello". For
 * TLS, a certificate is made on the spot and offered to the client as trusted or not, so that the
 * reason for a refusal can be compared. A server serves one connection, and its destructor waits
 * for the end of it, so the client has to be gone first.
 */
#include "OrbFramework/Module/NetMgr/Toolbox/WebSocketBase.h"
#include "OrbFramework/Util/ToText.h"
#include "Support/NetworkTest.h"

#include <boost/asio.hpp>
#include <boost/asio/ssl.hpp>
#include <boost/beast/core.hpp>
#include <boost/beast/websocket.hpp>
#include <boost/beast/websocket/ssl.hpp>
#include <cstdlib>
#include <openssl/x509v3.h>
#include <sstream>

namespace asio = boost::asio;
namespace beast = boost::beast;
using asio::ip::tcp;

// Serves one connection and sends back whatever comes. With a certificate it speaks wss.
class EchoServer {
public:
    // Port 0 lets the system choose a free one, which Address() reads back. The acceptor listens
    // from here on, so a client may connect before the thread gets to accept.
    explicit EchoServer(const char* host = "127.0.0.1", std::string certificate = {})
        : certificate(std::move(certificate)), acceptor(context, {asio::ip::make_address(host), 0}) {}
    // Blocks until a client has come and gone, as Serve() first waits for a connection and then
    // reads until an error.
    ~EchoServer() { thread.join(); }
    std::string Address() const {
        std::ostringstream address;
        address << (certificate.empty() ? "ws://" : "wss://") << acceptor.local_endpoint() << "/x";
        return address.str();
    }

private:
    void Serve() {
        if (certificate.empty()) return Echo(beast::websocket::stream<tcp::socket>(acceptor.accept()));
        asio::ssl::context tls(asio::ssl::context::tls_server);
        tls.use_certificate_file(certificate, asio::ssl::context::pem);
        tls.use_private_key_file(certificate, asio::ssl::context::pem);
        beast::websocket::stream<asio::ssl::stream<tcp::socket>> stream(acceptor.accept(), tls);
        // A client that rejects the certificate breaks off the handshake. That is expected here;
        // as an exception it would leave the thread and end the program.
        boost::system::error_code refusal;
        stream.next_layer().handshake(asio::ssl::stream_base::server, refusal);
        if (!refusal) Echo(std::move(stream));
    }

    template <class Stream>
    static void Echo(Stream stream) {
        boost::system::error_code error;
        stream.accept(error);
        while (!error) {
            beast::flat_buffer buffer;
            stream.read(buffer, error);
            if (error) return;
            // Answers in the kind that came, text or binary, so the client raises the matching
            // event.
            stream.text(stream.got_text());
            stream.write(buffer.data(), error);
        }
    }

    std::string certificate;
    asio::io_context context;
    tcp::acceptor acceptor;
    // Must stay the last member: the thread starts at once and uses those above.
    std::thread thread{[this] { Serve(); }};
};

// Makes a deleter type of a C function, so that the unique_ptr needs no stored function pointer.
template <auto Free>
struct Freed {
    void operator()(auto* thing) const { Free(thing); }
};

class WebSocketTest : public NetworkTest {
protected:
    // A file with a certificate for this name, signed by itself, and its key.
    std::string Certify(const char* name, long secondsLeft) const {
        const std::unique_ptr<EVP_PKEY, Freed<EVP_PKEY_free>> key(EVP_EC_gen("P-256"));
        const std::unique_ptr<X509, Freed<X509_free>> paper(X509_new());
        const std::unique_ptr<X509_EXTENSION, Freed<X509_EXTENSION_free>> names(
            X509V3_EXT_conf_nid(nullptr, nullptr, NID_subject_alt_name, name));
        X509_set_version(paper.get(), X509_VERSION_3);
        // Begins an hour ago, so that the certificate already holds; with -1 second left it has
        // just expired.
        X509_gmtime_adj(X509_getm_notBefore(paper.get()), -3600);
        X509_gmtime_adj(X509_getm_notAfter(paper.get()), secondsLeft);
        // Adds a copy at the end, so names still frees its own.
        X509_add_ext(paper.get(), names.get(), -1);
        X509_set_pubkey(paper.get(), key.get());
        // Comes last, since the signature covers what was set before.
        X509_sign(paper.get(), key.get(), EVP_sha256());

        const std::string path = folder / "certificate.pem";
        const std::unique_ptr<BIO, Freed<BIO_free>> file(BIO_new_file(path.c_str(), "w"));
        PEM_write_bio_X509(file.get(), paper.get());
        // No cipher and no password, so the server can load the key unasked from the same file.
        PEM_write_bio_PrivateKey(file.get(), key.get(), nullptr, nullptr, 0, nullptr, nullptr);
        return path;
    }

    // What comes back for "hello": the same, or an error.
    std::string AnswerOf(const EchoServer& server) {
        std::string answer;
        WebSocketClient client;
        client.DataMessage.Add([&](const std::string& text) { answer = text; });
        client.ErrorReceived.Add([&](const std::string& text) { answer = text; });
        client.Connect(server.Address());
        // Sent before the connection stands; the client has to keep it until then.
        client.Send("hello");
        // If nothing comes, the answer stays empty and the caller's comparison fails. On return
        // the client goes, which lets the server's thread end.
        WaitFor([&] { return !answer.empty(); });
        return answer;
    }
};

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
    // The complaint about the empty text comes at once, before the connection stands. The second
    // Connect leaves no trace.
    EXPECT_EQ(std::exchange(events, ""), "error:Send:data cannot be empty Connected text:hello binary:bytes ");
    client.Close("done");
    client.Close("again");
    Run(.1);
    EXPECT_EQ(std::exchange(events, ""), "Closing Closed end:done ");

    // The wrong address raises an error but no change of state, though State() then says
    // Connecting.
    client.Connect("http://wrong");
    EXPECT_TRUE(WaitFor([&] { return !events.empty(); }));
    EXPECT_EQ(events, "error:no websocket address: http://wrong ");
    EXPECT_EQ(client.State(), SocketState::Connecting);
}

TEST_F(WebSocketTest, ReachesHostsOfIPv6) {
    try {
        // Where the address can't be bound, the server's constructor throws, and the test is
        // skipped.
        EXPECT_EQ(AnswerOf(EchoServer("::1")), "hello");
    } catch (const boost::system::system_error&) {
        GTEST_SKIP() << "this machine has none";
    }
}

TEST_F(WebSocketTest, AHostMustProveWhoItIs) {
    constexpr long hour = 3600;
    struct {
        const char* name;
        long secondsLeft;
        bool isTrusted;
        const char* answer;
    } const cases[] = {{"IP:127.0.0.1", hour, true, "hello"},
                       {"IP:127.0.0.1", hour, false, "certificate of 127.0.0.1: self-signed certificate"},
                       {"IP:127.0.0.1", -1, true, "certificate of 127.0.0.1: certificate has expired"},
                       {"IP:127.0.0.2,DNS:localhost", hour, true, "certificate of 127.0.0.1: IP address mismatch"}};
    for (const auto& [name, secondsLeft, isTrusted, answer] : cases) {
        const std::string certificate = Certify(name, secondsLeft);
        // OpenSSL takes its trusted certificates from this file, so it has to be set before the
        // client connects. The last case is trusted, yet fails: an address must match an IP entry,
        // and DNS:localhost doesn't count for it.
        setenv("SSL_CERT_FILE", isTrusted ? certificate.c_str() : "none", true);
        EXPECT_EQ(AnswerOf(EchoServer("127.0.0.1", certificate)), answer);
    }
}
