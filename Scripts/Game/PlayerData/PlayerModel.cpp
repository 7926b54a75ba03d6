/*
 * Holds the login response and gives access to the records within it; a new login replaces the
 * whole response. Every attribute change made through SetPlayerAttribute is written first and then
 * told to listeners, and two of those are this model's own: experience leads to a new level and
 * its reward, combat power to a message on the screen. Rewards are attribute changes themselves,
 * so these paths can run nested within each other. The device's account is kept apart from the
 * login data and is saved through PlayerProfile.
 */
#include "Scripts/Game/PlayerData/PlayerModel.h"

#include "Engine/Animation/Tween.h"
#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/TableMgr/PlayerRows.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Util/GameLink.h"
#include "OrbFramework/Util/PlayerProfile.h"
#include "Protocol/Collections.h"
#include "Scripts/Game/PlayerData/EquipModel.h"
#include "Scripts/Game/PlayerData/HeroModel.h"
#include "Scripts/Game/PlayerData/Rewards.h"
#include "Scripts/Game/SDK/PurchaseMgr.h"
#include "Scripts/Game/ThirdParty/ThirdPartyMgr.h"
#include "Scripts/Game/Util/ComUtil.h"

#include <gameNetwork.pb.h>
#include <limits>
#include <stdexcept>

using namespace OrbFramework;

namespace Game {

REGISTER_MODEL(PlayerModel)

void PlayerModel::Initialize() {
    // Callers of the link may ask before a login, when GameData would throw; they get 0.
    GameLink::GetPlayerAttribute = [](int type) { return IsLoggedIn() ? GetPlayerAttribute(type) : 0; };
    GameLink::GetUserId = [] { return PlayerAccountData.userId; };
    AddTypeOfPlayerAttributeChangedListener(gameNetworkData::Experience, &PlayerModel::RecalculateLevel);
    AddTypeOfPlayerAttributeChangedListener(gameNetworkData::playerBattleScore, &PlayerModel::BattleScoreChange);
    PurchaseMgr::Event_PurchaseCompleted.Add([](const auto&) { UpdateLastPurchaseTime(); });
}

void PlayerModel::InitializeGameData() {
    // Set without an event, since a login is no rise in level and must bring no reward.
    _level = CalculateLevel(GetPlayerAttribute(gameNetworkData::Experience));
    // At the end of the list, so that the others know of the new level before its reward comes; once for all logins.
    OnLevelChanged.Remove(&PlayerModel::LevelUp);
    OnLevelChanged.Add(&PlayerModel::LevelUp);
}

// The combat power. From here on each change adds its difference and is told.
void PlayerModel::InitializeDependentData() {
    int64_t power = 0;
    for (const auto& [id, hero] : HeroModel::HeroTeamDatas) power += hero->battlescore();
    for (const auto& [slot, piece] : EquipModel::EquipData().equips()) power += piece.combatpower();
    // Written past SetPlayerAttribute, so that no listener takes the recalculated sum for a
    // change.
    Protocol::Attribute(GameData(), gameNetworkData::playerBattleScore) = power;
}

// ---- records ----

static gameNetwork::GetLoginDataResponse& Checked(gameNetwork::GetLoginDataResponse* loginData) {
    if (!loginData) throw std::logic_error("no player is logged in");
    return *loginData;
}

gameNetworkData::AccountData& PlayerModel::AccountData() { return *Checked(loginData.get()).mutable_base(); }

gameNetworkData::GameData& PlayerModel::GameData() { return *Checked(loginData.get()).mutable_game(); }

// Replaces all records at once. What was handed out by Share keeps the former response alive. A
// null response throws in GameData.
void PlayerModel::LoadFromLoginData(std::shared_ptr<gameNetwork::GetLoginDataResponse> newLoginData) {
    loginData = std::move(newLoginData);
    GameData().mutable_activitygiftpushcounter();
}

// ---- attributes ----

int64_t PlayerModel::GetPlayerAttribute(int type) { return Protocol::Attribute(GameData(), type); }

void PlayerModel::SetPlayerAttribute(int type, int64_t value) {
    // The new value is in place before the first listener runs, so one that reads the attribute
    // gets it.
    int64_t oldValue = std::exchange(Protocol::Attribute(GameData(), type), value);
    OnPlayerAttributeChanged.Raise(type, oldValue, value);
    // Looked up with find, as the index operator would add an empty event for each type that
    // nobody listens to.
    auto listeners = OnTypeOfPlayerAttributeChanged.find(type);
    if (listeners != OnTypeOfPlayerAttributeChanged.end()) listeners->second.Raise(oldValue, value);
}

// However much a server gives, an amount stays within 64 bits.
void PlayerModel::ModifyPlayerAttribute(int type, int64_t delta) {
    using Limits = std::numeric_limits<int64_t>;
    int64_t sum = 0;
    const bool isTooMuch = __builtin_add_overflow(GetPlayerAttribute(type), delta, &sum);
    // The sum can leave the range only in the direction of delta, so its sign tells which limit
    // applies.
    SetPlayerAttribute(type, !isTooMuch ? sum : delta > 0 ? Limits::max() : Limits::min());
}

void PlayerModel::ModifyAttributeWithArticle(const Article& article) {
    ModifyPlayerAttribute(article.id, article.count);
}

void PlayerModel::ModifyAttributeWithArticles(const std::vector<Article>& articles) {
    for (const Article& article : articles) ModifyAttributeWithArticle(article);
}

bool PlayerModel::PlayerAttributeGreaterThan(int type, int64_t target) { return GetPlayerAttribute(type) >= target; }

void PlayerModel::AddRewards(const std::vector<Article>& articles) {
    for (const Article& article : articles) {
        // Hero ids are tested first and go to HeroModel; an id that is neither a hero nor a
        // VariableType is dropped silently.
        if (ComUtil::IsHeroId(article.id))
            HeroModel::UpdateGetHeroPieces(article);
        else if (gameNetworkData::VariableType_IsValid(article.id))
            ModifyAttributeWithArticle(article);
    }
}

// Once for all that changes together: every seat of a new line-up comes by itself. Who logs in has the power that he
// had.
void PlayerModel::BattleScoreChange(int64_t oldScore, int64_t) {
    static Engine::Tween telling;
    // While a message waits, further changes are left to it. It keeps the score before the first
    // of them: 100 to 120 to 150 shows once, from 100 to 150.
    if (telling.IsPlaying() || GameLink::IsLaunching()) return;
    telling = Engine::Delay(0).OnComplete([oldScore] {
        // After a logout in the meantime the scores count as equal, and nothing is shown.
        const int64_t newScore = IsLoggedIn() ? GetPlayerAttribute(gameNetworkData::playerBattleScore) : oldScore;
        if (oldScore != newScore) GameLink::ShowPowerChange(oldScore, newScore);
    });
}

// ---- level ----

int PlayerModel::CalculateLevel(int64_t experience) {
    // A row's needExp leads from its level to the next, and begin is where the row's level starts.
    // With 100, 200 and 300 for levels 1 to 3, 99 gives level 1, 100 gives level 2 and 300 gives
    // level 3. The count stands for the id, so the ids must run from 1 without gaps. Negative
    // experience gives 0.
    const auto& levels = TableDataMgr::GetAll<RoleLevelTableData>();
    int64_t begin = 0;
    int level = 0;
    for (const auto* row : levels) {
        if (begin > experience) return level;
        begin += row->needExp;
        level++;
    }
    return levels.empty() ? 0 : levels.back()->id;
}

int64_t PlayerModel::GetExperienceForLevel(int level) {
    int64_t experience = 0;
    // With the same rows, level 3 begins at 100 + 200 = 300. One level past the highest gives 600,
    // the end of the last bar, which RewardLastLevel relies on.
    for (int below = 1; below < level; below++)
        if (const auto* row = TableDataMgr::GetSingle<RoleLevelTableData>(below)) experience += row->needExp;
    return experience;
}

void PlayerModel::RecalculateLevel(int64_t oldExperience, int64_t newExperience) {
    // Replaced before anyone is told: a level's reward may hold experience and lead back here, and
    // must then be compared with the new level.
    int oldLevel = std::exchange(_level, CalculateLevel(newExperience));
    if (oldLevel != _level) OnLevelChanged.Raise(oldLevel, _level);
    RewardLastLevel(oldExperience, newExperience);
}

// No level follows the highest one: its reward comes when its bar is full.
void PlayerModel::RewardLastLevel(int64_t oldExperience, int64_t newExperience) {
    const auto* highest = TableDataMgr::GetSingle<RoleLevelTableData>(_level);
    if (!highest || highest != TableDataMgr::GetAll<RoleLevelTableData>().back()) return;
    const int64_t whole = GetExperienceForLevel(_level + 1);
    // Only the step across the end pays: 599 to 600 does, 600 to 700 does not. A leap from 250 to
    // 650 brings the reward of level 2 through LevelUp and then this one.
    if (oldExperience < whole && newExperience >= whole) Rewards::Grant(highest->reward);
}

// However many levels are passed at once, the reward is that of the first.
void PlayerModel::LevelUp(int oldLevel, int newLevel) {
    // A fall in level is told as well, but brings nothing.
    if (oldLevel >= newLevel) return;
    const auto* row = TableDataMgr::GetSingle<RoleLevelTableData>(oldLevel);
    std::vector<Article> reward = row ? row->reward : std::vector<Article>();
    // Given directly and not through Rewards::Grant, so Event_Granted stays silent;
    // OnLevelRewarded tells of it instead.
    AddRewards(reward);
    OnLevelRewarded.Raise(oldLevel, newLevel, reward);
}

// ---- account ----

void PlayerModel::InitializeAccountData() { PlayerAccountData = PlayerProfile::LoadAccountData(); }

void PlayerModel::UpdateAccountData(int userId) {
    PlayerAccountData.userId = userId;
    PlayerProfile::SaveAccountData(PlayerAccountData);
}

void PlayerModel::UpdateAccountData(const ThirdPartyInfo& login) {
    PlayerAccountData.platformType = login.platform;
    PlayerAccountData.platformId = login.platformId;
    PlayerAccountData.avatarUrl = login.avatarUrl;
    // Saves the whole account, so it comes after the other fields are set.
    UpdateAccountDataNickName(login.nickName);
}

void PlayerModel::UpdateAccountData(const std::string& token, int userId, const std::string& registerVersion,
                                    const std::string& birthday) {
    PlayerAccountData.token = token;
    PlayerAccountData.registerVerion = registerVersion;
    PlayerAccountData.birthday = birthday;
    // A tag once kept is not replaced.
    if (PlayerAccountData.equipmentId.empty()) PlayerAccountData.equipmentId = GameLink::GetDeviceTag();
    UpdateAccountData(userId);
}

void PlayerModel::UpdateAccountDataNickName(const std::string& name) {
    PlayerAccountData.nickName = name;
    PlayerProfile::SaveAccountData(PlayerAccountData);
}

void PlayerModel::ResetAccountData() {
    // The guild outlasts the reset. Nothing is saved here.
    std::string guildId = std::move(PlayerAccountData.guildId);
    PlayerAccountData = {};
    PlayerAccountData.guildId = std::move(guildId);
}

void PlayerModel::ModifyAvatar(int avatarId) {
    if (AccountData().avatarid() == avatarId) return;
    AccountData().set_avatarid(avatarId);
    OnAvatarChanged.Raise(avatarId);
}

void PlayerModel::ModifyNickName(const std::string& name) {
    if (AccountData().nickname() == name) return;
    AccountData().set_nickname(name);
    OnNickNameChanged.Raise(name);
}

void PlayerModel::UpdateLastPurchaseTime() { AccountData().set_lastpurchasetime(TimerMgr::TimestampSecond()); }

int64_t PlayerModel::GetNoPurchaseSeconds() {
    // Who never bought has a purchase time of 0, so the registration, being later, counts.
    return TimerMgr::TimestampSecond() - std::max(AccountData().lastpurchasetime(), AccountData().registertime());
}

}
