/*
 * Fills the board, turns cells into places and back, and sets the order of a frame. Initializer
 * sets up the pool, then takes the saved cells or, failing that, makes new ones with land and a
 * block in each. OnStep moves the clock and then runs eating, swaps, drawing and landing in turn;
 * OnFixedStep carries on the long effects. Both leave the board alone until LoadGridMap has set
 * isAvailable.
 */
#include "Engine/Animation/SkeletonView.h"
#include "Engine/Run/Time.h"
#include "Engine/Scene/Register.h"
#include "Engine/Widgets/Label.h"
#include "Engine/Widgets/Toggle.h"
#include "OrbFramework/Util/Debug.h"
#include "Scripts/Game/Adventure/Board.h"
#include "Scripts/Game/Adventure/BoardParticles.h"
#include "Scripts/Game/Adventure/EntityPoolMgr.h"
#include "Scripts/Game/UI/MergeSceneUI/BoxProgressItem.h"

#include <cmath>

using namespace Engine;
using namespace OrbFramework;
using namespace Game::Board;

namespace Game {

REGISTER_COMPONENT(GridMapMgr)

// ---- set-up ----

// So many of each effect are made beforehand, for the first moves run smoothly then.
static constexpr std::pair<std::string_view, size_t> preparedParticles[] = {{"AddSpecialEffect", 10},
                                                                            {"ResortOut", 81},
                                                                            {"EatEffect", 3},
                                                                            {"Dir1Effect", 3},
                                                                            {"Dir2Effect", 3},
                                                                            {"Dir0Effect", 3},
                                                                            {"BombEffect", 3},
                                                                            {"BombEatEffect", 20},
                                                                            {"LineEatEffect", 20},
                                                                            {"Dir0BigEffect", 2},
                                                                            {"Dir1BigEffect", 2},
                                                                            {"Dir2BigEffect", 2},
                                                                            {"RainbowEatEffect", 10},
                                                                            {"EatEffectFlower10001", 10},
                                                                            {"EatEffectFlower10002", 10},
                                                                            {"EatEffectFlower10003", 10},
                                                                            {"EatEffectFlower10004", 10},
                                                                            {"EatEffectFlower10005", 10},
                                                                            {"EatEffectFlower10006", 10},
                                                                            {"EatEffectFlower10007", 10}};

// Items come from a pool and may carry the data of an earlier use, so they are reset before the
// new id, type and point go in.
static GridItem& CreateBlueprint(Point point, int id, MapObjectTypeEnum type) {
    GridItem& item = EntityPoolMgr::GetEntity(id);
    item.Initializer();
    item.Data = {};
    item.Data.Initializer(id, type);
    item.Data.SetPoint(point.x, point.y);
    item.SetGridText();
    return item;
}

// The place is local to the parent. Land and blocks get the same numbers for a cell, so landTrans
// and entityTrans have to share an origin to lie over each other.
static void Hang(GridItem& item, SceneObject& parent, Point point) {
    item.Owner().SetParent(&parent, false);
    item.GetTransform().SetLocalScale({1, 1, 1});
    item.Place(GridMapMgr::Coordinate2LocalPosition(point));
}

// Overwrites the cell's block without giving an old one back to the pool; that is up to the
// caller.
GridItem& Board::CreateEntity(Point point, int id) {
    GridItem& block = CreateBlueprint(point, id, MapObjectTypeEnum::Entity);
    GridAt(point).Entity = &block;
    Hang(block, *GridMapMgr::Instance->entityTrans, point);
    block.Owner().SetName(Format("[{0}_{1}]_{2}", point.x, point.y, id));
    return block;
}

// The block has to be on the board before CheckEat can judge it. When it makes a run it goes back
// and the next id is tried, wrapping round: if 10005 and then 10001 are refused, 10002 is the
// third try.
GridItem& Board::CreateEntityWithoutRun(Point point, int id) {
    GridItem& block = CreateEntity(point, id);
    if (!CheckEat(point)) return block;
    EntityPoolMgr::Recycle(block);
    Debug::Log([&] { return Format("{0},{1} 位置变更为 {2}", point.x, point.y, id); });
    // Runs reach it from two sides only, so that a third colour always fits.
    return CreateEntityWithoutRun(point, id == GridMapMgr::maxCubeId ? GridMapMgr::minCubeId : id + 1);
}

void Board::CreateLand(Point point) {
    GridItem& land = CreateBlueprint(point, GridMapMgr::backGroudCubeId, MapObjectTypeEnum::Land);
    GridAt(point).Land = &land;
    Hang(land, *GridMapMgr::Instance->landTrans, point);
    bool isLight = (point.x + point.y) % 2 == 0;  // like the fields of a chess board
    if (isLight) land.ShowSprite("10000_light");
}

static void CreateGridMap() {
    ForEachCell([](Point point) {
        bool isTop = point.y == BlockCountY - 1;
        // Written first, since this also empties Land and Entity, which the two calls below fill.
        GridAt(point) = {
            {point, MapGridState::UnlockAndCured, isTop ? GridFlag::Birth : GridFlag::GenerateCap}, {}, {}};
        int id = board.mapRange.Next(GridMapMgr::minCubeId, GridMapMgr::maxCubeId + 1);
        CreateLand(point);
        CreateEntityWithoutRun(point, id);
    });
}

static void LoadGridMap() {
    // The cells and the board are static and outlast the component, so both are wiped before
    // loading.
    ForEachCell([](Point point) { GridAt(point) = {}; });
    board = {};
    GridMapMgr::autoMerge = false;  // another player may have switched it on
    if (!RestoreGridMap()) CreateGridMap();
    board.gameFlow = TGameFlow::EGameState_Playing;
    // Last, for OnStep and OnFixedStep work on the board as soon as this is set.
    board.isAvailable = true;
}

void GridMapMgr::Initializer() {
    // Needed before LoadGridMap, because CreateEntity and CreateLand hang their items on the
    // parents kept in Instance; the pool they draw from has to be ready too.
    Instance = this;
    EntityPoolMgr::SetUp(*blastTrans, *effectTrans);
    LoadGridMap();
    for (auto [name, count] : preparedParticles) BoardParticles::AddParticleToFreeList(name, count);
}

// ---- cells ----

GridItem* Board::GetEntity(Point point) { return CheckPosAvailable(point) ? GridAt(point).Entity.Get() : nullptr; }

// A falling block counts as colourless, so it matches no colour until it has landed.
TBlockColor Board::GetBlockColor(Point point) {
    const GridItem* block = GetEntity(point);
    bool hasColor = block && block->Data.special != TSpecialBlock::ESpecial_EatAColor && !block->IsDroping();
    return hasColor ? block->Data.color : TBlockColor::EColor_None;
}

// The result isn't checked and may lie off the board, where GetEntity gives null.
Point Board::GoTo(Point point, TDirection direction, int step) {
    switch (direction) {
    case TDirection::EDir_Up: return point + Point::TopOffset * step;
    case TDirection::EDir_Right: return point + Point::RightOffset * step;
    case TDirection::EDir_Down: return point + Point::BottomOffset * step;
    case TDirection::Edir_Left: return point + Point::LeftOffset * step;
    }
    return point;
}

// Works because opposite directions lie two apart in the enum: value 3 gives (3 + 2) % 4 = 1.
TDirection Board::GetOtherDirection(TDirection direction) {
    return static_cast<TDirection>((static_cast<int>(direction) + 2) % 4);
}

// Cell (2, 0) has its middle at (2.5 * 88, .5 * 88) = (220, 44).
Vector2 GridMapMgr::Coordinate2LocalPosition(Point point) {
    return (Vector2(point) + Vector2{.5f, .5f}) * Vector2{IsoWidth, IsoHeight};
}

Vector2 GridMapMgr::Coordinate2WorldPosition(Point point) {
    return Instance->entityTrans->transform.ToWorld(Coordinate2LocalPosition(point));
}

// Point rounds down, so a touch at local x = -10 gives column -1 and not 0. The cell may thus lie
// off the board.
Point GridMapMgr::WorldPosition2Coordinate(Vector2 world) {
    Vector2 local = Instance->entityTrans->transform.ToLocal(world);
    return Point(Vector2{local.x / IsoWidth, local.y / IsoHeight});
}

bool Board::IsStill() {
    return !FindCell([](Point point) {
        const GridItem* block = GetEntity(point);
        return block && (block->IsDroping() || block->IsEating());
    });
}

// ---- time ----

void GridMapMgr::OnStep() {
    // The clock runs even without a board, and before all else, so that the steps below see the
    // time of this frame. StepAutoMerge can end the frame by returning false.
    Timer::s_currentTime += Time::Delta();
    Timer::Update();
    if (!board.isAvailable || !StepAutoMerge()) return;
    ProcessDelayedGrids();
    ProcessEating();
    MoveSwapped();
    DrawGraphics();
    ProcessLanding();
    BoardParticles::Update();
}

void GridMapMgr::OnFixedStep() {
    if (!board.isAvailable) return;
    ProcessState();
    CheckIdle();
    BoardParticles::RecycleStopped();
}

}
