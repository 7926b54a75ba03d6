#pragma once

#include "OrbFramework/Module/TableMgr/TableValues.h"

#include <memory>
#include <string_view>
#include <unordered_map>
#include <vector>

namespace OrbFramework {

// The rows of one loaded table, whatever their type.
class DataSetBase {
public:
    using Rows = std::vector<std::unique_ptr<const TableDataBase>>;
    // Fills a new set, once: what it hands out stays where it is.
    void SetData(Rows source, std::string_view rowType);
    const Rows& AllRows() const { return rows; }

protected:
    const TableDataBase* Find(int id) const {
        auto found = dataDic.find(id);
        return found == dataDic.end() ? nullptr : found->second;
    }

    Rows rows;
    std::unordered_map<int, const TableDataBase*> dataDic;  // of rows with the same id, the first
};

template <class Row>
class DataSet : public DataSetBase {
public:
    // All rows in the order of the file, those with repeated ids included.
    const std::vector<const Row*>& GetAllData() const {
        if (dataList.empty())
            for (const auto& row : rows) dataList.push_back(static_cast<const Row*>(row.get()));
        return dataList;
    }
    // None when no row has the id.
    const Row* GetDataByID(int id) const { return static_cast<const Row*>(Find(id)); }
    bool TryGetDataByID(int id, const Row*& row) const {
        row = GetDataByID(id);
        return row;
    }

private:
    mutable std::vector<const Row*> dataList;  // made at the first call
};

}
