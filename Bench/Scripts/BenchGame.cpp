#include "BenchGame.h"

#include "Engine/Assets/Assets.h"
#include "Engine/Core/Log.h"
#include "Engine/Device/App.h"
#include "Engine/Scene/Layers.h"
#include "Scripts/Support/GameStart.h"

using namespace Engine;

SteppedClock& StartBenchGame() {
    auto stepped = std::make_unique<SteppedClock>(1767240000000);
    SteppedClock& clock = *stepped;
    Clock::Install(std::move(stepped));
    App::SetDataFolder(std::filesystem::temp_directory_path() / "LanternWatchBench");
    auto program = std::filesystem::read_symlink("/proc/self/exe").parent_path();
    Assets::SetFolders({program / "Content", program / "Generated"});
    LoadLayers();
    Log::toConsole = false;
    GameStart::CreateModels();
    GameStart::Login(GameStart::NewRecords());
    return clock;
}
