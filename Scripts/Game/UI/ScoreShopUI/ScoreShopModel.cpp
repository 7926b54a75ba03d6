/*
 * Keeps the offers of each shop group in the player's data, draws them anew when their time is up
 * and sells them. At the start InitializeGameData tidies each record and sets its alarm; when that
 * rings, a new draw, the next alarm and the event for the list follow in this order.
 * RequestBuyItem looks for the offer in the current draw, as the caller's copy may be older.
 */
#include "Scripts/Game/UI/ScoreShopUI/ScoreShopModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Util/GameLink.h"
#include "Protocol/Collections.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/Rewards.h"
#include "Scripts/Game/Util/Alarm.h"
#include "Scripts/Game/Util/ConstValue.h"
#include "Scripts/Game/Util/DrawByWeight.h"
#include "Scripts/Game/Util/RowOf.h"

#include <algorithm>
#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(ScoreShopModel)

constexpr int groups[] = {1, 2};

// The index is the group minus 1, so group numbers have to run from 1 without gaps.
static Alarm nextDraw[std::size(groups)];

// A group without a record gets an empty one, whose refresh time of 0 makes InitializeGameData
// draw at once.
static ScoreShopModel::Group& Record(int group) { return (*PlayerModel::GameData().mutable_bonushopdata())[group]; }
const ScoreShopModel::Group& ScoreShopModel::GroupData(int group) { return Record(group); }

// 701 and 702 are the periods, 703 and 704 the counts; a group 3 would read 703, the count of
// group 1, as its period.
static int Period(int group) { return ConstValue(700 + group); }  // seconds
static int OfferCount(int group) { return ConstValue(702 + group); }

void ScoreShopModel::InitializeGameData() {
    const int64_t now = TimerMgr::TimestampSecond();
    for (int group : groups) {
        Group& record = Record(group);
        // Row needs the table row of each offer, so offers whose row is gone are dropped first.
        Protocol::RemoveIf(*record.mutable_shopdatalist(), [](const Offer& offer) {
            return !TableDataMgr::GetSingle<BonusPointShopTableData>(offer.shopid());
        });
        if (now >= record.nextrefreshtime()) CreateBonusPointShopGroupData(group);
        // Later only if the clock was ahead.
        record.set_nextrefreshtime(std::min(record.nextrefreshtime(), now + Period(group)));
        StartTimerCount(group);
    }
}

// ---- drawing ----

void ScoreShopModel::StartTimerCount(int group) {
    nextDraw[group - 1].Set(Record(group).nextrefreshtime(), [group] {
        // The draw comes first, as it writes the time that the next alarm is set to.
        CreateBonusPointShopGroupData(group);
        StartTimerCount(group);
        Event_RefreshScoreShopList.Raise(group);
    });
}

void ScoreShopModel::CreateBonusPointShopGroupData(int group) {
    std::vector<const BonusPointShopTableData*> candidates;
    for (const auto* row : TableDataMgr::GetAll<BonusPointShopTableData>())
        if (row->refreshGroup == group) candidates.push_back(row);

    Group& record = Record(group);
    // This drops the purchase counts with the offers, so what is drawn again can be bought up to
    // its limit.
    record.Clear();
    record.set_refreshtype(group);
    record.set_nextrefreshtime(TimerMgr::TimestampSecond() + Period(group));
    for (int i = 0; i < OfferCount(group); i++) {
        const auto drawn = DrawByWeight(candidates, &BonusPointShopTableData::weight);
        if (drawn == candidates.end()) continue;
        const Article goods = (*drawn)->goods.value();
        Offer& offer = *record.add_shopdatalist();
        offer.set_shopid((*drawn)->id);
        offer.set_itemid(TableDataMgr::CalculateSpecialOutput(goods.id, goods.count).id);
        // A drawn row leaves the candidates, so no row is offered twice in one draw.
        candidates.erase(drawn);
    }
}

// ---- selling ----

const BonusPointShopTableData& ScoreShopModel::Row(const Offer& offer) {
    return RowOf<BonusPointShopTableData>(offer.shopid());
}

int ScoreShopModel::LeftCount(const Offer& offer) { return Row(offer).buyLimit - offer.purchasesnum(); }

void ScoreShopModel::RequestBuyItem(const Offer& shown) {
    const auto& row = Row(shown);
    auto& offers = *Record(row.refreshGroup).mutable_shopdatalist();
    // The same row may be drawn again with another item, so both ids have to match.
    const auto offer = std::ranges::find_if(offers, [&](const Offer& current) {
        return current.shopid() == shown.shopid() && current.itemid() == shown.itemid() && LeftCount(current) > 0;
    });
    if (offer == offers.end()) return GameLink::ShowToast(Texts::noExchangesLeft);
    offer->set_purchasesnum(offer->purchasesnum() + 1);
    PlayerModel::ModifyPlayerAttribute(row.price->id, -row.price->count);
    const Article goods{shown.itemid(), row.goods->count};
    // Asked before AddRewards, after which a hero just bought would count as owned too.
    const bool arePieces = HeroModel::IsOwned(HeroModel::GetHeroDataById(goods.id));
    PlayerModel::AddRewards({goods});
    if (arePieces) Rewards::Event_Granted.Raise({goods});  // a new hero has a screen of its own
    Event_BuyItemSucceed.Raise();
}

}
