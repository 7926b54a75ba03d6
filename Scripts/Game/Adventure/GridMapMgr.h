#pragma once

#include "Engine/Core/Event.h"
#include "Engine/Scene/Component.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "OrbFramework/Module/TimerMgr/Timer.h"
#include "Scripts/Game/Adventure/MapGrid.h"
#include "Scripts/Game/Adventure/MyRandom.h"

#include <array>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {
class Camera;
class Label;
class SkeletonView;
class Toggle;
struct DragGesture;
struct FingerGesture;
struct TapGesture;
}

namespace Game {

class BoxProgressItem;

// The match-3 board of the home scene. A drag swaps two neighbours, a run of three or more of a colour is eaten, longer
// and crossing runs leave a special block that a tap fires; what lies above falls, new blocks are born in the top row.
// Each move that ate something costs one Box, fills the chest bar and is saved.
//
// There is one board: all its state is static, the component gives it time, places and widgets. Times are seconds of
// the board's own clock (Timer), which stands still with the game. Its sources, in the order in which a move runs:
//     GridMapMgr.cpp         set-up, cells, the order of a frame
//     GridMapMgr.Input.cpp   touches and swaps
//     GridMapMgr.Eat.cpp     runs, and how blocks are eaten
//     GridMapMgr.Special.cpp special blocks, their combinations and effects
//     GridMapMgr.Fall.cpp    falls, new blocks, cascades, the end of a move
//     GridMapMgr.Help.cpp    possible swaps: hints, reshuffle, auto-merge
//     GridMapMgr.Cache.cpp   the board between two starts
class GridMapMgr : public Engine::Component {
public:
    static inline Engine::Ref<GridMapMgr> Instance;

    // Once, after its creation: the saved board or a fresh one. Then touches and the auto-merge switch.
    void Initializer();
    void InitialzerFinger();

    // ---- what others hear and ask ----
    static inline Engine::Event<> Event_EliminationCompleted;  // at the end of each move that ate something
    static inline Engine::Event<int> OnMatch;                  // each cascade of a move, with their count
    static inline Engine::Event<> activeSpecialBlock;          // a special block was fired
    static inline bool autoMerge = false;                      // the board plays by itself
    // Looks for a swap that makes a line, and keeps it as the hint.
    static bool Help();
    // Where the hint's block is and where it should go, in the world.
    static std::array<Engine::Vector2, 2> HelpPosArray();
    static std::optional<Point> FindSpecialBlock();
    Engine::Ref<BoxProgressItem> boxProgressItem;

    // ---- cells ----
    static constexpr int BlockCountX = 8, BlockCountY = 5;
    static constexpr float IsoWidth = 88, IsoHeight = 88;
    static constexpr int backGroudCubeId = 10000, minCubeId = 10001, maxCubeId = 10005;
    static MapGrid& GridAt(Point point) { return mapGrids[static_cast<size_t>(point.x)][static_cast<size_t>(point.y)]; }
    static bool CheckPosAvailable(Point point) {
        return point.x >= 0 && point.x < BlockCountX && point.y >= 0 && point.y < BlockCountY;
    }
    // None off the board and on an empty cell.
    static GridItem* GetEntity(Point point);
    // For runs: none for colour blocks and falling ones.
    static TBlockColor GetBlockColor(Point point);
    static Point GoTo(Point point, TDirection direction, int step = 1);
    static TDirection GetOtherDirection(TDirection direction);
    static Engine::Vector2 Coordinate2LocalPosition(Point point);  // the cell's middle
    static Engine::Vector2 Coordinate2WorldPosition(Point point);
    static Point WorldPosition2Coordinate(Engine::Vector2 world);

    // ---- moves ----
    static inline const std::string EatEffect = "EatEffect";
    // Exchanges two neighbours as a drag does; they come back when that makes no line.
    static void MoveBlockPair(Point from, Point to);
    // Fires a special block.
    static void ClickSpecialBlockLogic(Point point);
    // Nothing runs, and the player looks at the board.
    static bool IsMoveAble();
    static bool IsMoveAble_CheckAutoMerge() { return !autoMerge && IsMoveAble(); }
    static bool IsHaveLine();
    // A block has begun to be eaten.
    static void CountEaten();
    static TGameFlow GameFlow() { return m_gameFlow; }

    void OnStep() override;
    void OnFixedStep() override;

private:
    // ---- set-up: GridMapMgr.cpp ----
    static void CreateGridMap();
    static GridItem& CreateBlueprint(Point point, int id, MapObjectTypeEnum type);
    static GridItem& CreateEntity(Point point, int id);
    static void CreateLand(Point point, int id);
    // Creates it in the next colour that completes no run.
    static GridItem& CreateEntityWithoutRun(Point point, int id);
    static bool CheckFlag(Point point, int flags) { return GridAt(point).Data.flag & flags; }
    static void ClearFlag(Point point, int flags) { GridAt(point).Data.flag &= ~flags; }
    static bool IsLocked(Point point) { return GridAt(point).Data.State == MapGridState::Locked; }
    // Columns from the left, each from its lowest row.
    template <class Action>
    static void ForEachCell(Action action);
    template <class Test>
    static std::optional<Point> FindCell(Test test);

    // ---- touches and swaps: GridMapMgr.Input.cpp ----
    void EventDownHandler(const Engine::FingerGesture& gesture);
    void EventUpHandler(const Engine::FingerGesture& gesture);
    void EventTapHandler(const Engine::TapGesture& gesture);
    void EventDragHandler(const Engine::DragGesture& gesture);
    Point CellAt(Engine::Vector2 screen) const;
    static TDirection GetDirection(Engine::Vector2 way);
    static void ClearSelection();
    static void MoveSelected();
    static void ExchangeBlock(Point from, Point to);
    static void ProcessMoveBlock(Point from, Point to, int64_t rest);
    static void MoveSwapped();
    static void ProcessExchange();
    static void ChangeBackSelected();

    // ---- runs: GridMapMgr.Eat.cpp ----
    static void BeginMove();
    struct DelayProceedGrid {
        Point point;
        double startTime;
        Engine::Ref<GridItem> block;
    };
    static bool CheckEat(Point point);
    static bool EatLine(Point point);
    static bool IsHaveLine(Point point, bool saveBlocks);
    // Through the point along one axis: the point first, then up or right, then down or left.
    static std::vector<Point> RunThrough(Point point, TDirection direction);
    static Point ChooseSpecialCell(Point point, const std::vector<Point>& run);
    static void LeaveSpecialBlock(Point cell, TSpecialBlock kind, int flag);
    static void EatBlock(Point point, std::string_view effectName, float delay);
    static void AddDelayProceedGrid(Point point, float delay, GridItem* block);
    static void ProcessDelayedGrids();
    static void ProcessEatChanges(const DelayProceedGrid& update, bool showProgress, bool addBlockProgress);
    static void ProcessEating();
    static void StartEating(Point point, GridItem& block);
    static void MakeSpriteFree(Point point);

    // ---- special blocks: GridMapMgr.Special.cpp ----
    static void FireEaten(Point point, GridItem& block, float delay);
    static void EatAround(Point point, float delay);
    static void EatDirLine(Point point, float startDelay, float intervalTime, TDirection direction);
    static void EatALLDirLine(Point point, bool extraEat, float startDelay, float intervalTime, int dir);
    static void EatBothWays(Point point, bool extraEat, float startDelay, float intervalTime, TDirection direction);
    static void EatAColor(TBlockColor color, Point point);
    static void BigBomb(Point point);
    // False when the two have no effect together.
    static bool CombineSpecials(Point first, Point second);
    static void EatNow(Point point);
    static void StartEffect(TSpecialEffect effect, Point centre, int duration);
    static void StartColorToBomb(Point centre, TBlockColor color);
    static void ProcessState();
    static void ProcessAllDirBig(int64_t elapsed);
    static void ProcessColorToBomb();
    static bool TurnNextIntoBomb();
    static void EndEffect();

    // ---- falls: GridMapMgr.Fall.cpp ----
    static bool CheckPosCanDropDown(Point point);
    static bool DropDown();
    static bool DropDownStraight(int x);
    static bool KeepDroping(Point point);
    static bool FillFromBirth(Point birth);
    static GridItem& CreateBlock(Point point);
    static void ProcessDropPic(Point point, GridItem& block);
    static void DrawBlock(Point point, GridItem& block);
    static void DrawGraphics();
    static void ProcessLanding();
    static bool ProcessMoveEnd();
    static void RaiseMatch();
    static bool CheckCageAgain();
    static void OnDropEnd();
    static void EndMove();
    // Each move costs one.
    static bool HasBox();

    // ---- possible swaps: GridMapMgr.Help.cpp ----
    static bool HasHint() { return m_saveHelpBlocks[2].IsAvailable(); }
    static bool TrySwap(Point point, TDirection direction);
    static void ClearHelpPoint();
    static void ShowHelpAnim();
    static void EndHelpAnim();
    static void CheckIdle();
    static void PlayAutoResortEffect();
    static void ProcessResortEffect(int64_t elapsed);
    static void ProcessResortEffectStartTime(int64_t start);
    // Plays the effect on all blocks that are due; false when none waits any more.
    static bool PlayResortEffects(int64_t elapsed, std::string_view effect);
    static void AutoResort();
    static void Permute(std::vector<Point>& items);
    // False when the rest of the frame is off: auto-merge has just stopped for lack of Boxes.
    static bool StepAutoMerge();
    void OnAutoMergeToggleValueChange(bool value);
    void ShowAutoMerge();

    // ---- between two starts: GridMapMgr.Cache.cpp ----
    static void SaveGridMapCacheData();
    // False without a saved board, or with one that is broken.
    static bool RestoreGridMap();

    static inline std::array<std::array<MapGrid, BlockCountY>, BlockCountX> mapGrids;
    static inline MyRandom mapRange{333};  // every start of the program draws the same
    static inline bool m_bAvailable = false;
    static inline TGameFlow m_gameFlow = TGameFlow::EGameState_ResortAnim;

    // The swap: where the touch began and its neighbour. x is -1 when nothing is selected; an unavailable first cell
    // rules out swaps for the rest of the touch.
    static inline std::array<Point, 2> m_selectedPos;
    static inline Point touchBeginPos, touchBeginGrid;
    static inline bool isShortageTold = false;  // in this touch
    static inline OrbFramework::Timer timerMoveBlock;
    static inline bool m_changeBack = false;
    static inline TDirection m_moveDirection = TDirection::EDir_Up;

    // The running move.
    static inline std::vector<DelayProceedGrid> m_delayProcessGrid;
    static inline std::vector<Point> m_cageCheckList;
    static inline std::vector<int> eatObjectCountList;  // eaten blocks of the last moves
    static inline int consecutiveEliminations = 0;
    static inline int addStageRewardScore = 0;

    // The running effect.
    static inline TSpecialEffect m_curSpecialEffect = TSpecialEffect::ENone;
    static inline Point m_curSpecialEffectPos;
    static inline int64_t m_curStateStartTime = 0;    // milliseconds
    static inline int64_t m_effectStateDuration = 0;  // milliseconds; 0: it ends by itself
    static inline int m_effectStep = 0;
    static inline TBlockColor m_colorToBomb = TBlockColor::EColor_None;
    static inline double m_colorToBombLastTime = 0;  // 0 once all have turned

    // The hint: the block to move, and the two that it joins.
    static inline std::array<Point, 3> m_saveHelpBlocks;
    static inline TDirection m_saveHelpBlockDir = TDirection::EDir_Up;
    static inline double m_lastHelpTime = 0;
    static inline float autoMergeTimer = 2;

    Engine::Ref<Engine::SceneObject> landTrans, entityTrans, blastTrans, effectTrans;
    Engine::Ref<Engine::Camera> uiCamer;
    Engine::Ref<Engine::Toggle> autoMergeToggle;
    Engine::Ref<Engine::Label> autoMergeToggleText;
    Engine::Ref<Engine::SkeletonView> autoMergePainting;
    BOOST_DESCRIBE_CLASS(GridMapMgr, (Engine::Component), (boxProgressItem), (),
                         (landTrans, entityTrans, blastTrans, effectTrans, autoMergeToggle, autoMergeToggleText,
                          autoMergePainting))
};

template <class Action>
void GridMapMgr::ForEachCell(Action action) {
    for (int x = 0; x < BlockCountX; x++)
        for (int y = 0; y < BlockCountY; y++) action(Point(x, y));
}

template <class Test>
std::optional<Point> GridMapMgr::FindCell(Test test) {
    for (int x = 0; x < BlockCountX; x++)
        for (int y = 0; y < BlockCountY; y++)
            if (test(Point(x, y))) return Point(x, y);
    return {};
}

}
