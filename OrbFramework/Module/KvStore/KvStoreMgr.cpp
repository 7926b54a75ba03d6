/*
 * Runs the SQL behind KvStoreMgr on one SQLite connection that the whole program shares.
 * InitializeDB picks a folder and begins a list of CREATE commands, RegisterTable adds to the
 * list, and Enable opens the file and runs it. After that each read or write becomes one command
 * for Run, which binds the values, collects the rows and throws when SQLite reports an error.
 */
#include "OrbFramework/Module/KvStore/KvStoreMgr.h"

#include "Engine/Core/Log.h"
#include "Engine/Device/App.h"
#include "Engine/Device/Files.h"

#include <memory>
#include <sqlite3.h>
#include <stdexcept>

namespace fs = std::filesystem;

namespace OrbFramework {

namespace {

struct Close {
    void operator()(sqlite3* database) const { sqlite3_close(database); }
    void operator()(sqlite3_stmt* statement) const { sqlite3_finalize(statement); }
};
using Database = std::unique_ptr<sqlite3, Close>;
using Statement = std::unique_ptr<sqlite3_stmt, Close>;

fs::path localDB;                 // the folder of the database that is prepared
std::vector<std::string> tables;  // what it is to have
Database kvBox;                   // open once it is enabled

// InitializeDB and DeleteDB both come here before they change anything, so a refused name leaves
// the current database as it was.
fs::path FolderOf(const std::string& fileName) {
    if (!Engine::Files::StaysInside(fileName)) throw std::invalid_argument("no name of a database: " + fileName);
    return Engine::App::DataFolder() / "DB" / fileName;
}

// SQLite keeps the message in the connection, so call this before anything else is done with it.
[[noreturn]] void Fail(sqlite3* database) {
    throw std::runtime_error(std::string("the local database: ") + sqlite3_errmsg(database));
}

void Bind(sqlite3_stmt* statement, int place, int64_t value) { sqlite3_bind_int64(statement, place, value); }
void Bind(sqlite3_stmt* statement, int place, double value) { sqlite3_bind_double(statement, place, value); }
void Bind(sqlite3_stmt* statement, int place, const std::string& value) {
    // SQLITE_TRANSIENT makes SQLite copy the text, so the string needn't outlive the call.
    sqlite3_bind_text64(statement, place, value.data(), value.size(), SQLITE_TRANSIENT, SQLITE_UTF8);
}
// A parameter that is never bound counts as NULL, so an empty Value needs no call.
void Bind(sqlite3_stmt*, int, std::monostate) {}

// Only notes the command for Enable. IF NOT EXISTS keeps the rows of earlier runs, but also the
// old columns: a change of columns here doesn't reach a table that exists.
void AddTable(const std::string& name, std::string_view columns) {
    tables.push_back(fmt::format("CREATE TABLE IF NOT EXISTS \"{}\" ({})", name, columns));
}

}

void KvStoreMgr::InitializeDB(const std::string& fileName) {
    fs::path folder = FolderOf(fileName);
    Engine::Files::EnsureFolder(folder);
    kvBox.reset();
    // The list starts afresh with each database, so classes have to be registered again after
    // every InitializeDB.
    tables.clear();
    localDB = folder;
    // The value column has no declared type, so SQLite keeps each value as it was bound: 3.0 comes
    // back as a double and not as the integer 3, which Get<double> would turn down.
    for (const char* name : {"IntTable", "LongTable", "FloatTable", "BoolTable", "StringTable"})
        AddTable(name, "key TEXT PRIMARY KEY, value");
}

void KvStoreMgr::RegisterTable(const std::string& name) { AddTable(name, "id INTEGER PRIMARY KEY, record TEXT"); }

void KvStoreMgr::Enable() {
    if (localDB.empty()) throw std::logic_error("the local database isn't initialized");
    sqlite3* opened = nullptr;
    int code = sqlite3_open((localDB / "store.db").c_str(), &opened);
    // Owned before the check, because sqlite3_open can hand out a handle even when it fails. Fail
    // reads its message from it, and it has to be closed some day.
    kvBox.reset(opened);
    if (code != SQLITE_OK) Fail(opened);
    for (const std::string& table : tables) Run(table);
    Engine::Log::Info("KvBox初始化完成");
}

void KvStoreMgr::DeleteDB(const std::string& fileName) {
    fs::path folder = FolderOf(fileName);
    kvBox.reset();  // first: it would write its files anew
    // Whichever name was given, the open database is now closed, and Enable throws until
    // InitializeDB has been called again.
    localDB.clear();
    if (!fs::exists(folder)) return;
    Engine::Files::Delete(folder);
    Engine::Log::Info("清除KvStore数据库" + fileName);
}

std::vector<KvStoreMgr::Row> KvStoreMgr::Run(const std::string& command, const Row& values) {
    std::vector<Row> rows;
    if (!kvBox) return rows;
    sqlite3_stmt* prepared = nullptr;
    if (sqlite3_prepare_v2(kvBox.get(), command.c_str(), -1, &prepared, nullptr) != SQLITE_OK) Fail(kvBox.get());
    // Finalizes the statement on every way out, exceptions included. sqlite3_close refuses a
    // connection that still has one.
    Statement statement(prepared);
    // SQLite counts parameters from 1, so values[0] goes to the first question mark.
    for (size_t i = 0; i < values.size(); i++)
        std::visit([&](const auto& value) { Bind(prepared, static_cast<int>(i) + 1, value); }, values[i]);

    int code = 0;
    // A write is carried out by this step too: it yields no row and ends with SQLITE_DONE at once.
    while ((code = sqlite3_step(prepared)) == SQLITE_ROW) {
        Row& row = rows.emplace_back();
        for (int i = 0; i < sqlite3_column_count(prepared); i++) {
            int type = sqlite3_column_type(prepared, i);
            if (type == SQLITE_INTEGER)
                row.emplace_back(int64_t{sqlite3_column_int64(prepared, i)});
            else if (type == SQLITE_FLOAT)
                row.emplace_back(sqlite3_column_double(prepared, i));
            else
                row.emplace_back(std::string(reinterpret_cast<const char*>(sqlite3_column_text(prepared, i)),
                                             static_cast<size_t>(sqlite3_column_bytes(prepared, i))));
        }
    }
    if (code != SQLITE_DONE) Fail(kvBox.get());
    return rows;
}

// ---- values by key ----

KvStoreMgr::Value KvStoreMgr::Find(std::string_view table, std::string_view key) {
    auto rows = Run(fmt::format("SELECT value FROM {} WHERE key = ?", table), {std::string(key)});
    // The key is the primary key, so there is one row at most. An empty Value makes Get fall back
    // to the default.
    return rows.empty() ? Value() : rows[0][0];
}

void KvStoreMgr::Set(std::string_view table, std::string_view key, const Value& value) {
    Run(fmt::format("REPLACE INTO {} VALUES (?, ?)", table), {std::string(key), value});
}

void KvStoreMgr::Delete(std::string_view table, std::string_view key) {
    Run(fmt::format("DELETE FROM {} WHERE key = ?", table), {std::string(key)});
}

// ---- records by id ----

bool KvStoreMgr::HaveRecordInTable(std::string_view tableName, int key) { return !ReadRecords(tableName, key).empty(); }

// The table must have been registered before Enable, or preparing the command throws.
void KvStoreMgr::Write(std::string_view table, int id, const std::string& text) {
    Run(fmt::format("REPLACE INTO \"{}\" VALUES (?, ?)", table), {int64_t{id}, text});
}

// Without an id the command covers the whole table. An int can go straight into the text, with no
// parameter to bind.
static std::string Where(std::optional<int> id) { return id ? fmt::format(" WHERE id = {}", *id) : ""; }

std::vector<std::pair<int, std::string>> KvStoreMgr::ReadRecords(std::string_view table, std::optional<int> id) {
    std::vector<std::pair<int, std::string>> records;
    for (const Row& row : Run(fmt::format("SELECT id, record FROM \"{}\"{} ORDER BY id", table, Where(id))))
        records.emplace_back(static_cast<int>(std::get<int64_t>(row[0])), std::get<std::string>(row[1]));
    return records;
}

void KvStoreMgr::DeleteRecords(std::string_view table, std::optional<int> id) {
    Run(fmt::format("DELETE FROM \"{}\"{}", table, Where(id)));
}

}
