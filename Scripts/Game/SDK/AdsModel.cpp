/*
 * Leads a player from choosing an advert to the reward. The reward travels as a function: it runs
 * at once with the month card, waits in afterOffer while the card is offered, or waits in
 * adsCallback while the advert plays. The day's count of choices lies in the player's saved data.
 */
#include "Scripts/Game/SDK/AdsModel.h"

#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/TableMgr/Texts.h"
#include "OrbFramework/Util/GameLink.h"
#include "Scripts/Game/PlayerData/MonthCardNewModel.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/SDK/MWKestrelCallNative.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"
#include "Scripts/Game/Util/ConstValue.h"

#include <gameNetworkData.pb.h>
#include <utility>

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(AdsModel)

static gameNetworkData::ActivityGiftPushCounter& Counter() {
    return *PlayerModel::GameData().mutable_activitygiftpushcounter();
}

// Whoever played before may have left while the offer was being paid.
void AdsModel::InitializeGameData() {
    DailyModel::InitializeGameData();
    // adsCallback isn't dropped here; its reward compares the user id itself before it pays.
    afterOffer = nullptr;
}

void AdsModel::ResetDay() {
    Counter().set_todaychoosewatchtime(0);
    battleLoseRecoverCount = 0;
}

int AdsModel::BattleLoseRecoverRemainCount() { return ConstValue(2401) - battleLoseRecoverCount; }

void AdsModel::UserChoseToWatchAd(std::function<void()> reward) {
    constexpr int choiceWithOffer = 2;
    if (MonthCardNewModel::InStatus()) return reward();
    Counter().set_todaychoosewatchtime(Counter().todaychoosewatchtime() + 1);
    // The first choice makes the count 1 and plays, the second makes it 2 and brings the offer,
    // the third plays again.
    if (Counter().todaychoosewatchtime() != choiceWithOffer) return PlayAd(std::move(reward));
    afterOffer = std::move(reward);
    Event_MonthCardOffered.Raise();
}

void AdsModel::GoOnAfterOffer() {
    // Emptied before use, so that closing the offer twice can't give the reward twice.
    auto reward = std::exchange(afterOffer, nullptr);
    if (!reward) return;
    MonthCardNewModel::InStatus() ? reward() : PlayAd(std::move(reward));
}

void AdsModel::PlayAd(std::function<void()> reward) {
    // Without a ready advert the reward is dropped, and the player has to choose again once one
    // has loaded.
    if (!MWKestrelCallNative::ReadyAds()) {
        GameLink::ShowToast(Texts::noAdReady);
        return MWKestrelCallNative::LoadAds();
    }
    const int viewer = PlayerModel::AccountData().userid();
    adsCallback = [reward = std::move(reward), viewer] {
        if (PlayerModel::AccountData().userid() == viewer) reward();
    };
    // Set before the advert starts, so that the message that ends it finds the flag and clears it.
    PurchaseMgr::Purchasing = true;
    MWKestrelCallNative::PlayAds();
}

// An advert that was closed early keeps its reward: should it still come, it pays.
void AdsModel::AdsRewardCallback() {
    // Taken out first, so that a repeated message from the phone pays nothing more.
    auto reward = std::exchange(adsCallback, nullptr);
    if (!reward) return;
    PurchaseMgr::Purchasing = false;
    reward();
}

}
