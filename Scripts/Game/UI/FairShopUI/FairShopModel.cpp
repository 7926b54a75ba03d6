/*
 * Keeps the market's slots in the player's record, draws them anew and sells from them. Loading
 * drops slots without a table row, draws if the time is up and sets an alarm for the next draw;
 * the alarm and a paid refresh both go through RefreshtFairShopData, which sets the alarm again.
 * Purchases come with a copy of the slot as it was shown, which is matched against the current
 * list. Events tell the screen about sales and new draws.
 */
#include "Scripts/Game/UI/FairShopUI/FairShopModel.h"

#include "Engine/Core/Log.h"
#include "Engine/Run/Random.h"
#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Util/GameLink.h"
#include "Protocol/Collections.h"
#include "Scripts/Game/PlayerData/BuySuppliesModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/Rewards.h"
#include "Scripts/Game/Util/Alarm.h"
#include "Scripts/Game/Util/ConstValue.h"
#include "Scripts/Game/Util/RowOf.h"

#include <algorithm>
#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(FairShopModel)

constexpr int refreshPeriod = 1800;  // seconds

static Alarm nextDraw;

static gameNetworkData::FairShopData& Record() { return *PlayerModel::GameData().mutable_fairshopdata(); }
const gameNetworkData::FairShopData& FairShopModel::shopData() { return Record(); }

// Stale slots must go first, since Row looks up the table row of each slot that is left. With now
// at 10000, a stored time of 9000 causes a draw and becomes 11800, while one of 50000 keeps its
// goods but is cut to 11800.
void FairShopModel::InitializeGameData() {
    Protocol::RemoveIf(*Record().mutable_list(),
                       [](const Slot& slot) { return !TableDataMgr::GetSingle<FairShopTableData>(slot.tableid()); });
    const int64_t now = TimerMgr::TimestampSecond();
    if (now >= Record().refreshtime()) {
        Engine::Log::Info("请求刷新坊市数据");
        CreateShopItems();
    }
    // Later only if the clock was ahead.
    Record().set_refreshtime(std::min(Record().refreshtime(), now + refreshPeriod));
    Engine::Log::Info("开启倒计时");
    StartTimerCountDown();
}

// ---- drawing ----

static const FairShopTableData* DrawRow(int group) {
    std::vector<const FairShopTableData*> candidates;
    for (const auto* row : TableDataMgr::GetAll<FairShopTableData>())
        if (row->refreshGroup == group) candidates.push_back(row);
    // The number is used only if there are candidates; a group without rows gives null.
    const int drawn = Engine::Random::Range(0, static_cast<int>(candidates.size()));
    return candidates.empty() ? nullptr : candidates[static_cast<size_t>(drawn)];
}

static Article Goods(const FairShopTableData& row) {
    const Article goods = row.goods.value();
    // An id found in the special output table stands for a draw, which is made here once. The slot
    // stores its result, so what is shown is also what is sold.
    const bool isDrawn = TableDataMgr::GetSingle<SpecialOutputTableData>(goods.id) != nullptr;
    return isDrawn ? TableDataMgr::CalculateSpecialOutput(goods.id, goods.count) : goods;
}

void FairShopModel::CreateShopItems() {
    constexpr int groups = 9;
    Record().clear_list();
    for (int group = 1; group <= groups; group++) {
        const auto* row = DrawRow(group);
        if (!row) continue;
        const Article goods = Goods(*row);
        Slot& slot = *Record().add_list();
        // The group, from 1 to 9, is also the stall's place on the screen. A group that drew
        // nothing leaves a gap, so an index in the list is no substitute for the field.
        slot.set_field(group);
        slot.set_tableid(row->id);
        slot.set_itemid(goods.id);
        slot.set_itemcount(static_cast<int>(goods.count));
    }
    Record().set_refreshtime(TimerMgr::TimestampSecond() + refreshPeriod);
}

void FairShopModel::StartTimerCountDown() {
    // The alarm's draw costs 0, so no banknotes are taken.
    nextDraw.Set(Record().refreshtime(), [] { RefreshtFairShopData(0); });
}

int FairShopModel::refreshPrice() { return ConstValue(705); }

// CreateShopItems also moves the refresh time on, so it must come before the alarm is set, or the
// alarm would get the old time. The event comes last, when goods, banknotes and time are all up to
// date.
void FairShopModel::RefreshtFairShopData(int costValue) {
    CreateShopItems();
    if (costValue != 0) PlayerModel::ModifyPlayerAttribute(gameNetworkData::Banknote, -costValue);
    StartTimerCountDown();
    Event_RefrshtFairShopGoodsDataSucceed.Raise();
}

// ---- selling ----

const FairShopTableData& FairShopModel::Row(const Slot& slot) { return RowOf<FairShopTableData>(slot.tableid()); }

// The limit counts per draw, because a new draw clears the list and its counts. With a limit of 2,
// counts 0 and 1 are on sale and 2 is sold out.
bool FairShopModel::IsSoldOut(const Slot& slot) { return slot.boughtcount() >= Row(slot).buyLimit; }

// The item is compared as well as the row, because a row with special output can yield another
// item in the next draw. The pointer leads into the record and must not be kept across a draw.
FairShopModel::Slot* FairShopModel::FindOnSale(const Slot& shown) {
    auto& slots = *Record().mutable_list();
    const auto found = std::ranges::find_if(slots, [&](const Slot& slot) {
        return slot.tableid() == shown.tableid() && slot.itemid() == shown.itemid() && !IsSoldOut(slot);
    });
    return found == slots.end() ? nullptr : &*found;
}

void FairShopModel::RequestBuyItem(const Slot& shown) {
    const auto& row = Row(shown);
    const std::vector<Article> goods{{shown.itemid(), shown.itemcount()}};
    Slot* slot = FindOnSale(shown);
    // An advert can't be given back: who has watched it gets the goods all the same.
    if (!slot && !row.adBuy) return GameLink::ShowToast(Texts::soldOut);
    // There is no slot to count on when an advert outlasted its goods; the grant below uses the
    // shown copy and needs none.
    if (slot) slot->set_boughtcount(slot->boughtcount() + 1);
    row.adBuy ? Rewards::Grant(goods) : BuySuppliesModel::BuySupplies(row.price.value(), goods);
    Event_BuyItemSucceed.Raise();
}

}
