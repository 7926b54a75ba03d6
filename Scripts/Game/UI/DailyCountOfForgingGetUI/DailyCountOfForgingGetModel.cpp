/*
 * Counts how often the player has taken the daily gift in each of three ways, and hands it out.
 * The used counts lie in the player's game data, keyed by the number of the BuyType; what is left
 * is worked out afresh from the limits. Buy checks the count and takes the price or asks for an
 * advert, then Issue books the use, grants the reward and raises the event. The same event is
 * raised when a limit may have moved or a new day begins.
 */
#include "Scripts/Game/UI/DailyCountOfForgingGetUI/DailyCountOfForgingGetModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/TableMgr/MapRows.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "Scripts/Game/PlayerData/ChapterModel.h"
#include "Scripts/Game/PlayerData/PayMallModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/PlayerData/Rewards.h"
#include "Scripts/Game/SDK/AdsModel.h"
#include "Scripts/Game/Util/ConstValue.h"
#include "Scripts/Game/Util/RowOf.h"

#include <gameNetworkData.pb.h>

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(DailyCountOfForgingGetModel)

static int& UsedToday(BuyType type) {
    // operator[] of a protobuf map adds a missing key with 0, so a type not used yet reads as 0.
    // The reference lets Issue count up in place.
    return (*PlayerModel::GameData().mutable_dailytiredbuycount())[static_cast<int>(type)];
}

void DailyCountOfForgingGetModel::Initialize() {
    DailyModel::Initialize();
    // The VIP level enters only into the limit for Price, the chapter into those for Ad and Price.
    PayMallModel::OnVipLevelChanged.Add([](int, int) { TellLeftCount(BuyType::Price); });
    PlayerModel::AddTypeOfPlayerAttributeChangedListener(gameNetworkData::chapterId, [](int64_t, int64_t) {
        TellLeftCount(BuyType::Ad);
        TellLeftCount(BuyType::Price);
    });
}

// An empty map is enough, as UsedToday reads each missing type as 0.
void DailyCountOfForgingGetModel::ResetDay() { PlayerModel::GameData().clear_dailytiredbuycount(); }

void DailyCountOfForgingGetModel::OnNewDay() {
    for (BuyType type : {BuyType::Free, BuyType::Ad, BuyType::Price}) TellLeftCount(type);
}

const ChapterTableData& DailyCountOfForgingGetModel::Chapter() {
    return RowOf<ChapterTableData>(ChapterModel::CurrentLevel()->chapter);
}

const std::vector<Article>& DailyCountOfForgingGetModel::GetReward() { return Chapter().dailyGiftReward; }
Article DailyCountOfForgingGetModel::GetPrice() { return Chapter().dailyGiftPrice.at(0); }

// ---- how often ----

int DailyCountOfForgingGetModel::GetBuyTypeMaxCount(BuyType type) {
    if (type == BuyType::Free) return ConstValue(2009);
    const int ofChapter = Chapter().dailyGiftRewardAdBuyLimit;
    // If the chapter allows 3 and the VIP row 2, adverts get 3 and purchases 3 + 2 = 5.
    return type == BuyType::Ad ? ofChapter
                               : ofChapter + PayMallModel::Row(PayMallModel::VipLevel()).battleOutEnergyGiftBuyLimit;
}

int DailyCountOfForgingGetModel::GetBuyTypeLeftCount(BuyType type) {
    return GetBuyTypeMaxCount(type) - UsedToday(type);
}

void DailyCountOfForgingGetModel::TellLeftCount(BuyType type) {
    OnBuyTypeLeftCountChanged.Raise(type, GetBuyTypeLeftCount(type));
}

// ---- taking it ----

void DailyCountOfForgingGetModel::Buy(BuyType type) {
    // The limits can change during the day, so the count left may also be below zero.
    if (GetBuyTypeLeftCount(type) <= 0) return;
    const std::vector<Article>& reward = GetReward();
    // The callback keeps its own copy of the reward, so the player gets what was on offer when the
    // advert was chosen, even if the chapter changes meanwhile.
    if (type == BuyType::Ad) return AdsModel::UserChoseToWatchAd([reward] { Issue(BuyType::Ad, reward); });
    if (type == BuyType::Price) {
        const Article price = GetPrice();
        if (!PlayerModel::PlayerAttributeGreaterThan(price.id, price.count)) return;
        PlayerModel::ModifyPlayerAttribute(price.id, -price.count);
    }
    Issue(type, reward);
}

void DailyCountOfForgingGetModel::Issue(BuyType type, const std::vector<Article>& reward) {
    // Counted before the event is raised, so that listeners who ask for the count left get the new
    // one.
    UsedToday(type)++;
    Rewards::Grant(reward);
    TellLeftCount(type);
}

}
