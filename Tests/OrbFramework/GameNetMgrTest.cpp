/*
 * Drives the static GameNetMgr against a local GameServer while the tests step the game time.
 * NetworkFrames updates the manager in each frame, and the callbacks append what they receive to
 * one text, events, which the tests compare, so order and repetition count as well. Lost
 * connections come back through the hooks in GameLink: the fixture counts them in reconnects and
 * connects again. Socket and server work on other threads, so tests wait for a condition before
 * they rely on it.
 */
#include "OrbFramework/Module/NetMgr/GameNetMgr.h"

#include "Engine/Animation/Tween.h"
#include "Engine/Input/Input.h"
#include "Engine/Scene/Register.h"
#include "Engine/Scene/Scene.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/ThreadMgr/FiberUtil.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/GameLink.h"
#include "Support/GameServer.h"
#include "Support/NetworkTest.h"

#include <cmd.pb.h>
#include <error.pb.h>
#include <gameNetwork.pb.h>
#include <thread>

using namespace OrbFramework;

// The component that gives the network its frames, as the game manager does.
class NetworkFrames : public Engine::Component {
    void OnStep() override { GameNetMgr::Update(); }
    BOOST_DESCRIBE_CLASS(NetworkFrames, (Engine::Component), (), (), ())
};
REGISTER_COMPONENT(NetworkFrames)

class GameNetMgrTest : public NetworkTest {
protected:
    GameNetMgrTest() {
        GameNetMgr::Initialize();
        // Starts from the present reachability, so the first update sees no change of network and
        // doesn't reconnect for that reason.
        GameNetMgr::previousNetworkReachability = Engine::Device::NetworkReachability();
        // Connects with whatever host and port hold at that moment, so a test can steer later
        // attempts by changing these two fields.
        GameLink::ReconnectGameServer = [this] {
            reconnects++;
            Connect();
        };
        GameLink::OnGameClientManualDisconnent = [this](DisconnectionType type, int code, bool rollback) {
            events += Format("{0} {1} {2} ", type, code, rollback);
        };
        Engine::Scene::Create("network")->Add<NetworkFrames>();
    }
    // A destructor's body runs before the members are destroyed, so the network is let go while
    // the events and the server it works with still exist.
    ~GameNetMgrTest() override { GameNetMgr::GameNetwork = nullptr; }

    void Connect() const { GameNetMgr::GameNetwork->StartConnect(host, port); }
    static bool IsConnected() { return GameNetMgr::GameNetwork->client->State() == SocketState::Connected; }
    // Game time alone, but for what the socket's thread still has to say after each attempt to connect.
    void Pass(double seconds) {
        // After each frame of 0.05 s, waits in frames of almost no length until the current
        // attempt has an outcome: connected, or one more logged disconnection than there were
        // reconnects. After the first reconnect that means a second log entry. So a slow socket
        // thread can't stretch the game time between two attempts.
        constexpr float frame = .05f, noTime = 1e-5f;
        for (double passed = 0; passed < seconds; passed += frame) {
            RunFrame(frame);
            EXPECT_TRUE(
                WaitFor([this] { return IsConnected() || CountLogged("gameNetMgr断线了") > reconnects; }, noTime));
        }
    }
    // Notes "name:reply" or "name!code" when the reply comes.
    ServerCallback Keep(const std::string& name) {
        // Captures the name by value, because the returned callback outlives this call. Reply 3 to
        // request b is noted as "b:3 ", a refusal with code 6 as "b!6 ".
        return [this, name](InteractiveData& data) {
            events += name + (data.successful ? ":" + data.responseBytes : "!" + ToText(data.responseCode)) + " ";
        };
    }

    // By default the reply's command is the request's plus one, with the same flow number and code
    // 0, and the body repeats the flow number, which lets tests read off how requests were
    // numbered. Tests replace this function to misbehave. It is declared before the server, so it
    // is destroyed after it.
    std::function<std::string(const GameServer::Request&)> answer = [](const GameServer::Request& request) {
        return GameServer::Packet(request.cmd + 1, request.flow, 0, ToText(request.flow));
    };
    GameServer server{[this](const GameServer::Request& request) { return answer(request); }};
    std::string host = "127.0.0.1";
    // Has to stay below the server: members are initialized in the order of declaration, and this
    // one reads the server's port.
    int port = server.port;
    std::string events;
    int reconnects = 0;
};

TEST_F(GameNetMgrTest, WithoutAConnectionRequestsAreNumberedAndWait) {
    gameNetwork::TokenLoginEvent login;
    login.set_token("hunter2");
    // Direct requests take the odd numbers 1, 3, 5 and so on, while cached ones take the even
    // numbers from 0.
    EXPECT_EQ(GameNetMgr::Send(5000, &login, Keep("a")), 1);
    // The last argument false refuses a command that is still waiting for its reply. 5000 is
    // waiting, so this returns 0 and uses up no number: the next request gets 3.
    EXPECT_EQ(GameNetMgr::Send(5000, nullptr, Keep("b"), {}, "", false), 0);
    EXPECT_EQ(GameNetMgr::Send(5002), 3);
    EXPECT_EQ(GameNetMgr::CacheSend(13315), 0);
    EXPECT_EQ(GameNetMgr::CacheSend(13315, nullptr, {}, {}, "", false), 2);  // only direct requests count
    // A refused cached request returns -1, since 0 is a valid number in that row.
    EXPECT_EQ(GameNetMgr::CacheSend(5000, nullptr, {}, {}, "", false), -1);
    // This command belongs to another row of cached requests, which has its own count and
    // therefore starts at 0.
    EXPECT_EQ(GameNetMgr::CacheSend(0x9001), 0);
    EXPECT_EQ(GameNetMgr::CacheSend(13315), 4);
    // A hundred seconds without a connection must neither call back nor trigger a reconnect.
    Run(100, 1);
    EXPECT_EQ(events, "");
    EXPECT_EQ(reconnects, 0);
    EXPECT_EQ(CountLogged("游戏服 发送了Flow：1 Tag:<color=green>未定义注释</color>, CMD：5000(1388),的消息, 消息内容："
                          "{\"token\":\"***\"}"),
              1);
    // The token may appear in the log only as asterisks.
    EXPECT_EQ(CountLogged("hunter2"), 0);
}

TEST_F(GameNetMgrTest, RepliesReachTheirRequests) {
    GameNetMgr::GameNetwork->RegisterServerPushMessage(7001, Keep("push"));
    // A second handler for the same push is ignored: the push below is noted as "push" and not as
    // "late".
    GameNetMgr::GameNetwork->RegisterServerPushMessage(7001, Keep("late"));
    Connect();
    GameNetMgr::Send(5000, nullptr, Keep("a"));
    GameNetMgr::Send(5000, nullptr, Keep("b"));
    // Both rows of cached requests begin at 0.
    GameNetMgr::CacheSend(0x9001, nullptr, Keep("defensive"));
    GameNetMgr::CacheSend(13315, nullptr, Keep("merge"));
    EXPECT_TRUE(WaitFor([&] { return events.ends_with("merge:0 "); }));
    // Takes the text out and leaves it empty, so the next comparison covers new events alone.
    EXPECT_EQ(std::exchange(events, ""), "a:1 b:3 defensive:0 merge:0 ");

    server.Send(GameServer::Packet(7001, 99, 0, "x"));
    // Flow 1 has been answered already and flow 1000 was never sent. Both packets are logged as
    // unknown, reach no callback and leave the connection standing.
    server.Send(GameServer::Packet(5001, 1, 0, "again") + GameServer::Packet(1, 1000, 0, "of nobody"));
    GameNetMgr::Send(5000, nullptr, Keep("c"));
    // The next direct number is 5, but c gets 7 if another request has taken 5 in the meantime.
    EXPECT_TRUE(WaitFor([&] { return events.ends_with("c:7 ") || events.ends_with("c:5 "); }));
    EXPECT_TRUE(events.starts_with("push:x c:")) << events;
    EXPECT_EQ(CountLogged("收到未知的服务端数据：cmd:5001, flow:1"), 1);
    EXPECT_EQ(CountLogged("收到未知的服务端数据：cmd:1, flow:1000"), 1);
    EXPECT_TRUE(IsConnected());
}

TEST_F(GameNetMgrTest, AReplyThatComesTwiceCallsBackOnce) {
    answer = [](const GameServer::Request& request) {
        std::string reply = GameServer::Packet(request.cmd + 1, request.flow, 0, "r");
        return reply + reply;
    };
    Connect();
    GameNetMgr::Send(5000, nullptr, Keep("a"));
    GameNetMgr::CacheSend(5000, nullptr, Keep("b"));
    GameNetMgr::Send(5000, nullptr, Keep("c"));
    EXPECT_TRUE(WaitFor([&] { return events.ends_with("c:r "); }));
    // The second copy of the last reply may still be on its way, so a few more frames give it the
    // chance to do harm.
    Run(.1);
    EXPECT_EQ(events, "a:r b:r c:r ");
}

// Covers three outcomes on one connection: a callback that throws, a refusal that its callback
// forgives, and a refusal that ends the game. The order matters, because nothing is delivered
// after the last.
TEST_F(GameNetMgrTest, AFailureEndsTheGameUnlessTheCallbackForgivesIt) {
    ExpectError("broken callback");
    answer = [](const GameServer::Request& request) {
        return GameServer::Packet(request.cmd + 1, request.flow, request.cmd == 5000 ? 0 : error::StatusLessDiamond);
    };
    Connect();
    // The exception must be caught and logged, and later replies must still be delivered.
    GameNetMgr::Send(5000, nullptr, [](InteractiveData&) { throw std::runtime_error("broken callback"); });
    GameNetMgr::Send(5002, nullptr, [this](InteractiveData& data) {
        Keep("forgiven")(data);
        // The manager looks at this flag again after the callback, so setting it to true keeps the
        // connection although the server refused.
        data.successful = true;
    });
    EXPECT_TRUE(WaitFor([&] { return !events.empty(); }));
    EXPECT_TRUE(IsConnected());
    EXPECT_EQ(std::exchange(events, ""), "forgiven!6 ");

    GameNetMgr::Send(5002, nullptr, Keep("refused"));
    GameNetMgr::Send(5000, nullptr, Keep("dropped"));
    // The closing event is the last one written, and its text ends with the rollback flag.
    EXPECT_TRUE(WaitFor([&] { return events.ends_with("True "); }));
    Run(.1);
    // The reply to the request after the refused one reaches no callback, and this kind of end
    // starts no reconnect.
    EXPECT_EQ(events, "refused!6 ServerReplyError 6 True ");
    EXPECT_EQ(reconnects, 0);
}

TEST_F(GameNetMgrTest, AReplyThatIsNoneIsDropped) {
    answer = [](const GameServer::Request& request) {
        // The first request, with flow 1, gets a lone byte that can't be parsed as a protobuf
        // message. The second gets field 1 with the value 5, which is read back as the timestamp.
        // The broken reply costs its own callback but not the connection.
        return GameServer::Packet(request.cmd + 1, request.flow, 0, request.flow == 1 ? "\xff" : "\x08\x05");
    };
    Connect();
    for (const char* name : {"a", "b"})
        GameNetMgr::GameNetwork->Send<gameNetwork::ServerTimeResponse>(
            cmd::GetTimeRequest, nullptr,
            [this, name](auto& data) { events += Format("{0}:{1} ", name, data.Response()->timestamp()); });
    EXPECT_TRUE(WaitFor([&] { return !events.empty(); }));
    EXPECT_EQ(events, "b:5 ");
    EXPECT_EQ(CountLogged("Proto数据解包时出现异常"), 1);
    EXPECT_TRUE(IsConnected());
}

TEST_F(GameNetMgrTest, AFloodOfPushesIsTakenInPortions) {
    constexpr int count = 200;
    int taken = 0;
    GameNetMgr::GameNetwork->RegisterServerPushMessage(7001, [&](InteractiveData&) { taken++; });
    Connect();
    EXPECT_TRUE(WaitFor([&] { return server.connections == 1; }));
    // Sends from a thread of its own, so frames can run while the 20 MB are still on their way.
    std::thread flood([&] {
        for (int i = 0; i < count; i++) server.Send(GameServer::Packet(7001, i, 0, std::string(100'000, 'x')));
    });
    // No frame runs during this pause, so a backlog builds up for the first one to face.
    std::this_thread::sleep_for(std::chrono::milliseconds(300));
    int before = 0;
    int mostInAFrame = 0;
    EXPECT_TRUE(WaitFor([&] {
        // The condition compares the count with that of the previous check and keeps the largest
        // step. A frame that took the whole backlog at once would show here.
        mostInAFrame = std::max(mostInAFrame, taken - before);
        before = taken;
        return taken == count;
    }));
    EXPECT_LT(mostInAFrame, 15);
    // Reached even after a failed EXPECT, since those don't leave the test. Destroying a thread
    // that was not joined would end the whole process.
    flood.join();
}

TEST_F(GameNetMgrTest, PushesLeaveTheGameTheRestOfEachFrame) {
    constexpr int count = 100;
    int taken = 0;
    // Each push costs 2 ms of game time, so the number taken per frame shows how much time the
    // manager allows itself: at most three pushes, or 6 ms. The packets are tiny and sent in one
    // piece, so here time sets the limit and not their size.
    GameNetMgr::GameNetwork->RegisterServerPushMessage(7001, [&](InteractiveData&) {
        taken++;
        clock->Step(.002);
    });
    Connect();
    EXPECT_TRUE(WaitFor([&] { return server.connections == 1; }));
    std::string flood;
    for (int i = 0; i < count; i++) flood += GameServer::Packet(7001, i);
    server.Send(flood);
    int before = 0;
    EXPECT_TRUE(WaitFor([&] {
        // The exchange hands back the previous count and stores the new one, so the difference is
        // what came since the last check.
        EXPECT_LE(taken - std::exchange(before, taken), 3);
        return taken == count;
    }));
}

TEST_F(GameNetMgrTest, ASilentServerIsGivenUp) {
    // Atomic because the server's thread reads it while the test changes it.
    std::atomic<bool> isSilent = true;
    answer = [&](const GameServer::Request& request) {
        // An empty answer sends nothing. Later replies carry code 1, and even such a reply proves
        // that the server is alive.
        return isSilent ? "" : GameServer::Packet(request.cmd + 1, request.flow, 1);
    };
    Connect();
    EXPECT_TRUE(WaitFor(&IsConnected));
    // The connection must survive 59 silent seconds and be given up soon after.
    Run(59, .1f);
    EXPECT_TRUE(IsConnected());
    EXPECT_TRUE(WaitFor([&] { return reconnects == 1; }, .1f));
    EXPECT_EQ(CountLogged("gameNetMgr断线了：原因HeartbeatStopped，errorCode-5"), 1);

    isSilent = false;
    // A hundred game seconds, well beyond the limit that ended the first connection. The real
    // millisecond before each frame lets the other threads carry the replies, which would
    // otherwise fall behind the game time.
    for (int i = 0; i < 1000; i++) {
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
        RunFrame(.1f);
    }
    EXPECT_EQ(reconnects, 1);
    EXPECT_TRUE(IsConnected());
}

// Delays double from attempt to attempt. The second attempt is due 2 s after the first has failed,
// so it has not come after 1.8 s but has after 2.2 s.
TEST_F(GameNetMgrTest, RefusedConnectionsAreTriedAgainEverLater) {
    Connect();
    EXPECT_TRUE(WaitFor([&] { return server.connections == 1; }));
    port = 1;  // nobody listens there
    server.HangUp();
    EXPECT_TRUE(WaitFor([&] { return reconnects == 1; }));
    Pass(1.8);
    EXPECT_EQ(reconnects, 1);
    Pass(.4);
    EXPECT_EQ(reconnects, 2);
    // With further delays of 4, 8, 16 and 32 s, attempts three to six fall at 4, 12, 28 and 60 s,
    // so at least six are made. The upper bound shows that the pauses don't stay short.
    Pass(100);
    EXPECT_GE(reconnects, 6);
    EXPECT_LE(reconnects, 9);

    port = server.port;
    // A name that can't be resolved must count as one more failed attempt and not end the series.
    // Once the address is right again, 40 s have to be enough to connect, so the delay may not
    // grow without limit.
    host = "no such name";  // as for a phone without a network
    Pass(40);
    host = "127.0.0.1";
    Pass(40);
    EXPECT_TRUE(IsConnected());
    // A deliberate close for this reason is reported to the game and is final: 40 s pass without a
    // new attempt.
    GameNetMgr::GameNetwork->CloseConnect(DisconnectionType::GameServerDisconnected);
    Run(40, .25f);
    EXPECT_FALSE(IsConnected());
    EXPECT_EQ(events, "GameServerDisconnected -14 False ");
}

// A received packet alone must not reset the delay, or a server that greets and hangs up would be
// called every second. The pauses grow to 1, 2 and 4 s, and begin at 1 s again after a connection
// has lasted about a minute.
TEST_F(GameNetMgrTest, AServerThatSpeaksAndHangsUpIsLeftInPeace) {
    GameNetMgr::GameNetwork->RegisterServerPushMessage(7001, {});
    Connect();
    auto secondsToReconnect = [&](int next) {
        constexpr float noTime = 1e-5f;  // however long the other threads take
        // Waits for both ends: the server has to have accepted this connection before it can send
        // and hang up on it.
        EXPECT_TRUE(WaitFor([&] { return server.connections == next && IsConnected(); }, noTime));
        server.Send(GameServer::Packet(7001, 99));
        server.HangUp();
        EXPECT_TRUE(WaitFor([&] { return CountLogged("gameNetMgr断线了") == next; }, noTime));
        // The measurement starts at the logged disconnection and ends at the reconnect, in game
        // time. It gives up after 60 s, so a missing reconnect fails the comparison instead of
        // looping forever.
        int64_t begin = clock->MonotonicMilliseconds();
        while (reconnects < next && clock->MonotonicMilliseconds() < begin + 60'000) RunFrame(.01f);
        return static_cast<double>(clock->MonotonicMilliseconds() - begin) / 1000;
    };
    EXPECT_NEAR(secondsToReconnect(1), 1, .3);
    EXPECT_NEAR(secondsToReconnect(2), 2, .3);
    EXPECT_NEAR(secondsToReconnect(3), 4, .3);
    EXPECT_TRUE(WaitFor(&IsConnected));
    Run(61, .1f);  // it has stood for a while
    EXPECT_NEAR(secondsToReconnect(4), 1, .3);
}

TEST_F(GameNetMgrTest, APacketThatWasCutIsForgotten) {
    Connect();
    EXPECT_TRUE(WaitFor([&] { return server.connections == 1; }));
    // The first 30 bytes of a packet stay behind when the connection ends. If they were kept, the
    // next connection's first reply would be read as their continuation, and a would get no
    // answer.
    server.Send(GameServer::Packet(5001, 1, 0, "never complete").substr(0, 30));
    server.HangUp();
    EXPECT_TRUE(WaitFor([&] { return reconnects == 1 && IsConnected(); }));
    GameNetMgr::Send(5000, nullptr, Keep("a"));
    EXPECT_TRUE(WaitFor([&] { return !events.empty(); }));
    EXPECT_TRUE(events.starts_with("a:")) << events;
}

// Opens and drops thirty connections in quick succession, each perhaps with half a packet on its
// way. Nothing from them may reach the last one, neither bytes nor a late report of their end.
TEST_F(GameNetMgrTest, ANewConnectionOutlivesTheOldOne) {
    for (int i = 0; i < 30; i++) {
        Connect();
        server.Send(GameServer::Packet(5001, 1, 0, std::string(5000, 'x')).substr(0, 3000));
        GameNetMgr::Send(5000);
        GameNetMgr::GameNetwork->client->CloseSliently();
    }
    Connect();
    GameNetMgr::Send(5000, nullptr, Keep("a"));
    EXPECT_TRUE(WaitFor([&] { return !events.empty(); }));
    // Thirty requests took the numbers 1 to 59, and numbering goes on across connections, so this
    // one is 61.
    EXPECT_EQ(events, "a:61 ");
    EXPECT_EQ(CountLogged("断线了"), 0);

    // A close and a new connection in the same frame: the close changes nothing any more.
    GameNetMgr::GameNetwork->CloseConnect(DisconnectionType::NetworkConnectionChanged);
    Connect();
    EXPECT_TRUE(WaitFor(&IsConnected));
    // Longer than the first reconnect delay of 1 s, so a close that still had an effect would show
    // up.
    Run(2);
    EXPECT_TRUE(IsConnected());
    EXPECT_EQ(reconnects, 0);
}

TEST_F(GameNetMgrTest, AnotherNetworkNeedsAnotherConnection) {
    Connect();
    EXPECT_TRUE(WaitFor(&IsConnected));
    Run(1, .01f);
    EXPECT_EQ(reconnects, 0);
    Engine::DeviceInfo device;
    device.reachability = [] { return Engine::Reachability::MobileData; };
    // From here on the device reports mobile data. The manager has to notice once, log once and
    // reconnect once, although the new state lasts for the rest of the run.
    Engine::Device::Install(device);
    Run(2, .01f);
    EXPECT_EQ(reconnects, 1);
    EXPECT_EQ(CountLogged("原因NetworkConnectionChanged，errorCode-12"), 1);
}

// Notes three awaited replies: raw bytes, a parsed message and a refusal. It takes a pointer to
// the fixture's text, which has to live until the fiber is done.
static Engine::Fiber Ask(std::string* events) {
    auto reply = co_await GameNetMgr::SendAsync(5000);
    *events += reply->responseBytes + " ";
    auto time = co_await GameNetMgr::SendAsync<gameNetwork::ServerTimeResponse>(cmd::GetTimeRequest);
    *events += ToText(time->Response()->timestamp()) + " ";
    // Leaves 5002 waiting, so the next request, which forbids repeats, is refused. The await must
    // then still return, with an unsuccessful result, or the fiber would hang.
    GameNetMgr::Send(5002);
    auto repeated = co_await GameNetMgr::SendAsync(5002, nullptr, {}, "", false);
    *events += ToText(repeated->successful);
}

TEST_F(GameNetMgrTest, FibersAwaitReplies) {
    answer = [](const GameServer::Request& request) {
        return GameServer::Packet(request.cmd + 1, request.flow, 0, request.cmd == 5000 ? "a" : "\x08\x05");
    };
    Connect();
    FiberUtil::DoFiber(Ask(&events));
    EXPECT_TRUE(WaitFor([&] { return events == "a 5 False"; })) << events;
}

TEST_F(GameNetMgrTest, PausesTimersInTheBackground) {
    bool canRestart = false;
    TimerMgr::ResetSeverTimestamp(1767240000000);
    bool isOver = false;
    TimerMgr::StartTimerWithTimeInterval(1, [&](const std::any&) { isOver = true; });
    GameNetMgr::OnApplicationPause(true);
    // Twelve seconds pass in the background, but the timer of one second must not count them: it
    // is still running after the next frame.
    clock->Step(12);
    GameNetMgr::OnApplicationPause(false);
    EXPECT_EQ(CountLogged("游戏恢复；在后台时长12秒"), 1);
    RunFrame();
    EXPECT_FALSE(isOver);

    // Pausing and resuming at the same moment leaves a difference of zero, which must not be
    // mistaken for a clock that was set back.
    GameLink::RestartTheGame = [] { FAIL() << "no time has passed, and that is all"; };
    GameNetMgr::OnApplicationPause(true);
    GameNetMgr::OnApplicationPause(false);
    // Empties the hook, so the first round below runs without any way to restart.
    GameLink::RestartTheGame = std::function<void()>();

    // The clock was set back; where the game can't restart, it goes on.
    for (int expected : {0, 1}) {
        if (expected == 1) GameLink::RestartTheGame = [&] { canRestart = true; };
        GameNetMgr::OnApplicationPause(true);
        clock->SetUtc(clock->UtcMilliseconds() - 3'600'000);
        GameNetMgr::OnApplicationPause(false);
        EXPECT_EQ(canRestart, expected == 1);
    }
}

TEST_F(GameNetMgrTest, OnlyTheSignTurnsWhileTheGameReconnectsByItself) {
    ResMgr::Initialize();
    GameNetMgr::OnGameClientAutoReconnect();
    const auto& sign = UIMgr::GetUI("AutoDisconnectUI")->Owner().FindDescendant("iconWifi")->transform;
    // Compares the angle before and after 0.2 s. More than one degree counts as turning.
    auto turns = [&] {
        const float before = sign.Angle();
        Run(.2);
        return std::abs(sign.Angle() - before) > 1;
    };
    auto pressSpace = [&] {
        Engine::Input::KeyDown(Engine::Key::Space);
        RunFrame();
        Engine::Input::KeyUp(Engine::Key::Space);
    };
    EXPECT_TRUE(turns());
    // Stops the animation from outside, so the turning seen later can only come from the key.
    Engine::Tweens::KillAll();
    EXPECT_FALSE(turns());
    pressSpace();
    // Pressed twice on purpose: if each press started its own turn, hiding the panel might end
    // only one, and the last check would see the sign still moving.
    pressSpace();
    EXPECT_TRUE(turns());
    UIMgr::HideUI("AutoDisconnectUI");
    EXPECT_FALSE(turns()) << "a second turn that nobody ends";
}
