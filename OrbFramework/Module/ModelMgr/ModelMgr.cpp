#include "OrbFramework/Module/ModelMgr/ModelMgr.h"

#include "Engine/Core/Log.h"

#include <map>
#include <string>

namespace OrbFramework {

namespace {

// A name whose class isn't there yet is passed over. New models go to the end.
constexpr std::string_view order[] = {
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
    "BuySuppliesModel",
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
};

std::map<std::string, ModelMgr::Factory, std::less<>>& Factories() {
    static std::map<std::string, ModelMgr::Factory, std::less<>> factories;
    return factories;
}

std::vector<std::unique_ptr<IModel>> models;

}

bool ModelMgr::Register(std::string_view name, Factory factory) { return Factories().emplace(name, factory).second; }

const std::vector<std::unique_ptr<IModel>>& ModelMgr::Models() { return models; }

void ModelMgr::Initialize() {
    models.clear();
    size_t known = 0;
    for (std::string_view name : order) {
        auto factory = Factories().find(name);
        if (factory == Factories().end()) continue;
        known++;
        models.push_back(factory->second());
    }
    if (known < Factories().size()) Engine::Log::Error("a registered model is missing in the order of ModelMgr.cpp");
    for (const auto& model : models) model->Initialize();
}

void ModelMgr::InitializeGameData() {
    for (const auto& model : models) model->InitializeGameData();
}

void ModelMgr::InitializeDependentData() {
    for (const auto& model : models) model->InitializeDependentData();
}

void ModelMgr::Clear() {
    for (const auto& model : models) model->Clear();
}

}
