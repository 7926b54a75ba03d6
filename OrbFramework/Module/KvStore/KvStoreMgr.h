/*
 * Gives typed access to the local store: numbers are widened to the few kinds that Value holds,
 * and records become JSON. The calls by key go through Get, Set and Delete, while SetData uses
 * Write, and GetData and GetDataTable share Read. The templates only convert and name the table;
 * the private functions that take text build the SQL and hand it to Run.
 */
#pragma once

#include "OrbFramework/Module/KvStore/KvStoreBase.h"
#include "OrbFramework/Module/TableMgr/JsonHelper.h"

#include <boost/core/demangle.hpp>
#include <cstdint>
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

namespace OrbFramework {

// A small database for each user of the device: values by key in a table per type, and records by id in a table per
// class. Initialize it with the user, register the classes, then enable it; until then reads give nothing and writes do
// nothing.
//     KvStoreMgr::SetInt("visits", 3);
//     KvStoreMgr::SetData(blockedPlayer);   KvStoreMgr::GetData<BlackPlayerData>(id)
class KvStoreMgr {
public:
    static void InitializeDB(const std::string& fileName);
    // Call it between InitializeDB, which empties the list of tables, and Enable, which creates
    // them.
    template <class T>
    static void RegisterTable() {
        RegisterTable(TableOf<T>());
    }
    static void Enable();
    // With all it holds.
    static void DeleteDB(const std::string& fileName);

    // Stored with 64 bits, and the way back to int loses nothing, since SetInt takes only an int.
    // Each type has its own table, so the same key in IntTable and LongTable means two separate
    // values.
    static int GetInt(std::string_view key, int defaultVal) { return Get<int64_t>("IntTable", key, defaultVal); }
    static void SetInt(std::string_view key, int val) { Set("IntTable", key, int64_t{val}); }
    static void DeleteInt(std::string_view key) { Delete("IntTable", key); }
    static int64_t GetLong(std::string_view key, int64_t defaultVal) { return Get("LongTable", key, defaultVal); }
    static void SetLong(std::string_view key, int64_t val) { Set("LongTable", key, val); }
    static void DeleteLong(std::string_view key) { Delete("LongTable", key); }
    // Every float fits a double exactly, so 0.1f comes back as the very same float.
    static float GetFloat(std::string_view key, float defaultVal) {
        return static_cast<float>(Get<double>("FloatTable", key, defaultVal));
    }
    static void SetFloat(std::string_view key, float val) { Set("FloatTable", key, double{val}); }
    static void DeleteFloat(std::string_view key) { Delete("FloatTable", key); }
    // True is stored as 1 and false as 0; the default is widened likewise, and a number other than
    // 0 reads as true.
    static bool GetBool(std::string_view key, bool defaultVal) { return Get<int64_t>("BoolTable", key, defaultVal); }
    static void SetBool(std::string_view key, bool val) { Set("BoolTable", key, int64_t{val}); }
    static void DeleteBool(std::string_view key) { Delete("BoolTable", key); }
    static std::string GetString(std::string_view key, const std::string& defaultVal) {
        return Get("StringTable", key, defaultVal);
    }
    static void SetString(std::string_view key, const std::string& val) { Set("StringTable", key, val); }
    static void DeleteString(std::string_view key) { Delete("StringTable", key); }

    static bool HaveRecordInTable(std::string_view tableName, int key);
    // Replaces the record of the same id.
    template <class T>
    static void SetData(T& customData) {
        // Must come before the JSON is written, as it may fill the members that go into it. It may
        // change the object, hence the parameter isn't const.
        customData.SaveUnsuppoertedTypesField();
        Write(TableOf<T>(), customData.id, JsonHelper::Write(customData));
    }
    template <class T>
    static std::optional<T> GetData(int key) {
        // Empty when no row has the id, but also when its JSON can't be read. HaveRecordInTable
        // looks for the row alone and may still say true.
        std::vector<T> found = Read<T>(key);
        return found.empty() ? std::nullopt : std::optional(std::move(found.front()));
    }
    // All records, by ascending id.
    template <class T>
    static std::vector<T> GetDataTable() {
        return Read<T>(std::nullopt);
    }
    template <class T>
    static void DeleteData(int key) {
        DeleteRecords(TableOf<T>(), key);
    }
    template <class T>
    static void DeleteDataTable() {
        DeleteRecords(TableOf<T>(), std::nullopt);
    }

private:
    using Value = std::variant<std::monostate, int64_t, double, std::string>;
    using Row = std::vector<Value>;

    // The class name without its namespace: "OrbFramework::BlackPlayerData" gives
    // "BlackPlayerData". With no colon, rfind gives npos, and npos + 1 wraps to 0, which keeps the
    // whole name. Renaming a class therefore leads to a new, empty table, and two classes of one
    // name in different namespaces would share theirs.
    template <class T>
    static std::string TableOf() {
        std::string name = boost::core::demangle(typeid(T).name());
        return name.substr(name.rfind(':') + 1);
    }
    // T must be exactly the kind that is stored, int64_t, double or std::string: get_if converts
    // nothing, and for another kind or a missing key the default is returned.
    template <class T>
    static T Get(std::string_view table, std::string_view key, T otherwise) {
        Value value = Find(table, key);
        T* found = std::get_if<T>(&value);
        return found ? std::move(*found) : otherwise;
    }
    template <class T>
    static std::vector<T> Read(std::optional<int> id) {
        std::vector<T> records;
        for (const auto& [key, text] : ReadRecords(TableOf<T>(), id)) {
            auto record = JsonHelper::Read<T>(text);
            // One unreadable record is left out and the others are still returned.
            if (!record) continue;
            // The key column decides the id, whether or not the JSON has one. It is set before the
            // hook below, which can rely on it.
            record->id = key;
            record->LoadUnsuppoertedTypesField();
            records.push_back(std::move(*record));
        }
        return records;
    }

    static void RegisterTable(const std::string& name);
    static Value Find(std::string_view table, std::string_view key);
    static void Set(std::string_view table, std::string_view key, const Value& value);
    static void Delete(std::string_view table, std::string_view key);
    static void Write(std::string_view table, int id, const std::string& text);
    static std::vector<std::pair<int, std::string>> ReadRecords(std::string_view table, std::optional<int> id);
    static void DeleteRecords(std::string_view table, std::optional<int> id);
    // Gives no rows while the database isn't enabled, and throws when a command fails.
    static std::vector<Row> Run(const std::string& command, const Row& values = {});
};

}
