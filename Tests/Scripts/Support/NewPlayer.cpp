#include "Scripts/Support/NewPlayer.h"

#include "Engine/Assets/Assets.h"
#include "Engine/Assets/TextAsset.h"
#include "Engine/Device/Preferences.h"
#include "Engine/Run/Clock.h"
#include "OrbFramework/Module/Managers.h"
#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/NetMgr/GameNetMgr.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/TextTableMgr.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Protocol/Encoding.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/Manage/GameMgr/ModelOrder.h"
#include "Scripts/Game/Manage/LaunchMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/Util/PlayerUtil.h"

using namespace OrbFramework;
using gameNetwork::GetLoginDataResponse;

NewPlayer::NewPlayer() {
    auto supply = [this](const std::string& rowType) {
        if (auto replaced = tables.find(rowType); replaced != tables.end()) return replaced->second;
        auto* asset = Engine::Assets::Load<Engine::TextAsset>("Tables/" + rowType);
        return asset ? asset->Text() : "";
    };
    TableDataMgr::Event_OnLoadOneTableData.Add(supply);
    TextTableMgr::Event_OnLoadOneTableData.Add(supply);
    ResMgr::Initialize();
    UIMgr::SetViewsToCome(Engine::Assets::ReadFile("Views/ToCome.txt").value_or(""));
    CreateManagers();
    TimerMgr::ResetSeverTimestamp(Engine::Clock::UtcMilliseconds());
    GameNetMgr::Initialize();
    ModelMgr::Initialize(Game::modelOrder);
    Begin();
}

void NewPlayer::BeginWith(const std::string& rowType, const std::string& rows) {
    tables[rowType] = rows;
    TableDataMgr::UnloadAllTableData();
    Begin();
}

void NewPlayer::Begin() {
    auto loginData = std::make_shared<GetLoginDataResponse>();
    *loginData->mutable_base() = Game::PlayerUtil::CreateAccountData(7);
    *loginData->mutable_game() = Game::PlayerUtil::CreateGameData();
    Login(std::move(loginData));
}

void NewPlayer::Restart(double pause) {
    const std::string saved = Protocol::Encode(*records);
    TimerMgr::Close();
    clock->Step(pause);
    TimerMgr::ResetSeverTimestamp(Engine::Clock::UtcMilliseconds());
    Login(std::make_shared<GetLoginDataResponse>(Protocol::Decode<GetLoginDataResponse>(saved)));
}

void NewPlayer::RestartFromDisk() {
    const int userId = records->base().userid();
    TimerMgr::Close();
    Engine::Preferences::Load();
    auto loginData = std::make_shared<GetLoginDataResponse>();
    *loginData->mutable_base() = Game::GameMgr::LoadAccountData(userId);
    *loginData->mutable_game() = Game::GameMgr::LoadGameData(userId);
    Login(std::move(loginData));
}

void NewPlayer::Login(std::shared_ptr<GetLoginDataResponse> loginData) {
    records = Game::LaunchMgr::LoginData = loginData;
    Game::PlayerModel::LoadFromLoginData(std::move(loginData));
    ModelMgr::InitializeGameData();
    ModelMgr::InitializeDependentData();
}
