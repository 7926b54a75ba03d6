/*
 * Expands one list of row types into an array of their tables, and loads or unloads them all by
 * walking that array.
 */
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"

#include "OrbFramework/Module/TableMgr/TableList.h"

namespace OrbFramework {

#define DECLARE_ROW(Row) struct Row;
CONFIG_TABLES(DECLARE_ROW)

std::span<ConfigTable* const> TableDataMgr::Tables() {
// The array takes its order from CONFIG_TABLES, so that list also sets the order of loading.
#define TABLE_ADDRESS(Row) &TableOf<Row>::table,
    static ConfigTable* const tables[] = {CONFIG_TABLES(TABLE_ADDRESS)};
    return tables;
}

void TableDataMgr::LoadAllTableData() {
    for (ConfigTable* table : Tables()) table->Check(Event_OnLoadOneTableData);
}

void TableDataMgr::UnloadAllTableData() {
    for (ConfigTable* table : Tables()) table->Unload();
}

void TableDataMgr::ReloadAllTableData() {
    UnloadAllTableData();
    LoadAllTableData();
}

}
