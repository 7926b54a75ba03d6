/*
 * Keeps the gifts on offer in step with the tables, the save, timers and triggers. A push trigger
 * leads to PushGift, which adds the gift, saves the list and raises the events; AddGift arms the
 * timer that ends in DeleteGift and the trigger that ends in ShowGift. A purchase for goods is
 * settled inside Buy, one for money later in GrantPurchase, and CountPurchase counts both. The
 * state is static, and InitializeGameData fills it from the player's data.
 */
#include "Scripts/Game/UI/RecommendGiftUI/RecommendedGiftModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Util/GameLink.h"
#include "OrbFramework/Util/RandomUtil.h"
#include "Scripts/Game/PlayerData/BuySuppliesModel.h"
#include "Scripts/Game/PlayerData/MonthCardNewModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/Rewards.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"
#include "Scripts/Game/Util/RowOf.h"
#include "Scripts/Game/Util/TriggerSystemUtil.h"

#include <algorithm>
#include <gameNetworkData.pb.h>
#include <recharge.pb.h>
#include <utility>

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(RecommendedGiftModel)

constexpr int monthCardGift = 6;  // its first reward is a number of days

void RecommendedGiftModel::Initialize() {
    // Buy only starts a purchase for money; its goods and its count come through this event.
    PurchaseMgr::Event_PurchaseCompleted.AddFor(recharge::RecommendGift, &RecommendedGiftModel::GrantPurchase);
}

// The lists start empty, so that a second call does not add the saved gifts twice. Saved gifts are
// loaded before the triggers are bound, so that PushGift finds them and refuses to push the same
// row again.
void RecommendedGiftModel::InitializeGameData() {
    pushTriggers.clear();
    gifts.clear();
    ShowedGifts.clear();
    LoadSavedData();
    BindPushTriggers();
}

// ---- what is on offer ----

static auto& LastPushTimes() { return *PlayerModel::GameData().mutable_recommendedgifttypelastpushtime(); }

// A duration of 600 at time 1000 gives 1600; never is passed on as it is.
static int64_t ExpirationFromNow(const RecommendedGiftModel::GiftType& type) {
    return type.duration == RecommendedGift::never ? RecommendedGift::never
                                                   : TimerMgr::TimestampSecond() + int64_t{type.duration};
}

// Times that lie further ahead than they can were saved while the clock was ahead. Gifts that the tables no longer know
// are over.
void RecommendedGiftModel::LoadSavedData() {
    const int64_t now = TimerMgr::TimestampSecond();
    // A push time left ahead of the clock would make the elapsed time in PushGift negative and
    // block the kind until the clock caught up.
    for (auto& [type, time] : LastPushTimes()) time = std::min(time, now);
    for (const auto& saved : PlayerModel::GameData().recommendedgiftdata()) {
        const auto* row = TableDataMgr::GetSingle<RecommendGiftTableData>(saved.recommendgiftid());
        const auto* type = row ? TableDataMgr::GetSingle<RecommendGiftTypeTableData>(row->type) : nullptr;
        // Never is -1 and so lies before any now; without this test such gifts would be dropped as
        // expired.
        const bool isExpiring = saved.expirationtime() != RecommendedGift::never;
        if (!type || (isExpiring && saved.expirationtime() <= now)) continue;
        const int64_t latest = ExpirationFromNow(*type);
        // With a duration of 600 at time 1000, a saved 5000 is cut to 1600, while 1300 stays.
        const bool isTooFar = latest != RecommendedGift::never && saved.expirationtime() > latest;
        AddGift(*row, isTooFar ? latest : saved.expirationtime());
    }
    // Saved only after the loop, because UpdateSaveData clears the very list that the loop reads.
    UpdateSaveData();
}

void RecommendedGiftModel::BindPushTriggers() {
    for (const auto* row : TableDataMgr::GetAll<RecommendGiftTableData>()) {
        const auto& type = RowOf<RecommendGiftTypeTableData>(row->type);
        if (auto trigger = TriggerSystemUtil::GetTriggerByTableConfig(type.pushTrigger, row->pushTriggerParams))
            pushTriggers.push_back(
                TriggerSystem::BindTrigger(row, {trigger}, [](const auto* pushed) { PushGift(*pushed); }));
    }
}

std::vector<RecommendedGiftRef> RecommendedGiftModel::GetRecommendedGifts(int giftType) {
    std::vector<Gift> ofType;
    std::ranges::copy_if(gifts, std::back_inserter(ofType),
                         [giftType](const Gift& gift) { return gift->TypeTableData.id == giftType; });
    return ofType;
}

std::vector<const RecommendGiftTypeTableData*> RecommendedGiftModel::AvailableRecommendGiftTypes() {
    std::vector<const GiftType*> types;
    for (const auto* type : TableDataMgr::GetAll<RecommendGiftTypeTableData>())
        if (!GetRecommendedGifts(type->id).empty()) types.push_back(type);
    return types;
}

RecommendedGiftRef RecommendedGiftModel::FindGift(int rowId) {
    auto found = std::ranges::find_if(gifts, [rowId](const Gift& gift) { return gift->TableData.id == rowId; });
    return found == gifts.end() ? nullptr : *found;
}

// ---- they come and go ----

void RecommendedGiftModel::PushGift(const GiftRow& row) {
    const auto& type = RowOf<RecommendGiftTypeTableData>(row.type);
    const int64_t now = TimerMgr::TimestampSecond();
    int64_t& lastPushTime = LastPushTimes()[type.id];
    // With an interval of 3600 and a last push at 1000, a push at 4000 is refused and one at 4600
    // goes through.
    if (FindGift(row.id) || static_cast<double>(now - lastPushTime) < type.pushInterval) return;
    lastPushTime = now;
    PlayerModel::GameData().set_hasnewgifts(true);
    const Gift gift = AddGift(row, ExpirationFromNow(type));
    UpdateSaveData();
    OnPushGift.Raise(gift);
    OnGiftsChanged.Raise(type.id);
}

RecommendedGiftRef RecommendedGiftModel::AddGift(const GiftRow& row, int64_t expirationTime) {
    const auto& type = RowOf<RecommendGiftTypeTableData>(row.type);
    // The gift refers to both table rows and does not copy them, so they have to outlive it.
    const Gift gift(new RecommendedGift{type, row, expirationTime});
    gifts.push_back(gift);
    // Weak, so that neither the timer nor the trigger, which the gift itself owns, keeps a deleted
    // gift alive.
    const std::weak_ptr<RecommendedGift> current = gift;
    if (gift->IsExpiring())
        gift->ExpirationTimerId = TimerMgr::StartTimerWithTimestamp(expirationTime, [current](const std::any&) {
            if (const Gift expired = current.lock()) DeleteGift(expired);
        });
    if (type.showTrigger.empty()) return gift;
    if (auto trigger = TriggerSystemUtil::GetTriggerByTableConfig(type.showTrigger, row.showTriggerParams))
        gift->ShowTrigger = TriggerSystem::BindTrigger(current, {trigger}, [](const auto& shown) {
            if (const Gift ready = shown.lock()) ShowGift(ready);
        });
    return gift;
}

void RecommendedGiftModel::DeleteGift(const Gift& gift) {
    // A gift that is gone already causes no second save or event. The caller has to hold a pointer
    // of its own, as the gift is still read after the list has let go of it.
    if (std::erase(gifts, gift) == 0) return;
    TimerMgr::Stop(gift->ExpirationTimerId);
    gift->ShowTrigger.clear();
    UpdateSaveData();
    OnGiftsChanged.Raise(gift->TypeTableData.id);
}

void RecommendedGiftModel::UpdateSaveData() {
    auto& saved = *PlayerModel::GameData().mutable_recommendedgiftdata();
    saved.Clear();
    for (const Gift& gift : gifts) {
        auto& record = *saved.Add();
        record.set_recommendgiftid(gift->TableData.id);
        record.set_expirationtime(gift->ExpirationTime);
    }
}

// ---- the player sees them ----

bool RecommendedGiftModel::HasNewGifts() { return PlayerModel::GameData().hasnewgifts(); }

void RecommendedGiftModel::ViewGifts() {
    PlayerModel::GameData().set_hasnewgifts(false);
    OnViewGifts.Raise();
}

// One that waits already comes to the front.
void RecommendedGiftModel::ShowGift(const Gift& gift) {
    const Gift shown = gift;  // it may be an element of the list
    std::erase(ShowedGifts, shown);
    ShowedGifts.push_back(shown);
}

// Each kind of gift says how many greet the player.
bool RecommendedGiftModel::ChooseAtLogin() {
    // The order is that of the numbers in loginShow: 1 is by chance, 2 the first, 3 all.
    enum { None, ByChance, First, All };
    if (std::exchange(isLoginShown, true)) return false;
    for (const auto* type : AvailableRecommendGiftTypes()) {
        auto offers = GetRecommendedGifts(type->id);
        // The lowest number comes first; among equals the stable sort keeps the oldest in front.
        // The list is not empty, as the kinds come from AvailableRecommendGiftTypes.
        std::ranges::stable_sort(offers, {}, [](const Gift& gift) { return gift->TableData.priorty; });
        if (type->loginShow == ByChance) ShowGift(RandomUtil::OneOf(offers));
        if (type->loginShow == First) ShowGift(offers.front());
        if (type->loginShow == All) std::ranges::for_each(offers, &RecommendedGiftModel::ShowGift);
    }
    return !ShowedGifts.empty();
}

RecommendedGiftRef RecommendedGiftModel::MonthCardGift() {
    const auto offers = GetRecommendedGifts(monthCardGift);
    return offers.empty() ? nullptr : offers.front();
}

// ---- the player buys ----

void RecommendedGiftModel::Buy(Gift gift) {
    const GiftRow& row = gift->TableData;
    if (gift->LeftBuyCount() < 1) return GameLink::ShowToast(Texts::purchaseLimitReached);
    if (gift->NeedPurchase()) return PurchaseMgr::Purchase(recharge::RecommendGift, row.purchaseId);
    const Article price = row.price.at(0);
    if (!PlayerModel::PlayerAttributeGreaterThan(price.id, price.count)) return;
    BuySuppliesModel::BuySupplies(price, row.giftReward);
    CountPurchase(gift);
}

void RecommendedGiftModel::CountPurchase(const Gift& gift) {
    gift->BuyCount++;
    // With a limit of 1 the first purchase leaves 0 and ends the offer. DeleteGift raises the
    // event itself, so it is raised here only for a gift that stays.
    gift->LeftBuyCount() < 1 ? DeleteGift(gift) : OnGiftsChanged.Raise(gift->TypeTableData.id);
}

// What was paid for is granted, also when the offer has ended meanwhile. Of several gifts with the same price, it was
// the one on offer.
void RecommendedGiftModel::GrantPurchase(const PurchaseTableData& offer) {
    const GiftRow* sold = nullptr;
    Gift current;
    for (const auto* row : TableDataMgr::GetAll<RecommendGiftTableData>()) {
        if (row->purchaseId != offer.id || current) continue;
        current = FindGift(row->id);
        // If rows A, B and C share the price and only C is on offer, A is taken first and C then
        // replaces it; if none is, A stays.
        if (current || !sold) sold = row;
    }
    if (!sold) return Rewards::Grant(offer.reward);  // a pack that an event sells
    if (sold->type == monthCardGift) {
        MonthCardNewModel::IncreaseMonthlyCardTime(static_cast<int>(sold->giftReward.at(0).count));
        // Rewards::Grant is not called on this path, so the event has to be raised here.
        Rewards::Event_Granted.Raise(sold->giftReward);
    } else {
        Rewards::Grant(sold->giftReward);
    }
    if (current) CountPurchase(current);
}

}
