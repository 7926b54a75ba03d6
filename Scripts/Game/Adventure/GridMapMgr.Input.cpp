#include "Scripts/Game/Adventure/GridMapMgr.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Input/Gestures.h"
#include "Engine/Input/ScreenPoint.h"
#include "Engine/Widgets/Label.h"
#include "Engine/Widgets/Toggle.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/Game/Adventure/GestureBaseMgr.h"

#include <cmath>

using namespace Engine;
using namespace OrbFramework;

namespace Game {

static constexpr int MOVE_TIME = 250;  // milliseconds of a swap

void GridMapMgr::InitialzerFinger() {
    GestureBaseMgr& gestures = *GestureBaseMgr::Instance;
    gestures.Event_Drag.Add(this, &GridMapMgr::EventDragHandler);
    gestures.Event_FingerDown.Add(this, &GridMapMgr::EventDownHandler);
    gestures.Event_FingerUp.Add(this, &GridMapMgr::EventUpHandler);
    gestures.Event_Tap.Add(this, &GridMapMgr::EventTapHandler);
    autoMergeToggle->SetOnWithoutNotify(autoMerge);
    ShowAutoMerge();
    autoMergeToggle->Event_Changed.Add(this, &GridMapMgr::OnAutoMergeToggleValueChange);
}

bool GridMapMgr::IsMoveAble() {
    if (m_gameFlow != TGameFlow::EGameState_Playing && m_gameFlow != TGameFlow::EGameState_FTUE) return false;
    if (timerMoveBlock.GetState() != TimerEnum::EStop) return false;
    if (GridItem::DropingBlockCount != 0 || GridItem::EatingBlockCount != 0) return false;
    if (!Instance->Owner().IsActive()) return false;
    const UIBase* top = UIMgr::CurrentUI();
    return !top || top->Name() == "MainSceneUI" || !top->Owner().IsActive();
}

// ---- touches ----

Point GridMapMgr::CellAt(Vector2 screen) const {
    Vector2 local = ScreenToLocal(*entityTrans, screen);
    return Point(Vector2{local.x / IsoWidth, local.y / IsoHeight});
}

void GridMapMgr::ClearSelection() { m_selectedPos = {Point(-1, -1), Point(-1, -1)}; }

void GridMapMgr::EventDownHandler(const FingerGesture& gesture) {
    if (gesture.index != 0) return;
    isShortageTold = false;
    if (!IsMoveAble_CheckAutoMerge()) return;
    touchBeginPos.MakeItUnAvailable();
    Point cell = CellAt(gesture.position);
    if (!CheckPosAvailable(cell)) return;
    const GridItem* block = GetEntity(cell);
    if (block && block->Data.IsSpecial()) return ClearSelection();
    if (IsLocked(cell)) return;
    if (!block || !block->SelectAble()) return ClearSelection();
    touchBeginPos = touchBeginGrid = cell;
    Debug::Log("设置选中高亮");
    m_selectedPos[0] = cell;
    m_selectedPos[1].x = -1;
}

void GridMapMgr::EventUpHandler(const FingerGesture& gesture) {
    if (gesture.index != 0 || !touchBeginGrid.IsAvailable()) return;
    Debug::Log("高亮选中的位置");
    touchBeginGrid.MakeItUnAvailable();
}

void GridMapMgr::EventTapHandler(const TapGesture& gesture) {
    if (!IsMoveAble_CheckAutoMerge() || gesture.fingers.size() > 1) return;
    touchBeginPos.MakeItUnAvailable();
    Point cell = CellAt(gesture.position);
    if (!CheckPosAvailable(cell) || IsLocked(cell)) return;
    const GridItem* block = GetEntity(cell);
    if (block && block->SelectAble())
        ClickSpecialBlockLogic(cell);
    else
        ClearSelection();
}

void GridMapMgr::EventDragHandler(const DragGesture& gesture) {
    if (!IsMoveAble_CheckAutoMerge() || gesture.fingers.empty()) return;
    if (!HasBox()) {
        if (!std::exchange(isShortageTold, true)) GameLink::ShowToast(L10Mgr::GetText(200003111));
        return;
    }
    Point cell = CellAt(gesture.position);
    if (!CheckPosAvailable(cell)) return;
    const GridItem* block = GetEntity(cell);
    if (IsLocked(cell) || (block && block->Data.IsSpecial())) return m_selectedPos[0].MakeItUnAvailable();
    if (m_selectedPos[0].x == -1) {
        if (m_gameFlow == TGameFlow::EGameState_FTUE || !block || !block->SelectAble()) return;
        m_selectedPos[0] = touchBeginPos = cell;
    }
    if (cell == touchBeginPos) return;

    Vector2 way = ScreenToLocal(*entityTrans, gesture.position) - Coordinate2LocalPosition(touchBeginPos);
    Point target = GoTo(m_selectedPos[0], GetDirection(way));
    const GridItem* neighbour = GetEntity(target);
    if (!neighbour || !neighbour->SelectAble()) return;
    m_selectedPos[1] = target;
    if (touchBeginGrid.IsAvailable()) {
        Debug::Log("选中位置的高亮取消");
        touchBeginGrid.MakeItUnAvailable();
    }
    MoveSelected();
}

TDirection GridMapMgr::GetDirection(Vector2 way) {
    float angle = std::atan2(way.y, way.x) / degreesToRadians;
    if (angle >= -45 && angle <= 45) return TDirection::EDir_Right;
    if (angle > 45 && angle <= 135) return TDirection::EDir_Up;
    if (angle > -135 && angle < -45) return TDirection::EDir_Down;
    return TDirection::Edir_Left;
}

// ---- swaps ----

void GridMapMgr::MoveBlockPair(Point from, Point to) {
    m_selectedPos = {from, to};
    MoveSelected();
}

void GridMapMgr::MoveSelected() {
    ClearHelpPoint();
    auto [from, to] = m_selectedPos;
    ExchangeBlock(from, to);
    timerMoveBlock.Play();
    m_moveDirection = GetDirection(Vector2(to - from));
}

void GridMapMgr::ExchangeBlock(Point from, Point to) {
    Debug::Log([&] { return Format("物品从{0}交换到了{1}", from.ToString(), to.ToString()); });
    std::swap(GridAt(from).Entity, GridAt(to).Entity);
}

// They have changed cells already, and are drawn on their way there.
void GridMapMgr::ProcessMoveBlock(Point from, Point to, int64_t rest) {
    GridItem &first = *GetEntity(from), &second = *GetEntity(to);
    auto offset = [rest](int cells, float size) {
        return static_cast<int>(size * static_cast<float>(cells * rest) / MOVE_TIME);
    };
    Point way = to - from;
    first.x_move = offset(way.x, IsoWidth), second.x_move = offset(-way.x, IsoWidth);
    first.y_move = offset(way.y, IsoHeight), second.y_move = offset(-way.y, IsoHeight);
}

void GridMapMgr::MoveSwapped() {
    if (timerMoveBlock.GetState() == TimerEnum::EStop) return;
    auto [from, to] = m_selectedPos;
    int64_t elapsed = timerMoveBlock.GetTime();
    if (elapsed <= MOVE_TIME) return ProcessMoveBlock(from, to, MOVE_TIME - elapsed);
    timerMoveBlock.Stop();
    ProcessMoveBlock(from, to, 0);
    if (std::exchange(m_changeBack, false))
        ClearSelection();
    else
        ProcessExchange();
}

void GridMapMgr::ProcessExchange() {
    consecutiveEliminations = 0;
    BeginMove();
    auto [first, second] = m_selectedPos;
    if (!CombineSpecials(first, second)) {
        bool hasEaten = EatLine(first);
        hasEaten |= EatLine(second);
        if (!hasEaten) return ChangeBackSelected();
        if (GridItem::EatingBlockCount == 0 && !m_cageCheckList.empty()) CheckCageAgain();
    }
    ClearSelection();
}

void GridMapMgr::ChangeBackSelected() {
    Debug::Log("播放音效");
    auto [first, second] = m_selectedPos;
    ExchangeBlock(first, second);
    timerMoveBlock.Play();
    ProcessMoveBlock(first, second, MOVE_TIME);
    m_changeBack = true;
}

}
