#pragma once

#include "OrbFramework/Module/TableMgr/TableValues.h"

#include <vector>

namespace Game {

class ArticleUtil {
public:
    // One entry per id with the sum of its counts, in the order in which the ids first came.
    static std::vector<OrbFramework::Article> MergeArticles(const std::vector<OrbFramework::Article>& articles);
};

}
