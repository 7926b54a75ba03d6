/*
 * Turns taps and drags into moves and carries a swap through to its result. A drag reaches
 * MoveBlockPair, which exchanges the blocks at once and starts board.timerMoveBlock; MoveSwapped
 * draws them until the time is up and calls ProcessExchange, which eats lines or sends the pair
 * back. board.touchBeginPos is unavailable when the touch is ignored, noCell when no block is
 * chosen yet, or else the chosen cell. board.touchBeginGrid is the highlighted cell.
 */
#include "Engine/Animation/SkeletonView.h"
#include "Engine/Input/Gestures.h"
#include "Engine/Input/ScreenPoint.h"
#include "Engine/Widgets/Toggle.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/Game/Adventure/Board.h"
#include "Scripts/Game/Adventure/GestureBaseMgr.h"
#include "Scripts/Game/NoviceGuide/NoviceModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"

#include <cmath>
#include <gameNetworkData.pb.h>

using namespace Engine;
using namespace OrbFramework;
using namespace Game::Board;

namespace Game {

static constexpr int MOVE_TIME = 250;  // milliseconds of a swap

void GridMapMgr::InitialzerFinger() {
    GestureBaseMgr& gestures = *GestureBaseMgr::Instance;
    gestures.Event_Drag.Add(this, &GridMapMgr::EventDragHandler);
    gestures.Event_FingerDown.Add(this, &GridMapMgr::EventDownHandler);
    gestures.Event_FingerUp.Add(this, &GridMapMgr::EventUpHandler);
    gestures.Event_Tap.Add(this, &GridMapMgr::EventTapHandler);
    ShowAutoMerge();
    autoMergeToggle->Event_Changed.Add(this, &GridMapMgr::OnAutoMergeToggleValueChange);
}

// By another screen.
static bool IsCovered() { return !UIMgr::IsMainOnTop() && UIMgr::CurrentUI()->Owner().IsActive(); }

bool GridMapMgr::IsMoveAble() {
    if (board.gameFlow != TGameFlow::EGameState_Playing && board.gameFlow != TGameFlow::EGameState_FTUE) return false;
    if (board.timerMoveBlock.GetState() != TimerEnum::EStop || !IsStill()) return false;
    return Instance->Owner().IsActive() && !IsCovered();
}

bool GridMapMgr::CheckCanMoveBlock() {
    constexpr int fewBoxes = 6;
    if (!PlayerModel::PlayerAttributeGreaterThan(gameNetworkData::Box, fewBoxes))
        GameLink::ShowToast(Texts::tooFewParcels);
    return true;
}

// ---- touches ----

static Vector2 ToBoard(Vector2 screen) { return ScreenToLocal(*GridMapMgr::Instance->entityTrans, screen); }

static Point CellAt(Vector2 screen) {
    Vector2 place = ToBoard(screen);
    return Point(Vector2{place.x / GridMapMgr::IsoWidth, place.y / GridMapMgr::IsoHeight});
}

static void Mark(Point cell) {
    Debug::Log("设置选中高亮");
    board.touchBeginGrid = cell;
    GetEntity(cell)->ShowTouched(true);
}

void Board::Unmark() {
    if (!board.touchBeginGrid.IsAvailable()) return;
    Debug::Log("选中位置的高亮取消");
    if (GridItem* block = GetEntity(board.touchBeginGrid)) block->ShowTouched(false);
    board.touchBeginGrid.MakeItUnAvailable();
}

void GridMapMgr::EventDownHandler(const FingerGesture& gesture) {
    if (gesture.index != 0) return;
    board.isShortageTold = false;
    // Set before the checks below, so a touch that comes too early can still pick a block in a
    // later drag. noCell must count as available, or the drag and tap handlers would turn the
    // touch away.
    board.touchBeginPos = noCell;
    if (IsCovered()) return board.touchBeginPos.MakeItUnAvailable();  // it may close what covers the board
    if (!IsMoveAble_CheckAutoMerge()) return;
    Point cell = CellAt(gesture.position);
    const GridItem* block = GetEntity(cell);
    // A special block isn't marked, and touchBeginPos stays noCell, which still lets
    // EventTapHandler through.
    if (!block || block->Data.IsSpecial() || IsLocked(cell) || !block->SelectAble()) return;
    Mark(cell);
    board.touchBeginPos = cell;
}

void GridMapMgr::EventUpHandler(const FingerGesture& gesture) {
    if (gesture.index != 0 || !board.touchBeginGrid.IsAvailable()) return;
    Debug::Log("高亮选中的位置");
    Unmark();
}

void GridMapMgr::EventTapHandler(const TapGesture& gesture) {
    if (!board.touchBeginPos.IsAvailable() || !IsMoveAble_CheckAutoMerge() || gesture.fingers.size() > 1) return;
    Point cell = CellAt(gesture.position);
    const GridItem* block = GetEntity(cell);
    if (block && block->SelectAble() && !IsLocked(cell)) ClickSpecialBlockLogic(cell);
}

static TDirection GetDirection(Vector2 way) {
    float angle = std::atan2(way.y, way.x) / degreesToRadians;
    // The borders at 45 and -45 belong to the right, 135 to up and -135 to the left. A way of (3,
    // -2) has about -34 degrees and goes right.
    if (angle >= -45 && angle <= 45) return TDirection::EDir_Right;
    if (angle > 45 && angle <= 135) return TDirection::EDir_Up;
    if (angle > -135 && angle < -45) return TDirection::EDir_Down;
    return TDirection::Edir_Left;
}

// Once in a touch.
static void TellShortage() {
    if (!std::exchange(board.isShortageTold, true)) CommonHintUICtrl::ShowShortage({gameNetworkData::Box, 1});
}

void GridMapMgr::EventDragHandler(const DragGesture& gesture) {
    // A reference, so changes made below are kept for the next drag event.
    Point& first = board.touchBeginPos;
    if (!first.IsAvailable() || !IsMoveAble_CheckAutoMerge() || gesture.fingers.empty()) return;
    Point cell = CellAt(gesture.position);
    if (!CheckPosAvailable(cell)) return;
    if (!HasBox()) return TellShortage();
    const GridItem* block = GetEntity(cell);
    // Crossing a locked cell or a special block ends the drag for the rest of this touch.
    if (IsLocked(cell) || (block && block->Data.IsSpecial())) return first.MakeItUnAvailable();
    if (first == noCell) {
        if (board.gameFlow == TGameFlow::EGameState_FTUE || !block || !block->SelectAble()) return;
        first = cell;
    }
    if (cell == first) return;

    Vector2 way = ToBoard(gesture.position) - Coordinate2LocalPosition(first);
    // Only the direction counts, not the distance: from (2, 3) a way mostly to the right gives (3,
    // 3), even if the finger has skipped several cells.
    Point target = GoTo(first, GetDirection(way));
    const GridItem* neighbour = GetEntity(target);
    if (!neighbour || !neighbour->SelectAble()) return;
    Unmark();
    NoviceModel::HideSpecialBlockHand();
    // Going back to noCell lets the same touch pick another block after this swap.
    MoveBlockPair(std::exchange(first, noCell), target);
}

// ---- swaps ----

static void ExchangeBlock(Point from, Point to) {
    Debug::Log([&] { return Format("物品从{0}交换到了{1}", from.ToString(), to.ToString()); });
    std::swap(GridAt(from).Entity, GridAt(to).Entity);
}

void GridMapMgr::MoveBlockPair(Point from, Point to) {
    board.selectedPos = {from, to};
    ClearHelpPoint();
    ExchangeBlock(from, to);
    board.timerMoveBlock.Play();
    // EatLine reads this to choose which line block a run of 4 leaves.
    board.moveDirection = GetDirection(Vector2(to - from));
}

// They have changed cells already, and are drawn on their way there.
static void ProcessMoveBlock(Point from, Point to, int64_t rest) {
    GridItem &first = *GetEntity(from), &second = *GetEntity(to);
    auto offset = [rest](int cells, float size) {
        return static_cast<int>(size * static_cast<float>(cells * rest) / MOVE_TIME);
    };
    Point way = to - from;
    // Both cells must hold blocks. The one now in from came from to, so it starts a whole step
    // away: with way (1, 0) and 125 of 250 left, first is drawn half a width to the right and
    // second half a width to the left.
    first.x_move = offset(way.x, GridMapMgr::IsoWidth), second.x_move = -first.x_move;
    first.y_move = offset(way.y, GridMapMgr::IsoHeight), second.y_move = -first.y_move;
}

static void ChangeBackSelected() {
    Debug::Log("播放音效");
    auto [first, second] = board.selectedPos;
    ExchangeBlock(first, second);
    board.timerMoveBlock.Play();
    // Draws both at full offset at once, where they stood before the exchange, so they don't jump
    // for a frame.
    ProcessMoveBlock(first, second, MOVE_TIME);
    // Tells MoveSwapped that this is the way back, so it doesn't look for lines again.
    board.changeBack = true;
}

static bool IsAnyEaten() {
    return FindCell([](Point point) { return GetEntity(point) && GetEntity(point)->IsEating(); }).has_value();
}

static void ProcessExchange() {
    board.consecutiveEliminations = 0;
    // A swap that is undone leaves its count at 0, which EndMove passes over.
    BeginMove();
    auto [first, second] = board.selectedPos;
    if (!CombineSpecials(first, second)) {
        bool hasEaten = EatLine(first);
        hasEaten |= EatLine(second);
        if (!hasEaten) return ChangeBackSelected();
        // Closed floors can set all the blocks of a line back to Normal. Then nothing is being
        // eaten and nothing would fall, so the cage list is gone through here.
        if (!IsAnyEaten() && !board.cageCheckList.empty()) CheckCageAgain();
    }
}

void Board::MoveSwapped() {
    if (board.timerMoveBlock.GetState() == TimerEnum::EStop) return;
    auto [from, to] = board.selectedPos;
    int64_t elapsed = board.timerMoveBlock.GetTime();
    if (elapsed <= MOVE_TIME) return ProcessMoveBlock(from, to, MOVE_TIME - elapsed);
    // Stopped before ProcessExchange, because ChangeBackSelected may start it again.
    board.timerMoveBlock.Stop();
    ProcessMoveBlock(from, to, 0);
    if (!std::exchange(board.changeBack, false)) ProcessExchange();
}

}
