#pragma once

#include "OrbFramework/Module/TableMgr/JsonType.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"

namespace OrbFramework {

// A text in all languages, by the languages' names.
struct TextTableData : TableDataBase {
    TextMap dataDic;
};
BOOST_DESCRIBE_STRUCT(TextTableData, (TableDataBase), (dataDic))

}
