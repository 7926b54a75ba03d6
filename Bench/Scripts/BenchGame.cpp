#include "BenchGame.h"

#include "Engine/Assets/Assets.h"
#include "Engine/Assets/TextAsset.h"
#include "Engine/Core/Log.h"
#include "Engine/Device/App.h"
#include "Engine/Scene/Layers.h"
#include "OrbFramework/Module/Managers.h"
#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/NetMgr/GameNetMgr.h"
#include "OrbFramework/Module/ResMgr/ResMgr.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/TextTableMgr.h"
#include "OrbFramework/Module/TimerMgr/TimerMgr.h"
#include "Scripts/Game/Manage/GameMgr/ModelOrder.h"
#include "Scripts/Game/PlayerData/PlayerModel.h"
#include "Scripts/Game/Util/PlayerUtil.h"

#include <gameNetwork.pb.h>

using namespace Engine;

SteppedClock& StartBenchGame() {
    constexpr int64_t start = 1767240000000;
    auto stepped = std::make_unique<SteppedClock>(start);
    SteppedClock& clock = *stepped;
    Clock::Install(std::move(stepped));
    App::SetDataFolder(std::filesystem::temp_directory_path() / "LanternWatchBench");
    auto program = std::filesystem::read_symlink("/proc/self/exe").parent_path();
    Assets::SetFolders({program / "Content", program / "Generated"});
    LoadLayers();
    Log::toConsole = false;
    auto supply = [](const std::string& rowType) { return Assets::Load<TextAsset>("Tables/" + rowType)->Text(); };
    OrbFramework::TableDataMgr::Event_OnLoadOneTableData.Add(supply);
    OrbFramework::TextTableMgr::Event_OnLoadOneTableData.Add(supply);
    OrbFramework::ResMgr::Initialize();
    OrbFramework::CreateManagers();
    OrbFramework::TimerMgr::ResetSeverTimestamp(start);
    OrbFramework::GameNetMgr::Initialize();
    OrbFramework::ModelMgr::Initialize(Game::modelOrder);
    auto login = std::make_shared<gameNetwork::GetLoginDataResponse>();
    *login->mutable_base() = Game::PlayerUtil::CreateAccountData(7);
    *login->mutable_game() = Game::PlayerUtil::CreateGameData();
    Game::PlayerModel::LoadFromLoginData(login);
    OrbFramework::ModelMgr::InitializeGameData();
    OrbFramework::ModelMgr::InitializeDependentData();
    return clock;
}
