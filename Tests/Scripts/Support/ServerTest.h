#pragma once

#include "OrbFramework/Module/NetMgr/GameNetMgr.h"
#include "Scripts/Support/ScreenTest.h"
#include "Support/GameServer.h"

#include <chrono>
#include <map>
#include <thread>

// A player whose game server answers requests with the records that the test has given it beforehand.
class ServerTest : public ScreenTest {
public:
    ServerTest() {
        OrbFramework::GameNetMgr::previousNetworkReachability = Engine::Device::NetworkReachability();
        OrbFramework::GameNetMgr::GameNetwork->StartConnect("127.0.0.1", server.port);
        Await([this] { return server.connections == 1 && OrbFramework::GameNetMgr::IsConnected(); });
    }
    ~ServerTest() override { OrbFramework::GameNetMgr::GameNetwork = nullptr; }

    // With an error code, if the server refuses.
    void Answer(int32_t cmd, const google::protobuf::Message& reply, int32_t code = 0) {
        std::scoped_lock guard(lock);
        replies[cmd] = {code, reply.SerializeAsString()};
    }
    void Refuse(int32_t cmd, int32_t code) {
        std::scoped_lock guard(lock);
        replies[cmd] = {code, ""};
    }
    int CountRequests(int32_t cmd) {
        std::scoped_lock guard(lock);
        return requests[cmd];
    }
    // What nobody has asked for.
    void Push(int32_t cmd, const google::protobuf::Message& record) {
        server.Send(GameServer::Packet(cmd, 0, 0, record.SerializeAsString()));
    }
    // Until something has happened.
    template <class Condition>
    void Await(Condition hasHappened) {
        for (int i = 0; i < 10'000 && !hasHappened(); i++) {
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
            OrbFramework::GameNetMgr::Update();
            RunFrame();
        }
        ASSERT_TRUE(hasHappened());
    }
    // The event of a request that is sent now.
    template <class... Args>
    void AwaitEvent(Engine::Event<Args...>& event) {
        bool isRaised = false;
        const auto token = event.Add([&](Args...) { isRaised = true; });
        Await([&] { return isRaised; });
        event.Remove(token);
    }

private:
    std::mutex lock;
    // By the request's command.
    std::map<int32_t, std::pair<int32_t, std::string>> replies;
    std::map<int32_t, int> requests;
    GameServer server{[this](const GameServer::Request& request) {
        std::scoped_lock guard(lock);
        requests[request.cmd]++;
        const auto found = replies.find(request.cmd);
        if (found == replies.end()) return std::string();
        const auto& [code, reply] = found->second;
        return GameServer::Packet(request.cmd + 1, request.flow, code, reply);
    }};
};
