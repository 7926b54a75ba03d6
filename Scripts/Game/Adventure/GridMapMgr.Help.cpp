#include "Scripts/Game/Adventure/GridMapMgr.h"

#include "Engine/Animation/SkeletonView.h"
#include "Engine/Run/Time.h"
#include "Engine/Widgets/Label.h"
#include "Engine/Widgets/Toggle.h"
#include "OrbFramework/Module/TableMgr/L10Mgr.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/Game/Adventure/BoardParticles.h"

using namespace Engine;
using namespace OrbFramework;

namespace Game {

static void ShowTip(int textId) { GameLink::ShowToast(L10Mgr::GetText(textId)); }

// ---- the hint ----

bool GridMapMgr::Help() {
    m_lastHelpTime = Timer::s_currentTime;
    auto found = FindCell([](Point point) {
        return std::any_of(std::begin(allDirections), std::end(allDirections),
                           [point](TDirection direction) { return TrySwap(point, direction); });
    });
    if (!found)
        for (Point& point : m_saveHelpBlocks) point.MakeItUnAvailable();
    return found.has_value();
}

// Whether exchanging the block with its neighbour makes a line; then that is the hint.
bool GridMapMgr::TrySwap(Point point, TDirection direction) {
    Point neighbour = GoTo(point, direction);
    const GridItem *block = GetEntity(point), *other = GetEntity(neighbour);
    if (!block || !other || !block->SelectAble() || !other->SelectAble()) return false;
    auto exchange = [&] { std::swap(GridAt(point).Entity, GridAt(neighbour).Entity); };
    exchange();
    bool movesBlock = IsHaveLine(neighbour, true), movesOther = !movesBlock && IsHaveLine(point, true);
    exchange();
    if (!movesBlock && !movesOther) return false;
    m_saveHelpBlocks[0] = movesBlock ? point : neighbour;
    m_saveHelpBlockDir = movesBlock ? direction : GetOtherDirection(direction);
    return true;
}

std::array<Vector2, 2> GridMapMgr::HelpPosArray() {
    Point block = m_saveHelpBlocks[0];
    return {Coordinate2WorldPosition(block), Coordinate2WorldPosition(GoTo(block, m_saveHelpBlockDir))};
}

std::optional<Point> GridMapMgr::FindSpecialBlock() {
    return FindCell([](Point point) {
        const GridItem* block = GetEntity(point);
        return block && block->Data.IsSpecial();
    });
}

void GridMapMgr::ClearHelpPoint() {
    if (!HasHint()) return;
    EndHelpAnim();
    for (Point& point : m_saveHelpBlocks) point.MakeItUnAvailable();
    m_lastHelpTime = Timer::s_currentTime;
}

void GridMapMgr::ShowHelpAnim() {
    if (!HasHint() || !GetEntity(m_saveHelpBlocks[2])) return;
    for (Point point : m_saveHelpBlocks) {
        Debug::LogError("播放一个抖动动画");
        if (GridItem* block = GetEntity(point)) block->StartAddColorPingPhong();
    }
}

void GridMapMgr::EndHelpAnim() {
    ForEachCell([](Point point) {
        if (GridItem* block = GetEntity(point)) block->EndAddColorPingPong();
    });
}

void GridMapMgr::CheckIdle() {
    constexpr double CheckAvailableTimeInterval = 1, ShowHelpTimeInterval = 5;
    if (m_gameFlow != TGameFlow::EGameState_Playing || m_lastHelpTime <= 0) return;
    double idle = Timer::s_currentTime - m_lastHelpTime;
    if (idle <= (HasHint() ? ShowHelpTimeInterval : CheckAvailableTimeInterval) || !IsMoveAble()) return;
    if (HasHint()) {
        Help();
        ShowHelpAnim();
    } else if (!Help()) {
        m_curStateStartTime = Timer::millisecondNow();
        ShowTip(116001002);
        m_gameFlow = TGameFlow::EGameState_ResortAnim;
    }
}

// ---- the reshuffle ----

static constexpr int EffectResortInterval = 15, EffectResortTime = 600;  // milliseconds

void GridMapMgr::PlayAutoResortEffect() {
    StartEffect(TSpecialEffect::EResortEffect, {}, 0);
    ClearHelpPoint();
    Debug::Log("需要重新排列组合");
}

// Sparks run over the board, the blocks change places in the middle of the time, and the sparks run again.
void GridMapMgr::ProcessResortEffect(int64_t elapsed) {
    int64_t sweep = (m_effectStateDuration - EffectResortTime) / 2;
    if (m_effectStep == 0) {
        ProcessResortEffectStartTime(elapsed + 1);
        m_effectStep = 1;
    }
    if (m_effectStep == 1 && !PlayResortEffects(elapsed, "ResortIn")) {
        m_effectStep = 2;
        m_effectStateDuration = EffectResortTime + 2 * (elapsed + 30);
    } else if (m_effectStep == 2 && elapsed > m_effectStateDuration / 2) {
        AutoResort();
        ProcessResortEffectStartTime(sweep + EffectResortTime);
        m_effectStep = 3;
    }
    if (m_effectStep == 3 && elapsed > m_effectStateDuration - sweep) m_effectStep = 4;
    if (m_effectStep == 4) PlayResortEffects(elapsed, "ResortOut");
}

// One after another: a growing part of every second column, from the top.
void GridMapMgr::ProcessResortEffectStartTime(int64_t start) {
    for (int x = 1; x < BlockCountX; x += 2)
        for (int y = BlockCountY - 1; y >= std::max(0, BlockCountY - 1 - x); y--) {
            GridItem* block = GetEntity({x, y});
            if (!block || !block->SelectAble()) continue;
            block->m_resortEffectStartTime = start;
            start += EffectResortInterval;
        }
}

bool GridMapMgr::PlayResortEffects(int64_t elapsed, std::string_view effect) {
    bool isWaiting = false;
    ForEachCell([&](Point point) {
        GridItem* block = GetEntity(point);
        if (!block || block->m_resortEffectStartTime <= 0) return;
        if (block->m_resortEffectStartTime >= elapsed) return void(isWaiting = true);
        block->m_resortEffectStartTime = 0;
        BoardParticles::AddPartile(effect, point);
    });
    return isWaiting;
}

void GridMapMgr::AutoResort() {
    constexpr int mostTries = 100;
    std::vector<Point> places;
    ForEachCell([&](Point point) {
        const GridItem* block = GetEntity(point);
        if (block && block->SelectAble()) places.push_back(point);
    });
    std::vector<Point> order = places;
    int count = 0;
    for (bool isPlayable = false; !isPlayable && count < mostTries; count++) {
        Permute(order);
        auto before = mapGrids;
        for (size_t i = 0; i < places.size(); i++)
            GridAt(places[i]).Entity = before[static_cast<size_t>(order[i].x)][static_cast<size_t>(order[i].y)].Entity;
        isPlayable = Help() && !IsHaveLine();
        if (isPlayable) ClearHelpPoint();
    }
    for (Point point : places) GetEntity(point)->ShowAppearing();
    Debug::Log([&] { return "Auto Resort, count = " + std::to_string(count); });
}

// Every item moves.
void GridMapMgr::Permute(std::vector<Point>& items) {
    for (int i = 1; i < static_cast<int>(items.size()); i++)
        std::swap(items[static_cast<size_t>(i)], items[static_cast<size_t>(mapRange.Next(0, i))]);
}

// ---- auto-merge ----

bool GridMapMgr::StepAutoMerge() {
    constexpr float interval = 2;
    if (!autoMerge || !IsMoveAble()) return true;
    if (!HasBox()) {
        autoMerge = false;
        ShowTip(116001001);
        return false;
    }
    autoMergeTimer -= Time::Delta();
    if (autoMergeTimer > 0) return true;
    autoMergeTimer = interval;
    if (auto special = FindSpecialBlock()) {
        touchBeginPos.MakeItUnAvailable();
        ClickSpecialBlockLogic(*special);
    } else if (Help()) {
        touchBeginGrid.MakeItUnAvailable();
        MoveBlockPair(m_saveHelpBlocks[0], GoTo(m_saveHelpBlocks[0], m_saveHelpBlockDir));
    }
    return true;
}

void GridMapMgr::OnAutoMergeToggleValueChange(bool value) {
    bool isRefused = value && !HasBox();
    autoMerge = value && !isRefused;
    if (isRefused) autoMergeToggle->SetOnWithoutNotify(false);
    ShowTip(isRefused ? 116001003 : autoMerge ? 116001004 : 116001005);
    ShowAutoMerge();
}

void GridMapMgr::ShowAutoMerge() {
    autoMergePainting->Play(0, autoMerge ? "ON" : "OFF", true);
    TextExpansion::SetText(autoMergeToggleText, autoMerge ? 116013026 : 116013027);
}

}
