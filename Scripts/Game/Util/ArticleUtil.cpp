#include "Scripts/Game/Util/ArticleUtil.h"

#include "OrbFramework/Util/OrderedMap.h"

namespace Game {

using OrbFramework::Article;

std::vector<Article> ArticleUtil::MergeArticles(const std::vector<Article>& articles) {
    OrbFramework::OrderedMap<int, int64_t> counts;
    for (const Article& article : articles) counts[article.id] += article.count;
    std::vector<Article> merged;
    for (const auto& [id, count] : counts) merged.push_back({id, count});
    return merged;
}

}
