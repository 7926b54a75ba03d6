#pragma once

#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Util/Format.h"

#include <boost/core/demangle.hpp>
#include <stdexcept>

namespace Game {

// A row that the game can't do without. Throws when there is none.
template <class Row>
const Row& RowOf(int id) {
    if (const Row* row = OrbFramework::TableDataMgr::GetSingle<Row>(id)) return *row;
    throw std::runtime_error(OrbFramework::Format("{0} has no row {1}", boost::core::demangle(typeid(Row).name()), id));
}

}
