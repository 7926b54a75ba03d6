/*
 * Finds a possible move, hints at it when the player is idle, reshuffles the board when there is
 * none, and plays by itself under auto-merge. TrySwap writes the move it finds into
 * board.saveHelpBlocks and board.saveHelpBlockDir, which the hint and StepAutoMerge both read. If
 * Help fails, CheckIdle switches gameFlow to EGameState_ResortAnim; the reshuffle itself runs in
 * ProcessResortEffect, step by step through board.effectStep. Hint times are in seconds, reshuffle
 * times in milliseconds.
 */
#include "Engine/Animation/SkeletonView.h"
#include "Engine/Run/Time.h"
#include "Engine/Widgets/Label.h"
#include "Engine/Widgets/Toggle.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/UIComponent/TextExpansion.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/Game/Adventure/Board.h"
#include "Scripts/Game/Adventure/BoardParticles.h"
#include "Scripts/Game/UI/CommonHintUI/CommonHintUICtrl.h"

#include <gameNetworkData.pb.h>

using namespace Engine;
using namespace OrbFramework;
using namespace Game::Board;

namespace Game {

// IsInLine writes slot 2 last and only when a line is complete, so this slot alone shows whether
// there is a hint.
static bool HasHint() { return board.saveHelpBlocks[2].IsAvailable(); }

// ---- the hint ----

// Special blocks are tapped.
static bool CanBeDragged(Point point) {
    const GridItem* block = GetEntity(point);
    return block && block->SelectAble() && !block->Data.IsSpecial();
}

// Whether exchanging the block with its neighbour makes a line; then that is the hint.
static bool TrySwap(Point point, TDirection direction) {
    Point neighbour = GoTo(point, direction);
    if (!CanBeDragged(point) || !CanBeDragged(neighbour)) return false;
    auto exchange = [&] { std::swap(GridAt(point).Entity, GridAt(neighbour).Entity); };
    // The blocks trade cells only for the test and must be put back before any return.
    exchange();
    bool movesBlock = IsInLine(neighbour, true), movesOther = !movesBlock && IsInLine(point, true);
    exchange();
    if (!movesBlock && !movesOther) return false;
    // During the test the block stands in the other cell. A line at neighbour therefore means that
    // the block at point has to move; otherwise it is the other one, in the opposite direction.
    board.saveHelpBlocks[0] = movesBlock ? point : neighbour;
    board.saveHelpBlockDir = movesBlock ? direction : GetOtherDirection(direction);
    return true;
}

bool GridMapMgr::Help() {
    board.lastHelpTime = Timer::s_currentTime;
    auto found = FindCell([](Point point) {
        return std::any_of(std::begin(allDirections), std::end(allDirections),
                           [point](TDirection direction) { return TrySwap(point, direction); });
    });
    if (!found)
        for (Point& point : board.saveHelpBlocks) point.MakeItUnAvailable();
    return found.has_value();
}

// Where the block stands and where it should go. Needs a hint from Help, since both are read from
// it.
std::array<Vector2, 2> GridMapMgr::HelpPosArray() {
    Point block = board.saveHelpBlocks[0];
    return {Coordinate2WorldPosition(block), Coordinate2WorldPosition(GoTo(block, board.saveHelpBlockDir))};
}

std::optional<Point> GridMapMgr::FindSpecialBlock() {
    return FindCell([](Point point) {
        const GridItem* block = GetEntity(point);
        return block && block->Data.IsSpecial();
    });
}

void Board::EndHelpAnim() {
    ForEachCell([](Point point) {
        if (GridItem* block = GetEntity(point)) block->EndAddColorPingPong();
    });
}

void Board::ClearHelpPoint() {
    if (!HasHint()) return;
    EndHelpAnim();
    for (Point& point : board.saveHelpBlocks) point.MakeItUnAvailable();
    board.lastHelpTime = Timer::s_currentTime;
}

static void ShowHelpAnim() {
    if (!HasHint() || !GetEntity(board.saveHelpBlocks[2])) return;
    for (Point point : board.saveHelpBlocks) {
        Debug::Log("播放一个抖动动画");
        if (GridItem* block = GetEntity(point)) block->StartAddColorPingPhong();
    }
}

void Board::CheckIdle() {
    constexpr double CheckAvailableTimeInterval = 1, ShowHelpTimeInterval = 5;
    if (board.gameFlow != TGameFlow::EGameState_Playing || board.lastHelpTime <= 0) return;
    double idle = Timer::s_currentTime - board.lastHelpTime;
    // Without a hint the search comes after 1 second, and one that succeeds restarts the clock
    // without showing anything. The hint appears 5 seconds later, about 6 after the last landing.
    if (idle <= (HasHint() ? ShowHelpTimeInterval : CheckAvailableTimeInterval) || !GridMapMgr::IsMoveAble()) return;
    if (HasHint()) {
        // Searches again, as the board may have changed, and restarts the clock for the next
        // showing.
        GridMapMgr::Help();
        ShowHelpAnim();
    } else if (!GridMapMgr::Help()) {
        board.curStateStartTime = Timer::millisecondNow();
        GameLink::ShowToast(Texts::noMovesLeft);
        board.gameFlow = TGameFlow::EGameState_ResortAnim;
    }
}

// ---- the reshuffle ----

static constexpr int EffectResortInterval = 15, EffectResortTime = 600;  // milliseconds

void Board::PlayAutoResortEffect() {
    StartEffect(TSpecialEffect::EResortEffect, {}, 0);
    ClearHelpPoint();
    Debug::Log("需要重新排列组合");
}

// One after another: a growing part of every second column, from the top.
static void ProcessResortEffectStartTime(int64_t start) {
    // Column x gets its top x + 1 cells, as far as the board has them. With start 1 and no cell
    // skipped, column 1 gets 1 and 16, and column 3 gets 31, 46, 61 and 76.
    for (int x = 1; x < BlockCountX; x += 2)
        for (int y = BlockCountY - 1; y >= std::max(0, BlockCountY - 1 - x); y--) {
            GridItem* block = GetEntity({x, y});
            if (!block || !block->SelectAble()) continue;
            block->m_resortEffectStartTime = start;
            start += EffectResortInterval;
        }
}

static bool PlayResortEffects(int64_t elapsed, std::string_view effect) {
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

// Every block moves.
static void Permute(std::vector<Ref<GridItem>>& blocks) {
    // Holds only while the partner's index is below i. Drawing i itself would let a block stay
    // where it was.
    for (int i = 1; i < static_cast<int>(blocks.size()); i++)
        std::swap(blocks[static_cast<size_t>(i)], blocks[static_cast<size_t>(board.mapRange.Next(0, i))]);
}

static void AutoResort() {
    constexpr int mostTries = 100;
    std::vector<Point> places;
    std::vector<Ref<GridItem>> blocks;
    ForEachCell([&](Point point) {
        GridItem* block = GetEntity(point);
        if (!block || !block->SelectAble()) return;
        places.push_back(point);
        blocks.push_back(block);
    });
    int count = 0;
    for (bool isPlayable = false; !isPlayable && count < mostTries; count++) {
        Permute(blocks);
        // The vector holds its own references, so overwriting a cell loses no block.
        for (size_t i = 0; i < places.size(); i++) GridAt(places[i]).Entity = blocks[i];
        // A good order has a move to find but no line ready-made. After 100 tries the last order
        // stays, good or not.
        isPlayable = GridMapMgr::Help() && !GridMapMgr::IsHaveLine();
        if (isPlayable) ClearHelpPoint();
    }
    for (Point point : places) GetEntity(point)->ShowAppearing();
    Debug::Log([&] { return "Auto Resort, count = " + std::to_string(count); });
}

// Sparks run over the board, the blocks change places in the middle of the time, and the sparks run again.
void Board::ProcessResortEffect(int64_t elapsed) {
    int64_t sweep = (board.effectStateDuration - EffectResortTime) / 2;
    if (board.effectStep == 0) {
        // The + 1 keeps the first start above 0, which PlayResortEffects takes to mean no effect.
        ProcessResortEffectStartTime(elapsed + 1);
        board.effectStep = 1;
    }
    if (board.effectStep == 1 && !PlayResortEffects(elapsed, "ResortIn")) {
        board.effectStep = 2;
        // Sets the rest of the timetable from how long the first sweep took. If it ends at 1000,
        // the duration is 600 + 2 * 1030 = 2660 and sweep becomes 1030: the blocks change places
        // after 1330, and the second sparks start at 1630.
        board.effectStateDuration = EffectResortTime + 2 * (elapsed + 30);
    } else if (board.effectStep == 2 && elapsed > board.effectStateDuration / 2) {
        AutoResort();
        ProcessResortEffectStartTime(sweep + EffectResortTime);
        board.effectStep = 3;
    }
    if (board.effectStep == 3 && elapsed > board.effectStateDuration - sweep) board.effectStep = 4;
    if (board.effectStep == 4) PlayResortEffects(elapsed, "ResortOut");
}

// ---- auto-merge ----

bool Board::StepAutoMerge() {
    constexpr float interval = 2;
    if (!GridMapMgr::autoMerge || !GridMapMgr::IsMoveAble()) return true;
    if (!HasBox()) {
        GridMapMgr::autoMerge = false;
        GridMapMgr::Instance->ShowAutoMerge();
        GameLink::ShowToast(Texts::autoOutOfParcels);
        return false;
    }
    board.autoMergeTimer -= Time::Delta();
    if (board.autoMergeTimer > 0) return true;
    board.autoMergeTimer = interval;
    auto special = GridMapMgr::FindSpecialBlock();
    // A finger already down can't drag or tap until it touches anew, so it doesn't interfere with
    // the automatic move.
    board.touchBeginPos.MakeItUnAvailable();
    Unmark();
    // A special block goes before a swap. MoveBlockPair takes its points by value, which matters
    // since ClearHelpPoint wipes saveHelpBlocks before the exchange.
    if (special)
        GridMapMgr::ClickSpecialBlockLogic(*special);
    else if (GridMapMgr::Help())
        GridMapMgr::MoveBlockPair(board.saveHelpBlocks[0], GoTo(board.saveHelpBlocks[0], board.saveHelpBlockDir));
    return true;
}

void GridMapMgr::OnAutoMergeToggleValueChange(bool value) {
    bool isRefused = value && !HasBox();
    autoMerge = value && !isRefused;
    if (isRefused) CommonHintUICtrl::ShowSources(gameNetworkData::Box);
    GameLink::ShowToast(isRefused   ? Texts::autoNeedsParcels
                        : autoMerge ? Texts::autoSwitchedOn
                                    : Texts::autoSwitchedOff);
    ShowAutoMerge();
}

void GridMapMgr::ShowAutoMerge() {
    // Set without notice, or the toggle would call OnAutoMergeToggleValueChange again.
    autoMergeToggle->SetOnWithoutNotify(autoMerge);
    autoMergePainting->Play(0, autoMerge ? "ON" : "OFF", true);
    TextExpansion::SetText(autoMergeToggleText, autoMerge ? Texts::autoRunning : Texts::autoIdle);
}

}
