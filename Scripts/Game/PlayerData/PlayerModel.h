#pragma once

#include "Engine/Core/Event.h"
#include "OrbFramework/Module/ModelMgr/IModel.h"
#include "OrbFramework/Module/TableMgr/TableValues.h"
#include "OrbFramework/Util/SavedRecords.h"

#include <map>
#include <memory>
#include <string>
#include <vector>

namespace gameNetwork {
class GetLoginDataResponse;
}
namespace gameNetworkData {
class AccountData;
class GameData;
}

namespace Game {

struct ThirdPartyInfo;

// The player who is logged in: the saved records, the attributes (currencies, resources, counters by VariableType), the
// level and all rewards. Every feature changes attributes through it and hears of changes from it.
//     if (PlayerModel::PlayerAttributeGreaterThan(gameNetworkData::Copper, price)) ...
//     PlayerModel::AddTypeOfPlayerAttributeChangedListener(gameNetworkData::Copper, this, &CopperBar::OnChanged);
class PlayerModel : public OrbFramework::IModel {
public:
    void Initialize() override;
    void InitializeGameData() override;
    void InitializeDependentData() override;

    // The records are edited in place and saved by their owner, the launch. Each login brings new ones: keep no
    // reference beyond a call. They throw before the first login.
    static gameNetworkData::AccountData& AccountData();
    static gameNetworkData::GameData& GameData();
    static bool IsLoggedIn() { return loginData != nullptr; }
    // Before the models' game data are initialized.
    static void LoadFromLoginData(std::shared_ptr<gameNetwork::GetLoginDataResponse> newLoginData);

    // A record within them that stays as long as somebody holds it, also through the next login.
    template <class Record>
    static std::shared_ptr<Record> Share(Record& record) {
        return {loginData, &record};
    }

    // An attribute that the player never had is 0. Listeners hear of every change, also of one by 0: first those of all
    // attributes, then those of the one.
    static int64_t GetPlayerAttribute(int type);
    static void SetPlayerAttribute(int type, int64_t value);
    static void ModifyPlayerAttribute(int type, int64_t delta);
    static void ModifyAttributeWithArticle(const OrbFramework::Article& article);
    static void ModifyAttributeWithArticles(const std::vector<OrbFramework::Article>& articles);
    // At least as much as the target.
    static bool PlayerAttributeGreaterThan(int type, int64_t target);

    static inline Engine::Event<int, int64_t, int64_t> OnPlayerAttributeChanged;  // type, old, new
    // Old and new value. The listener is given as to Event::Add and Event::Remove.
    template <class... Listener>
    static void AddTypeOfPlayerAttributeChangedListener(int type, Listener... listener) {
        OnTypeOfPlayerAttributeChanged[type].Add(listener...);
    }
    template <class Listener>
    static void RemoveTypeOfPlayerAttributeChangedListener(int type, Listener listener) {
        OnTypeOfPlayerAttributeChanged[type].Remove(listener);
    }

    // Grants heroes and attributes in their order; everything else is passed over.
    static void AddRewards(const std::vector<OrbFramework::Article>& articles);

    static int Level() { return _level; }
    static inline Engine::Event<int, int> OnLevelChanged;  // old, new
    // Old, new, and what it has brought.
    static inline Engine::Event<int, int, const std::vector<OrbFramework::Article>&> OnLevelRewarded;
    static int CalculateLevel(int64_t experience);
    // All experience that a player has at the beginning of the level.
    static int64_t GetExperienceForLevel(int level);

    // The account as the device knows it, also before a login.
    static inline OrbFramework::PlayerAccountData PlayerAccountData;
    static void InitializeAccountData();  // reads what the device kept
    static void ResetAccountData();       // before another login; what the device keeps stays
    // These change what the device keeps, too: after a login, with an account of another platform, by name.
    static void UpdateAccountData(int userId);
    static void UpdateAccountData(const ThirdPartyInfo& login);
    static void UpdateAccountData(const std::string& token, int userId, const std::string& registerVersion,
                                  const std::string& birthday);
    static void UpdateAccountDataNickName(const std::string& name);

    static inline Engine::Event<int> OnAvatarChanged;
    static inline Engine::Event<const std::string&> OnNickNameChanged;
    static void ModifyAvatar(int avatarId);
    static void ModifyNickName(const std::string& name);

    static void UpdateLastPurchaseTime();
    // Since the last purchase, or since the registration.
    static int64_t GetNoPurchaseSeconds();

private:
    static void RecalculateLevel(int64_t oldExperience, int64_t newExperience);
    static void LevelUp(int oldLevel, int newLevel);
    static void RewardLastLevel(int64_t oldExperience, int64_t newExperience);
    static void BattleScoreChange(int64_t oldScore, int64_t newScore);

    static inline std::shared_ptr<gameNetwork::GetLoginDataResponse> loginData;
    static inline std::map<int, Engine::Event<int64_t, int64_t>> OnTypeOfPlayerAttributeChanged;
    static inline int _level = 0;
};

}
