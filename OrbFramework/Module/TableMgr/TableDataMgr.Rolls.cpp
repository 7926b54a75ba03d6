// The rolls and look-ups of TableDataMgr.
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"

#include "Engine/Scene/Scene.h"
#include "OrbFramework/Module/TableMgr/BattleRows.h"
#include "OrbFramework/Module/TableMgr/GeneralRows.h"
#include "OrbFramework/Util/RandomUtil.h"

#include <algorithm>
#include <numeric>

namespace OrbFramework {

using Engine::Random;

// Keeps one entry per id, in the order of first appearance: adding 2 of an id that already has 3
// leaves a single entry of 5.
static void AddArticle(std::vector<Article>& articles, Article added) {
    auto same = std::find_if(articles.begin(), articles.end(), [&](const Article& a) { return a.id == added.id; });
    if (same == articles.end())
        articles.push_back(added);
    else
        same->count += added.count;
}

int TableDataMgr::GetRandomValue(const std::optional<Range>& range) {
    if (!range) return 0;
    // The added 1 lets max itself be drawn, as the upper bound is exclusive: 2 to 5 becomes
    // Range(2, 6). Adding 1.0 computes in floating point, and Saturate then clamps to int, so a
    // huge max cannot overflow.
    return Random::Range(Engine::Saturate<int>(range->min), Engine::Saturate<int>(range->max + 1.0));
}

float TableDataMgr::GetRandomFloatValue(const std::optional<Range>& range) { return range ? range->GetValue() : 0; }

// Picks one id in proportion to its weight by walking the list until the roll is used up. With
// weights 10, 30 and 60, a roll of 35 passes the first, leaves 25 and picks the second. A weight
// of 0 is never picked, and id 0 means that there was nothing to pick.
int TableDataMgr::CalculateOutput(std::span<const ItemRate> rates) {
    int total = 0;
    for (const ItemRate& rate : rates) total += rate.weights;
    if (total <= 0) return 0;
    int left = Random::Range(0, total);
    for (const ItemRate& rate : rates) {
        if (left < rate.weights) return rate.id;
        left -= rate.weights;
    }
    return 0;
}

std::vector<Article> TableDataMgr::CalculateOutput(std::span<const ItemRate> rates, const std::optional<Range>& count) {
    std::vector<Article> output;
    // Every unit is a roll of its own, so a count of 3 may yield three different items. A missing
    // count yields none.
    for (int left = GetRandomValue(count); left > 0; left--) AddArticle(output, {CalculateOutput(rates), 1});
    return output;
}

std::vector<Article> TableDataMgr::GetItemRateOutput(std::span<const ItemRate> a, const std::optional<Range>& aCount,
                                                     std::span<const ItemRate> b, const std::optional<Range>& bCount,
                                                     std::span<const ItemRate> c, const std::optional<Range>& cCount,
                                                     std::span<const ItemRate> d, const std::optional<Range>& dCount,
                                                     std::span<const ItemRate> extra, int prabalility) {
    std::vector<Article> output;
    for (const auto& [rates, count] :
         {std::pair(a, aCount), std::pair(b, bCount), std::pair(c, cCount), std::pair(d, dCount)})
        if (!rates.empty())
            for (const Article& article : CalculateOutput(rates, count)) AddArticle(output, article);
    // The chance is in ten-thousandths: 2500 hits for rolls 0 to 2499, a quarter of the time. A
    // hit adds a single unit, merged with the same item from the four lists.
    if (!extra.empty() && Random::Range(0, 10000) < prabalility) AddArticle(output, {CalculateOutput(extra), 1});
    return output;
}

Article TableDataMgr::CalculateSpecialOutput(int specialId, int64_t count) {
    const auto* output = GetSingle<SpecialOutputTableData>(specialId);
    // Rolls once and gives the whole count to that item, unlike the overload with a range, which
    // rolls for each unit.
    return output ? Article{CalculateOutput(output->weightOutput), count} : Article{};
}

Article TableDataMgr::GetSmallClickOutPut(int) { return {}; }

int TableDataMgr::GetOutputId_EqualProbability(std::span<const int> dataList, int defaultValue) {
    return dataList.empty() ? defaultValue : RandomUtil::OneOf(dataList);
}

std::string TableDataMgr::RandomNickName() {
    const auto& names = GetAll<RandomNameTableData>();
    if (names.empty()) return "";
    // The two names are drawn separately, so they can come from different rows.
    const std::string& firstName = RandomUtil::OneOf(names)->firstName;
    return firstName + " " + RandomUtil::OneOf(names)->lastName;
}

const LanguageTableData* TableDataMgr::GetSingleLanguageTableDataByLanguage(std::string_view language) {
    for (const auto* row : GetAll<LanguageTableData>())
        if (row->name == language) return row;
    return GetSingle<LanguageTableData>(LanGuageID_EN);
}

// Matches by substring, with regard to case. The first row in table order with a fitting marker
// wins, so row order matters when several fit. An empty marker would fit every device language.
const LanguageTableData* TableDataMgr::GetSingleLanguageTableDataByDeviceLanguage(std::string_view deviceLanguage) {
    for (const auto* row : GetAll<LanguageTableData>())
        for (const std::string& marker : row->gamerLevel)
            if (deviceLanguage.find(marker) != deviceLanguage.npos) return row;
    return GetSingle<LanguageTableData>(LanGuageID_EN);
}

int64_t TableDataMgr::GetTableDataVersion() {
    const auto* row = GetSingle<VersionTableData>(1);
    return row ? row->version : 0;
}

void TableDataMgr::Initialize() {
    if (Engine::Scene::ActiveName() == "MapEditor") return;
    formationSortinOrderList.clear();
    formationPositionList.clear();
    for (const auto* formation : GetAll<FormationTableData>()) {
        const auto& points = formation->pointLocation;
        // Coordinates lie in pairs, slot 1 at indices 2 and 3. Sorting by this key ascending puts
        // the slot with the largest 3 * first + second in front.
        auto key = [&](size_t slot) { return points[2 * slot] * -3 - points[2 * slot + 1]; };
        std::vector<size_t> slots(points.size() / 2);
        std::iota(slots.begin(), slots.end(), 0);
        std::sort(slots.begin(), slots.end(), [&](size_t a, size_t b) { return key(a) < key(b); });

        auto& order = formationSortinOrderList.emplace_back(slots.size());
        // Inverts the sorted list, so that order is indexed by slot and gives its place. Points
        // (1,0), (0,1), (2,0) have keys -3, -1, -6, sort to slots 2, 0, 1 and give order 1, 2, 0.
        for (size_t place = 0; place < slots.size(); place++) order[slots[place]] = static_cast<int>(place);
        formationPositionList.emplace_back(slots.size());
    }
}

}
