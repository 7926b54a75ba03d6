/*
 * Decides what special blocks do when they are eaten, tapped or swapped together. Plain blasts are
 * laid out at once as EatBlock calls with delays in seconds. What takes longer goes through
 * StartEffect, which writes effect, centre, start and duration in milliseconds into the shared
 * board; ProcessState carries it on until EndEffect lets the board play and fall again. The board
 * holds one such effect at a time, so a new one replaces the last.
 */
#include "Engine/Run/Random.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/Game/Adventure/Board.h"
#include "Scripts/Game/Adventure/BoardParticles.h"
#include "Scripts/Game/NoviceGuide/NoviceModel.h"

using namespace OrbFramework;
using namespace Game::Board;

namespace Game {

using enum TSpecialBlock;

// ---- lines and bombs ----

// The two kinds of lines: the way to one end, the way to the line beside it, and what is seen of one and of three.
struct Line {
    TDirection way, side;
    std::string_view effect, wideEffect;
};
static constexpr Line row{TDirection::Edir_Left, TDirection::EDir_Up, "Dir1Effect", "Dir1BigEffect"},
    column{TDirection::EDir_Up, TDirection::EDir_Right, "Dir0Effect", "Dir0BigEffect"};

// Of a line block. No board has the third kind, ESpecial_EatLineDir2.
static const Line& LineOf(const GridItemGameData& block) {
    return block.special == ESpecial_EatLineDir0 ? column : row;
}

static void ShowLineEffect(std::string_view effect, Point point) {
    BoardParticles::AddPartile(effect, point);
    Debug::Log("释放线性消除特效");
}

static void EatDirLine(Point point, TDirection direction, float startDelay) {
    constexpr float interval = .05f;  // seconds from cell to cell
    // Step 0 is the source itself. With a startDelay of .17 the third cell goes at .17 + .05 * 3 =
    // .32 s.
    for (int step = 1; CheckPosAvailable(GoTo(point, direction, step)); step++)
        EatBlock(GoTo(point, direction, step), "LineEatEffect", startDelay + interval * static_cast<float>(step));
}

// To both ends; not the cell itself.
static void EatALLDirLine(Point point, const Line& line, float startDelay = 0) {
    EatDirLine(point, line.way, startDelay);
    EatDirLine(point, GetOtherDirection(line.way), startDelay);
}

static void EatThreeLines(Point point, const Line& line) {
    EatALLDirLine(point, line);
    // At an edge one neighbour lies off the board. Its line runs parallel to that edge, so
    // EatDirLine ends at the first step.
    for (Point neighbour : {GoTo(point, line.side), GoTo(point, GetOtherDirection(line.side))}) {
        EatBlock(neighbour, "LineEatEffect", 0);
        EatALLDirLine(neighbour, line);
    }
    ShowLineEffect(line.wideEffect, point);
}

static void EatRowAndColumn(Point point) {
    for (const Line* line : {&row, &column}) {
        EatALLDirLine(point, *line);
        ShowLineEffect(line->effect, point);
    }
}

static void EatAround(Point point, float delay) {
    constexpr float EatBombEffectStartInterval = .5f, BombEffectInterval = .08f;
    for (TDirection direction : allDirections)
        for (int ring = 1; ring <= 2; ring++)
            EatBlock(GoTo(point, direction, ring), "BombEatEffect",
                     EatBombEffectStartInterval + BombEffectInterval * static_cast<float>(ring) + delay);
}

// Schedules the blast round the block and names the block's own effect, but doesn't eat the block
// itself. With a delay of 1 the first cells of a line go at 1 + .17 + .05 = 1.22 s.
void Board::FireEaten(Point point, GridItem& block, float delay) {
    constexpr float EatLineEffectStartInterval = .17f;
    if (block.Data.IsLine()) {
        const Line& line = LineOf(block.Data);
        EatALLDirLine(point, line, EatLineEffectStartInterval + delay);
        block.EatEffectName = line.effect;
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
        // GetBlockColor gives none for a block that itself eats a colour, so such a block is
        // spared when a colour is given and eaten when none is.
        if (color != TBlockColor::EColor_None && GetBlockColor(cell) != color) return;
        // The third block has count 2: its particle leaves at .3 + .2 = .5 s and lands at .8 s,
        // when the block is eaten.
        float delay = startDelay + interval * static_cast<float>(count++);
        EatBlock(cell, "RainbowEatEffect", delay + flyDuration);
        BoardParticles::AddFlyParticle("EatColorFlyEffect", point, cell, flyDuration, delay);
    });
    GetEntity(point)->EatEffectName = "EatColorEffect";
    EatNow(point);
    // Three blocks are eaten by .8 s and the effect ends at .9 s, one interval later; with no
    // block found it still takes .6 s.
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
    // Lines and bombs are only eaten here; their blast is in FireEaten. A tapped colour eater has
    // no partner to name a colour, so one is drawn from the cube ids, which serve as TBlockColor
    // values.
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
    // Duration 0 sets no time limit: ProcessColorToBomb ends the effect itself.
    StartEffect(TSpecialEffect::EEatAColorNDBomb, centre, 0);
    board.colorToBomb = color;
    board.colorToBombLastTime = Timer::s_currentTime;
}

// What two special blocks do where they meet. Both are being eaten already.
static void FireTogether(const GridItemGameData& one, const GridItemGameData& other, Point centre) {
    // The order of the cases matters: a colour eater with a line also has one line and would else
    // pass for a bomb with a line. A colour eater with a bomb doesn't get here, as CombineSpecials
    // deals with it before.
    int colors = (one.special == ESpecial_EatAColor) + (other.special == ESpecial_EatAColor);
    int lines = one.IsLine() + other.IsLine();
    if (colors == 2) return EatAColor(TBlockColor::EColor_None, centre);
    if (colors == 1 && lines == 1) {
        Debug::Log("如果是1个彩虹块 和一个条状块");
        constexpr int EffectAllDirBigTime = 1800;
        // The same 1.8 s as the effect's 1800 ms; change them together.
        GetEntity(centre)->EatDuration = 1.8f;
        return StartEffect(TSpecialEffect::EAllDirBig, centre, EffectAllDirBigTime);
    }
    if (lines == 2) {
        Debug::Log("如果是2个条状块");
        return EatRowAndColumn(centre);
    }
    if (lines == 1) {
        Debug::Log("如果是1个炸弹 和一个条状块");
        return EatThreeLines(centre, LineOf(one.IsLine() ? one : other));
    }
    Debug::Log("如果是2个炸弹");
    BigBomb(centre);
}

// `first` is where the touch began: the block that was dragged is in `second` now.
bool Board::CombineSpecials(Point first, Point second) {
    // Both cells must hold blocks. FireTogether still reads f and s after both EatNow calls, so
    // the data has to last until then.
    const GridItemGameData &f = GetEntity(first)->Data, &s = GetEntity(second)->Data;
    auto has = [&](TSpecialBlock kind) { return f.special == kind || s.special == kind; };
    bool areBothSpecial = f.IsSpecial() && s.IsSpecial();
    // When one of them eats a colour: its cell, and the colour of the other one.
    bool isFirst = f.special == ESpecial_EatAColor;
    Point eater = isFirst ? first : second;
    TBlockColor color = isFirst ? s.color : f.color;
    if (has(ESpecial_EatAColor) && !areBothSpecial) {
        Debug::Log("如果是1个彩虹块 和一个普通");
        EatAColor(color, eater);
        return true;
    }
    if (!areBothSpecial) return false;
    if (has(ESpecial_NormalPlus6)) return true;
    if (has(ESpecial_EatAColor) && has(ESpecial_Bomb)) {
        Debug::Log("如果是1个炸弹 和一个彩虹");
        // Only the colour eater goes now; the bomb stays and is fired with the new ones.
        EatNow(eater);
        StartColorToBomb(eater, color);
        return true;
    }
    EatNow(first);
    EatNow(second);
    FireTogether(f, s, second);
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
    // With 1800 ms the columns go after 450, the rows after 900, and the step after 1350 eats
    // nothing. effectStep lets each happen once.
    if (elapsed <= (board.effectStep + 1) * board.effectStateDuration / 4) return;
    board.effectStep++;
    if (board.effectStep == 1) EatThreeLines(board.curSpecialEffectPos, column);
    if (board.effectStep == 2) EatThreeLines(board.curSpecialEffectPos, row);
}

static bool TurnNextIntoBomb() {
    // A changed block is special from then on, so each call finds another one until none is left.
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
    // After the cage flag is cleared, since the cell's flags go into the sprite.
    block.RefreshBlockSprite(GridAt(*found).Data.flag);
    return true;
}

static void ProcessColorToBomb() {
    constexpr double Rainbow_Bomb_EffectAddItemInterval = .2;
    // Above 0 the field times the changes, one each .2 s or a little more; 0 says that no block
    // was left to change and the bombs may go off.
    if (board.colorToBombLastTime > 0) {
        if (Timer::s_currentTime - board.colorToBombLastTime <= Rainbow_Bomb_EffectAddItemInterval) return;
        board.colorToBombLastTime = TurnNextIntoBomb() ? Timer::s_currentTime : 0;
        return;
    }
    // Waits for blocks that fall or are being eaten. Then each bomb on the board goes, also those
    // that were there before.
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
    // Comes before the switch, so an effect whose time is up takes no further step. EEatAColor has
    // no case there: its blocks were scheduled at the start, and this line ends it.
    if (board.effectStateDuration > 0 && elapsed > board.effectStateDuration) return EndEffect();
    switch (board.curSpecialEffect) {
    case TSpecialEffect::EAllDirBig: return ProcessAllDirBig(elapsed);
    case TSpecialEffect::EEatAColorNDBomb: return ProcessColorToBomb();
    case TSpecialEffect::EResortEffect: return ProcessResortEffect(elapsed);
    default: return;
    }
}

}
