// What a save attempt costs beside the bare serialisation of the same player: at most 1.3 times as much.
#include "Protocol/Collections.h"
#include "Protocol/Encoding.h"

#include <benchmark/benchmark.h>
#include <gameNetworkData.pb.h>
#include <string>

namespace {

// Builds a player far into the game, the same on each call, so that both benchmarks work on equal
// data.
gameNetworkData::GameData GrownPlayer() {
    constexpr int heroes = 300, equipment = 100, tasks = 500;
    // 18 attributes for each of 300 heroes make 5,400 map entries, a large share of the whole
    // message.
    constexpr int attributes[] = {1,  2,  3,  4,  5,  6,  7,  8,  9,
                                  10, 11, 12, 13, 14, 17, 18, 98, 99};  // all that heroes have
    gameNetworkData::GameData game;
    for (int i = 0; i < 25; ++i) Protocol::Attribute(game, 100 + i) = 1'000'000 + i;
    for (int i = 0; i < heroes; ++i) {
        auto& hero = *game.add_heros();
        hero.set_templateid(5001 + i);
        // Levels go round from 1 to 100: hero 99 has level 100 and hero 100 has level 1 again.
        hero.set_lv(1 + i % 100);
        hero.set_hp(1000.5F);
        hero.set_maxhp(1000.5F);
        hero.set_pieces(i);
        hero.set_battlescore(123'456);
        for (int type : attributes) (*hero.mutable_attribute())[type] = static_cast<float>(i + type);
    }
    for (int i = 0; i < equipment; ++i) {
        // The map's operator[] creates the item. Keys start at 1 and equal the item's field id.
        auto& item = (*game.mutable_equip()->mutable_equips())[i + 1];
        item.set_id(10'000 * i);
        item.set_fieldid(i + 1);
        item.set_combatpower(54'321);
        // Four entries under the keys 5 to 8, and below them four attributes under 1 to 4.
        for (int a = 0; a < 4; ++a) (*item.mutable_entry())[a + 5] = 0.25F;
        for (int a = 0; a < 4; ++a) (*item.mutable_attribute())[a + 1] = 100.0F;
    }
    for (int i = 0; i < tasks; ++i) {
        auto& task = *game.add_taskdata();
        task.set_taskdefinitionid(i + 1);
        task.set_taskstate(1);
        task.add_counters(i);
    }
    return game;
}

// The yardstick: protobuf's own serialisation, with the player built outside the loop.
void BareSerialisation(benchmark::State& state) {
    const auto game = GrownPlayer();
    for (auto _ : state) benchmark::DoNotOptimize(game.SerializeAsString());
}
BENCHMARK(BareSerialisation);

// A save attempt that finds nothing new: the player is encoded in full and the bytes are compared
// with those of the last time.
void CompareAndEncode(benchmark::State& state) {
    const auto game = GrownPlayer();
    // Made from the same unchanged player. Where the bytes agree, the comparison has to go through
    // them to the end, which is its dearest case; a difference would let it stop early.
    const std::string lastWritten = Protocol::Encode(game);
    for (auto _ : state) {
        const std::string bytes = Protocol::Encode(game);
        // The result is used for nothing else, so without this the compiler could leave the
        // comparison out.
        benchmark::DoNotOptimize(bytes == lastWritten);
    }
}
BENCHMARK(CompareAndEncode);

}
