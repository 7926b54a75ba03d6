/*
 * Sums up lists of articles and drops those that are of no use to the player. OfUse applies
 * IsOfUse to each entry, so a single rule decides for one article and for a list.
 */
#include "Scripts/Game/Util/ArticleUtil.h"

#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Util/OrderedMap.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"

#include <gameNetworkData.pb.h>

namespace Game {

using OrbFramework::Article;

std::vector<Article> ArticleUtil::MergeArticles(const std::vector<Article>& articles) {
    OrbFramework::OrderedMap<int, int64_t> counts;
    // A new id starts at 0: {1, 5}, {2, 3}, {1, 4} becomes {1, 9}, {2, 3}.
    for (const Article& article : articles) counts[article.id] += article.count;
    std::vector<Article> merged;
    for (const auto& [id, count] : counts) merged.push_back({id, count});
    return merged;
}

bool ArticleUtil::IsOfUse(const Article& article) {
    if (article.id != gameNetworkData::Experience) return true;
    // Relies on a table that isn't empty and has its highest level last.
    const int highest = OrbFramework::TableDataMgr::GetAll<OrbFramework::RoleLevelTableData>().back()->id;
    return PlayerModel::GetPlayerAttribute(article.id) < PlayerModel::GetExperienceForLevel(highest + 1);
}

std::vector<Article> ArticleUtil::OfUse(std::vector<Article> articles) {
    std::erase_if(articles, [](const Article& article) { return !IsOfUse(article); });
    return articles;
}

}
