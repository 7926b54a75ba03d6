/*
 * Fills a StageData from a level's text and its tutorial's text. LoadStageData reads the level
 * through a ConfigOperator, checks the two lists it can't do without, and only then hands the
 * numbers to the Read methods, each of which fills its own fields. Flat lists of numbers become a
 * grid, portals and special blocks by position alone, so the order within a list is part of the
 * format. The tutorial comes last and may be absent.
 */
#include "Scripts/Game/Adventure/Toolbox/Stage/StageData.h"

#include "Engine/Assets/TextAsset.h"
#include "Engine/Core/Log.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Util/ParseText.h"
#include "Scripts/Game/Adventure/Toolbox/Stage/ConfigOperator.h"
#include "Scripts/Game/Adventure/Toolbox/Stage/NumberList.h"

using namespace Engine;
using namespace OrbFramework;

namespace Game {

// A cell counts once if it has at least one of the flags, however many of them it has.
int StageData::CountCells(int flags) const {
    int count = 0;
    for (const auto& column : GridData)
        count += static_cast<int>(std::count_if(column.begin(), column.end(), [&](int cell) { return cell & flags; }));
    return count;
}

// ---- the level ----

template <class T>
static void Take(const std::vector<int>& numbers, std::array<T, 3>& list) {
    // A short list changes only the first entries and leaves the others as they were; numbers
    // beyond the third are ignored.
    for (size_t i = 0; i < std::min(numbers.size(), list.size()); i++) list[i] = static_cast<T>(numbers[i]);
}

void StageData::LoadStageData(int level) {
    std::string name = "Level" + std::to_string(level);
    ConfigOperator config(name);
    if (!config.Read()) return Log::ContentError(name, "is missing");
    auto list = [&](std::string_view key) { return ReadNumberList(config.GetStringValue(key)); };
    std::vector<int> grid = list("GridDataArray"), stars = list("StarScore");
    // Nothing has been written to the fields yet, so a level that fails here leaves the earlier
    // stage whole. ReadGrid relies on this check, since it indexes the list without one of its
    // own.
    if (grid.size() < size_t{BlockCountX * BlockCountY} || stars.size() < StarScore.size())
        return Log::ContentError(name, "lacks cells in GridDataArray or numbers in StarScore");

    ReadNumbers(config);
    Take(stars, StarScore);
    Take(list("CollectCount"), CollectCount);
    Take(list("CollectColors"), CollectColors);
    Take(list("CollectSpecial"), CollectSpecial);
    ReadGrid(grid);
    ReadPortals(list("PortalArray"));
    ReadSpecialBlocks(list("SpecialArray"));
    Log::Info(name + " Loaded");
    ReadTutorial("FTUE" + std::to_string(level));
}

void StageData::ReadNumbers(const ConfigOperator& config) {
    // Pairs each key with the field it fills, so another whole number needs just one more row.
    static constexpr std::pair<std::string_view, int StageData::*> fields[] = {
        {"StepLimit", &StageData::StepLimit},         {"TimeLimit", &StageData::TimeLimit},
        {"ColorCount", &StageData::ColorCount},       {"Seed", &StageData::Seed},
        {"Nut1Count", &StageData::Nut1Count},         {"Nut2Count", &StageData::Nut2Count},
        {"NutMaxCount", &StageData::NutMaxCount},     {"NutMinCount", &StageData::NutMinCount},
        {"NutInitCount", &StageData::NutInitCount},   {"NutStep", &StageData::NutStep},
        {"PlusMaxCount", &StageData::PlusMaxCount},   {"PlusInitCount", &StageData::PlusInitCount},
        {"PlusStepMin", &StageData::PlusStepMin},     {"PlusStepMax", &StageData::PlusStepMax},
        {"PlusStartTime", &StageData::PlusStartTime},
    };
    // A missing key gives 0 here and overwrites the default from the class. The fields for which
    // that won't do are put right below.
    for (const auto& [key, field] : fields) this->*field = config.GetIntValue(key);
    Target = static_cast<GameTarget>(config.GetIntValue("Target"));
    // A written 0 counts as missing here, whereas the two steps below ask for the key itself and
    // so keep a written 0.
    if (ColorCount == 0) ColorCount = 7;
    if (!config.Has("PlusStepMin")) PlusStepMin = 5;
    if (!config.Has("PlusStepMax")) PlusStepMax = 10;
}

// Row by row from the lowest.
void StageData::ReadGrid(const std::vector<int>& flags) {
    // The text runs along x first, but GridData is indexed by column: cell (2, 1) comes from
    // number BlockCountX + 2.
    for (int x = 0; x < BlockCountX; x++)
        for (int y = 0; y < BlockCountY; y++) GridData[Index(x)][Index(y)] = flags[Index(y * BlockCountX + x)];
    ChocolateCount = CountCells(Chocolate);
    StoneCount = CountCells(Stone) + CountCells(Iron);
}

// Five numbers make a portal: 1,2,5,6,0 leads from (1, 2) to (5, 6) with flag 0. An incomplete
// group at the end is ignored, and a later portal with the same end replaces the earlier one in
// that map.
void StageData::ReadPortals(const std::vector<int>& numbers) {
    PortalToMap.clear(), PortalFromMap.clear();
    for (size_t i = 0; i + 4 < numbers.size(); i += 5) {
        Portal portal{{numbers[i], numbers[i + 1]}, {numbers[i + 2], numbers[i + 3]}, numbers[i + 4]};
        PortalToMap[portal.to] = PortalFromMap[portal.from] = portal;
    }
}

// Three numbers make an entry: x, y and the value kept for that cell.
void StageData::ReadSpecialBlocks(const std::vector<int>& numbers) {
    SpecialBlock.clear();
    for (size_t i = 0; i + 2 < numbers.size(); i += 3) SpecialBlock[{numbers[i], numbers[i + 1]}] = numbers[i + 2];
}

// ---- the tutorial ----

void StageData::ReadTutorial(const std::string& name) {
    // Cleared before the file is looked for, so that a stage without a tutorial doesn't keep the
    // last one's.
    FTUEMap.clear();
    auto* file = ResMgr::Have(name) ? ResMgr::Load<TextAsset>(name) : nullptr;
    if (!file) return;
    for (const auto& words : ConfigOperator::ReadTextTable(file->Text())) {
        // FTUEData needs six words. Lines with the same step number gather in one list in the
        // order of the text.
        if (words.size() < 6)
            Log::ContentError(name, "has a line with less than six words");
        else
            FTUEMap[ParseNumber<int>(words[0]).value_or(0)].emplace_back(words);
    }
}

}
