#include "Scripts/Game/Adventure/GridMapMgr.h"

#include "Engine/Scene/SceneObject.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/UI/MergeSceneUI/BoxProgressItem.h"

#include <gameNetworkData.pb.h>

using namespace Engine;
using namespace OrbFramework;

namespace Game {

static bool IsStill() { return GridItem::DropingBlockCount == 0 && GridItem::EatingBlockCount == 0; }

// ---- filling the gaps ----

bool GridMapMgr::CheckPosCanDropDown(Point point) {
    return CheckPosAvailable(point) && !GetEntity(point) && !IsLocked(point) &&
           !CheckFlag(point, GridFlag::Stone | GridFlag::Cage | GridFlag::Chocolate | GridFlag::Iron);
}

// While an effect runs the gaps stay.
bool GridMapMgr::DropDown() {
    if (m_gameFlow == TGameFlow::EGameState_EffectTime) return false;
    bool hasMoved = false;
    for (bool isMoving = true; isMoving; hasMoved |= isMoving) {
        isMoving = false;
        for (int x = 0; x < BlockCountX; x++) isMoving |= DropDownStraight(x);
    }
    return hasMoved;
}

bool GridMapMgr::DropDownStraight(int x) {
    bool hasMoved = false;
    for (int y = BlockCountY - 1; y >= 0; y--) hasMoved |= KeepDroping({x, y});
    for (int y = 0; y < BlockCountY; y++) hasMoved |= FillFromBirth({x, y});
    return hasMoved;
}

static Point LowestGapBelow(Point point, bool (*isGap)(Point)) {
    while (isGap(point.Bottom())) point = point.Bottom();
    return point;
}

// Sends a block as far down as it can go. One that comes from a fall keeps its speed.
bool GridMapMgr::KeepDroping(Point point) {
    GridItem* block = GetEntity(point);
    if (!block || !block->IsDropDownAble()) return false;
    Point target = LowestGapBelow(point, CheckPosCanDropDown);
    if (target == point) return false;
    std::swap(GridAt(point).Entity, GridAt(target).Entity);
    block->Owner().SetName(Format("[{0}]{1}", target.ToString(), block->Data.Id));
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

// New blocks for the gaps from this cell down, which fall in from above the board.
bool GridMapMgr::FillFromBirth(Point birth) {
    bool isBirth = CheckFlag(birth, GridFlag::Birth) && !GetEntity(birth) && !IsLocked(birth) &&
                   !CheckFlag(birth, GridFlag::Stone | GridFlag::Chocolate | GridFlag::Iron);
    if (!isBirth) return false;
    Point lowest = LowestGapBelow(birth, CheckPosCanDropDown);
    int count = birth.y - lowest.y + 1;
    for (Point point = lowest; point.y <= birth.y; point = point.Top()) {
        GridItem& block = CreateBlock(point);
        block.StartDroping(point + Point::TopOffset * count);
        DrawBlock(point, block);
    }
    return true;
}

GridItem& GridMapMgr::CreateBlock(Point point) {
    GridItem& block = CreateEntity(point, mapRange.Next(minCubeId, maxCubeId + 1));
    block.EatDuration = GridItem::EATBLOCK_TIME;
    return block;
}

// ---- falling ----

// It is in its new cell already, and drawn on its way there.
void GridMapMgr::ProcessDropPic(Point point, GridItem& block) {
    constexpr float DROP_SPEED = 3, DROP_ACC = 5;  // cells a second, and each second more
    auto time = static_cast<float>(Timer::s_currentTime - block.DropingStartTime);
    auto height = static_cast<float>(block.droppingFrom.y - point.y);
    float fallen = DROP_SPEED * time + DROP_ACC * time * time;
    block.x_move = 0;
    block.y_move = std::max(0, -static_cast<int>(IsoHeight * fallen - IsoHeight * height));
    if (block.y_move == 0) block.Data.CurState = BlockState::MovingEnd;
}

void GridMapMgr::DrawBlock(Point point, GridItem& block) {
    if (block.Data.CurState == BlockState::Moving) ProcessDropPic(point, block);
    if (Timer::s_currentTime - block.m_dropDownStartTime > 1) block.m_dropDownStartTime = 0;
    constexpr int height = static_cast<int>(IsoHeight);
    int rowsBelow = block.x_move == 0 ? std::max(0, (height - 1 - block.y_move) / height) : 0;
    Point reached = point + Point::BottomOffset * rowsBelow;
    block.ShowPicture(CheckPosAvailable(reached) && !IsLocked(reached));
    Vector2 offset{static_cast<float>(block.x_move), static_cast<float>(block.y_move)};
    block.Place(Coordinate2LocalPosition(point) + offset);
}

void GridMapMgr::DrawGraphics() {
    ForEachCell([](Point point) {
        GridItem* block = GetEntity(point);
        if (block && !IsLocked(point) && !block->IsEating()) DrawBlock(point, *block);
    });
}

// ---- landing ----

void GridMapMgr::ProcessLanding() {
    auto hasArrived = [](Point point) {
        const GridItem* block = GetEntity(point);
        return block && block->Data.CurState == BlockState::MovingEnd && !IsLocked(point);
    };
    if (GridItem::DropingBlockCount < 1 || !FindCell(hasArrived)) return;
    if (ProcessMoveEnd()) RaiseMatch();
    if (IsStill()) {
        if (CheckCageAgain())
            RaiseMatch();
        else
            OnDropEnd();
    }
    if (IsStill()) EndMove();
    DropDown();
}

// Whether what landed has made a line.
bool GridMapMgr::ProcessMoveEnd() {
    bool hasMatched = false;
    ForEachCell([&](Point point) {
        GridItem* block = GetEntity(point);
        if (!block || block->Data.CurState != BlockState::MovingEnd || KeepDroping(point)) return;
        block->Data.CurState = BlockState::Normal;
        GridItem::DropingBlockCount--;
        block->m_dropDownStartTime = Timer::s_currentTime;
        hasMatched |= EatLine(point);
    });
    return hasMatched;
}

void GridMapMgr::RaiseMatch() {
    OnMatch.Raise(++consecutiveEliminations);
    if (consecutiveEliminations > 7) Debug::LogError("连续消除了8次");
}

bool GridMapMgr::CheckCageAgain() {
    bool hasMatched = false;
    for (; !m_cageCheckList.empty(); m_cageCheckList.pop_back()) {
        Point point = m_cageCheckList.back();
        const GridItem* block = GetEntity(point);
        if (block && !IsLocked(point) && !block->IsEating()) hasMatched |= EatLine(point);
    }
    return hasMatched;
}

void GridMapMgr::OnDropEnd() {
    if (m_gameFlow != TGameFlow::EGameState_Playing) return;
    m_lastHelpTime = Timer::s_currentTime;
    Debug::Log("进行结算判定 / 生长判定");
}

// ---- the end of a move ----

bool GridMapMgr::HasBox() { return PlayerModel::PlayerAttributeGreaterThan(gameNetworkData::Box, 1); }

void GridMapMgr::EndMove() {
    Debug::Log("本次操作造成的消除行为结束");
    Debug::LogError([] {
        std::string text = "统计每一次交换消除物品数量的列表";
        for (int count : eatObjectCountList)
            if (count > 0) text += std::to_string(count) + ",";
        return text;
    });
    Debug::Log([] { return Format("本次阶段积分从{0}级{1}积分 到 {2}积分", 0, 0, addStageRewardScore); });
    addStageRewardScore = 0;
    Instance->boxProgressItem->CheckMergeOverCreateEquip();
    Event_EliminationCompleted.Raise();
    // A special block may be fired without one.
    if (HasBox()) {
        Debug::LogError("有效的一次消除， 进行了体力扣除!");
        PlayerModel::ModifyPlayerAttribute(gameNetworkData::Box, -1);
    }
    SaveGridMapCacheData();
}

}
