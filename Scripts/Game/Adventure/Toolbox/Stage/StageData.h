/*
 * Keeps a stage's rules, board and tutorial in public fields that LoadStageData fills in one go.
 * The board is a grid of bit sets: the flag methods test and change single cells, and the jelly
 * counts are worked out from the grid at each call. The private Read methods are the steps of
 * loading, one for each kind of data.
 */
#pragma once

#include "Scripts/Game/Adventure/BoardTypes.h"
#include "Scripts/Game/Adventure/Point.h"
#include "Scripts/Game/Adventure/Toolbox/Stage/FTUEData.h"

#include <map>
#include <unordered_map>

namespace Game {

class ConfigOperator;

// The level's text holds these numbers and they are cast straight to this type, so changing one
// changes the goal of existing levels.
enum class GameTarget { ClearJelly = 0, BringFruitDown = 1, GetScore = 2, Collect = 3 };

// A stage with a goal of its own: its limits, what lies on its board, and its tutorial.
class StageData {
public:
    struct Portal {
        Point from{Point::UnAvailableX, 0}, to{Point::UnAvailableX, 0};
        int flag = 0;
    };

    // Reads the texts "Level12" and "FTUE12"; a stage may do without a tutorial.
    void LoadStageData(int level);

    // True if at least one bit of flag is set. Neither this nor the two methods below check the
    // range of x and y.
    bool CheckFlag(int x, int y, int flag) const { return GridData[Index(x)][Index(y)] & flag; }
    void AddFlag(int x, int y, int flag) { GridData[Index(x)][Index(y)] |= flag; }
    void ClearFlag(int x, int y, int flag) { GridData[Index(x)][Index(y)] &= ~flag; }
    int GetJellyCount() const { return CountCells(Jelly | JellyDouble); }
    int GetSingleJellyCount() const { return CountCells(Jelly); }
    int GetDoubleJellyCount() const { return CountCells(JellyDouble); }

    GameTarget Target = GameTarget::ClearJelly;
    // Defaults until a level is loaded; a key that its text lacks then mostly turns the field to
    // 0.
    int StepLimit = 0, TimeLimit = 0, ColorCount = 7, Seed = 0;
    int Nut1Count = 3, Nut2Count = 3, NutMaxCount = 3, NutMinCount = 0, NutInitCount = 1, NutStep = 10;
    int PlusMaxCount = 3, PlusInitCount = 1, PlusStepMin = 5, PlusStepMax = 10, PlusStartTime = 0;
    // Counted once when the grid is read; AddFlag and ClearFlag don't update them.
    int ChocolateCount = 0, StoneCount = 0;  // cells
    std::array<int, 3> StarScore{}, CollectCount{};
    std::array<TBlockColor, 3> CollectColors{};
    std::array<TSpecialBlock, 3> CollectSpecial{};
    std::array<std::array<int, BlockCountY>, BlockCountX> GridData{};  // GridFlag bits
    std::map<int, std::vector<FTUEData>> FTUEMap;                      // by step
    // Both hold the same portals, the first by where they lead, the second by where they start.
    std::unordered_map<Point, Portal> PortalToMap, PortalFromMap;      // by their ends
    std::unordered_map<Point, int> SpecialBlock;

private:
    static size_t Index(int coordinate) { return static_cast<size_t>(coordinate); }
    int CountCells(int flags) const;
    void ReadNumbers(const ConfigOperator& config);
    void ReadGrid(const std::vector<int>& flags);
    void ReadPortals(const std::vector<int>& numbers);
    void ReadSpecialBlocks(const std::vector<int>& numbers);
    void ReadTutorial(const std::string& name);
};

}
