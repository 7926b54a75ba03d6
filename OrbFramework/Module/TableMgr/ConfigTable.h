#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/TableMgr/DataSet.h"

#include <string>

namespace OrbFramework {

class JsonType;

// Asks for the text of a table by the name of its row type; an empty text when there is none. Of several suppliers the
// last one's answer counts.
using TableSupplier = Engine::Question<std::string, const std::string&>;

// A table that its manager loads when it is first needed.
class ConfigTable {
public:
    // Loads the table unless it is loaded or nobody supplies texts yet. A damaged table is loaded without rows.
    void Check(const TableSupplier& supplier);
    // Rows that somebody still holds stay readable.
    void Unload();

    std::string_view Name() const { return rowType.name; }
    // The loaded rows as JSON.
    std::string Write() const;

protected:
    struct RowType {
        const char* name;
        const JsonType& json;
        std::unique_ptr<TableDataBase> (*newRow)();
        DataSetBase* (*newSet)();
    };
    explicit constexpr ConfigTable(const RowType& rowType) : rowType(rowType) {}

    RowType rowType;
    const DataSetBase* data = nullptr;
};

// The table of one row type. What it knows of the type stands in ConfigTable.cpp, so that it is compiled once.
template <class Row>
class TableOf : public ConfigTable {
public:
    static TableOf table;

    const DataSet<Row>& Rows(const TableSupplier& supplier) {
        if (!data) Check(supplier);
        static const DataSet<Row> none;
        return data ? static_cast<const DataSet<Row>&>(*data) : none;
    }

private:
    using ConfigTable::ConfigTable;
};

}
