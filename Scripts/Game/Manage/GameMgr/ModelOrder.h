#pragma once

#include <string_view>

namespace Game {

// The order in which models are led through their life. A new model goes to the end, unless another needs it earlier.
inline constexpr std::string_view modelOrder[] = {
    "PlayerModel",
    "AdventureModel",
    "NoviceGuideMgr",
    "NoviceModel",
    "HeroModel",
    "PurchaseMgr",
    "AdsModel",
    "TaskModel",
    "ActivityNewModel",
    "BabelTowerModel",
    "TowerModel",
    "BulletinModel",
    "FatigueModel",
    "CumulativeRechargeLotteryModel",
    "DailyCountOfForgingGetModel",
    "FairShopModel",
    "FirstGiftUIModel",
    "ForgeActivityModel",
    "GiftUIModel",
    "HeroPackModel",
    "HeroLotteryModel",
    "HeroRecruitmentModel",
    "HuntListModel",
    "LevelPassModel",
    "ChapterModel",
    "EquipChestModel",
    "EquipModel",
    "MonthCardNewModel",
    "OfflineRewardModel",
    "OnlineRewardsModel",
    "PassModel",
    "PayMallModel",
    "PurchaseGiftModel",
    "CumulativeRechargeGiftModel",
    "RecommendedGiftModel",
    "ScoreShopModel",
    "SettingNewModel",
    "SevenDaySignInModel",
    "TalentModel",
    "TaskNewModel",
    "TimedRewardModel",
    "Celebrations",
    "Offers",
};

}
