/*
 * Measures the network layer in two ways. RequestsAndReplies sends batches through GameNetMgr to a
 * server in this process and handles the replies until the whole batch is back. CutStream leaves
 * the sockets out and feeds a prepared stream straight to a Decoder. Both need Prepare first,
 * which silences the log and opens the content.
 */
#include "Engine/Core/Log.h"
#include "Engine/Run/Content.h"
#include "OrbFramework/Module/NetMgr/GameNetMgr.h"
#include "Support/GameServer.h"

#include <benchmark/benchmark.h>
#include <gameNetwork.pb.h>

using namespace OrbFramework;

static void Prepare() {
    Engine::Log::toConsole = false;
    Engine::OpenContent();
}

// Small requests and their replies through everything: records, scrambling, two sockets on this machine, matching and
// callbacks. At least 100,000 a second each way.
static void RequestsAndReplies(benchmark::State& state) {
    Prepare();
    GameServer server([](const GameServer::Request& request) {
        // Echoes the body and keeps the flow number; the reply's command is one above the
        // request's, here 5001 for 5000.
        return GameServer::Packet(request.cmd + 1, request.flow, 0, request.body);
    });
    GameNetMgr::Initialize();
    GameNetMgr::GameNetwork->StartConnect("127.0.0.1", server.port);
    gameNetwork::TokenLoginEvent message;
    message.set_token("abcdef");
    int64_t replies = 0;
    // Only replies with the expected body count: a tag byte, a length byte and the six letters
    // make 8.
    ServerCallback count = [&replies](InteractiveData& data) { replies += data.responseBytes.size() == 8; };
    for (auto _ : state) {
        // Each iteration waits for its own thousand, so requests don't pile up from one to the
        // next.
        const int64_t wanted = replies + 1000;
        for (int i = 0; i < 1000; i++) GameNetMgr::Send(5000, &message, count);
        while (replies < wanted)
            if (!GameNetMgr::GameNetwork->ProcessRepliedMessage()) std::this_thread::yield();
    }
    state.SetItemsProcessed(replies);
    // Dropped while `server` and `replies` still exist, since the callback refers to a local
    // variable.
    GameNetMgr::GameNetwork = nullptr;
}
BENCHMARK(RequestsAndReplies)->UseRealTime();

// As the server's stream comes: 8192 bytes at a time, packets cut anywhere.
static void CutStream(benchmark::State& state) {
    Prepare();
    std::string stream;
    // Bodies of 0 to 39 bytes in turn, so the cuts at 8192 fall at varying places within packets.
    for (int i = 0; i < 1000; i++)
        stream += GameServer::Packet(5001, i, 0, std::string(static_cast<size_t>(i % 40), 'x'));
    // One decoder for all rounds, because it has to keep the start of a cut packet until the next
    // call. The stream ends with a whole packet, so a new round begins at a packet's start.
    Decoder decoder(ByteMap(ServerSettings::Get().decryptMap));
    size_t packets = 0;
    for (auto _ : state)
        for (size_t place = 0; place < stream.size(); place += 8192)
            packets += decoder.Decode(std::string_view(stream).substr(place, 8192)).size();
    state.SetItemsProcessed(static_cast<int64_t>(packets));
}
BENCHMARK(CutStream);
