/*
 * Lets blocks fall into gaps, draws them on the way and settles what has landed. DropDown changes
 * the cells at once, so a falling block already belongs to its target, and DrawGraphics works out
 * its offset from the time passed until it becomes MovingEnd. ProcessLanding then looks for new
 * lines, which leads to more eating and falling, and calls EndMove when the board is still. Larger
 * y is higher up.
 */
#include "Engine/Scene/SceneObject.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/Game/Adventure/Board.h"
#include "Scripts/Game/NoviceGuide/NoviceModel.h"
#include "Scripts/Game/PlayerData/EquipChestModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"

#include <gameNetworkData.pb.h>

using namespace Engine;
using namespace OrbFramework;
using namespace Game::Board;

namespace Game {

// ---- falling ----

// It is in its new cell already, and drawn on its way there.
static void ProcessDropPic(Point point, GridItem& block) {
    constexpr float DROP_SPEED = 3, DROP_ACC = 5;  // cells a second, and each second more
    auto time = static_cast<float>(Timer::s_currentTime - block.DropingStartTime);
    auto height = static_cast<float>(block.droppingFrom.y - point.y);
    // A block 2 cells up has fallen 0.6 + 0.2 = 0.8 cells after 0.2 seconds and is drawn 1.2 cells
    // above its target. After 0.5 seconds 1.5 + 1.25 = 2.75 exceeds 2, so max holds it at 0 and it
    // has landed.
    float fallen = DROP_SPEED * time + DROP_ACC * time * time;
    block.x_move = 0;
    block.y_move = std::max(0, -static_cast<int>(GridMapMgr::IsoHeight * fallen - GridMapMgr::IsoHeight * height));
    if (block.y_move == 0) block.Data.CurState = BlockState::MovingEnd;
}

static void DrawBlock(Point point, GridItem& block) {
    if (block.Data.CurState == BlockState::Moving) ProcessDropPic(point, block);
    if (Timer::s_currentTime - block.m_dropDownStartTime > 1) block.m_dropDownStartTime = 0;
    constexpr int height = static_cast<int>(GridMapMgr::IsoHeight);
    // A negative y_move draws the block below its own cell, as in an upright swap, and is rounded
    // up to whole rows: -1 gives height / height = 1. Zero or more gives 0, so the block's own
    // cell decides.
    int rowsBelow = block.x_move == 0 ? std::max(0, (height - 1 - block.y_move) / height) : 0;
    Point reached = point + Point::BottomOffset * rowsBelow;
    block.ShowPicture(CheckPosAvailable(reached) && !IsLocked(reached));
    Vector2 offset{static_cast<float>(block.x_move), static_cast<float>(block.y_move)};
    block.Place(GridMapMgr::Coordinate2LocalPosition(point) + offset);
}

void Board::DrawGraphics() {
    ForEachCell([](Point point) {
        GridItem* block = GetEntity(point);
        if (block && !IsLocked(point) && !block->IsEating()) DrawBlock(point, *block);
    });
}

// ---- filling the gaps ----

static bool CheckPosCanDropDown(Point point) {
    return CheckPosAvailable(point) && !GetEntity(point) && !IsLocked(point) &&
           !CheckFlag(point, GridFlag::Stone | GridFlag::Cage | GridFlag::Chocolate | GridFlag::Iron);
}

static Point LowestGapBelow(Point point) {
    while (CheckPosCanDropDown(point.Bottom())) point = point.Bottom();
    return point;
}

// Sends a block as far down as it can go. One that comes from a fall keeps its speed.
static bool KeepDroping(Point point) {
    GridItem* block = GetEntity(point);
    if (!block || !block->IsDropDownAble()) return false;
    Point target = LowestGapBelow(point);
    if (target == point) return false;
    std::swap(GridAt(point).Entity, GridAt(target).Entity);
    block->Owner().SetName(Format("[{0}]{1}", target.ToString(), block->Data.Id));
    // The start cell and time are kept here, so the fall goes on along the same curve: from y 8 to
    // 5 and then on to 3, the height turns from 3 into 5 while the time already spent still
    // counts.
    bool isFallGoingOn = block->Data.CurState == BlockState::MovingEnd && target.x == block->droppingFrom.x &&
                         !CheckFlag(target, GridFlag::PortalEnd);
    if (isFallGoingOn) {
        block->Data.CurState = BlockState::Moving;
        return true;
    }
    block->StartDroping(point);
    block->DownStraight();
    return true;
}

static GridItem& CreateBlock(Point point) {
    GridItem& block = CreateEntity(point, board.mapRange.Next(GridMapMgr::minCubeId, GridMapMgr::maxCubeId + 1));
    block.EatDuration = GridItem::EATBLOCK_TIME;
    return block;
}

// New blocks for the gaps from this cell down, which fall in from above the board.
static bool FillFromBirth(Point birth) {
    bool isBirth = CheckFlag(birth, GridFlag::Birth) && !GetEntity(birth) && !IsLocked(birth) &&
                   !CheckFlag(birth, GridFlag::Stone | GridFlag::Chocolate | GridFlag::Iron);
    if (!isBirth) return false;
    Point lowest = LowestGapBelow(birth);
    int count = birth.y - lowest.y + 1;
    // Each block starts count cells above its target, so they fall as one column. With birth at y
    // 8 and lowest at 6, count is 3 and the blocks for 6, 7 and 8 start from 9, 10 and 11.
    for (Point point = lowest; point.y <= birth.y; point = point.Top()) {
        GridItem& block = CreateBlock(point);
        block.StartDroping(point + Point::TopOffset * count);
        // Drawn now, so the new block shows at its starting height before the next DrawGraphics.
        DrawBlock(point, block);
    }
    return true;
}

static bool DropDownStraight(int x) {
    bool hasMoved = false;
    // From the top down, so a block resting on another has to wait for the next pass of DropDown.
    // With blocks at 3 and 2 above gaps at 1 and 0, 2 goes to 0 first and 3 goes to 1 a pass
    // later.
    for (int y = BlockCountY - 1; y >= 0; y--) hasMoved |= KeepDroping({x, y});
    for (int y = 0; y < BlockCountY; y++) hasMoved |= FillFromBirth({x, y});
    return hasMoved;
}

bool Board::DropDown() {
    if (board.gameFlow == TGameFlow::EGameState_EffectTime) return false;
    bool hasMoved = false;
    for (bool isMoving = true; isMoving; hasMoved |= isMoving) {
        isMoving = false;
        // With || in place of |= the columns after the first one that moved would be skipped in
        // this pass.
        for (int x = 0; x < BlockCountX; x++) isMoving |= DropDownStraight(x);
    }
    return hasMoved;
}

// ---- the end of a move ----

bool Board::HasBox() { return PlayerModel::PlayerAttributeGreaterThan(gameNetworkData::Box, 1); }

static void EndMove() {
    Debug::Log("本次操作造成的消除行为结束");
    Debug::Log([] {
        std::string text = "统计每一次交换消除物品数量的列表";
        for (int count : board.eatObjectCountList)
            if (count > 0) text += std::to_string(count) + ",";
        return text;
    });
    Debug::Log([] { return Format("本次阶段积分从{0}级{1}积分 到 {2}积分", 0, 0, board.addStageRewardScore); });
    board.addStageRewardScore = 0;
    EquipChestModel::EndMove();
    GridMapMgr::Event_EliminationCompleted.Raise();
    // Without Boxes a special block may be fired all the same.
    if (HasBox()) {
        Debug::Log("有效的一次消除， 进行了体力扣除!");
        PlayerModel::ModifyPlayerAttribute(gameNetworkData::Box, -1);
    }
    // Taken here because ProcessLanding calls EndMove only once IsStill holds, so the snapshot
    // shows settled cells.
    RememberBoard();
}

// ---- landing ----

// Whether what landed has made a line.
static bool ProcessMoveEnd() {
    bool hasMatched = false;
    ForEachCell([&](Point point) {
        GridItem* block = GetEntity(point);
        // A block that finds a new gap falls on and isn't matched yet.
        if (!block || block->Data.CurState != BlockState::MovingEnd || KeepDroping(point)) return;
        block->Data.CurState = BlockState::Normal;
        block->m_dropDownStartTime = Timer::s_currentTime;
        hasMatched |= EatLine(point);
    });
    return hasMatched;
}

static void RaiseMatch() {
    GridMapMgr::OnMatch.Raise(++board.consecutiveEliminations);
    if (board.consecutiveEliminations > 7) Debug::Log("连续消除了8次");
}

bool Board::CheckCageAgain() {
    bool hasMatched = false;
    for (; !board.cageCheckList.empty(); board.cageCheckList.pop_back()) {
        Point point = board.cageCheckList.back();
        const GridItem* block = GetEntity(point);
        if (block && !IsLocked(point) && !block->IsEating()) hasMatched |= EatLine(point);
    }
    return hasMatched;
}

static void OnDropEnd() {
    if (board.gameFlow != TGameFlow::EGameState_Playing) return;
    // The idle time that CheckIdle measures counts from this landing.
    board.lastHelpTime = Timer::s_currentTime;
    Debug::Log("进行结算判定 / 生长判定");
    if (GridMapMgr::autoMerge) return;
    if (auto special = GridMapMgr::FindSpecialBlock())
        NoviceModel::PointSpecialBlock(GridMapMgr::Coordinate2WorldPosition(*special));
}

void Board::ProcessLanding() {
    auto hasArrived = [](Point point) {
        const GridItem* block = GetEntity(point);
        return block && block->Data.CurState == BlockState::MovingEnd && !IsLocked(point);
    };
    if (!FindCell(hasArrived)) return;
    if (ProcessMoveEnd()) RaiseMatch();
    if (IsStill()) {
        if (CheckCageAgain())
            RaiseMatch();
        else
            OnDropEnd();
    }
    // Asked again, because CheckCageAgain may have eaten a line since the first check, and then
    // the move isn't over.
    if (IsStill()) EndMove();
    DropDown();
}

}
