/*
 * Runs the lottery board of heroes, kept in the player's saved data. fixedlotteryindex picks a row
 * of the fixed table; once it is past the last one, boards come from a table of chance drawn by
 * weight. DrawOne marks a slot and pays it out, and JudgeToRefreshMethod, which DrawOne doesn't
 * call itself, brings a new board when no hero of high quality is left. A timer replaces the board
 * when its time is up. The index may only move together with a new board, since ScoreOf reads from
 * it which table the board belongs to.
 */
#include "Scripts/Game/PlayerData/HeroLotteryModel.h"

#include "Engine/Run/Random.h"
#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/TableMgr/HeroRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Util/Debug.h"
#include "OrbFramework/Util/RandomUtil.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/Rewards.h"
#include "Scripts/Game/Util/ConstValue.h"
#include "Scripts/Game/Util/DrawByWeight.h"

#include <algorithm>
#include <gameNetworkData.pb.h>
#include <numeric>

using namespace OrbFramework;
using gameNetworkData::LotteryHeroItemData;

namespace Game {

REGISTER_MODEL(HeroLotteryModel)

void HeroLotteryModel::InitializeGameData() {
    multiple = 1;
    // Comes first, as it may bring a new board with nothing drawn, which then needs no judging.
    CheckToRefreshLotteryData();
    // The game may have ended between a draw and what follows it.
    if (GetHasRewardedCount() > 0) JudgeToRefreshMethod();
}

gameNetworkData::LotteryHeroData& HeroLotteryModel::LotteryHeroData() {
    return *PlayerModel::GameData().mutable_herolotterydata();
}

int HeroLotteryModel::HighQualityRequiredCounts() { return ConstValue(606); }

// ---- draws ----

static Article Price(int itemRow, int countRow) { return {ConstValue(itemRow), ConstValue(countRow)}; }

Article HeroLotteryModel::GetCostArticle() {
    const Article prices[] = {Price(610, 611), Price(615, 616), Price(617, 618)};
    // With nothing drawn GetDrawsCount is 1 and the first price holds, after one draw the second,
    // from two draws on the third. multiple raises the cost here and the pieces and the score in
    // DrawOne alike.
    const Article& price = prices[GetDrawsCount() - 1];
    return {price.id, price.count * multiple};
}

Article HeroLotteryModel::RefreshCost() { return Price(612, 613); }

int HeroLotteryModel::GetHasRewardedCount() {
    return static_cast<int>(std::ranges::count_if(LotteryHeroData().list(), &LotteryHeroItemData::hasrewarded));
}

int HeroLotteryModel::GetDrawsCount() { return std::min(1 + GetHasRewardedCount(), 3); }

int HeroLotteryModel::GetTheRestHighQualityHeroCount() {
    constexpr int highQuality = 4;
    return static_cast<int>(std::ranges::count_if(LotteryHeroData().list(), [](const LotteryHeroItemData& slot) {
        const auto* hero = HeroModel::GetHeroTableData(slot.heroid());
        return !slot.hasrewarded() && hero && hero->quality >= highQuality;
    }));
}

static const FixedLotteryTableData* FixedRow() {
    const auto& rows = TableDataMgr::GetAll<FixedLotteryTableData>();
    const auto index = static_cast<size_t>(HeroLotteryModel::LotteryHeroData().fixedlotteryindex());
    return index < rows.size() ? rows[index] : nullptr;
}

bool HeroLotteryModel::JugeLottertyTableData() { return FixedRow() != nullptr; }

int HeroLotteryModel::ScoreOf(const LotteryHeroItemData& slot) {
    auto score = [&](const auto* row) {
        // The column of the table row, not the place on the board, because the slots of a chance
        // board are shuffled.
        const auto column = static_cast<size_t>(slot.tablefieldid());
        return row && column < row->purchasePointReward.size() ? row->purchasePointReward[column] : 0;
    };
    const int table = LotteryHeroData().tableid();
    return JugeLottertyTableData() ? score(TableDataMgr::GetSingle<FixedLotteryTableData>(table))
                                   : score(TableDataMgr::GetSingle<LotteryTableData>(table));
}

// -1 when all are drawn.
int HeroLotteryModel::NextSlot() {
    const auto& slots = LotteryHeroData().list();
    std::vector<int> undrawn;
    for (int i = 0; i < slots.size(); i++)
        if (!slots[i].hasrewarded()) undrawn.push_back(i);
    if (undrawn.empty()) return -1;
    // An update may have brought another order than the board was made for.
    const auto* row = FixedRow();
    // The number of slots drawn so far gives the place in the order: after two draws
    // lotteryOrder[2] is next, provided that slot is undrawn. Otherwise, and on boards of chance,
    // any undrawn slot may come.
    const auto draw = static_cast<size_t>(GetHasRewardedCount());
    if (row && draw < row->lotteryOrder.size() && std::ranges::count(undrawn, row->lotteryOrder[draw]))
        return row->lotteryOrder[draw];
    return RandomUtil::OneOf(undrawn);
}

// All at once: the game may end while the screen keeps the secret.
std::optional<HeroLotteryModel::Draw> HeroLotteryModel::DrawOne() {
    const int index = NextSlot();
    if (index < 0) return std::nullopt;
    // Taken before the slot is marked, since the mark counts as a draw and may change the price.
    const Article cost = GetCostArticle();
    PlayerModel::ModifyPlayerAttribute(cost.id, -cost.count);
    LotteryHeroItemData& slot = LotteryHeroData().mutable_list()->at(index);
    slot.set_hasrewarded(true);
    // Built before the pieces are added, because isNewHero asks for the state before them.
    const Draw draw{.slot = index,
                    .pieces = {slot.heroid(), slot.piecescount() * multiple},
                    .score = ScoreOf(slot) * multiple,
                    .isNewHero = HeroModel::IsNewHero(slot.heroid())};
    HeroModel::UpdateGetHeroPieces(draw.pieces);
    if (!draw.isNewHero) Rewards::Event_Granted.Raise({draw.pieces});
    PlayerModel::ModifyPlayerAttribute(gameNetworkData::ScoreShop, draw.score);
    Event_Lottery.Raise();
    return draw;
}

// ---- boards ----

static bool AreHeroesKnown() {
    return std::ranges::all_of(HeroLotteryModel::LotteryHeroData().list(), [](const LotteryHeroItemData& slot) {
        return HeroModel::GetHeroTableData(slot.heroid()) != nullptr;
    });
}

// A board whose time is up comes once more when nobody has drawn from it. One with a hero whom an update has taken away
// is over.
void HeroLotteryModel::CheckToRefreshLotteryData() {
    auto& board = LotteryHeroData();
    const int64_t now = TimerMgr::TimestampSecond();
    // Later only if the clock was ahead.
    board.set_refreshtime(std::min<int64_t>(board.refreshtime(), now + ConstValue(603)));
    // A player who never had a board has the time 0 and so goes on to get the first one.
    if (board.refreshtime() > now && AreHeroesKnown()) return StartTimerCountDown();
    // An untouched board comes again from the same fixed row; once a slot is drawn, the index goes
    // on, say from 2 to 3.
    if (GetHasRewardedCount() > 0) board.set_fixedlotteryindex(board.fixedlotteryindex() + 1);
    RefreshLotteryData(RefreshType::Automatic);
}

void HeroLotteryModel::JudgeToRefreshMethod() {
    if (GetTheRestHighQualityHeroCount() == 0) DirectRefreshLotteryData(RefreshType::Automatic);
}

void HeroLotteryModel::DirectRefreshLotteryData(RefreshType type) {
    LotteryHeroData().set_fixedlotteryindex(LotteryHeroData().fixedlotteryindex() + 1);
    RefreshLotteryData(type);
}

// One of the tables of chance; none when there is no table.
static const LotteryTableData* PickTable(bool isGreatDue) {
    const auto& rows = TableDataMgr::GetAll<LotteryTableData>();
    // When a great one is due, a row of weight 20 and weightAddition 60 counts 80, while one of 80
    // without an addition still counts 80.
    const auto drawn = DrawByWeight(rows, [isGreatDue](const LotteryTableData* row) {
        return row->weight + (isGreatDue ? row->weightAddition : 0);
    });
    return drawn == rows.end() ? nullptr : *drawn;
}

void HeroLotteryModel::RefreshLotteryData(RefreshType type) {
    auto& board = LotteryHeroData();
    // The count is one of boards. If 10 are required, a count of 10 makes this board the due one;
    // the count falls to 0 and ends at 1 below, so this board is the first of the next round.
    const bool isGreatDue = board.highqualitycurrentcounts() >= HighQualityRequiredCounts();
    if (isGreatDue) board.set_highqualitycurrentcounts(0);
    if (const auto* fixed = FixedRow())
        CreateFiexdLotteryData(*fixed);
    else if (const auto* table = PickTable(isGreatDue))
        CreateLotteryData(*table);
    else
        return;

    // Reached only with a new board: without a row or a table the price isn't taken and the advert
    // isn't counted.
    board.set_refreshtime(TimerMgr::TimestampSecond() + ConstValue(603));
    board.set_highqualitycurrentcounts(board.highqualitycurrentcounts() + 1);
    if (type == RefreshType::Advertisement) board.set_watchedadcount(board.watchedadcount() + 1);
    if (type == RefreshType::Paid) PlayerModel::ModifyPlayerAttribute(RefreshCost().id, -RefreshCost().count);
    StartTimerCountDown();
    Event_RefreshLotteryItem.Raise();
}

static LotteryHeroItemData Slot(const Article& hero, int position, int column) {
    LotteryHeroItemData slot;
    slot.set_heroid(hero.id);
    slot.set_piecescount(Engine::Saturate<int>(hero.count));
    slot.set_field(position);
    slot.set_tablefieldid(column);
    return slot;
}

void HeroLotteryModel::CreateFiexdLotteryData(const FixedLotteryTableData& row) {
    auto& board = LotteryHeroData();
    board.set_tableid(row.id);
    board.clear_list();
    for (size_t i = 0; i < row.lotteryOrder.size(); i++) {
        const int pieces = TableDataMgr::GetRandomValue(row.piecesNum.at(i)), hero = row.freshCombination.at(i);
        // Nothing is shuffled here: place and column are the same, so lotteryOrder names both.
        const auto column = static_cast<int>(i);
        *board.add_list() =
            Slot(row.isSpecialOutput ? TableDataMgr::CalculateSpecialOutput(hero, pieces) : Article{hero, pieces},
                 column, column);
    }
}

static std::vector<int> ShuffledPositions(size_t count) {
    std::vector<int> positions(count);
    std::iota(positions.begin(), positions.end(), 0);
    // Swaps each place with itself or one behind it, so every number stays in once. From 0, 1, 2,
    // a draw of 2 and then of 1 gives 2, 1, 0.
    for (size_t i = 0; i < count; i++)
        std::swap(positions[i],
                  positions[static_cast<size_t>(Engine::Random::Range(static_cast<int>(i), static_cast<int>(count)))]);
    return positions;
}

void HeroLotteryModel::CreateLotteryData(const LotteryTableData& row) {
    const std::vector<int> positions = ShuffledPositions(row.freshCombination.size());
    std::vector<LotteryHeroItemData> slots(positions.size());
    for (size_t i = 0; i < slots.size(); i++) {
        const int pieces = TableDataMgr::GetRandomValue(row.piecesNum.at(i)), output = row.freshCombination[i];
        const Article hero = TableDataMgr::CalculateSpecialOutput(output, pieces);
        Debug::Log([&] {
            return Format("数据表ID= {0} ,刷新到的特殊产出ID == {1}，specialId = {2},栏位ID = {3}", row.id, output,
                          hero.id, positions[i]);
        });
        // With positions 2, 0, 1 the first column goes to place 2, with field 2 and tablefieldid
        // 0. Each place is filled exactly once, and a slot's field equals its index in the list.
        slots[static_cast<size_t>(positions[i])] = Slot(hero, positions[i], static_cast<int>(i));
    }
    for (const LotteryHeroItemData& slot : slots)
        Debug::Log([&] { return Format("栏位= {0} ,刷新到的特殊产出ID == {1}", slot.field(), slot.heroid()); });
    // The saved board is changed only now, so that a throw above leaves its slots as they were.
    auto& board = LotteryHeroData();
    board.set_tableid(row.id);
    board.mutable_list()->Assign(slots.begin(), slots.end());
}

void HeroLotteryModel::StartTimerCountDown() {
    // A refresh can come while the timer still runs; without this the old one would go on as well.
    TimerMgr::Stop(LotteryRefreshId);
    LotteryRefreshId = TimerMgr::StartTimerWithTimestamp(LotteryHeroData().refreshtime(),
                                                         [](const std::any&) { CheckToRefreshLotteryData(); });
}

}
