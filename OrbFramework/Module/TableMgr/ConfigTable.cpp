/*
 * Turns the JSON text of a table into rows on the first Check and keeps them until Unload; Write
 * makes JSON of them again. One piece of code serves all row types, because each table carries its
 * name, its JSON description and functions that make a row and a data set. The macro at the end
 * defines these tables.
 */
#include "OrbFramework/Module/TableMgr/ConfigTable.h"

#include "Engine/Core/Log.h"
#include "OrbFramework/Module/TableMgr/ActivityRows.h"
#include "OrbFramework/Module/TableMgr/BattleRows.h"
#include "OrbFramework/Module/TableMgr/EquipmentRows.h"
#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/JsonHelper.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TableMgr/TableList.h"
#include "OrbFramework/Module/TableMgr/TextTableData.h"

namespace OrbFramework {

namespace {

// A row in a list of rows, made where its object begins; null is no row.
class JsonRow final : public JsonType {
public:
    JsonRow(const JsonType& type, std::unique_ptr<TableDataBase> (*make)()) : type(type), make(make) {}

    bool ReadNull(void*) const override { return true; }
    JsonSlot OpenObject(void* rows) const override {
        auto row = make();
        // Taken before the move below; the row stays at this heap address even when the list
        // grows.
        void* start = row.get();  // a row begins with its base
        static_cast<DataSetBase::Rows*>(rows)->push_back(std::move(row));
        return {start, &type};
    }

private:
    const JsonType& type;
    std::unique_ptr<TableDataBase> (*make)();
};

class JsonRows final : public JsonType {
public:
    explicit JsonRows(const JsonRow& row) : row(row) {}

    bool ReadNull(void*) const override { return true; }
    JsonSlot OpenList(void* rows) const override { return {rows, this}; }
    JsonSlot Append(void* rows) const override { return {rows, &row}; }

private:
    const JsonRow& row;
};

}

void ConfigTable::Check(const TableSupplier& supplier) {
    // Without a supplier nothing is stored, so a later call can still load the table.
    if (data || supplier.Empty()) return;
    std::string text = supplier.Raise(rowType.name);
    DataSetBase::Rows rows;
    std::string problem;
    JsonRow row(rowType.json, rowType.newRow);
    JsonRows list(row);
    if (!JsonHelper::Read(text, {&rows, &list}, &problem)) {
        if (!text.empty()) Engine::Log::ContentError(fmt::format("{}.json", rowType.name), problem);
        // Rows read before the error are dropped, so a table is never half filled.
        rows.clear();
    }
    if (rows.empty()) Engine::Log::Error(fmt::format("反序列化{}.json文件不成功", rowType.name));
    // Made even when there are no rows: data is then set, and a failed table isn't read again
    // until Unload.
    DataSetBase* set = rowType.newSet();
    set->SetData(std::move(rows), rowType.name);
    data = set;
}

void ConfigTable::Unload() {
    // Unloaded sets are kept, not deleted, so pointers to their rows stay valid. The vector itself
    // is never destroyed, not even at exit.
    static auto& retired = *new std::vector<const DataSetBase*>;
    if (data) retired.push_back(data);
    data = nullptr;
}

std::string ConfigTable::Write() const {
    std::string text = "[";
    if (data)
        for (const auto& row : data->AllRows()) {
            // Only the bracket makes size 1, so the first row gets no comma; without data the
            // result is "[]".
            if (text.size() > 1) text += ',';
            rowType.json.Write(row.get(), text);
        }
    return text + "]";
}

template <class Row>
static constexpr const char* nameOf = nullptr;

// constinit makes the compiler insist on constant initialization, so the tables are ready before
// any dynamic initializer runs.
template <class Row>
constinit TableOf<Row> TableOf<Row>::table({
    nameOf<Row>,
    JsonTypeOf<Row>(),
    []() -> std::unique_ptr<TableDataBase> { return std::make_unique<Row>(); },
    []() -> DataSetBase* { return new DataSet<Row>; },
});

// The name must be specialized before the instantiation that reads it. DEFINE_TABLE(TextTableData)
// gives the name "TextTableData", reported in errors as TextTableData.json.
#define DEFINE_TABLE(Row)                                                                                              \
    template <>                                                                                                        \
    constexpr const char* nameOf<Row> = #Row;                                                                          \
    template TableOf<Row> TableOf<Row>::table;
CONFIG_TABLES(DEFINE_TABLE)
DEFINE_TABLE(TextTableData)

}
