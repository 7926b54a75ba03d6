#pragma once

#include "OrbFramework/Module/NetMgr/ByteMap.h"
#include "OrbFramework/Module/NetMgr/ServerSettings.h"
#include "Support/Listen.h"

#include <atomic>
#include <cstring>
#include <functional>
#include <mutex>
#include <netinet/tcp.h>
#include <string>
#include <thread>
#include <unistd.h>

// A game server inside the test: one connection after the other on a free port of this machine. `answer` turns each
// request into the bytes that go back, on the server's thread.
class GameServer {
public:
    struct Request {
        int32_t cmd, flow;
        std::string body;
    };
    using Answer = std::function<std::string(const Request&)>;

    explicit GameServer(Answer answer)
        : answer(std::move(answer)), listener(ListenOnFreePort(port)), thread([this] { Run(); }) {}
    ~GameServer() {
        isEnding = true;
        shutdown(listener, SHUT_RDWR);
        HangUp();
        thread.join();
        close(listener);
    }

    // As the server writes them: a header of 23 bytes, little-endian, and the scrambled body.
    static std::string Packet(int32_t cmd, int32_t flow, int32_t code = 0, const std::string& body = {}) {
        static const OrbFramework::ByteMap map(OrbFramework::ServerSettings::Get().encryptMap);
        std::string bytes(23, '\0');
        const int32_t length = static_cast<int32_t>(23 + body.size());
        std::memcpy(&bytes[0], &length, 4);
        std::memcpy(&bytes[4], "MW", 2);
        std::memcpy(&bytes[6], &cmd, 4);
        std::memcpy(&bytes[11], &flow, 4);
        std::memcpy(&bytes[15], &code, 4);
        map.Append(bytes, body);
        return bytes;
    }

    // For any thread. Without a connection they do nothing.
    void Send(const std::string& bytes) {
        std::scoped_lock guard(lock);
        send(connection, bytes.data(), bytes.size(), MSG_NOSIGNAL);
    }
    void HangUp() {
        std::scoped_lock guard(lock);
        shutdown(connection, SHUT_RDWR);
    }

    int port = 0;
    std::atomic<int> connections = 0;

private:
    void Run() {
        while (!isEnding) {
            int accepted = accept(listener, nullptr, nullptr);
            if (accepted < 0) return;
            const int isOn = 1;
            setsockopt(accepted, IPPROTO_TCP, TCP_NODELAY, &isOn, sizeof isOn);
            connection = accepted;
            connections++;
            Serve();
            std::scoped_lock guard(lock);
            connection = -1;
            close(accepted);
        }
    }

    void Serve() {
        std::string stream, block(1 << 16, '\0');
        while (!isEnding) {
            ssize_t count = recv(connection, block.data(), block.size(), 0);
            if (count <= 0) return;
            stream.append(block, 0, static_cast<size_t>(count));
            std::string out;
            size_t used = 0;
            for (size_t length; (length = LengthAt(stream, used)) > 0; used += length)
                out += answer(Read(std::string_view(stream).substr(used, length)));
            stream.erase(0, used);
            if (!out.empty()) Send(out);
        }
    }

    static int32_t NumberAt(std::string_view bytes, size_t place) {
        uint32_t number;
        std::memcpy(&number, &bytes[place], 4);
        return static_cast<int32_t>(ntohl(number));
    }
    // Of the packet that begins there; 0 when it isn't complete.
    static size_t LengthAt(std::string_view stream, size_t place) {
        if (stream.size() < place + 19) return 0;
        auto length = static_cast<size_t>(NumberAt(stream, place));
        return stream.size() < place + length ? 0 : length;
    }
    static Request Read(std::string_view packet) {
        static const OrbFramework::ByteMap map(OrbFramework::ServerSettings::Get().decryptMap);
        Request request{NumberAt(packet, 6), NumberAt(packet, 11), {}};
        map.Append(request.body, packet.substr(19));
        return request;
    }

    Answer answer;
    int listener;
    std::mutex lock;  // packets go out whole, and the connection isn't closed while one does
    std::atomic<int> connection = -1;
    std::atomic<bool> isEnding = false;
    std::thread thread;
};
