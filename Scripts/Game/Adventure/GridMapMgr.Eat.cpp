/*
 * Finds runs of one colour, eats them and clears the blocks away. EatLine measures the runs
 * through a cell, may turn one block into a special one, and sends the others to EatBlock, which
 * marks them and passes the floor change to AddDelayProceedGrid. ProcessEating then plays each
 * block's effect, waits out its duration, frees the cell and calls DropDown. Floor changes with a
 * delay wait in board.delayProcessGrid for ProcessDelayedGrids.
 */
#include "OrbFramework/Util/Debug.h"
#include "Scripts/Game/Adventure/Board.h"
#include "Scripts/Game/Adventure/BoardParticles.h"
#include "Scripts/Game/Adventure/EatCubeEffect_Skeletal.h"
#include "Scripts/Game/Adventure/EntityPoolMgr.h"
#include "Scripts/Game/PlayerData/EquipChestModel.h"

using namespace OrbFramework;
using namespace Game::Board;

namespace Game {

static constexpr size_t leastRun = 3;
static constexpr int closedFloor = GridFlag::Stone | GridFlag::Cage | GridFlag::Chocolate | GridFlag::Iron;
// One way for each axis; the code that walks them adds the opposite way itself.
static constexpr TDirection axes[] = {TDirection::EDir_Up, TDirection::EDir_Right};

static std::string FlowerEffect(TBlockColor color) {
    return "EatEffectFlower" + std::to_string(static_cast<int>(color));
}

// ---- finding runs ----

static std::vector<Point> RunThrough(Point point, TDirection direction) {
    // Callers must rule out EColor_None first, or colourless cells would count as a run. The start
    // cell stays at the front of the result, which EatLine relies on.
    TBlockColor color = GetBlockColor(point);
    std::vector<Point> run{point};
    for (TDirection way : {direction, GetOtherDirection(direction)})
        for (Point next = GoTo(point, way); GetBlockColor(next) == color; next = GoTo(next, way)) run.push_back(next);
    return run;
}

bool Board::CheckEat(Point point) {
    if (GetBlockColor(point) == TBlockColor::EColor_None) return false;
    return RunThrough(point, axes[0]).size() >= leastRun || RunThrough(point, axes[1]).size() >= leastRun;
}

bool Board::IsInLine(Point point, bool saveBlocks) {
    TBlockColor color = GetBlockColor(point);
    if (color == TBlockColor::EColor_None) return false;
    for (TDirection axis : axes) {
        size_t found = 0;
        for (TDirection way : {axis, GetOtherDirection(axis)})
            for (Point next = GoTo(point, way); GetBlockColor(next) == color; next = GoTo(next, way)) {
                found++;
                // Slots 1 and 2 take the partners; slot 0 is left for TrySwap to fill. With one
                // match to the left and one to the right, found reaches 2 and the cell is in a run
                // of 3.
                if (saveBlocks) board.saveHelpBlocks[found] = next;
                if (found == leastRun - 1) return true;
            }
    }
    return false;
}

bool GridMapMgr::IsHaveLine() {
    return FindCell([](Point point) { return IsInLine(point, false); }).has_value();
}

// ---- eating blocks ----

void Board::BeginMove() {
    constexpr size_t keptMoves = 50;
    if (board.eatObjectCountList.size() == keptMoves) board.eatObjectCountList.erase(board.eatObjectCountList.begin());
    board.eatObjectCountList.push_back(0);
}

void GridMapMgr::CountEaten() {
    if (!board.eatObjectCountList.empty()) board.eatObjectCountList.back()++;
}

void Board::EatBlock(Point point, std::string_view effectName, float delay) {
    if (!CheckPosAvailable(point)) return;
    GridItem* block = GetEntity(point);
    // A block already being eaten is taken again only if this hit comes sooner: with a start at
    // 12, now 10 and delay 1, 12 > 11 lets the new hit in.
    bool isEligible = block && block->Data.CurState != BlockState::Moving &&
                      (!block->IsEating() || block->m_eatStartTime > Timer::s_currentTime + delay);
    if (isEligible) {
        block->EatEffectName = effectName;
        block->Eat(delay);
        FireEaten(point, *block, delay);
    }
    // The floor takes the hit even when the block can't, with null for the block.
    AddDelayProceedGrid(point, delay, isEligible ? block : nullptr);
}

static void ProcessEatChanges(const DelayProceedGrid& update, bool showProgress, bool addBlockProgress) {
    Point point = update.point;
    if (GridAt(point).Data.flag == 0) return;
    // An update can outlive its block, which then serves elsewhere.
    GridItem* block = update.block && GetEntity(point) == update.block.Get() ? update.block.Get() : nullptr;
    // A closed floor takes the hit in the block's place: the eating is called off and the block
    // stays.
    if (CheckFlag(point, closedFloor)) {
        if (!block || !block->IsEating()) return;
        block->Data.CurState = BlockState::Normal;
        block->m_eatStartTime = 0;
        return;
    }
    if (CheckFlag(point, GridFlag::Jelly) && !CheckFlag(point, GridFlag::JellyDouble)) {
        ClearFlag(point, GridFlag::Jelly);
        BoardParticles::AddPartile("JellyEffect", point);
        Debug::Log("地板收到消除影响处理");
    }
    if (block) {
        if (addBlockProgress && !std::exchange(block->EatProgressAdded, true)) Debug::Log("增加分数");
        block->m_dropDownStartTime = 0;
    }
    if (showProgress) Debug::Log("需要展示积分进度");
}

void Board::AddDelayProceedGrid(Point point, float delay, GridItem* block) {
    DelayProceedGrid update{point, Timer::s_currentTime + delay, block};
    if (delay == 0)
        ProcessEatChanges(update, false, false);
    else
        board.delayProcessGrid.push_back(update);
}

void Board::ProcessDelayedGrids() {
    // The predicate does the work as well as the choosing, and runs once for each entry.
    // ProcessEatChanges must not add to this list meanwhile, since that could move the entries
    // being walked.
    std::erase_if(board.delayProcessGrid, [](const DelayProceedGrid& update) {
        bool isDue = update.startTime < Timer::s_currentTime;
        if (isDue) ProcessEatChanges(update, true, true);
        return isDue;
    });
}

// ---- eating runs ----

// What a move leaves behind: the longest run decides, then whether two runs crossed.
static TSpecialBlock SpecialKindOf(size_t longestRun, size_t eatenCount, TDirection moveDirection) {
    // eatenCount counts the crossing cell once. Two runs of 3 give 1 + 2 + 2 = 5 and a bomb, a
    // straight 4 gives 4 and a line block, and a run of 5 wins even when another crosses it.
    if (longestRun >= 5) return TSpecialBlock::ESpecial_EatAColor;
    if (eatenCount > 4) return TSpecialBlock::ESpecial_Bomb;
    if (longestRun < 4) return TSpecialBlock::ESpecial_Normal;
    bool wasUpright = moveDirection == TDirection::EDir_Up || moveDirection == TDirection::EDir_Down;
    return wasUpright ? TSpecialBlock::ESpecial_EatLineDir0 : TSpecialBlock::ESpecial_EatLineDir1;
}

// Keeps an existing special block from being overwritten: the matched cell comes first, then the
// first plain block of the run, and an unavailable point if there is none.
static Point ChooseSpecialCell(Point point, const std::vector<Point>& run) {
    if (!GetEntity(point)->Data.IsSpecial()) return point;
    for (Point cell : run)
        if (!GetEntity(cell)->Data.IsSpecial()) return cell;
    return Point(Point::UnAvailableX, 0);
}

static void LeaveSpecialBlock(Point cell, TSpecialBlock kind, int flag) {
    GridItem& block = *GetEntity(cell);
    block.Data.special = kind;
    block.RefreshBlockSprite(flag);
    BoardParticles::AddPartile("AddSpecialEffect", cell);
    // This block isn't eaten, so its floor has to be told separately.
    AddDelayProceedGrid(cell, 0, nullptr);
}

bool Board::EatLine(Point point) {
    if (GetBlockColor(point) == TBlockColor::EColor_None) return false;
    Point specialCell(Point::UnAvailableX, 0);
    size_t longestRun = 1;
    std::vector<Point> eaten{point}, run;
    for (TDirection axis : axes) {
        run = RunThrough(point, axis);
        if (run.size() > longestRun) {
            if (run.size() > leastRun) specialCell = ChooseSpecialCell(point, run);
            longestRun = run.size();
        }
        // The start cell heads each run and is in eaten already, so skipping it avoids eating it
        // twice.
        if (run.size() >= leastRun) eaten.insert(eaten.end(), run.begin() + 1, run.end());
    }
    if (longestRun < leastRun) return false;

    TSpecialBlock kind = SpecialKindOf(longestRun, eaten.size(), board.moveDirection);
    if (kind != TSpecialBlock::ESpecial_Normal) {
        // Two runs of 3 get here without a cell, since neither is longer than leastRun. By now run
        // holds the EDir_Right run, the last one walked.
        if (!specialCell.IsAvailable()) specialCell = ChooseSpecialCell(point, run);
        if (specialCell.IsAvailable()) LeaveSpecialBlock(specialCell, kind, GridAt(point).Data.flag);
    }
    for (Point cell : eaten)
        if (cell != specialCell) EatBlock(cell, FlowerEffect(GetEntity(cell)->Data.color), 0);
    return true;
}

// ---- their end ----

static void PlaceBlast(EatCubeEffect_Skeletal& blast, Point point) {
    blast.GetTransform().SetPosition(GridMapMgr::Coordinate2WorldPosition(point));
}

static void StartEating(Point point, GridItem& block) {
    block.EatEffectPlayed = true;
    if (block.EatDuration == 0) block.EatDuration = GridItem::EATBLOCK_TIME;
    Debug::Log("块消失动画开始");
    block.ShowVanishing(block.EatDuration);
    const std::string& name = block.EatEffectName;
    bool isHit = name == "LineEatEffect" || name == "BombEatEffect" || name == "RainbowEatEffect";
    if (isHit && !block.Data.IsSpecial()) {
        BoardParticles::AddPartile(FlowerEffect(block.Data.color), point);
        PlaceBlast(EatCubeEffect_Skeletal::GetDombPoolInstance(), point);
    }
    if (block.Data.special == TSpecialBlock::ESpecial_NormalPlus6) {
        BoardParticles::AddPartile("Plus6EatEffect", point);
        return BoardParticles::AddPartile(name, point);
    }
    Debug::Log("播放消除特效");
    BoardParticles::AddPartile(name, point);
    if (name.find("Dir1") != name.npos)
        PlaceBlast(EatCubeEffect_Skeletal::GetDir1Instance(), point);
    else if (name.find("Dir0") != name.npos)
        PlaceBlast(EatCubeEffect_Skeletal::GetDir0Instance(), point);
    else if (name.find("Bomb") != name.npos)
        PlaceBlast(EatCubeEffect_Skeletal::GetDombPoolInstance(), point);
}

static void MakeSpriteFree(Point point) {
    GridItem& block = *GetEntity(point);
    // The cell gives up its reference last, as block is still in use until then.
    EntityPoolMgr::Recycle(block);
    block.Reset();
    GridAt(point).Entity = nullptr;
}

void Board::ProcessEating() {
    bool hasRemoved = false;
    ForEachCell([&](Point point) {
        GridItem* block = GetEntity(point);
        if (!block || !block->IsEating() || IsLocked(point)) return;
        // With a start at 10 and a duration of 0.3, the effect plays on the first call after 10
        // and the block goes on the first call after 10.3. EatEffectPlayed keeps the effect from
        // playing twice.
        if (!block->EatEffectPlayed && Timer::s_currentTime > block->m_eatStartTime) StartEating(point, *block);
        if (!block->EatEffectPlayed || Timer::s_currentTime - block->m_eatStartTime <= block->EatDuration) return;
        constexpr int score = 5;
        board.addStageRewardScore += score;
        Debug::Log("一个块被消除了，获得了积分 数量固定为5");
        EquipChestModel::AddPip();
        MakeSpriteFree(point);
        hasRemoved = true;
    });
    // Dropping waits until the scan is over, so blocks don't change cells while ForEachCell walks
    // them.
    if (hasRemoved) DropDown();
}

}
