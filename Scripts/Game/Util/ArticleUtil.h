#pragma once

#include "OrbFramework/Module/TableMgr/TableValues.h"

#include <vector>

namespace Game {

class ArticleUtil {
public:
    // One entry per id with the sum of its counts, in the order in which the ids first came.
    static std::vector<OrbFramework::Article> MergeArticles(const std::vector<OrbFramework::Article>& articles);
    // What is worth showing: all but experience once the highest level's bar is full.
    static bool IsOfUse(const OrbFramework::Article& article);
    static std::vector<OrbFramework::Article> OfUse(std::vector<OrbFramework::Article> articles);
};

}
