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
        OrbFramework::GameNetMgr::Initialize();
        OrbFramework::GameNetMgr::previousNetworkReachability = Engine::Device::NetworkReachability();
        OrbFramework::GameNetMgr::GameNetwork->StartConnect("127.0.0.1", server.port);
        Await([this] { return server.connections == 1; });
    }
    ~ServerTest() override { OrbFramework::GameNetMgr::GameNetwork = nullptr; }

    void Answer(int32_t cmd, const google::protobuf::Message& reply) {
        std::scoped_lock guard(lock);
        replies[cmd] = reply.SerializeAsString();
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
    std::map<int32_t, std::string> replies;  // by the request's command
    GameServer server{[this](const GameServer::Request& request) {
        std::scoped_lock guard(lock);
        auto reply = replies.find(request.cmd);
        return reply == replies.end() ? "" : GameServer::Packet(request.cmd + 1, request.flow, 0, reply->second);
    }};
};
