#pragma once

#include "OrbFramework/Module/TimerMgr/Timer.h"
#include "Scripts/Game/Adventure/GridMapMgr.h"
#include "Scripts/Game/Adventure/MapGrid.h"
#include "Scripts/Game/Adventure/MyRandom.h"

#include <array>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// The inside of the home board, for its own sources only: what it keeps, and what they ask of each other.
namespace Game::Board {

struct DelayProceedGrid {
    Point point;
    double startTime;
    Engine::Ref<GridItem> block;
};

inline constexpr Point noCell{-1, -1};

struct BoardState {
    MyRandom mapRange{333};  // every start of the program draws the same
    bool isAvailable = false;
    TGameFlow gameFlow = TGameFlow::EGameState_ResortAnim;

    Point touchBeginPos = noCell;  // the block that the finger took; unavailable: this touch does nothing here any more
    std::array<Point, 2> selectedPos;              // the running swap
    Point touchBeginGrid{Point::UnAvailableX, 0};  // the marked one
    bool isShortageTold = false;                   // in this touch
    OrbFramework::Timer timerMoveBlock;
    bool changeBack = false;
    TDirection moveDirection = TDirection::EDir_Up;

    // The running move.
    std::vector<DelayProceedGrid> delayProcessGrid;
    std::vector<Point> cageCheckList;
    std::vector<int> eatObjectCountList;  // eaten blocks of the last moves
    int consecutiveEliminations = 0;
    int addStageRewardScore = 0;
    std::string cellsAtRest;  // as the last move has left them, until they are saved

    // The running effect.
    TSpecialEffect curSpecialEffect = TSpecialEffect::ENone;
    Point curSpecialEffectPos;
    int64_t curStateStartTime = 0;    // milliseconds
    int64_t effectStateDuration = 0;  // milliseconds; 0: it ends by itself
    int effectStep = 0;
    TBlockColor colorToBomb = TBlockColor::EColor_None;
    double colorToBombLastTime = 0;  // 0 once all have turned

    // The hint: the block to move, and the two that it joins.
    std::array<Point, 3> saveHelpBlocks;
    TDirection saveHelpBlockDir = TDirection::EDir_Up;
    double lastHelpTime = 0;
    float autoMergeTimer = 2;
};
inline BoardState board;

// ---- cells: GridMapMgr.cpp ----

inline std::array<std::array<MapGrid, BlockCountY>, BlockCountX> mapGrids;

inline MapGrid& GridAt(Point point) { return mapGrids[static_cast<size_t>(point.x)][static_cast<size_t>(point.y)]; }
inline bool CheckPosAvailable(Point point) {
    return point.x >= 0 && point.x < BlockCountX && point.y >= 0 && point.y < BlockCountY;
}
// None off the board and on an empty cell.
GridItem* GetEntity(Point point);
// For runs: none for colour blocks and falling ones.
TBlockColor GetBlockColor(Point point);
Point GoTo(Point point, TDirection direction, int step = 1);
TDirection GetOtherDirection(TDirection direction);
inline bool CheckFlag(Point point, int flags) { return GridAt(point).Data.flag & flags; }
inline void ClearFlag(Point point, int flags) { GridAt(point).Data.flag &= ~flags; }
inline bool IsLocked(Point point) { return GridAt(point).Data.State == MapGridState::Locked; }

// Columns from the left, each from its lowest row.
template <class Action>
void ForEachCell(Action action) {
    for (int x = 0; x < BlockCountX; x++)
        for (int y = 0; y < BlockCountY; y++) action(Point(x, y));
}
template <class Test>
std::optional<Point> FindCell(Test test) {
    for (int x = 0; x < BlockCountX; x++)
        for (int y = 0; y < BlockCountY; y++)
            if (test(Point(x, y))) return Point(x, y);
    return {};
}

// Nothing falls and nothing is being eaten.
bool IsStill();
GridItem& CreateEntity(Point point, int id);
// Creates it in the next colour that completes no run.
GridItem& CreateEntityWithoutRun(Point point, int id);
void CreateLand(Point point);

// ---- touches and swaps: GridMapMgr.Input.cpp ----

// The touched block no longer shines.
void Unmark();
void MoveSwapped();

// ---- runs: GridMapMgr.Eat.cpp ----

void BeginMove();
bool CheckEat(Point point);
bool EatLine(Point point);
// With saveBlocks, those that the point joins become the hint's.
bool IsInLine(Point point, bool saveBlocks);
void EatBlock(Point point, std::string_view effectName, float delay);
void AddDelayProceedGrid(Point point, float delay, GridItem* block);
void ProcessDelayedGrids();
void ProcessEating();

// ---- special blocks: GridMapMgr.Special.cpp ----

void FireEaten(Point point, GridItem& block, float delay);
// False when the two have no effect together.
bool CombineSpecials(Point first, Point second);
void StartEffect(TSpecialEffect effect, Point centre, int duration);
void ProcessState();

// ---- falls: GridMapMgr.Fall.cpp ----

// While an effect runs the gaps stay.
bool DropDown();
void DrawGraphics();
void ProcessLanding();
bool CheckCageAgain();
// Each move costs one.
bool HasBox();

// ---- possible swaps: GridMapMgr.Help.cpp ----

void ClearHelpPoint();
void EndHelpAnim();
void CheckIdle();
void PlayAutoResortEffect();
void ProcessResortEffect(int64_t elapsed);
// False when the rest of the frame is off: auto-merge has just stopped for lack of Boxes.
bool StepAutoMerge();

// ---- between two starts: GridMapMgr.Cache.cpp ----

void RememberBoard();
// False without a saved board, or with one that is broken.
bool RestoreGridMap();

}
