#include "Engine/Assets/Assets.h"
#include "Engine/Assets/TextAsset.h"
#include "Engine/Core/Log.h"
#include "Engine/Device/App.h"
#include "Engine/Run/Clock.h"
#include "Engine/Run/Frame.h"
#include "Engine/Scene/Layers.h"
#include "OrbFramework/Module/Managers.h"
#include "OrbFramework/Module/ModelMgr/ModelMgr.h"
#include "OrbFramework/Module/NetMgr/GameNetMgr.h"
#include "OrbFramework/Module/TableMgr/TableDataMgr.h"
#include "OrbFramework/Module/TableMgr/TextTableMgr.h"
#include "OrbFramework/Module/TriggerSystem/TriggerSystem.h"
#include "OrbFramework/Module/UIMgr/UIMgr.h"
#include "Scripts/Game/Manage/GameMgr/ModelOrder.h"
#include "Scripts/Game/UI/MergeSceneUI/BoxProgressItem.h"
#include "Scripts/Game/Util/PlayerUtil.h"
#include "Scripts/Game/Util/TriggerSystemUtil.h"
#include "Scripts/Support/BoardStage.h"

#include <benchmark/benchmark.h>
#include <fstream>
#include <gameNetwork.pb.h>
#include <unistd.h>

using namespace Engine;
using namespace Game;

static constexpr float frameSeconds = .05f;

static void StartGame() {
    Clock::Install(std::make_unique<SteppedClock>(1767240000000));
    App::SetDataFolder(std::filesystem::temp_directory_path() / "LanternWatchBench");
    auto program = std::filesystem::read_symlink("/proc/self/exe").parent_path();
    Assets::SetFolders({program / "Content", program / "Generated"});
    LoadLayers();
    Log::toConsole = false;
    auto supply = [](const std::string& rowType) { return Assets::Load<TextAsset>("Tables/" + rowType)->Text(); };
    OrbFramework::TableDataMgr::Event_OnLoadOneTableData.Add(supply);
    OrbFramework::TextTableMgr::Event_OnLoadOneTableData.Add(supply);
    OrbFramework::CreateManagers();
    OrbFramework::GameNetMgr::Initialize();
    OrbFramework::ModelMgr::Initialize(Game::modelOrder);
    auto login = std::make_shared<gameNetwork::GetLoginDataResponse>();
    *login->mutable_base() = PlayerUtil::CreateAccountData(7);
    *login->mutable_game() = PlayerUtil::CreateGameData();
    PlayerModel::LoadFromLoginData(login);
    OrbFramework::ModelMgr::InitializeGameData();
    OrbFramework::ModelMgr::InitializeDependentData();
}

// Frames until the next move can begin. Throws when the board stands still.
static void AwaitRest() {
    for (int frame = 0; frame < 1000; frame++) {
        Frame::Run(frameSeconds);
        if (GridMapMgr::IsMoveAble()) return;
        if (OrbFramework::UIMgr::IsOpen("EquipUI")) OrbFramework::UIMgr::HideUI("EquipUI");
    }
    throw std::runtime_error("the board has stalled");
}

// The board begins it after a second without a move.
static void AwaitReshuffle() {
    for (float passed = 0; passed < 1.2f; passed += frameSeconds) Frame::Run(frameSeconds);
    AwaitRest();
}

static double ResidentMegabytes() {
    long total = 0, resident = 0;
    std::ifstream("/proc/self/statm") >> total >> resident;
    return static_cast<double>(resident) * static_cast<double>(sysconf(_SC_PAGESIZE)) / 1e6;
}

// All that a task or a badge can count.
static OrbFramework::TriggerSystem::Binding BindAllCounters() {
    std::vector<std::shared_ptr<OrbFramework::ICounter>> counters;
    for (const auto& [name, make] : Counters::All().All()) {
        counters.push_back(make());
        counters.back()->SetParams({1});
    }
    return OrbFramework::TriggerSystem::BindCounter(0, counters, [](int, auto&, int) {});
}

// One swap after another, each with all its cascades, without and with somebody who counts. For a soak:
// --benchmark_filter=BoardSwaps --benchmark_min_time=300
static void BoardSwaps(benchmark::State& state) {
    static BoardStage stage = [] {
        StartGame();
        BoardStage opened;
        opened.Open();
        return opened;
    }();
    OrbFramework::TriggerSystem::Binding binding;
    if (state.range(0) != 0) binding = BindAllCounters();
    double before = ResidentMegabytes();
    for (auto _ : state) {
        while (!GridMapMgr::Help()) AwaitReshuffle();
        auto [from, to] = GridMapMgr::HelpPosArray();
        stage.SetBoxes(100);
        stage.board->boxProgressItem->SetStageCount(0);  // chests stay closed
        GridMapMgr::MoveBlockPair(GridMapMgr::WorldPosition2Coordinate(from), GridMapMgr::WorldPosition2Coordinate(to));
        AwaitRest();
    }
    state.SetItemsProcessed(state.iterations());
    state.counters["grownMB"] = ResidentMegabytes() - before;
}
BENCHMARK(BoardSwaps)->ArgName("counters")->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond);
