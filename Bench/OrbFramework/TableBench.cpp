/*
 * Compares loading the game's tables with merely parsing their JSON, and measures single lookups
 * in the loaded tables. SetUp connects both table managers to TextOf, which supplies a table's
 * text by its name, and then loads everything once. Each benchmark calls SetUp itself, so any of
 * them can run alone.
 */
#include "Engine/Assets/TextAsset.h"
#include "Engine/Run/Content.h"
#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/TextTableMgr.h"

#include <benchmark/benchmark.h>
#include <boost/json.hpp>

using namespace OrbFramework;

static std::string TextOf(const std::string& rowType) {
    return Engine::Assets::Load<Engine::TextAsset>("Tables/" + rowType)->Text();
}

static void SetUp() {
    Engine::OpenContent();
    // Benchmarks share one process and these events are static: without clearing, each SetUp would
    // add TextOf once more.
    TableDataMgr::Event_OnLoadOneTableData.Clear();
    TextTableMgr::Event_OnLoadOneTableData.Clear();
    TableDataMgr::Event_OnLoadOneTableData.Add(&TextOf);
    TextTableMgr::Event_OnLoadOneTableData.Add(&TextOf);
    // Only after the handlers are in place, since the reload gets its texts through them.
    TableDataMgr::ReloadAllTableData();
    TextTableMgr::ReloadAllTableData();
}

// Few rounds: rows stay in memory after a reload.
constexpr int rounds = 40;

static void TablesParsedBare(benchmark::State& state) {
    SetUp();
    for (auto _ : state) {
        // Fetching the text is timed here too, as it is part of a reload; what remains between the
        // two benchmarks is the building of rows.
        for (const ConfigTable* table : TableDataMgr::Tables())
            benchmark::DoNotOptimize(boost::json::parse(TextOf(std::string(table->Name()))));
        // The text table has a manager of its own and is added by hand, to match the second reload
        // in TablesLoaded.
        benchmark::DoNotOptimize(boost::json::parse(TextOf("TextTableData")));
    }
}
BENCHMARK(TablesParsedBare)->Iterations(rounds)->Unit(benchmark::kMillisecond);

// At most 2.5 times the bare parse.
static void TablesLoaded(benchmark::State& state) {
    SetUp();
    for (auto _ : state) {
        TableDataMgr::ReloadAllTableData();
        TextTableMgr::ReloadAllTableData();
    }
}
BENCHMARK(TablesLoaded)->Iterations(rounds)->Unit(benchmark::kMillisecond);

static void RowFound(benchmark::State& state) {
    SetUp();
    for (auto _ : state) benchmark::DoNotOptimize(TableDataMgr::GetSingle<ItemTableData>(103));
}
BENCHMARK(RowFound);

static void TextFound(benchmark::State& state) {
    SetUp();
    // Passes on the address, so that finding the text is measured and not copying it.
    for (auto _ : state) benchmark::DoNotOptimize(&L10Mgr::GetText(103000003));
}
BENCHMARK(TextFound);
