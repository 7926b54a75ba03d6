/*
 * Takes over the rows of a table and indexes them by id; a repeated id is logged and stays only in
 * the list, and an empty source changes nothing.
 */
#include "OrbFramework/Module/TableMgr/DataSet.h"

#include "Engine/Core/Log.h"

#include <fmt/format.h>

namespace OrbFramework {

void DataSetBase::SetData(Rows source, std::string_view rowType) {
    if (source.empty()) return Engine::Log::Error(fmt::format("数据集{}在赋值时，源数据为空", rowType));
    rows = std::move(source);
    dataDic.reserve(rows.size());
    for (const auto& row : rows)
        if (!dataDic.emplace(row->id, row.get()).second)
            Engine::Log::Error(fmt::format("表{}中存在重复的id:{}", rowType, row->id));
}

}
