#pragma once

#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"

namespace Game {

// A single number of the game's balance; 0 when there is none.
inline int ConstValue(int id) {
    const auto* row = OrbFramework::TableDataMgr::GetSingle<OrbFramework::ConstValueTableData>(id);
    return row ? row->value : 0;
}

}
