/*
 * Gives static access to one table of texts, which look-ups load on demand through the supplier.
 */
#pragma once

#include "OrbFramework/Module/TableMgr/ConfigTable.h"
#include "OrbFramework/Module/TableMgr/TextTableData.h"

namespace OrbFramework {

// Owns the table of all texts. It loads at its first use.
class TextTableMgr {
public:
    static inline TableSupplier Event_OnLoadOneTableData;

    static void CheckTextTableData() { Table().Check(Event_OnLoadOneTableData); }
    static void LoadAllTableData() { CheckTextTableData(); }
    static void UnloadAllTableData() { Table().Unload(); }
    // Unloading comes first, because a check alone leaves a loaded table as it is.
    static void ReloadAllTableData() {
        UnloadAllTableData();
        CheckTextTableData();
    }

    static const TextTableData* GetSingleTextTableData(int id) { return Rows().GetDataByID(id); }
    static bool TryGetSingleTextTableData(int id, const TextTableData*& data) {
        return Rows().TryGetDataByID(id, data);
    }
    static const std::vector<const TextTableData*>& GetAllTextTableData() { return Rows().GetAllData(); }

private:
    static TableOf<TextTableData>& Table() { return TableOf<TextTableData>::table; }
    // The look-ups and the full list come through here, so the supplier goes along each time and a
    // read after an unload can load the table again.
    static const DataSet<TextTableData>& Rows() { return Table().Rows(Event_OnLoadOneTableData); }
};

}
