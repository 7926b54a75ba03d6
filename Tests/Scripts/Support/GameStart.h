/*
 * Brings up managers and models without the launch and logs a player in from records. CreateModels
 * comes first; then Login takes the records of NewRecords or saved ones, and can be called again
 * with others.
 */
#pragma once

#include "Engine/Assets/Assets.h"
#include "Engine/Assets/TextAsset.h"
#include "Engine/Run/Clock.h"
#include "OrbFramework/Module/Managers.h"
#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/NetMgr/GameNetMgr.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/TextTableMgr.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/Manage/GameMgr/GameMgr.h"
#include "Scripts/Game/Manage/GameMgr/ModelOrder.h"
#include "Scripts/Game/Manage/LaunchMgr.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/Util/PlayerUtil.h"

#include <functional>
#include <gameNetwork.pb.h>
#include <memory>
#include <string>

// The game without its launch: managers and models on the game's tables, then a player's records. For tests and
// benchmarks.
struct GameStart {
    using Records = gameNetwork::GetLoginDataResponse;

    // Empty when there is no such table.
    static std::string Table(const std::string& rowType) {
        auto* asset = Engine::Assets::Load<Engine::TextAsset>("Tables/" + rowType);
        return asset ? asset->Text() : "";
    }
    static void CreateModels(const std::function<std::string(const std::string& rowType)>& table = &Table) {
        using namespace OrbFramework;
        // The source of the tables is attached before anything is created, since managers and
        // models may read rows as they start.
        TableDataMgr::Event_OnLoadOneTableData.Add(table);
        TextTableMgr::Event_OnLoadOneTableData.Add(table);
        ResMgr::Initialize();
        CreateManagers();
        // Server time starts from the engine's clock, which tests can step.
        TimerMgr::ResetSeverTimestamp(Engine::Clock::UtcMilliseconds());
        GameNetMgr::Initialize();
        Game::GameMgr::KeepPurchases();
        ModelMgr::Initialize(Game::modelOrder);
    }
    // Of a player who has just begun.
    static std::shared_ptr<Records> NewRecords() {
        auto records = std::make_shared<Records>();
        *records->mutable_base() = Game::PlayerUtil::CreateAccountData(7);
        *records->mutable_game() = Game::PlayerUtil::CreateGameData();
        return records;
    }
    static void Login(std::shared_ptr<Records> records) {
        // Keeps a second reference before the pointer is moved away in the next line; the other
        // way round, LoginData could end up null.
        Game::LaunchMgr::LoginData = records;
        Game::PlayerModel::LoadFromLoginData(std::move(records));
        // Two passes over the models: the dependent data comes second, when the first pass is done
        // for all of them.
        OrbFramework::ModelMgr::InitializeGameData();
        OrbFramework::ModelMgr::InitializeDependentData();
    }
};
