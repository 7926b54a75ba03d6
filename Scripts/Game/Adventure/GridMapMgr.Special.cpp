#include "Engine/Run/Random.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/Game/Adventure/BoardParticles.h"
#include "Scripts/Game/Adventure/BoardState.h"
#include "Scripts/Game/NoviceGuide/NoviceModel.h"

using namespace OrbFramework;

namespace Game {

using enum TSpecialBlock;

// In `dir` of EatALLDirLine: the kinds of line blocks, and both lines together.
static constexpr int columnLine = static_cast<int>(ESpecial_EatLineDir0),
                     rowLine = static_cast<int>(ESpecial_EatLineDir1), bothLines = -1;
static constexpr float EatLineEffectInterval = .05f;  // seconds from cell to cell

// ---- lines and bombs ----

static void EatDirLine(Point point, float startDelay, float intervalTime, TDirection direction) {
    for (int step = 1; CheckPosAvailable(GoTo(point, direction, step)); step++)
        EatBlock(GoTo(point, direction, step), "LineEatEffect", startDelay + intervalTime * static_cast<float>(step));
}

// To both ends of a line; with extraEat also of the lines beside it.
static void EatBothWays(Point point, bool extraEat, float startDelay, float intervalTime, TDirection direction) {
    TDirection back = GetOtherDirection(direction);
    EatDirLine(point, startDelay, intervalTime, direction);
    EatDirLine(point, startDelay, intervalTime, back);
    if (!extraEat) return;
    bool isColumn = direction == TDirection::EDir_Up;
    TDirection side = isColumn ? TDirection::EDir_Right : TDirection::EDir_Up;
    for (Point neighbour : {GoTo(point, side), GoTo(point, GetOtherDirection(side))}) {
        if (!CheckPosAvailable(neighbour)) continue;
        EatBlock(neighbour, "LineEatEffect", 0);
        EatDirLine(neighbour, startDelay, intervalTime, direction);
        EatDirLine(neighbour, startDelay, intervalTime, back);
    }
}

static void EatALLDirLine(Point point, bool extraEat, float startDelay, float intervalTime, int dir) {
    auto play = [&](std::string_view effect) {
        BoardParticles::AddPartile(effect, point, startDelay);
        Debug::Log("释放线性消除特效");
    };
    bool isBoth = dir == bothLines, isWide = extraEat && !isBoth;
    if (dir == rowLine || isBoth) {
        EatBothWays(point, isWide, startDelay, intervalTime, TDirection::Edir_Left);
        if (isBoth || isWide) play(isWide ? "Dir1BigEffect" : "Dir1Effect");
    }
    if (dir == columnLine || isBoth) {
        EatBothWays(point, isWide, startDelay, intervalTime, TDirection::EDir_Up);
        if (isBoth || isWide) play(isWide ? "Dir0BigEffect" : "Dir0Effect");
    }
}

static void EatAround(Point point, float delay) {
    constexpr float EatBombEffectStartInterval = .5f, BombEffectInterval = .08f;
    for (TDirection direction : allDirections)
        for (int ring = 1; ring <= 2; ring++)
            EatBlock(GoTo(point, direction, ring), "BombEatEffect",
                     EatBombEffectStartInterval + BombEffectInterval * static_cast<float>(ring) + delay);
}

void Board::FireEaten(Point point, GridItem& block, float delay) {
    constexpr float EatLineEffectStartInterval = .17f;
    if (block.Data.IsLine()) {
        int kind = static_cast<int>(block.Data.special);
        EatALLDirLine(point, false, EatLineEffectStartInterval + delay, EatLineEffectInterval, kind);
        block.EatEffectName = "Dir" + std::to_string(kind - columnLine) + "Effect";
    } else if (block.Data.special == ESpecial_Bomb) {
        EatAround(point, delay);
        block.EatEffectName = "BombEffect";
    }
}

static void EatNow(Point point) {
    GridItem* block = GetEntity(point);
    block->Eat(0);
    AddDelayProceedGrid(point, 0, block);
}

static void BigBomb(Point point) {
    constexpr float EatBigBombEffectStartInterval = .67f;
    EatBlock(point, "BombEatEffect", 0);
    for (TDirection direction : allDirections)
        for (int ring = 1; ring <= 3; ring++)
            EatBlock(GoTo(point, direction, ring), "BombEatEffect", EatBigBombEffectStartInterval);
    BoardParticles::AddPartile("BigBombEffect", point);
}

// Eats all blocks of a colour, one after another; without a colour all there are.
static void EatAColor(TBlockColor color, Point point) {
    constexpr float startDelay = .3f, flyDuration = .3f, interval = .1f;
    int count = 0;
    ForEachCell([&](Point cell) {
        const GridItem* block = GetEntity(cell);
        bool isStill = block && (block->SelectAble() || block->Data.CurState == BlockState::Locked);
        if (!isStill || cell == point) return;
        if (color != TBlockColor::EColor_None && GetBlockColor(cell) != color) return;
        float delay = startDelay + interval * static_cast<float>(count++);
        EatBlock(cell, "RainbowEatEffect", delay + flyDuration);
        BoardParticles::AddFlyParticle("EatColorFlyEffect", point, cell, flyDuration, delay);
    });
    GetEntity(point)->EatEffectName = "EatColorEffect";
    EatNow(point);
    float seconds = startDelay + flyDuration + interval * static_cast<float>(count);
    StartEffect(TSpecialEffect::EEatAColor, point, static_cast<int>(seconds * 1000));
}

// ---- fired by a tap ----

void GridMapMgr::ClickSpecialBlockLogic(Point point) {
    BeginMove();
    GridItem* block = GetEntity(point);
    if (!block || !block->Data.IsSpecial()) return;
    EndHelpAnim();
    NoviceModel::HideSpecialBlockHand();
    if (block->Data.IsLine())
        EatBlock(point, "LineEatEffect", 0);
    else if (block->Data.special == ESpecial_Bomb)
        EatBlock(point, "BombEatEffect", 0);
    else if (block->Data.special == ESpecial_EatAColor)
        EatAColor(static_cast<TBlockColor>(Engine::Random::Range(minCubeId, maxCubeId + 1)), point);
    activeSpecialBlock.Raise();
}

// ---- swapped with each other ----

static void StartColorToBomb(Point centre, TBlockColor color) {
    StartEffect(TSpecialEffect::EEatAColorNDBomb, centre, 0);
    board.colorToBomb = color;
    board.colorToBombLastTime = Timer::s_currentTime;
}

// `first` is where the touch began: the block that was dragged is in `second` now.
bool Board::CombineSpecials(Point first, Point second) {
    const GridItemGameData &f = GetEntity(first)->Data, &s = GetEntity(second)->Data;
    auto has = [&](TSpecialBlock kind) { return f.special == kind || s.special == kind; };
    bool areBothSpecial = f.IsSpecial() && s.IsSpecial();

    if (has(ESpecial_EatAColor) && !areBothSpecial) {
        Debug::Log("如果是1个彩虹块 和一个普通");
        bool isFirst = f.special == ESpecial_EatAColor;
        EatAColor(isFirst ? s.color : f.color, isFirst ? first : second);
        return true;
    }
    if (!areBothSpecial) return false;
    if (has(ESpecial_NormalPlus6)) return true;

    if (has(ESpecial_EatAColor) && has(ESpecial_Bomb)) {
        Debug::Log("如果是1个炸弹 和一个彩虹");
        bool isFirst = f.special == ESpecial_EatAColor;
        EatNow(isFirst ? first : second);
        StartColorToBomb(isFirst ? first : second, isFirst ? s.color : f.color);
        return true;
    }
    int lineKind = static_cast<int>(f.IsLine() ? f.special : s.special);
    EatNow(first);
    GridItem& dragged = *GetEntity(second);
    if (has(ESpecial_EatAColor) && (f.IsLine() || s.IsLine())) {
        Debug::Log("如果是1个彩虹块 和一个条状块");
        constexpr int EffectAllDirBigTime = 1800;
        dragged.EatDuration = 1.8f;
        StartEffect(TSpecialEffect::EAllDirBig, second, EffectAllDirBigTime);
    }
    EatNow(second);
    if (f.special == s.special && f.special == ESpecial_EatAColor) {
        EatAColor(TBlockColor::EColor_None, second);
    } else if (f.IsLine() && s.IsLine()) {
        Debug::Log("如果是2个条状块");
        EatALLDirLine(second, false, 0, EatLineEffectInterval, bothLines);
    } else if (f.special == ESpecial_Bomb && s.special == ESpecial_Bomb) {
        Debug::Log("如果是2个炸弹");
        BigBomb(second);
    } else if (has(ESpecial_Bomb)) {
        Debug::Log("如果是1个炸弹 和一个条状块");
        EatALLDirLine(second, true, 0, EatLineEffectInterval, lineKind);
    }
    return true;
}

// ---- effects that take their time ----

void Board::StartEffect(TSpecialEffect effect, Point centre, int duration) {
    board.gameFlow = TGameFlow::EGameState_EffectTime;
    board.curSpecialEffect = effect;
    board.curSpecialEffectPos = centre;
    board.curStateStartTime = Timer::millisecondNow();
    board.effectStateDuration = duration;
    board.effectStep = 0;
}

static void EndEffect() {
    board.gameFlow = TGameFlow::EGameState_Playing;
    DropDown();
}

// A quarter of the time for each: the columns, the rows, and a rest.
static void ProcessAllDirBig(int64_t elapsed) {
    if (elapsed <= (board.effectStep + 1) * board.effectStateDuration / 4) return;
    board.effectStep++;
    EatALLDirLine(board.curSpecialEffectPos, true, 0, EatLineEffectInterval, board.effectStep + 1);
}

static bool TurnNextIntoBomb() {
    auto found = FindCell([](Point point) {
        const GridItem* block = GetEntity(point);
        return block && !block->Data.IsSpecial() && !block->IsEating() && block->Data.color == board.colorToBomb;
    });
    if (!found) return false;
    if (CheckFlag(*found, GridFlag::Cage)) {
        ClearFlag(*found, GridFlag::Cage);
        BoardParticles::AddPartile("CageEffect", *found);
        board.cageCheckList.push_back(*found);
    }
    BoardParticles::AddPartile("AddSpecialEffect", *found);
    GridItem& block = *GetEntity(*found);
    block.Data.special = ESpecial_Bomb;
    block.RefreshBlockSprite(GridAt(*found).Data.flag);
    return true;
}

static void ProcessColorToBomb() {
    constexpr double Rainbow_Bomb_EffectAddItemInterval = .2;
    if (board.colorToBombLastTime > 0) {
        if (Timer::s_currentTime - board.colorToBombLastTime <= Rainbow_Bomb_EffectAddItemInterval) return;
        board.colorToBombLastTime = TurnNextIntoBomb() ? Timer::s_currentTime : 0;
        return;
    }
    if (!IsStill()) return;
    ForEachCell([](Point point) {
        const GridItem* block = GetEntity(point);
        if (block && block->Data.special == ESpecial_Bomb) EatBlock(point, "BombEatEffect", 0);
    });
    EndEffect();
}

void Board::ProcessState() {
    int64_t elapsed = Timer::millisecondNow() - board.curStateStartTime;
    if (board.gameFlow == TGameFlow::EGameState_ResortAnim && elapsed > 1) return PlayAutoResortEffect();
    if (board.gameFlow != TGameFlow::EGameState_EffectTime) return;
    if (board.effectStateDuration > 0 && elapsed > board.effectStateDuration) return EndEffect();
    switch (board.curSpecialEffect) {
    case TSpecialEffect::EAllDirBig: return ProcessAllDirBig(elapsed);
    case TSpecialEffect::EEatAColorNDBomb: return ProcessColorToBomb();
    case TSpecialEffect::EResortEffect: return ProcessResortEffect(elapsed);
    default: return;
    }
}

}
