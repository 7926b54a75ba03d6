/*
 * Turns the state of gifts, passes and purchases into numbers that other code can count on, with
 * each class registered under Counters. All but one of the counters hand Follow a function that
 * works out the number afresh from the models, together with the events after which it may differ,
 * so they keep no tally of their own. FirstGiftViewedCounter instead writes its count directly
 * from a UI event. When a count function starts to read another source, the event of that source
 * belongs in the same Follow call, or the number can go stale.
 */
#include "OrbFramework/Module/TableMgr/OfferRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/PlayerData/FirstGiftUIModel.h"
#include "Scripts/Game/PlayerData/MonthCardNewModel.h"
#include "Scripts/Game/PlayerData/PayMallModel.h"
#include "Scripts/Game/TriggerSystem/Counters/CounterBases.h"
#include "Scripts/Game/UI/DailyCountOfForgingGetUI/DailyCountOfForgingGetModel.h"
#include "Scripts/Game/UI/FirstGiftUI/FirstGiftUICtrl.h"
#include "Scripts/Game/UI/LevelPassUI/LevelPassModel.h"
#include "Scripts/Game/UI/PassUI/PassModel.h"
#include "Scripts/Game/UI/PurchaseGiftUI/PurchaseGiftModel.h"
#include "Scripts/Game/UI/RecommendGiftUI/CumulativeRechargeGiftModel.h"
#include "Scripts/Game/UI/RecommendGiftUI/RecommendedGiftModel.h"

#include <algorithm>

namespace Game {

namespace {

int64_t CountAvailable(const std::vector<RewardStatus>& statuses) {
    // Only entries equal to Available count: two of them among five statuses give 2, and an empty
    // list gives 0.
    return std::ranges::count(statuses, RewardStatus::Available);
}

class VipFreeGiftCounter : public NoneParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override {
        Follow(counted, &PayMallModel::HasVipFreeGift, PayMallModel::OnVipGiftStatusChanged);
    }
};
REGISTER_CLASS(Counters, VipFreeGiftCounter)

// Up to 2: the gift of every player, and that of the card.
class MonthCardGiftCounter : public NoneParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override {
        // The two answers are added, not joined with ||, so both gifts waiting give 2 and one
        // gives 1. Each gift has its own event, and both events are needed.
        Follow(
            counted, [] { return MonthCardNewModel::CanTakeFreeGift() + MonthCardNewModel::CanTakeGift(); },
            MonthCardNewModel::OnFreeGiftStatusChanged, MonthCardNewModel::OnGiftStatusChanged);
    }
};
REGISTER_CLASS(Counters, MonthCardGiftCounter)

// 1 while there are pushed gifts that the player hasn't seen.
class NewRecommendedGiftCounter : public NoneParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override {
        // One event covers gifts that arrive and the other covers the player looking at them;
        // without the second, the 1 could stay after the gifts were seen.
        Follow(counted, &RecommendedGiftModel::HasNewGifts, RecommendedGiftModel::OnPushGift,
               RecommendedGiftModel::OnViewGifts);
    }
};
REGISTER_CLASS(Counters, NewRecommendedGiftCounter)

// The same, and 1 while a gift for what was paid waits beside them.
class PackNewsCounter : public NoneParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override {
        // The || keeps the result at 0 or 1, however many of the three sources have something.
        // HasAvailable is asked with both values of its flag, so a gift of either sort is enough.
        const auto hasNews = [] {
            return RecommendedGiftModel::HasNewGifts() || CumulativeRechargeGiftModel::HasAvailable(true) ||
                   CumulativeRechargeGiftModel::HasAvailable(false);
        };
        Follow(counted, hasNews, RecommendedGiftModel::OnPushGift, RecommendedGiftModel::OnViewGifts,
               CumulativeRechargeGiftModel::OnGiftStatusChanged, PayMallModel::OnRechargeChanged);
    }
};
REGISTER_CLASS(Counters, PackNewsCounter)

// 1 while the first gift is for sale.
class HasFirstGiftCounter : public NoneParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override {
        Follow(
            counted, [] { return !FirstGiftUIModel::IsFirstGiftPurchased(); }, FirstGiftUIModel::OnFirstGiftPurchased);
    }
};
REGISTER_CLASS(Counters, HasFirstGiftCounter)

// 1 until the offer of the first gift is opened.
class FirstGiftViewedCounter : public NoneParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override {
        // Each binding starts at 1 again, since nothing here asks whether the offer was opened
        // earlier.
        counted.SetCount(1);
        // The event passes views of every kind, so the cast picks out the one that matters and a
        // null result leaves the count alone. The handler holds counted by reference, so counted
        // must live as long as the subscription does.
        OrbFramework::UIMgr::Event_UIShow.Add(&counted, [&counted](OrbFramework::UIBase& view) {
            if (dynamic_cast<FirstGiftUICtrl*>(&view)) counted.SetCount(0);
        });
    }
};
REGISTER_CLASS(Counters, FirstGiftViewedCounter)

// Gifts to take on a track of the level pass, or on all.
class LevelPassAvailableCounter : public IntParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override {
        Follow(
            counted,
            [wanted = FirstParam()] {
                int64_t count = 0;
                // Visits each column of the three tracks and adds the rewards to take where the
                // track fits. A parameter of 0 lets all tracks through; otherwise it must equal
                // the enum value of the track. With 2 rewards waiting in one column and 1 in
                // another of the same track, that track adds 3.
                for (auto track : {LevelPassType::HeroPass, LevelPassType::DiamondPass, LevelPassType::EquipPass})
                    for (PassPurchaseType column : PassRewards::columns)
                        if (wanted == 0 || wanted == static_cast<int>(track))
                            count += CountAvailable(LevelPassModel::GetTypeOfRewardStatus(track, column));
                return count;
            },
            LevelPassModel::OnRewardStatusChanged);
    }
};
REGISTER_CLASS(Counters, LevelPassAvailableCounter)

// Rows of the growth pass with gifts to take.
class PassAvailableCounter : public NoneParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override {
        const auto count = [] {
            // Counts rows, not rewards: any_of stops at the first column with something to take,
            // so a row with two waiting columns still adds 1.
            return std::ranges::count_if(
                OrbFramework::TableDataMgr::GetAll<OrbFramework::GrowthFundTableData>(), [](const auto* row) {
                    return std::ranges::any_of(PassRewards::columns, [row](PassPurchaseType column) {
                        return PassModel::GetRewardStatus(row->id, column) == RewardStatus::Available;
                    });
                });
        };
        Follow(counted, count, PassModel::OnPassRewardStatusChanged);
    }
};
REGISTER_CLASS(Counters, PassAvailableCounter)

// Today's gifts of the chapter that cost nothing.
class ChapterFreeGiftCounter : public NoneParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override {
        Follow(
            counted, [] { return DailyCountOfForgingGetModel::GetBuyTypeLeftCount(BuyType::Free); },
            DailyCountOfForgingGetModel::OnBuyTypeLeftCountChanged);
    }
};
REGISTER_CLASS(Counters, ChapterFreeGiftCounter)

// Gifts to take of a first top-up, by its place among them, or of all.
class PurchaseGiftAvailableCounter : public IntParamsCounter {
public:
    void BindCounter(IBeCounted& counted) override {
        Follow(
            counted,
            [wanted = INTParams] {
                // The parameter is a place in this list that starts at 0, so 0 is a real choice
                // here: {0} counts the first offer, {1} the second, and only an empty parameter
                // list means all. That is why the whole list is captured and not a single number.
                const auto offers = PurchaseGiftModel::GetAllPurchaseTypes();
                int64_t count = 0;
                // cmp_equal compares the signed parameter with the unsigned index by value, so a
                // negative place matches nothing, and a place past the end gives 0.
                for (size_t i = 0; i < offers.size(); i++)
                    if (wanted.empty() || std::cmp_equal(wanted.front(), i))
                        count += CountAvailable(PurchaseGiftModel::GetPurchaseOfRewardStatus(offers[i]->id));
                return count;
            },
            PurchaseGiftModel::OnRewardStatusChanged);
    }
};
REGISTER_CLASS(Counters, PurchaseGiftAvailableCounter)

}

}
